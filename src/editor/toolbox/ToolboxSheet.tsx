import { openSheet, SheetHandle } from '../../app/Sheet';
import styles from './ToolboxSheet.module.css';
import { ToolCards } from './ToolCards';
import type { Tool } from './tools';

export async function openToolbox(): Promise<void> {
  const run = await openSheet<() => void>((close) => <ToolboxSheet onReady={close} />, {
    label: '小工具箱',
    look: 'plain',
    heights: [0.4, 0.75, 0.9],
  });
  // Only now that the toolbox is gone can the effect on the picture be seen.
  run?.();
}

/** Stays open until a tool has been told all that it asks for. */
function ToolboxSheet({ onReady }: { onReady: (run: () => void) => void }) {
  const prepare = async (tool: Tool) => {
    const run = await tool.prepare();
    if (run) onReady(run);
  };
  return (
    <div className={styles.toolbox}>
      <SheetHandle />
      <h1>小工具箱</h1>
      <p className="hint">让拼豆更甜一点</p>
      <div className={styles.sections}>
        <ToolCards inEditor onTap={prepare} />
      </div>
    </div>
  );
}
