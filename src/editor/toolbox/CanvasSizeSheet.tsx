import { useState } from 'react';
import { openSheet } from '../../app/Sheet';
import type { BeadCanvas } from '../canvas';
import styles from './CanvasSizeSheet.module.css';
import { SizeStepper } from './SizeStepper';
import { SheetBody, SheetCancelButton, SheetConfirmButton } from './sheetParts';

type Size = Pick<BeadCanvas, 'width' | 'height'>;

export const chooseCanvasSize = (canvas: Size): Promise<Size | undefined> =>
  openSheet<Size>(
    (close) => <CanvasSizeSheet canvas={canvas} onConfirm={close} onCancel={() => close()} />,
    { label: '改变画布大小' },
  );

interface Props {
  canvas: Size;
  onConfirm: (size: Size) => void;
  onCancel: () => void;
}

function CanvasSizeSheet({ canvas, onConfirm, onCancel }: Props) {
  const [width, setWidth] = useState(canvas.width);
  const [height, setHeight] = useState(canvas.height);
  return (
    <SheetBody icon="aspect_ratio" title="改变画布大小" hint="做个更大的拼豆吧～">
      <div className={styles.sides}>
        <SizeStepper label="宽度" value={width} onChange={setWidth} />
        <SizeStepper label="高度" value={height} onChange={setHeight} />
      </div>
      <div className={styles.choices}>
        <SheetCancelButton onTap={onCancel} />
        <SheetConfirmButton onTap={() => onConfirm({ width, height })} />
      </div>
    </SheetBody>
  );
}
