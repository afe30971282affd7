import { SwitchRow } from '../../components/SwitchRow';
import {
  type MirrorMode,
  mirrorModes,
  setCenterAxis,
  setGridLines,
  setMirrorMode,
  toggleRandomColor,
  useEditorSettings,
} from '../settings';
import styles from './drawingAids.module.css';
import { ToolSection } from './ToolSection';

const accents: Record<MirrorMode, string> = {
  none: 'var(--pink-rgb)',
  horizontal: 'var(--blue-rgb)',
  vertical: 'var(--green-rgb)',
  quad: 'var(--pink-rgb)',
};
const modes = Object.keys(mirrorModes) as MirrorMode[];

export function SymmetrySection() {
  const { mirrorMode, randomColor } = useEditorSettings();
  return (
    <ToolSection icon="flip" title="对称模式" hint="画一笔，镜像自动完成～">
      <div className={styles.chips}>
        {modes.map((mode) => (
          <SymmetryChip
            key={mode}
            label={mirrorModes[mode].label}
            accent={accents[mode]}
            selected={mode === mirrorMode}
            onTap={() => setMirrorMode(mode)}
          />
        ))}
      </div>
      <SwitchRow
        title="随机颜色"
        subtitle="每次落笔用不同颜色"
        checked={randomColor}
        onChange={toggleRandomColor}
      />
    </ToolSection>
  );
}

export function CanvasAidsSection() {
  const { gridLines, centerAxis } = useEditorSettings();
  return (
    <ToolSection icon="grid_on" title="画布辅助" hint="让绘制更精准～">
      <SwitchRow
        title="显示网格线"
        subtitle="格子看得更清楚"
        checked={gridLines}
        onChange={setGridLines}
      />
      <SwitchRow
        title="显示中心轴"
        subtitle="方便对称设计"
        checked={centerAxis}
        onChange={setCenterAxis}
      />
    </ToolSection>
  );
}

interface ChipProps {
  label: string;
  accent: string;
  selected: boolean;
  onTap: () => void;
}

function SymmetryChip({ label, accent, selected, onTap }: ChipProps) {
  return (
    <button
      type="button"
      className={styles.chip}
      aria-pressed={selected}
      style={{ '--accent': accent }}
      onClick={onTap}
    >
      {label}
    </button>
  );
}
