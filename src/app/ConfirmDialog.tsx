/*
 * Builds a question and a notice from one shared box and one kind of button. Each goes to
 * `pushModalDialogRoute` as a function that receives `close`; a tap calls it, and the value given
 * there settles the promise. The title also serves as the dialog's label.
 */
import type { ReactNode } from 'react';
import { Icon, type IconName } from '../components/Icon';
import { inPhrases } from '../components/phrases';
import styles from './ConfirmDialog.module.css';
import { pushModalDialogRoute } from './modals';

interface Question extends BoxProps {
  confirmLabel: string;
}

/** Asks before something is done for good. Only the answer true is a yes. */
export function showConfirmDialog({
  confirmLabel,
  ...box
}: Question): Promise<boolean | undefined> {
  // False comes from the first button; undefined is left for a dialog put away without a choice.
  return pushModalDialogRoute<boolean>(
    (close) => (
      <Box {...box}>
        <DialogChoiceButton label="再想想" onTap={() => close(false)} />
        <DialogChoiceButton label={confirmLabel} primary onTap={() => close(true)} />
      </Box>
    ),
    { label: box.title, dim: 0.38 },
  );
}

/** Says what must be read: it stays until that is answered. */
export function showMessageDialog(box: BoxProps): Promise<void> {
  return pushModalDialogRoute(
    (close) => (
      <Box {...box}>
        <DialogChoiceButton label="知道了" primary onTap={close} />
      </Box>
    ),
    { label: box.title, dim: 0.38, backCloses: false },
  );
}

interface BoxProps {
  title: string;
  message: ReactNode;
  icon: IconName;
}

/**
 * Only a plain string goes through `inPhrases`; any other node is shown as it comes.
 */
function Box({ title, message, icon, children }: BoxProps & { children: ReactNode }) {
  return (
    <div className={styles.box}>
      <span className={styles.tile}>
        <Icon name={icon} size={28} />
      </span>
      <h2>{title}</h2>
      <p id="question">{typeof message === 'string' ? inPhrases(message) : message}</p>
      <div className={styles.choices}>{children}</div>
    </div>
  );
}

interface ChoiceProps {
  label: string;
  primary?: boolean;
  onTap: () => void;
}

function DialogChoiceButton({ label, primary, onTap }: ChoiceProps) {
  // React would write false out as `data-primary="false"`, which a bare `[data-primary]` selector
  // still matches; undefined leaves the attribute off.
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
