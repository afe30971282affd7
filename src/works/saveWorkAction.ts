import { remindOfSafari } from '../app/safari';
import { showFailure, showGlobalOverlay } from '../app/toast';
import { hasBeads } from '../editor/canvas';
import { type Editor, useEditor } from '../editor/editor';
import { isForbidden } from '../platform/files';
import { pause } from '../platform/pause';
import { saveWork, useWorks } from './store';

const DOUBLE_TAP_MS = 400;

/** What the last tap has saved, for as long as the next one may belong to it. */
let saving: Editor | undefined;

/** Saves the picture on the canvas as a new work. A double tap saves it once. */
export async function saveWorkAction(): Promise<void> {
  const now = useEditor.getState();
  if (!hasBeads(now.canvas)) {
    showGlobalOverlay('画布还是空的哦，画点东西再保存吧～', true);
    return;
  }
  if (now.canvas === saving?.canvas && now.workName === saving.workName) return;
  saving = now;
  await save(now);
  await pause(DOUBLE_TAP_MS);
  if (saving === now) saving = undefined;
}

async function save({ canvas, workName }: Editor): Promise<void> {
  const isFirst = useWorks.getState().works?.length === 0;
  try {
    await saveWork(canvas, workName);
    useEditor.setState({ savedCanvas: canvas });
    showGlobalOverlay('保存成功～可以在首页查看啦');
    if (isFirst) remindOfSafari();
  } catch (error) {
    const advice = '这里不能保存，请用 https 或退出无痕模式';
    showFailure('保存失败了', isForbidden(error) ? advice : error);
  }
}
