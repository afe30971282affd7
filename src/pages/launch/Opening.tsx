import type { ReactNode } from 'react';
import logo from '../../../assets/images/default_logo.png';
import picture from '../../../assets/images/image_open.png';
import { packageInfo } from '../../platform/device';
import styles from './Opening.module.css';

/** The picture that greets while the app opens, with its name below, or something in its place. */
export function Opening({ children }: { children?: ReactNode }) {
  return (
    <main className={styles.opening}>
      <div className={styles.area}>
        {children || <img className={styles.picture} src={picture} alt="" />}
      </div>
      <div className={styles.band}>
        <img src={logo} alt="" />
        {packageInfo.appName}
      </div>
    </main>
  );
}
