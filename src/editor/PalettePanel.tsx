import { scrollSideways } from '../components/scrollSideways';
import { filterColorSeries, type PaletteColor } from '../palette/catalogue';
import { useEditor } from './editor';
import styles from './PalettePanel.module.css';
import { SeriesChips } from './SeriesChips';

/** The series of the catalogue, and the colours of the chosen one to paint with. */
export function PalettePanel() {
  const series = useEditor((state) => state.series);
  const pen = useEditor((state) => (state.eraserMode ? undefined : state.selectedColor.code));
  const select = (selectedColor: PaletteColor) =>
    useEditor.setState({ selectedColor, eraserMode: false });
  return (
    <>
      <div className={styles.series} onWheel={scrollSideways}>
        <SeriesChips chosen={series} onChoose={(series) => useEditor.setState({ series })} />
      </div>
      <div key={series} className={styles.palette}>
        {filterColorSeries(series).map((color) => (
          <button
            key={color.code}
            type="button"
            className={styles.swatch}
            style={{ background: `rgb(${color.r} ${color.g} ${color.b})` }}
            aria-label={color.code}
            aria-pressed={color.code === pen}
            onClick={() => select(color)}
          />
        ))}
      </div>
    </>
  );
}
