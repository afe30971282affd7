import { useCloseLayer, useTitleId } from '../../app/LayerFrame';
import styles from './PageHeader.module.css';

/** The white header of the web page view. */
export function PageHeader({ title }: { title: string }) {
  const close = useCloseLayer();
  return (
    <header className={styles.header}>
      <button type="button" aria-label="返回" className={styles.back} onClick={close} />
      <h1 id={useTitleId()}>{title}</h1>
    </header>
  );
}
