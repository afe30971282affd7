import { EDITOR_TAB, selectTab } from '../../app/tabs';
import { showGlobalOverlay } from '../../app/toast';
import styles from './ToolboxPage.module.css';
import { ToolCards } from './ToolCards';
import type { Tool } from './tools';

/** Leads to the editor, where the picture can be seen while a tool changes it. */
function leadToEditor({ title, wayThere }: Tool): void {
  selectTab(EDITOR_TAB);
  showGlobalOverlay(wayThere ?? `请在创作页点击工具箱使用「${title}」～`);
}

/** The "工具" tab. */
export function ToolboxPage() {
  return (
    <div className={styles.page}>
      <h1>小工具箱</h1>
      <p className="hint">让拼豆更甜一点</p>
      <div className={styles.sections}>
        <ToolCards onTap={leadToEditor} />
      </div>
    </div>
  );
}
