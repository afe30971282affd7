import type { ReactNode } from 'react';
import { PixelButton } from '../components/PixelButton';
import styles from './Failure.module.css';

interface Props {
  onTryAgain: () => void;
  /** Another way out. */
  children?: ReactNode;
}

/** Stands where something could not be shown. */
export const Failure = ({ onTryAgain, children }: Props) => (
  <div className={styles.failure}>
    <p>哎呀，出错了～</p>
    <PixelButton label="重新打开" onTap={onTryAgain} />
    {children}
  </div>
);
