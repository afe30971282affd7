import { useState } from 'react';
import { openSheet } from '../../app/Sheet';
import { Icon } from '../../components/Icon';
import { PixelButton } from '../../components/PixelButton';
import { Slider } from '../../components/Slider';
import styles from './BrightnessSheet.module.css';
import { SheetBody, SheetCancelButton } from './sheetParts';

export const chooseBrightness = (): Promise<number | undefined> =>
  openSheet<number>((close) => <BrightnessSheet onApply={close} onCancel={() => close()} />, {
    label: '调整亮度',
  });

function changeInWords(factor: number): string {
  const percent = Math.round((factor - 1) * 100);
  if (percent === 0) return '不变';
  return percent > 0 ? `+${percent}%` : `${percent}%`;
}

interface Props {
  onApply: (factor: number) => void;
  onCancel: () => void;
}

function BrightnessSheet({ onApply, onCancel }: Props) {
  const [factor, setFactor] = useState(1);
  const change = changeInWords(factor);
  return (
    <SheetBody icon="wb_sunny" title="调整亮度">
      <p className={styles.current}>
        当前：<b>{change}</b>
      </p>
      <div className={styles.scale}>
        <Icon name="nightlight_round" size={22} color="var(--grey-off)" />
        <Slider
          label="亮度"
          min={0.4}
          max={1.8}
          step={0.05}
          value={factor}
          text={change}
          onChange={setFactor}
        />
        <Icon name="wb_sunny" size={24} color="rgb(255 214 102)" />
      </div>
      <div className={styles.steps}>
        <PixelButton label="变暗一点" type="secondary" expand onTap={() => onApply(0.8)} />
        <PixelButton label="变亮一点" type="secondary" expand onTap={() => onApply(1.2)} />
      </div>
      <div className={styles.choices}>
        <PixelButton label="应用当前亮度" expand onTap={() => onApply(factor)} />
        <SheetCancelButton onTap={onCancel} />
      </div>
    </SheetBody>
  );
}
