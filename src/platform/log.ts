const secretNames = String.raw`\w*(?:token|secret|openid|unionid|mobile)s?|sig|content|data`;

const secretValues = [
  // The quotes are escaped where the text stands within another, and missing where it was cut off.
  // A name stands before its value in an object and in a list, and the value may be a list itself.
  // Only where a row of backslashes begins, or a long one would be counted from each of them.
  String.raw`((?<!\\)(\\*)"(?:${secretNames})\2"\s*[:,]\s*)\[\s*\2"(?:.*?(?<!\\)\2"\s*\]|.*)`,
  String.raw`((?<!\\)(\\*)"(?:${secretNames})\2"\s*[:,]\s*)\2"(?:.*?(?<!\\)\2"|.*)`,
  String.raw`("(?:${secretNames})\\*"\s*[:,]\s*)[^\s"\\,{}[\]]+`,
  String.raw`(\b(?:${secretNames}|code)=)[^&\s"]+`,
].map((pattern) => new RegExp(pattern, 'gis'));
const phoneNumber = /(?<!\d)(?:(?:\+|00)?86[-\s]?)?1\d\d[-\s]?\d{4}[-\s]?\d{4}(?!\d)/g;

/** The text without the tokens, open ids, phone numbers, keys and enciphered texts in it. */
export function strikeOut(text: string): string {
  const named = secretValues.reduce((rest, pattern) => rest.replace(pattern, '$1***'), text);
  return named.replace(phoneNumber, '***');
}

/** The app's one way to write a log line. Secrets in it are struck out. */
export function log(...line: unknown[]): void {
  const isText = (part: unknown) => typeof part === 'string' || part instanceof Error;
  const texts = line.map((part) => (isText(part) ? `${part}` : `${JSON.stringify(part)}`));
  console.log(...texts.map(strikeOut));
}
