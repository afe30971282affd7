import { useEffect, useEffectEvent, useRef, useState } from 'react';
import styles from './Slider.module.css';

interface Props {
  label: string;
  min: number;
  max: number;
  step: number;
  value: number;
  /** The value in words, shown above the knob while a finger covers what stands beside it. */
  text: string;
  onChange: (value: number) => void;
  /** The finger has let go, or a key has moved the knob: time for what takes longer. */
  onRelease?: () => void;
}

export function Slider({ label, min, max, step, value, text, onChange, onRelease }: Props) {
  const input = useRef<HTMLInputElement>(null);
  const [held, setHeld] = useState(false);
  const valueBefore = useRef(value);
  const release = useEffectEvent(() => onRelease?.());

  // React's own onChange listens to every move; the browser's change event comes once, at the end.
  useEffect(() => {
    const knob = input.current!;
    const onEnd = () => release();
    knob.addEventListener('change', onEnd);
    return () => knob.removeEventListener('change', onEnd);
  }, []);

  return (
    <span
      className={styles.slider}
      data-held={held || undefined}
      style={{ '--share': (value - min) / (max - min) }}
    >
      <input
        ref={input}
        type="range"
        aria-label={label}
        aria-valuetext={text}
        min={min}
        max={max}
        step={step}
        value={value}
        onChange={(event) => onChange(event.target.valueAsNumber)}
        onPointerDown={() => {
          valueBefore.current = value;
          setHeld(true);
        }}
        onPointerUp={() => setHeld(false)}
        onPointerCancel={() => {
          // The finger scrolls the page: the knob that jumped to it goes back.
          setHeld(false);
          onChange(valueBefore.current);
          onRelease?.();
        }}
      />
      <output className={styles.bubble} aria-hidden="true">
        {text}
      </output>
    </span>
  );
}
