import type { ReactNode } from 'react';
import { Icon } from '../components/Icon';
import { useCloseLayer, useTitleId } from './LayerFrame';
import styles from './Page.module.css';

interface Props {
  title: string;
  /** A cream bar, as on the quiet list pages, in place of the theme's pink. */
  quiet?: boolean;
  /** What stands at the right end of the bar. */
  action?: ReactNode;
  /** What it shows reaches to the edges, and scrolls by itself. */
  full?: boolean;
  children: ReactNode;
}

/** A page over the tabs: the bar with its title and the key that closes it, and what it shows. */
export function Page({ title, quiet, action, full, children }: Props) {
  const close = useCloseLayer();
  return (
    <div className={styles.page}>
      <header className={styles.bar} data-quiet={quiet || undefined}>
        <button type="button" aria-label="返回" className={styles.back} onClick={close}>
          <Icon name="round/arrow_back_ios_new" size={20} />
        </button>
        <h1 id={useTitleId()}>{title}</h1>
        <div className={styles.action}>{action}</div>
      </header>
      <main className={styles.content} data-full={full || undefined}>
        {children}
      </main>
    </div>
  );
}
