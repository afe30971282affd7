import { showFailure, showGlobalOverlay } from '../app/toast';
import { countColors } from '../editor/canvas';
import { useEditor } from '../editor/editor';
import { saveWork } from './store';

/** Saves the picture on the canvas as a new work. */
export async function saveWorkAction(): Promise<void> {
  const { canvas, workName } = useEditor.getState();
  if (countColors(canvas).size === 0) {
    showGlobalOverlay('画布还是空的哦，画点东西再保存吧～');
    return;
  }
  try {
    await saveWork(canvas, workName);
    showGlobalOverlay('保存成功～可以在首页查看啦');
  } catch (error) {
    showFailure('保存失败了', error);
  }
}
