/*
 * Draws a description list with an icon beside each value. The label is React's key too, so labels
 * must differ within one list. A value of 0 is shown like any other.
 */
import { Icon, type IconName } from '../components/Icon';
import styles from './Figures.module.css';

interface Figure {
  icon: IconName;
  value: string | number;
  label: string;
}

/** What a picture comes to, side by side. */
export function Figures({ figures }: { figures: readonly Figure[] }) {
  return (
    <dl className={styles.figures}>
      {figures.map(({ icon, value, label }) => (
        <div key={label} className={styles.figure}>
          <dt className="hint">{label}</dt>
          <dd>
            <Icon name={icon} size={16} color="var(--rose)" />
            <span>{value}</span>
          </dd>
        </div>
      ))}
    </dl>
  );
}
