import { useEffect } from 'react';
import { openPage } from '../../app/layers';
import { HOME_TAB, useTabs } from '../../app/tabs';
import { Icon } from '../../components/Icon';
import { scrollSideways } from '../../components/scrollSideways';
import { loadWorks, useWorks } from '../../works/store';
import { WorkPreview } from '../../works/WorkPreview';
import styles from './RecentWorks.module.css';

const SHOWN = 6;
const emptySlots = ['var(--pink-rgb)', 'var(--blue-rgb)', 'var(--yellow-rgb)', 'var(--green-rgb)'];

/** The latest works in a strip, or empty places for them. */
export function RecentWorks() {
  const { works, failed } = useWorks();
  const shown = useTabs(({ currentTab }) => currentTab === HOME_TAB);
  useEffect(() => {
    if (shown) loadWorks();
  }, [shown]);
  return (
    <div>
      <header className={styles.header}>
        <Icon name="history" size={20} color="var(--rose)" />
        <h2>最近作品</h2>
        <button type="button" onClick={() => openPage('/ui/works/WorksListPage')}>
          查看全部 &gt;
        </button>
      </header>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it */}
      <section tabIndex={0} aria-label="最近作品" className={styles.strip} onWheel={scrollSideways}>
        {works?.slice(0, SHOWN).map((work) => (
          <figure key={work.id} className={styles.work}>
            <WorkPreview work={work} />
            <figcaption>{work.name}</figcaption>
          </figure>
        ))}
        {(works ? works.length === 0 : failed) &&
          emptySlots.map((tint) => (
            <div key={tint} className={styles.slot} style={{ '--tint': tint }}>
              <Icon name="round/grid_view" size={28} />
              空位置
            </div>
          ))}
      </section>
    </div>
  );
}
