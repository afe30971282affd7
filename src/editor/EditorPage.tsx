/*
 * Builds the editing tab on the shared editor state: the bars read the parts they draw and write
 * back with `setState` or through actions given to their buttons. Restoring the draft begins as
 * the module loads, and the page suspends on it before its first drawing. Dialogs and further
 * pages are opened from here, while saving is left to the caller.
 */
import { use } from 'react';
import { openPage } from '../app/layers';
import { Icon } from '../components/Icon';
import { ToolButton } from '../components/ToolButton';
import { pickImage } from '../platform/gallery';
import { CanvasView } from './CanvasView';
import { restoreDraft } from './draft';
import styles from './EditorPage.module.css';
import { showExportDialog } from './ExportDialog';
import { redo, undo, useEditor } from './editor';
import { PalettePanel } from './PalettePanel';
import { mirrorModes, useEditorSettings } from './settings';
import { openToolbox } from './toolbox/ToolboxSheet';
import { tools } from './toolbox/tools';
import { showWorkNameDialog } from './WorkNameDialog';

// The page's script comes ahead of the first look at it, and so does the picture.
restoreDraft();

interface Props {
  onSave: () => void;
}

/** The "创作" tab: bars above, the canvas, and the palette below. */
export function EditorPage({ onSave }: Props) {
  // `use` needs the same promise at each render, or the page would suspend again and again; this
  // counts on `loadOnce` to hand back the one begun above. A slow store holds the page up for
  // `PATIENCE_MS` at most, and a failed read doesn't reject.
  use(restoreDraft());
  // A canvas of 40x20 gives 2. Painting leaves this number as it was, though it makes a new
  // canvas.
  const ratio = useEditor(({ canvas }) => canvas.width / canvas.height);
  return (
    <div className={styles.page}>
      <TopBar onSave={onSave} />
      <Tools />
      <div className={styles.canvas} style={{ '--ratio': ratio }}>
        <CanvasView />
      </div>
      <PalettePanel />
    </div>
  );
}

function TopBar({ onSave }: Props) {
  // A stack with nothing in it leaves `onTap` undefined below, and that is what disables the
  // ToolButton.
  const canUndo = useEditor((state) => state.undoStack.length > 0);
  const canRedo = useEditor((state) => state.redoStack.length > 0);
  // An empty name counts as none, and the size stands in for it.
  const title = useEditor(
    ({ workName, canvas }) => workName || `${canvas.width}x${canvas.height} 画布`,
  );
  return (
    <header className={styles.top}>
      <ToolButton icon="undo" name="撤销" onTap={canUndo ? undo : undefined} />
      <ToolButton icon="redo" name="重做" onTap={canRedo ? redo : undefined} />
      <button type="button" className={styles.title} onClick={showWorkNameDialog}>
        <h1>{title}</h1>
        <Icon name="edit" size={14} />
      </button>
      <ToolButton icon="save" name="保存" onTap={onSave} />
      <ToolButton icon="save_alt" name="导出" onTap={showExportDialog} />
    </header>
  );
}

/**
 * What `prepare` resolves to is called if there is something; with nothing, the tap ends here.
 */
const changeSize = async () => (await tools.resize.prepare())?.();

/**
 * The canvas is read at the tap. As a change makes a new canvas instead of altering this one, the
 * list keeps to the picture of that moment.
 */
const openBeadList = () =>
  openPage('/ui/editor/BeadStatistics', { canvas: useEditor.getState().canvas });

/**
 * Lets the user choose a photo to turn into the picture to edit. The page opens at once: the back key
 * of an iPhone passes over pages that open long after the last tap, and would leave the app.
 */
const convertPhotoAction = () => openPage('/ui/editor/PhotoConvertPage', { chosen: pickImage() });

function Tools() {
  const eraserMode = useEditor((state) => state.eraserMode);
  // Mirroring lives in the settings, apart from the editor's state. Any mode but `none` lights the
  // toolbox button and adds a badge.
  const mirrorMode = useEditorSettings((state) => state.mirrorMode);
  return (
    <div className={styles.tools}>
      <ToolButton
        icon={eraserMode ? 'cleaning_services' : 'brush'}
        label={eraserMode ? '橡皮' : '画笔'}
        active={eraserMode}
        activeColor="var(--yellow-rgb)"
        onTap={() => useEditor.setState({ eraserMode: !eraserMode })}
      />
      <ToolButton icon="aspect_ratio" label="尺寸" onTap={changeSize} />
      <ToolButton icon="list_alt" label="清单" onTap={openBeadList} />
      <ToolButton icon="auto_fix_high" label="转图" onTap={convertPhotoAction} />
      <ToolButton
        icon="handyman"
        label="工具箱"
        active={mirrorMode !== 'none'}
        activeColor="var(--blue-rgb)"
        onTap={openToolbox}
      />
      <div className={styles.badges}>
        {mirrorMode !== 'none' && (
          <span className={styles.badge} style={{ background: 'rgb(var(--blue-rgb) / 30%)' }}>
            {mirrorModes[mirrorMode].label}
          </span>
        )}
        <PenBadge />
      </div>
    </div>
  );
}

function PenBadge() {
  const eraserMode = useEditor((state) => state.eraserMode);
  const selectedColor = useEditor((state) => state.selectedColor);
  // The eraser is asked for first, since `selectedColor` stays set while it is on.
  if (eraserMode) {
    return (
      <span className={styles.badge} style={{ background: 'rgb(var(--yellow-rgb) / 60%)' }}>
        <Icon name="cleaning_services" size={12} />
        <span>橡皮</span>
      </span>
    );
  }
  const { code, r, g, b } = selectedColor;
  // Keeps the code readable on its own colour: a grey of 200 comes to about 0.58 and gets the dark
  // text, one of 190 to about 0.51 and gets white.
  const color = luminance(r, g, b) > 0.55 ? 'var(--text)' : 'white';
  return (
    <span
      className={styles.badge}
      style={{ background: `rgb(${r} ${g} ${b})`, color, forcedColorAdjust: 'none' }}
    >
      {code}
    </span>
  );
}

/** How light a colour looks, from 0 to 1. */
function luminance(r: number, g: number, b: number): number {
  // Undoes the sRGB curve, as channel values don't grow evenly with light: 128 is half of the
  // range but gives only about 0.22.
  const linear = (channel: number) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  // The weights add up to 1, which keeps the result between 0 and 1. Pure green gives 0.7152, pure
  // blue 0.0722.
  return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);
}
