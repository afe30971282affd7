import { Icon, type IconName } from './Icon';
import styles from './ToolButton.module.css';

interface Props {
  icon: IconName;
  /** The caption under the icon. */
  label?: string;
  /** What screen readers call a button without a caption. */
  name?: string;
  /** Without it the button is disabled. */
  onTap?: () => void;
  active?: boolean;
  /** Red, green and blue, as `rgb()` wants them. */
  activeColor?: string;
  /** For a button that switches something on and off. */
  pressed?: boolean;
}

/** The square button of the editor's bars. */
export function ToolButton({ icon, label, name, onTap, active, activeColor, pressed }: Props) {
  return (
    <button
      type="button"
      className={styles.button}
      data-active={active || undefined}
      style={{ '--tint': active ? activeColor : undefined }}
      aria-label={name}
      aria-pressed={pressed}
      disabled={!onTap}
      onClick={onTap}
    >
      <Icon name={icon} size={label ? 18 : 20} />
      {label && <span>{label}</span>}
    </button>
  );
}
