import styles from './SizeStepper.module.css';

const LEAST = 1;
const MOST = 80;
const clamp = (size: number) => Math.min(Math.max(size, LEAST), MOST);

interface Props {
  label: string;
  value: number;
  onChange: (value: number) => void;
}

/** Steps a side of the canvas. A side that is out of bounds shows the bound until it is stepped. */
export function SizeStepper({ label, value, onChange }: Props) {
  const shown = clamp(value);
  const step = (by: number) => onChange(clamp(shown + by));
  return (
    <fieldset className={styles.stepper} aria-label={label}>
      <span className={styles.side}>{label}</span>
      <StepperButton label="－" enabled={shown > LEAST} onTap={() => step(-1)} />
      <output className={styles.size}>{shown}</output>
      <StepperButton label="＋" enabled={shown < MOST} onTap={() => step(1)} />
    </fieldset>
  );
}

interface ButtonProps {
  label: string;
  enabled: boolean;
  onTap: () => void;
}

function StepperButton({ label, enabled, onTap }: ButtonProps) {
  return (
    <button type="button" className={styles.step} disabled={!enabled} onClick={onTap}>
      {label}
    </button>
  );
}
