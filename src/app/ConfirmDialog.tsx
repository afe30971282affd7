import type { ReactNode } from 'react';
import { Icon, type IconName } from '../components/Icon';
import styles from './ConfirmDialog.module.css';
import { pushModalDialogRoute } from './modals';

interface Question {
  title: string;
  message: ReactNode;
  icon: IconName;
  confirmLabel: string;
}

/** Asks before something is done for good. Only the answer true is a yes. */
export function showConfirmDialog(question: Question): Promise<boolean | undefined> {
  const { title, message, icon, confirmLabel } = question;
  return pushModalDialogRoute<boolean>(
    (close) => (
      <div className={styles.box}>
        <span className={styles.tile}>
          <Icon name={icon} size={28} />
        </span>
        <h2>{title}</h2>
        <p id="question">{message}</p>
        <div className={styles.choices}>
          <DialogChoiceButton label="再想想" onTap={() => close(false)} />
          <DialogChoiceButton label={confirmLabel} primary onTap={() => close(true)} />
        </div>
      </div>
    ),
    { label: title, dim: 0.38 },
  );
}

interface ChoiceProps {
  label: string;
  primary?: boolean;
  onTap: () => void;
}

function DialogChoiceButton({ label, primary, onTap }: ChoiceProps) {
  return (
    <button
      type="button"
      className={styles.choice}
      data-primary={primary || undefined}
      onClick={onTap}
    >
      {label}
    </button>
  );
}
