import { EDITOR_TAB, selectTab } from '../../app/tabs';
import { showGlobalOverlay } from '../../app/toast';
import { toolOptions } from '../toolOptions';
import { CanvasAidsSection, SymmetrySection } from './drawingAids';
import styles from './ToolboxPage.module.css';
import { ToolboxPageRow } from './ToolboxPageRow';
import { ToolSection } from './ToolSection';

/** Leads to the editor, where the picture can be seen while an operation changes it. */
function sendToEditor(hint: string): void {
  selectTab(EDITOR_TAB);
  showGlobalOverlay(hint);
}

const sendToToolbox = (title: string) => sendToEditor(`请在创作页点击工具箱使用「${title}」～`);

export function ToolboxPage() {
  const { compress, brighten, swap, resize, clear } = toolOptions;
  return (
    <div className={styles.page}>
      <h1>小工具箱</h1>
      <p>让拼豆更甜一点</p>
      <div className={styles.sections}>
        <SymmetrySection />
        <CanvasAidsSection />
        <ToolSection icon="auto_awesome" title="创意玩法" hint="一键变出新花样～">
          <ToolboxPageRow {...compress} onTap={() => sendToToolbox(compress.title)} />
          <ToolboxPageRow
            {...brighten}
            subtitle="让整体色调更明亮"
            onTap={() => sendToToolbox(brighten.title)}
          />
          <ToolboxPageRow {...swap} onTap={() => sendToToolbox(swap.title)} />
        </ToolSection>
        <ToolSection icon="settings" title="画布设置">
          <ToolboxPageRow {...resize} onTap={() => sendToEditor('请在创作页面调整画布大小哦～')} />
          <ToolboxPageRow {...clear} onTap={() => sendToEditor('请在创作页面清空画布哦～')} />
        </ToolSection>
      </div>
    </div>
  );
}
