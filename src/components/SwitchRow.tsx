/*
 * Draws a controlled checkbox in the role of a switch. It keeps no state: `onChange` reports the
 * wanted value, and the switch moves once the caller hands that back as `checked`. An empty
 * subtitle draws nothing.
 */
import { inPhrases } from './phrases';
import styles from './SwitchRow.module.css';

interface Props {
  title: string;
  subtitle?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** A line with a switch at its end. The whole line turns it. */
export function SwitchRow({ title, subtitle, checked, onChange }: Props) {
  return (
    <label className={styles.row}>
      <span className={styles.text}>
        <b>{title}</b>
        {subtitle && <small>{inPhrases(subtitle)}</small>}
      </span>
      <input
        type="checkbox"
        role="switch"
        aria-label={title}
        checked={checked}
        aria-checked={checked}
        onChange={(event) => onChange(event.target.checked)}
      />
    </label>
  );
}
