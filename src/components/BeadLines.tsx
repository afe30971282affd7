import { memo } from 'react';
import styles from './BeadLines.module.css';

interface Props {
  width: number;
  height: number;
  /** Without it there are no lines between the cells. */
  color?: string;
  centerAxis?: boolean;
}

/** The lines over a picture of beads, equally thin at any size. */
export const BeadLines = memo(({ width, height, color, centerAxis }: Props) => {
  const columns = Array.from({ length: width + 1 }, (_, x) => `M${x} 0V${height}`);
  const rows = Array.from({ length: height + 1 }, (_, y) => `M0 ${y}H${width}`);
  return (
    <svg className={styles.lines} viewBox={`0 0 ${width} ${height}`} aria-hidden="true">
      {color && <path d={[...columns, ...rows].join('')} stroke={color} />}
      {centerAxis && (
        <path className={styles.axis} d={`M${width / 2} 0V${height}M0 ${height / 2}H${width}`} />
      )}
    </svg>
  );
});
