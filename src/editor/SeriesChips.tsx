import { type ColorSeries, seriesLabels } from '../palette/catalogue';
import styles from './SeriesChips.module.css';

interface Props {
  chosen: ColorSeries;
  onChoose: (series: ColorSeries) => void;
}

/** One chip for each colour series. How they stand, and how large, is up to the place around them. */
export function SeriesChips({ chosen, onChoose }: Props) {
  return (Object.keys(seriesLabels) as ColorSeries[]).map((series) => (
    <button
      key={series}
      type="button"
      className={styles.chip}
      aria-pressed={series === chosen}
      onClick={(event) => {
        // Its neighbours come to light with it.
        event.currentTarget.scrollIntoView({ inline: 'center', block: 'nearest' });
        onChoose(series);
      }}
    >
      {seriesLabels[series]}
    </button>
  ));
}
