import type { WheelEvent } from 'react';

/** For a strip of chips: a mouse has no wheel for what lies to the side. */
export const scrollSideways = ({ currentTarget, deltaY }: WheelEvent<HTMLElement>) =>
  currentTarget.scrollBy({ left: deltaY, behavior: 'instant' });
