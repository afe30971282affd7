const marks = '，。！？：；、～」》';
const breaks = new RegExp(`[${marks}](?=[^${marks}\\s\u2060])|(?<!\u2060)(?=[「《])`, 'g');

/**
 * A text whose lines may end after its marks and before a quotation. Safari needs to be told, since
 * it breaks no line there under `word-break: keep-all`. The character U+2060 joins what stands beside it.
 */
export const inPhrases = (text: string): string => text.replace(breaks, '$&\u200b');
