import { memo, useEffect } from 'react';
import { showConfirmDialog } from '../app/ConfirmDialog';
import { Failure } from '../app/Failure';
import { Page } from '../app/Page';
import { showFailure, showGlobalOverlay } from '../app/toast';
import { CardGrid } from '../components/CardGrid';
import { Icon } from '../components/Icon';
import { Progress } from '../components/Progress';
import { inPhrases } from '../components/phrases';
import { useEditor } from '../editor/editor';
import { formatWorkAge } from './age';
import { timeOf, type WorkRecord } from './record';
import { deleteWorkFile, loadWorks, useWorks } from './store';
import { WorkPreview } from './WorkPreview';
import styles from './WorksListPage.module.css';

/** Every saved work, the latest first. */
export function WorksListPage() {
  const { works, failed } = useWorks();
  useEffect(() => {
    loadWorks();
  }, []);
  return (
    <Page title="我的作品" quiet full>
      {!works && !failed && <Progress label="正在读取" />}
      {!works?.length && failed && <Failure onTryAgain={loadWorks} />}
      {works?.length === 0 && !failed && (
        <div className={styles.empty}>
          <Icon name="outlined/palette" size={64} color="rgb(var(--pink-rgb) / 30%)" />
          <p>还没有作品哦～</p>
          <p>去创作页画一幅吧</p>
        </div>
      )}
      {works && works.length > 0 && (
        <CardGrid
          className={styles.grid}
          items={works}
          card={(work) => <WorkCard work={work} age={ageOf(work)} />}
        />
      )}
    </Page>
  );
}

const ageOf = ({ updatedAt }: WorkRecord) =>
  formatWorkAge(new Date(timeOf(updatedAt) / 1000), new Date());

const WorkCard = memo(({ work, age }: { work: WorkRecord; age: string }) => (
  <div className={styles.card}>
    <div className={styles.preview}>
      <WorkPreview work={work} />
    </div>
    <footer>
      <div>
        <h2>{work.name}</h2>
        <small>{`${work.width}x${work.height} · ${age}`}</small>
      </div>
      <button
        type="button"
        aria-label={`删除「${work.name}」`}
        onClick={() => confirmDeleteWork(work)}
      >
        <Icon name="delete_outline" size={18} />
      </button>
    </footer>
  </div>
));

async function confirmDeleteWork({ id, name }: WorkRecord): Promise<void> {
  // In a word longer than a line, a browser would break anywhere, even before the closing mark.
  const breakable = name.replace(/\w{11}(?=\w\w)/g, '$&\u200b');
  const sure = await showConfirmDialog({
    title: '删除作品',
    message: (
      <>
        确定删除<span className={styles.name}>「{breakable}」吗？</span>
        <br />
        {inPhrases('删除后无法恢复哦～')}
      </>
    ),
    icon: 'delete_outline',
    confirmLabel: '确定删除',
  });
  if (!sure) return;
  try {
    await deleteWorkFile(id);
    // It may have been the picture on the canvas.
    useEditor.setState({ savedCanvas: undefined });
    showGlobalOverlay('已删除～');
  } catch (error) {
    showFailure('哎呀，出错了', error);
  }
}
