import { useState } from 'react';
import { pushModalDialogRoute } from '../app/modals';
import { showFailure, showGlobalOverlay } from '../app/toast';
import { SwitchRow } from '../components/SwitchRow';
import { saveToGallery } from '../platform/gallery';
import { EditorDialog } from './EditorDialog';
import { useEditor } from './editor';
import { prepareToRender, renderPatternPng } from './export';

const title = '打包作品';

interface ExportOptions {
  gridLines: boolean;
  colorCodes: boolean;
}

/** Asks what the picture to lay the beads by shall show, and gives it to the phone. */
export async function showExportDialog(): Promise<void> {
  prepareToRender();
  const options = await pushModalDialogRoute<ExportOptions>(
    (close) => <ExportDialog close={close} />,
    { label: title },
  );
  if (options) await exportPngAction(options);
}

function ExportDialog({ close }: { close: (options?: ExportOptions) => void }) {
  const [options, setOptions] = useState({ gridLines: true, colorCodes: false });
  return (
    <EditorDialog
      title={title}
      confirmLabel="保存到相册"
      confirmIcon="download"
      onCancel={() => close()}
      onConfirm={() => close(options)}
    >
      <SwitchRow
        title="显示网格线"
        checked={options.gridLines}
        onChange={(gridLines) => setOptions({ ...options, gridLines })}
      />
      <SwitchRow
        title="显示色号"
        checked={options.colorCodes}
        onChange={(colorCodes) => setOptions({ ...options, colorCodes })}
      />
    </EditorDialog>
  );
}

/** No browser tells whether it lets a page download anything, nor when it has. */
const outcomes = {
  shared: '保存好啦～快去相册看看吧',
  downloaded: '图片已交给浏览器，去「下载」里看看吧',
};

async function exportPngAction({ gridLines, colorCodes }: ExportOptions): Promise<void> {
  showGlobalOverlay('正在打包中...');
  try {
    const picture = await renderPatternPng(useEditor.getState().canvas, colorCodes, gridLines);
    const taken = await saveToGallery(picture);
    if (taken) showGlobalOverlay(outcomes[taken]);
  } catch (error) {
    showFailure('哎呀，出错了', error);
  }
}
