import { Icon, type IconName } from '../../components/Icon';
import { inPhrases } from '../../components/phrases';
import styles from './ToolboxPageRow.module.css';

interface Props {
  icon: IconName;
  title: string;
  subtitle: string;
  tint: string;
  onTap: () => void;
}

/** An operation of the toolbox, on its page as in the editor's sheet. */
export function ToolboxPageRow({ icon, title, subtitle, tint, onTap }: Props) {
  return (
    <button type="button" className={styles.row} style={{ '--tint': tint }} onClick={onTap}>
      <Icon name={icon} size={22} />
      <span className={styles.text}>
        <b>{title}</b>
        <small className="hint">{inPhrases(subtitle)}</small>
      </span>
      <Icon name="chevron_right" size={20} color="var(--mauve)" />
    </button>
  );
}
