const marks = '，。！？：；、～」》';
const breaks = new RegExp(`[${marks}](?=[^${marks}\\s])|(?=[「《])`, 'g');

/**
 * A text whose lines may end after its marks and before a quotation. Safari needs to be told, since
 * it breaks no line there under `word-break: keep-all`.
 */
export const inPhrases = (text: string): string => text.replace(breaks, '$&\u200b');
