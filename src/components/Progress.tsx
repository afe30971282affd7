import styles from './Progress.module.css';

interface Props {
  label: string;
  /** In the place of an icon. */
  small?: boolean;
}

/** The ring that turns while something takes its time. */
export function Progress({ label, small }: Props) {
  return (
    <span
      className={styles.ring}
      data-small={small || undefined}
      role="progressbar"
      aria-label={label}
    />
  );
}
