/*
 * Asks for two options in a dialog, renders the canvas as a PNG and hands it to the gallery. The
 * dialog resolves to the options or to nothing, and nothing ends the export. The answer of
 * `saveToGallery` then decides between a closing message, the way for downloads, and silence.
 */
import { useState } from 'react';
import { openPage } from '../app/layers';
import { pushModalDialogRoute } from '../app/modals';
import { clearToast, showFailure, showGlobalOverlay } from '../app/toast';
import { SwitchRow } from '../components/SwitchRow';
import { hasTouchScreen } from '../platform/device';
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
  // Called ahead of the question, and not awaited, so the dialog doesn't wait for it.
  prepareToRender();
  const options = await pushModalDialogRoute<ExportOptions>(
    (close) => <ExportDialog close={close} />,
    { label: title },
  );
  // Cancelling closes with undefined. An options object goes on even when both switches are off.
  if (options) await exportPngAction(options);
}

function ExportDialog({ close }: { close: (options?: ExportOptions) => void }) {
  // The choices live as long as the dialog, so each opening starts with lines and without codes.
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

/**
 * The overlay goes up first, so each way out has to replace or clear it, the one through
 * `tellOfDownload` too. That call is awaited inside the `try`, so its failure is shown here as
 * well.
 */
async function exportPngAction({ gridLines, colorCodes }: ExportOptions): Promise<void> {
  showGlobalOverlay('正在打包中...');
  try {
    const picture = await renderPatternPng(useEditor.getState().canvas, colorCodes, gridLines);
    const taken = await saveToGallery(picture);
    if (taken === 'shared') showGlobalOverlay('保存好啦～快去相册看看吧');
    else if (taken === 'downloaded') await tellOfDownload(picture);
    else clearToast();
  } catch (error) {
    showFailure('哎呀，出错了', error);
  }
}

/**
 * No browser tells whether it lets a page download anything, and those within other apps don't. On a
 * phone the picture can then still be kept by a long press.
 */
async function tellOfDownload(picture: Blob): Promise<void> {
  if (!hasTouchScreen()) return showGlobalOverlay('图片已交给浏览器，去「下载」里看看吧');
  // The page gets the picture as text in a `data:` address, which needs no revoking later as an
  // object URL would.
  const address = await toDataAddress(picture);
  clearToast();
  openPage('/ui/editor/ExportedPicture', { address });
}

function toDataAddress(picture: Blob): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    // `readAsDataURL` leaves a string in `result`, which the cast relies on.
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });
}
