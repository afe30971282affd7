import styles from './Progress.module.css';

/** The ring that turns while something takes its time. */
export function Progress({ label }: { label: string }) {
  return <span className={styles.ring} role="progressbar" aria-label={label} />;
}
