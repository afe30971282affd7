import { remindOfForgetting } from '../app/forgetting';
import { showFailure, showGlobalOverlay } from '../app/toast';
import { hasBeads } from '../editor/canvas';
import { type Editor, useEditor } from '../editor/editor';
import { isForbidden } from '../platform/files';
import { pause } from '../platform/pause';
import { saveWork, useWorks } from './store';

type Picture = Pick<Editor, 'canvas' | 'workName'>;

const DOUBLE_TAP_MS = 400;

/** What the last tap has saved, for as long as the next one may belong to it. */
let last: (Picture & { saving: Promise<void> }) | undefined;

/** Saves the picture on the canvas as a new work. Quick taps save it once, however many they are. */
export async function saveWorkAction(): Promise<void> {
  const { canvas, workName } = useEditor.getState();
  if (!hasBeads(canvas)) {
    showGlobalOverlay('画布还是空的哦，画点东西再保存吧～', true);
    return;
  }
  const same = last?.canvas === canvas && last.workName === workName ? last : undefined;
  const tap = { canvas, workName, saving: same?.saving ?? save({ canvas, workName }) };
  last = tap;
  await tap.saving;
  await pause(DOUBLE_TAP_MS);
  if (last === tap) last = undefined;
}

async function save({ canvas, workName }: Picture): Promise<void> {
  const isFirst = useWorks.getState().works?.length === 0;
  try {
    await saveWork(canvas, workName);
    useEditor.setState({ savedCanvas: canvas });
    showGlobalOverlay('保存成功～可以在首页查看啦');
    if (isFirst) remindOfForgetting();
  } catch (error) {
    const advice = '这里不能保存，请用 https 或退出无痕模式';
    showFailure('保存失败了', isForbidden(error) ? advice : error);
  }
}
