import { type FormEvent, useEffect, useRef } from 'react';
import { pushModalDialogRoute } from '../app/modals';
import { EditorDialog } from './EditorDialog';
import { useEditor } from './editor';

const title = '给作品起个名字吧';
const LONGEST_NAME = 20;

/** Names the picture; a blank name leaves it as it was. */
export async function showWorkNameDialog(): Promise<void> {
  const name = await pushModalDialogRoute<string>((close) => <WorkNameDialog close={close} />, {
    label: title,
    place: 'top',
  });
  if (name) useEditor.setState({ workName: name });
}

function WorkNameDialog({ close }: { close: (name?: string) => void }) {
  const field = useRef<HTMLInputElement>(null);
  const { workName, canvas } = useEditor.getState();
  // The first letter takes the place of the old name.
  useEffect(() => field.current?.select(), []);
  const confirm = () => close(field.current?.value.trim());
  const submit = (event: FormEvent) => {
    event.preventDefault();
    confirm();
  };
  return (
    <EditorDialog
      title={title}
      confirmLabel="确定"
      confirmIcon="check"
      onCancel={() => close()}
      onConfirm={confirm}
    >
      <form onSubmit={submit}>
        <input
          ref={field}
          type="text"
          aria-label="作品名称"
          placeholder="输入作品名称"
          maxLength={LONGEST_NAME}
          defaultValue={workName || `${canvas.width}x${canvas.height} 作品`}
          // The dialog was opened to type in it.
          // biome-ignore lint/a11y/noAutofocus: see above
          autoFocus
        />
      </form>
    </EditorDialog>
  );
}
