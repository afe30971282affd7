/*
 * Lays out a title, the caller's content and two choices. It holds no state and closes nothing by
 * itself: that is up to the handlers passed in. Whatever stands in `children` must keep its own
 * input until `onConfirm` reads it.
 */
import type { ReactNode } from 'react';
import type { IconName } from '../components/Icon';
import { PixelButton } from '../components/PixelButton';
import styles from './EditorDialog.module.css';

interface Props {
  title: string;
  children: ReactNode;
  confirmLabel: string;
  confirmIcon: IconName;
  onCancel: () => void;
  onConfirm: () => void;
}

/** The box of the editor's questions: cancel in words, go on with a button. */
export function EditorDialog(props: Props) {
  const { title, children, confirmLabel, confirmIcon, onCancel, onConfirm } = props;
  return (
    <div className={styles.box}>
      <h2>{title}</h2>
      {children}
      <div className={styles.choices}>
        <button type="button" className={styles.cancel} onClick={onCancel}>
          取消
        </button>
        <PixelButton label={confirmLabel} icon={confirmIcon} onTap={onConfirm} />
      </div>
    </div>
  );
}
