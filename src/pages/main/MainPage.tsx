import { Suspense, useEffect, useState } from 'react';
import { ErrorBoundary } from '../../app/ErrorBoundary';
import { useTitleId } from '../../app/LayerFrame';
import { lazyPage } from '../../app/lazyPage';
import { selectTab, useTabs } from '../../app/tabs';
import { Icon, type IconName } from '../../components/Icon';
import { Progress } from '../../components/Progress';
import { startBesideMainPage } from '../../services/start';
import { HomeTab } from '../home/HomeTab';
import styles from './MainPage.module.css';

interface Tab {
  label: string;
  icon: IconName;
  selectedIcon: IconName;
  Page: React.ComponentType;
}

const EditorPage = lazyPage(async () => {
  const { EditorPage } = await import('../../editor/EditorPage');
  const { saveWorkAction } = await import('../../works/saveWorkAction');
  return () => <EditorPage onSave={saveWorkAction} />;
});
const TemplateLibraryPage = lazyPage(
  async () => (await import('../../templates/TemplateLibraryPage')).TemplateLibraryPage,
);
const MinePage = lazyPage(async () => (await import('../mine/MinePage')).MinePage);
const ToolboxPage = lazyPage(
  async () => (await import('../../editor/toolbox/ToolboxPage')).ToolboxPage,
);

const tabs: readonly Tab[] = [
  { label: '首页', icon: 'outlined/cottage', selectedIcon: 'cottage', Page: HomeTab },
  { label: '创作', icon: 'outlined/palette', selectedIcon: 'palette', Page: EditorPage },
  {
    label: '模板',
    icon: 'outlined/dashboard',
    selectedIcon: 'dashboard',
    Page: TemplateLibraryPage,
  },
  { label: '工具', icon: 'outlined/handyman', selectedIcon: 'handyman', Page: ToolboxPage },
  { label: '我的', icon: 'outlined/face', selectedIcon: 'face', Page: MinePage },
];

/** The five tabs, one of them shown. A tab is built when it is first opened and kept from then on. */
export function MainPage() {
  const currentTab = useTabs((state) => state.currentTab);
  const [opened, setOpened] = useState([currentTab]);
  if (!opened.includes(currentTab)) setOpened([...opened, currentTab]);
  const titleId = useTitleId();
  useEffect(startBesideMainPage, []);
  useEffect(() => {
    // What led here stays behind on its own tab.
    if (document.activeElement?.closest('[inert]')) document.getElementById(titleId)?.focus();
  });

  return (
    <div className={styles.main}>
      {/* First, or the keyboard would have to go through all templates to the other tabs. */}
      <nav className={styles.bar}>
        {tabs.map(({ label, icon, selectedIcon }, index) => (
          <button
            key={label}
            type="button"
            id={index === currentTab ? titleId : undefined}
            aria-current={index === currentTab ? 'page' : undefined}
            onClick={() => selectTab(index)}
          >
            <span className={styles.mark}>
              <Icon name={index === currentTab ? selectedIcon : icon} size={24} />
            </span>
            {label}
          </button>
        ))}
      </nav>
      <main className={styles.area}>
        {tabs.map(
          ({ label, Page }, index) =>
            opened.includes(index) && (
              <div
                key={label}
                className={styles.tab}
                data-current={index === currentTab || undefined}
                inert={index !== currentTab}
              >
                <ErrorBoundary>
                  <Suspense
                    fallback={
                      <div className={styles.coming}>
                        <Progress label="正在打开" />
                      </div>
                    }
                  >
                    <Page />
                  </Suspense>
                </ErrorBoundary>
              </div>
            ),
        )}
      </main>
    </div>
  );
}
