import { showFailure, showGlobalOverlay } from '../app/toast';
import { hasBeads } from '../editor/canvas';
import { useEditor } from '../editor/editor';
import { isForbidden } from '../platform/files';
import { pause } from '../platform/pause';
import { saveWork } from './store';

/** A double tap is meant to save once. */
const DOUBLE_TAP_MS = 400;

let saving = false;

/** Saves the picture on the canvas as a new work. */
export async function saveWorkAction(): Promise<void> {
  if (!hasBeads(useEditor.getState().canvas)) {
    showGlobalOverlay('画布还是空的哦，画点东西再保存吧～', true);
    return;
  }
  if (saving) return;
  saving = true;
  await save();
  await pause(DOUBLE_TAP_MS);
  saving = false;
}

async function save(): Promise<void> {
  const { canvas, workName } = useEditor.getState();
  try {
    await saveWork(canvas, workName);
    useEditor.setState({ savedCanvas: canvas });
    showGlobalOverlay('保存成功～可以在首页查看啦');
  } catch (error) {
    const advice = '这里不能保存，请用 https 或退出无痕模式';
    showFailure('保存失败了', isForbidden(error) ? advice : error);
  }
}
