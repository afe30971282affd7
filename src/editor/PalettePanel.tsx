/*
 * Shows the chosen series and its swatches from the editor's state, and writes choices back there.
 * Arrow keys go through `moveWithArrows`, which clicks the swatch it reaches, so moving the focus
 * also changes the pen.
 */
import { moveWithArrows } from '../components/moveWithArrows';
import { scrollSideways } from '../components/scrollSideways';
import { filterColorSeries, type PaletteColor } from '../palette/catalogue';
import { useEditor } from './editor';
import styles from './PalettePanel.module.css';
import { SeriesChips } from './SeriesChips';

/** The series of the catalogue, and the colours of the chosen one to paint with. */
export function PalettePanel() {
  const series = useEditor((state) => state.series);
  const eraserMode = useEditor((state) => state.eraserMode);
  // Compared by identity below, not by code: the pen has to be the catalogue's own object to be
  // marked as pressed.
  const pen = useEditor((state) => state.selectedColor);
  const colors = filterColorSeries(series);
  // The keyboard's way into the palette, also where the pen's colour is of another series.
  const stop = colors.includes(pen) ? pen : colors[0];
  // Picking a colour also puts the eraser away, in the same update.
  const select = (selectedColor: PaletteColor) =>
    useEditor.setState({ selectedColor, eraserMode: false });
  // The `key` on the toolbar builds it anew for another series, so its scroll position isn't
  // carried over.
  return (
    <>
      <div className={styles.series} onWheel={scrollSideways}>
        <SeriesChips chosen={series} onChoose={(series) => useEditor.setState({ series })} />
      </div>
      <div
        key={series}
        className={styles.palette}
        role="toolbar"
        aria-label="颜色"
        onKeyDown={moveWithArrows}
      >
        {colors.map((color) => (
          <button
            key={color.code}
            type="button"
            className={styles.swatch}
            style={{ background: `rgb(${color.r} ${color.g} ${color.b})` }}
            aria-label={color.code}
            aria-pressed={color === pen && !eraserMode}
            tabIndex={color === stop ? 0 : -1}
            onClick={() => select(color)}
          />
        ))}
      </div>
    </>
  );
}
