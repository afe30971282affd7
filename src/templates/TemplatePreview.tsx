import { BeadLines } from '../components/BeadLines';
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
      <img src={imageOf(template)} alt="" decoding="sync" />
      {width <= MOST_LINED_COLUMNS && (
        <BeadLines width={width} height={height} color="rgb(0 0 0 / 8%)" />
      )}
    </span>
  );
}
