import type { ReactNode } from 'react';
import { SectionCard } from '../../components/SectionCard';
import styles from './MenuCard.module.css';

/** A card of menu rows with a thin line between each two. */
export function MenuCard({ children }: { children: ReactNode }) {
  return (
    <SectionCard padding={0}>
      <div className={styles.rows}>{children}</div>
    </SectionCard>
  );
}
