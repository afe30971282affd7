import { inPhrases } from '../components/phrases';
import type { Ask } from '../platform/standIns/logins';
import { Answers } from './Answers';
import styles from './BottomConfirmDialog.module.css';
import { pushModalDialogRoute } from './modals';

/** Asks at the bottom of the screen. Yields false for cancel, and nothing when it was put away. */
export function showBottomConfirmDialog(
  content: string,
  answers: { cancel: string; confirm: string },
): Promise<boolean | undefined> {
  return pushModalDialogRoute<boolean>(
    (close) => (
      <div className={styles.panel}>
        <p>{inPhrases(content)}</p>
        <Answers {...answers} onCancel={() => close(false)} onConfirm={() => close(true)} />
      </div>
    ),
    { label: content, place: 'bottom' },
  );
}

/** How the log-ins put their questions. */
export const askBelow: Ask = (question) =>
  showBottomConfirmDialog(question, { cancel: '取消', confirm: '确定' });
