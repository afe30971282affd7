import type { ReactNode } from 'react';
import { Icon, type IconName } from '../../components/Icon';
import { inPhrases } from '../../components/phrases';
import { SectionCard } from '../../components/SectionCard';
import styles from './ToolSection.module.css';

interface Props {
  icon: IconName;
  title: string;
  hint?: string;
  children: ReactNode;
}

/** A card of the toolbox. */
export function ToolSection({ icon, title, hint, children }: Props) {
  return (
    <SectionCard>
      <h2 className={styles.title}>
        <Icon name={icon} size={20} color="var(--rose)" />
        {title}
      </h2>
      {hint && <p className="hint">{inPhrases(hint)}</p>}
      <div className={styles.lines}>{children}</div>
    </SectionCard>
  );
}
