import { useEffect, useRef } from 'react';
import { startupErrorZone } from '../../app/errorZone';
import styles from './AdView.module.css';

interface Props {
  /** The phone's side fills the box, and yields how to take the ad away. */
  create: (box: HTMLElement) => () => void;
  leave: () => void;
}

/** The place for an ad. Where none can be shown, it is left at once. */
export function AdView({ create, leave }: Props) {
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => {
    try {
      return create(box.current!);
    } catch (error) {
      startupErrorZone(error);
      leave();
    }
  }, [create, leave]);
  return <div ref={box} className={styles.ad} />;
}
