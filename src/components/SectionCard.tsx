/*
 * Wraps its children in a section whose background and padding come from the caller; left out,
 * both stay undefined and the style sheet decides.
 */
import type { CSSProperties, ReactNode } from 'react';
import styles from './SectionCard.module.css';

interface Props {
  children: ReactNode;
  color?: string;
  padding?: CSSProperties['padding'];
}

/** The app's rounded card. */
export function SectionCard({ children, color, padding }: Props) {
  return (
    <section className={styles.card} style={{ background: color, padding }}>
      {children}
    </section>
  );
}
