import { useLayoutEffect, useRef } from 'react';
import { BeadLines } from './BeadLines';
import styles from './BeadPicture.module.css';
import { beadImage } from './beadImage';

interface Props {
  width: number;
  height: number;
  /** A cell's colour as 0xAARRGGBB; 0 leaves it see-through. */
  colorAt: (x: number, y: number) => number;
  /** The colour of the lines between the cells; without it there are none. */
  lineColor?: string;
  centerAxis?: boolean;
}

/**
 * Shows a picture of beads, as large as its place allows. Each bead is one pixel that the browser
 * enlarges, so painting costs the same at any size.
 */
export function BeadPicture({ width, height, colorAt, lineColor, centerAxis }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    canvas.current?.getContext('2d')?.putImageData(beadImage(width, height, colorAt), 0, 0);
  });
  return (
    <div className={styles.picture}>
      <canvas ref={canvas} width={width} height={height} />
      {(lineColor || centerAxis) && (
        <BeadLines width={width} height={height} color={lineColor} centerAxis={centerAxis} />
      )}
    </div>
  );
}
