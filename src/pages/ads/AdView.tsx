import { useEffect, useRef } from 'react';
import styles from './AdView.module.css';

/** The place for an ad. The phone's side fills it, and yields how to take the ad away. */
export function AdView({ create }: { create: (box: HTMLElement) => () => void }) {
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => create(box.current!), [create]);
  return <div ref={box} className={styles.ad} />;
}
