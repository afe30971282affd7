import type { ReactNode } from 'react';
import { useCloseLayer } from '../../app/LayerFrame';
import { Icon } from './Icon';
import styles from './TopBar.module.css';

interface Props {
  title: string;
  /** Cream, as on the quiet list pages, in place of the theme's pink. */
  quiet?: boolean;
  /** What stands at the right end. */
  action?: ReactNode;
}

/** The title bar of a pushed page, with the key that closes it. */
export function TopBar({ title, quiet, action }: Props) {
  const close = useCloseLayer();
  return (
    <header className={styles.bar} data-quiet={quiet || undefined}>
      <button type="button" aria-label="返回" className={styles.back} onClick={() => close()}>
        <Icon name="round/arrow_back_ios_new" size={20} />
      </button>
      <h1>{title}</h1>
      <div className={styles.action}>{action}</div>
    </header>
  );
}
