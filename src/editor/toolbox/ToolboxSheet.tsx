import { showConfirmDialog } from '../../app/ConfirmDialog';
import { openSheet } from '../../app/modals';
import { SheetHandle } from '../../app/Sheet';
import { runOperation, useEditor } from '../editor';
import { type Operation, operations } from '../operations';
import { toolOptions } from '../toolOptions';
import { chooseBrightness } from './BrightnessSheet';
import { chooseCanvasSize } from './CanvasSizeSheet';
import { chooseCompression } from './CompressionLevelPicker';
import { CanvasAidsSection, SymmetrySection } from './drawingAids';
import { ToolboxPageRow } from './ToolboxPageRow';
import styles from './ToolboxSheet.module.css';
import { ToolSection } from './ToolSection';

export async function openToolbox(): Promise<void> {
  const operation = await openSheet<Operation>(
    (close) => <ToolboxSheet onChoose={(operation) => operation && close(operation)} />,
    {
      label: '小工具箱',
      look: 'plain',
      heights: [0.4, 0.75, 0.9],
    },
  );
  // Only now that the toolbox is gone can the effect on the picture be seen.
  if (operation) runOperation(operation);
}

interface SectionProps {
  /** Closes the toolbox to run the operation, or does nothing when none was chosen. */
  onChoose: (operation?: Operation) => void;
}

function ToolboxSheet({ onChoose }: SectionProps) {
  return (
    <div className={styles.toolbox}>
      <SheetHandle />
      <h1>小工具箱</h1>
      <p>让拼豆更甜一点</p>
      <div className={styles.sections}>
        <SymmetrySection />
        <CanvasAidsSection />
        <CreativePlaySection onChoose={onChoose} />
        <CanvasSettingsSection onChoose={onChoose} />
      </div>
    </div>
  );
}

function CreativePlaySection({ onChoose }: SectionProps) {
  return (
    <ToolSection icon="auto_awesome" title="创意玩法" hint="一键变出新花样～">
      <ToolboxPageRow
        {...toolOptions.compress}
        onTap={async () => onChoose(await chooseCompression())}
      />
      <ToolboxPageRow
        {...toolOptions.brighten}
        onTap={async () => onChoose(await chooseBrightness())}
      />
      <ToolboxPageRow {...toolOptions.swap} onTap={() => onChoose(operations.magicSwap())} />
    </ToolSection>
  );
}

function CanvasSettingsSection({ onChoose }: SectionProps) {
  const { width, height } = useEditor((state) => state.canvas);
  return (
    <ToolSection icon="settings" title="画布设置">
      <ToolboxPageRow
        {...toolOptions.resize}
        subtitle={`当前 ${width}x${height}`}
        onTap={async () => onChoose(await chooseCanvasSize())}
      />
      <ToolboxPageRow
        {...toolOptions.clear}
        onTap={async () => onChoose(await confirmClearCanvas())}
      />
    </ToolSection>
  );
}

async function confirmClearCanvas(): Promise<Operation | undefined> {
  const sure = await showConfirmDialog({
    title: '真的要清空吗？',
    message: '这一步不能撤回哦～',
    icon: 'delete_outline',
    confirmLabel: '清空吧',
  });
  return sure ? operations.clear() : undefined;
}
