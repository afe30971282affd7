/*
 * Draws a cancel and a confirm button and passes each tap to its callback; it closes nothing
 * itself, so the callbacks must settle the question.
 */
import styles from './Answers.module.css';

interface Props {
  cancel: string;
  confirm: string;
  onCancel: () => void;
  onConfirm: () => void;
}

/** The two keys below a question about agreements or log-ins. */
export function Answers({ cancel, confirm, onCancel, onConfirm }: Props) {
  return (
    <div className={styles.answers}>
      <button type="button" className={styles.cancel} onClick={onCancel}>
        {cancel}
      </button>
      <button type="button" className={styles.confirm} onClick={onConfirm}>
        {confirm}
      </button>
    </div>
  );
}
