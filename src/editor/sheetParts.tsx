import { type ReactNode, useState } from 'react';
import { SheetHandle } from '../app/Sheet';
import { Icon, type IconName } from '../ui/components/Icon';
import styles from './sheetParts.module.css';

interface BodyProps {
  icon: IconName;
  title: string;
  hint?: string;
  children: ReactNode;
}

/** What the editor's small sheets have in common: handle, heading and room around the controls. */
export function SheetBody({ icon, title, hint, children }: BodyProps) {
  return (
    <>
      <SheetHandle />
      <div className={styles.body}>
        <h2>
          <Icon name={icon} size={22} color="var(--rose)" />
          {title}
        </h2>
        {hint && <p className={styles.hint}>{hint}</p>}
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

interface ChipProps {
  label: string;
  tint: string;
  onTap: () => void;
}

export function OptionChip({ label, tint, onTap }: ChipProps) {
  return (
    <button type="button" className={styles.option} style={{ '--tint': tint }} onClick={onTap}>
      {label}
    </button>
  );
}

const LEAST = 1;
const MOST = 80;
const clamp = (size: number) => Math.min(Math.max(size, LEAST), MOST);

interface StepperProps {
  label: string;
  value: number;
  onChange: (value: number) => void;
}

/** Steps a side of the canvas. A side that is out of bounds shows the bound until it is stepped. */
export function SizeStepper({ label, value, onChange }: StepperProps) {
  const [shown, setShown] = useState(clamp(value));
  const step = (by: number) => {
    const next = clamp(shown + by);
    setShown(next);
    onChange(next);
  };
  return (
    <fieldset className={styles.stepper} aria-label={label}>
      <span className={styles.side}>{label}</span>
      <StepperButton label="－" enabled={shown > LEAST} onTap={() => step(-1)} />
      <output className={styles.size}>{shown}</output>
      <StepperButton label="＋" enabled={shown < MOST} onTap={() => step(1)} />
    </fieldset>
  );
}

interface StepperButtonProps {
  label: string;
  enabled: boolean;
  onTap: () => void;
}

function StepperButton({ label, enabled, onTap }: StepperButtonProps) {
  return (
    <button type="button" className={styles.step} disabled={!enabled} onClick={onTap}>
      {label}
    </button>
  );
}
