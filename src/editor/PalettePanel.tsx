import { filterColorSeries, type PaletteColor, seriesLabels } from '../palette/catalogue';
import { useEditor } from './editor';
import styles from './PalettePanel.module.css';

/** The series of the catalogue, and the colours of the chosen one to paint with. */
export function PalettePanel() {
  const series = useEditor((state) => state.series);
  const pen = useEditor((state) => (state.eraserMode ? undefined : state.selectedColor.code));
  const select = (selectedColor: PaletteColor) =>
    useEditor.setState({ selectedColor, eraserMode: false });
  return (
    <>
      <div className={styles.series}>
        {(Object.keys(seriesLabels) as (keyof typeof seriesLabels)[]).map((key) => (
          <button
            key={key}
            type="button"
            className={styles.chip}
            aria-pressed={key === series}
            onClick={() => useEditor.setState({ series: key })}
          >
            {seriesLabels[key]}
          </button>
        ))}
      </div>
      <div className={styles.palette}>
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
