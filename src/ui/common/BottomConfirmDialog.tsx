import { pushModalDialogRoute } from '../../app/modals';
import type { Ask } from '../../platform/logins';
import styles from './BottomConfirmDialog.module.css';

interface Answers {
  cancel: string;
  confirm: string;
}

/** Asks at the bottom of the screen. Yields false for cancel, and nothing when it was put away. */
export function showBottomConfirmDialog(
  content: string,
  { cancel, confirm }: Answers,
): Promise<boolean | undefined> {
  return pushModalDialogRoute<boolean>(
    (close) => (
      <div className={styles.panel}>
        <p>{content}</p>
        <div className={styles.answers}>
          <button type="button" className={styles.cancel} onClick={() => close(false)}>
            {cancel}
          </button>
          <button type="button" className={styles.confirm} onClick={() => close(true)}>
            {confirm}
          </button>
        </div>
      </div>
    ),
    { label: content, place: 'bottom' },
  );
}

/** How the log-ins put their questions. */
export const askBelow: Ask = (question) =>
  showBottomConfirmDialog(question, { cancel: '取消', confirm: '确定' });
