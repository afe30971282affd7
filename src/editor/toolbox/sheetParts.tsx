import type { ReactNode } from 'react';
import { SheetHandle } from '../../app/Sheet';
import { Icon, type IconName } from '../../components/Icon';
import styles from './sheetParts.module.css';

interface BodyProps {
  icon: IconName;
  iconColor?: string;
  title: string;
  hint?: string;
  children: ReactNode;
}

/** What the editor's small sheets have in common: handle, heading and room around the controls. */
export function SheetBody(props: BodyProps) {
  const { icon, iconColor = 'var(--pink)', title, hint, children } = props;
  return (
    <>
      <SheetHandle />
      <div className={styles.body}>
        <h2>
          <Icon name={icon} size={22} color={iconColor} />
          {title}
        </h2>
        {hint && <p className="hint">{hint}</p>}
        {children}
      </div>
    </>
  );
}

export function SheetCancelButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.cancel} onClick={onTap}>
      取消
    </button>
  );
}

export function SheetConfirmButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.confirm} onClick={onTap}>
      确定
    </button>
  );
}
