import 'react';

declare module 'react' {
  /** Lets `style` set the custom properties that the style sheets read. */
  interface CSSProperties {
    [property: `--${string}`]: string | number | undefined;
  }
}
