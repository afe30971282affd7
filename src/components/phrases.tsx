import type { ReactNode } from 'react';
import styles from './phrases.module.css';

const marks = '，。！？：；、～」》';
const breaks = new RegExp(`[${marks}](?=[^${marks}\\s])|(?=[「《])`, 'g');
const ends = new RegExp(`([^\\s\u200b]{1,2}[${marks}]*)(?=[\\s\u200b]|$)`, 'u');

/**
 * A text whose lines may end after its marks and before a quotation. Safari needs to be told, since
 * it breaks no line there under `word-break: keep-all`. A phrase longer than a line, as with large
 * letters, is broken anywhere but in its last two characters and before the marks after them.
 */
export const inPhrases = (text: string): ReactNode => (
  // The key: a browser that translates the page may hold on to the parts of the last text.
  // The role: VoiceOver would read the parts one by one.
  // biome-ignore lint/a11y/useValidAriaRole: only Safari knows it
  <span key={text} role="text">
    {text
      .replace(breaks, '$&\u200b')
      .split(ends)
      .map((part, at) =>
        at % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change
          <span key={at} className={styles.end}>
            {part}
          </span>
        ) : (
          part
        ),
      )}
  </span>
);
