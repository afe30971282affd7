/*
 * Draws three kinds of button: menu lines, toolbox operations and sign-in. None keeps state:
 * texts, looks and handler come in as props, and a tap goes straight to onTap. Colours chosen by
 * the caller reach the stylesheet as CSS custom properties, while the small variant is marked by a
 * data attribute.
 */
import type { ReactNode } from 'react';
import { Icon, type IconName } from './Icon';
import styles from './rows.module.css';

interface MenuRowProps {
  icon: IconName;
  label: string;
  onTap: () => void;
  /** The lower line of the about page. */
  small?: boolean;
}

/** A line of a menu card: mine page, settings and about page. */
export function MenuRow({ icon, label, onTap, small }: MenuRowProps) {
  // React writes a false data attribute out as "false", which a plain [data-small] selector would
  // still match; undefined leaves the attribute out.
  return (
    <button type="button" className={styles.menu} data-small={small || undefined} onClick={onTap}>
      <span className={styles.badge}>
        <Icon name={icon} size={small ? 16 : 18} />
      </span>
      <span className={styles.menuLabel}>{label}</span>
      <Icon name="round/chevron_right" size={small ? 18 : 20} color="var(--mauve)" />
    </button>
  );
}

interface ToolboxPageRowProps {
  icon: IconName;
  title: string;
  subtitle: string;
  tint: string;
  onTap: () => void;
}

/** An operation of the toolbox, on its page as in the editor's sheet. */
export function ToolboxPageRow({ icon, title, subtitle, tint, onTap }: ToolboxPageRowProps) {
  return (
    <button type="button" className={styles.tool} style={{ '--tint': tint }} onClick={onTap}>
      <Icon name={icon} size={22} />
      <span className={styles.toolText}>
        <b>{title}</b>
        <small>{subtitle}</small>
      </span>
      <Icon name="chevron_right" size={20} color="var(--mauve)" />
    </button>
  );
}

interface WideSignInButtonProps {
  leading: ReactNode;
  label: string;
  /**
   * Passed on unchanged as --fill and --accent, so the format has to suit the way the stylesheet
   * uses them.
   */
  fill: string;
  accent: string;
  onTap: () => void;
}

export function WideSignInButton({ leading, label, fill, accent, onTap }: WideSignInButtonProps) {
  return (
    <button
      type="button"
      className={styles.signIn}
      style={{ '--fill': fill, '--accent': accent }}
      onClick={onTap}
    >
      {leading}
      {label}
    </button>
  );
}
