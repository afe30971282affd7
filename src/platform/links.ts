/** The address, or nothing when the text is none. Older phones have no `URL.canParse`. */
export function parseAddress(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base);
  } catch {
    return undefined;
  }
}

/** Opens a web page outside the app, in the phone's browser. Any other address does nothing. */
export function openOutside(address: string): void {
  const url = parseAddress(address, location.href);
  if (url && /^https?:$/.test(url.protocol)) window.open(url, '_blank', 'noopener');
}

/** Hands a link to the app on the phone that it belongs to. The page stays. */
export function openAppLink(link: string): void {
  location.assign(link);
}
