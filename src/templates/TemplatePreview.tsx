import { imageOf } from './images';
import styles from './TemplatePreview.module.css';
import type { PixelTemplate } from './template';

/** On more columns than these the lines would hide the beads. */
const MOST_LINED_COLUMNS = 32;

/** The template's picture with lines between its beads, as large as fits into the box around it. */
export function TemplatePreview({ template }: { template: PixelTemplate }) {
  const { width, height } = template;
  return (
    <span className={styles.preview} style={{ aspectRatio: width / height }}>
      <img src={imageOf(template)} alt="" decoding="sync" draggable={false} />
      {width <= MOST_LINED_COLUMNS && <Lines columns={width} rows={height} />}
    </span>
  );
}

function Lines({ columns, rows }: { columns: number; rows: number }) {
  const upright = Array.from({ length: columns + 1 }, (_, x) => `M${x} 0V${rows}`);
  const level = Array.from({ length: rows + 1 }, (_, y) => `M0 ${y}H${columns}`);
  return (
    <svg viewBox={`0 0 ${columns} ${rows}`} aria-hidden="true">
      <path d={[...upright, ...level].join('')} />
    </svg>
  );
}
