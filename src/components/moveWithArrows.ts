import type { KeyboardEvent } from 'react';

/**
 * For buttons of which only the chosen one is a stop of the keyboard: the arrows choose the one
 * beside it, and the one above or below where the buttons stand in rows.
 */
export function moveWithArrows(event: KeyboardEvent<HTMLElement>): void {
  const buttons = [...event.currentTarget.children] as HTMLElement[];
  const columns = buttons.filter(({ offsetTop }) => offsetTop === buttons[0].offsetTop).length;
  const steps = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns };
  const step = steps[event.key as keyof typeof steps];
  const at = buttons.indexOf(event.target as HTMLElement);
  // The focus may also be on what stands around the buttons, to scroll it.
  const next = step && at >= 0 && buttons[at + step];
  // With such a key, an arrow goes back to the last page.
  if (!next || event.altKey || event.metaKey) return;
  event.preventDefault();
  next.focus();
  next.click();
}
