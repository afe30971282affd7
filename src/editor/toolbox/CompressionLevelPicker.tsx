import { openSheet } from '../../app/Sheet';
import styles from './CompressionLevelPicker.module.css';
import { SheetBody, SheetCancelButton } from './sheetParts';

export const chooseCompression = (): Promise<number | undefined> =>
  openSheet<number>(
    (close) => <CompressionLevelPicker onSelect={close} onCancel={() => close()} />,
    { label: '选择压缩级别' },
  );

const levels = [
  { colorCount: 8, tint: 'var(--pink-rgb)' },
  { colorCount: 16, tint: 'var(--blue-rgb)' },
  { colorCount: 32, tint: 'var(--green-rgb)' },
  { colorCount: 64, tint: 'var(--yellow-rgb)' },
];

interface Props {
  onSelect: (colorCount: number) => void;
  onCancel: () => void;
}

function CompressionLevelPicker({ onSelect, onCancel }: Props) {
  return (
    <SheetBody
      icon="compress"
      iconColor="var(--rose)"
      title="选择压缩级别"
      hint="数字越小颜色越少～"
    >
      <div className={styles.levels}>
        {levels.map(({ colorCount, tint }) => (
          <OptionChip
            key={colorCount}
            label={`${colorCount} 色`}
            tint={tint}
            onTap={() => onSelect(colorCount)}
          />
        ))}
      </div>
      <SheetCancelButton onTap={onCancel} />
    </SheetBody>
  );
}

interface ChipProps {
  label: string;
  tint: string;
  onTap: () => void;
}

function OptionChip({ label, tint, onTap }: ChipProps) {
  return (
    <button type="button" className={styles.option} style={{ '--tint': tint }} onClick={onTap}>
      {label}
    </button>
  );
}
