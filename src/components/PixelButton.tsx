import { Icon, type IconName } from './Icon';
import styles from './PixelButton.module.css';

type PixelButtonType = 'primary' | 'secondary' | 'danger';

interface Props {
  label: string;
  /** Without it the button is disabled. */
  onTap?: () => void;
  /** Red, green and blue, as `rgb()` wants them. */
  color?: string;
  icon?: IconName;
  type?: PixelButtonType;
  /** Fill the width that there is. */
  expand?: boolean;
}

/** The app's main button. */
export function PixelButton({ label, onTap, color, icon, type = 'primary', expand }: Props) {
  return (
    <button
      type="button"
      className={styles.button}
      data-type={color ? 'colored' : type}
      data-expand={expand || undefined}
      style={{ '--tint': color }}
      disabled={!onTap}
      onClick={onTap}
    >
      {icon && <Icon name={icon} size={20} />}
      <span className={styles.label}>{label}</span>
    </button>
  );
}
