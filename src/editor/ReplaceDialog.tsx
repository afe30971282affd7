import { pushModalDialogRoute } from '../app/modals';
import { EditorDialog } from './EditorDialog';

const title = '替换当前画布？';

/** Asks before the picture gives way to something else for good. Only `true` is a yes. */
export async function confirmReplacingCanvas(text: string): Promise<boolean> {
  const answer = await pushModalDialogRoute<boolean>(
    (close) => (
      <EditorDialog
        title={title}
        confirmLabel="继续"
        confirmIcon="check"
        onCancel={() => close(false)}
        onConfirm={() => close(true)}
      >
        <p>{text}</p>
      </EditorDialog>
    ),
    { label: title },
  );
  return answer === true;
}
