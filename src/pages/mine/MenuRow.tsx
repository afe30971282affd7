import { Icon, type IconName } from '../../components/Icon';
import styles from './MenuRow.module.css';

interface Props {
  icon: IconName;
  label: string;
  onTap: () => void;
  /** Takes less room, as on the about page. */
  small?: boolean;
}

/** A line of a menu card. */
export function MenuRow({ icon, label, onTap, small }: Props) {
  return (
    <button type="button" className={styles.row} data-small={small || undefined} onClick={onTap}>
      <span className={styles.badge}>
        <Icon name={icon} size={small ? 16 : 18} />
      </span>
      <span className={styles.label}>{label}</span>
      <Icon name="round/chevron_right" size={small ? 18 : 20} color="var(--mauve)" />
    </button>
  );
}
