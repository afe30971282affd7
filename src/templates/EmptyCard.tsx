/*
 * Shows a tinted card with a large icon, a heading and a hint, for a list that turns out to have
 * nothing in it.
 */
import { Icon, type IconName } from '../components/Icon';
import { inPhrases } from '../components/phrases';
import { SectionCard } from '../components/SectionCard';
import styles from './EmptyCard.module.css';

interface Props {
  icon: IconName;
  title: string;
  /**
   * Callers break the lines with a real newline character in the string.
   */
  hint: string;
  color: string;
}

/** Stands where templates would. */
export function EmptyCard({ icon, title, hint, color }: Props) {
  return (
    <div className={styles.place}>
      <SectionCard color={color} padding="40px 24px">
        <div className={styles.content}>
          <Icon name={icon} size={48} color="var(--mauve)" />
          <h2>{title}</h2>
          <p>{inPhrases(hint)}</p>
        </div>
      </SectionCard>
    </div>
  );
}
