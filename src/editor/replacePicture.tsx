import { pushModalDialogRoute } from '../app/modals';
import { inPhrases } from '../components/phrases';
import { hasBeads } from './canvas';
import { EditorDialog } from './EditorDialog';
import { applyChange, type Change, useEditor } from './editor';

export interface Question {
  readonly title: string;
  readonly text: string;
}

/**
 * Puts another picture on the canvas, for good. Where beads would go it asks the question first, and
 * answers whether it did it.
 */
export async function replacePicture(change: Change, question: Question): Promise<boolean> {
  if (hasBeads(useEditor.getState().canvas) && !(await ask(question))) return false;
  applyChange(change, false);
  return true;
}

/** The question before something else takes the canvas. */
export function coverQuestion(what: '模板' | '照片'): Question {
  const { canvas, savedCanvas } = useEditor.getState();
  const text =
    canvas === savedCanvas
      ? `当前画布上还有图案，使用${what}会覆盖哦～\n保存过的作品只能看，不能再改～`
      : `当前画布有未保存的内容，使用${what}会覆盖哦～`;
  return { title: '替换当前画布？', text };
}

/** Only `true` is a yes. */
const ask = ({ title, text }: Question): Promise<boolean | undefined> =>
  pushModalDialogRoute<boolean>(
    (close) => (
      <EditorDialog
        title={title}
        confirmLabel="继续"
        confirmIcon="check"
        onCancel={() => close(false)}
        onConfirm={() => close(true)}
      >
        <p id="question">{inPhrases(text)}</p>
      </EditorDialog>
    ),
    { label: title },
  );
