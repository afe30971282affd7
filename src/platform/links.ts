/** Such as "example.com:8080/page": what people write when they leave out the "https://". */
const startsWithHost = /^[^/:?#]+\.[^/:?#.]+(:\d|[/?#]|$)/;

/** The whole address, or nothing when the text is none. Older phones have no `URL.canParse`. */
export function parseAddress(text: string): URL | undefined {
  try {
    return new URL(startsWithHost.test(text) ? `https://${text}` : text, location.href);
  } catch {
    return undefined;
  }
}

/** Opens a web page outside the app, in the phone's browser. Any other address does nothing. */
export function openOutside(address: string): void {
  // It would be the app's own.
  if (address === '') return;
  const url = parseAddress(address);
  if (url && /^https?:$/.test(url.protocol)) window.open(url, '_blank', 'noopener');
}

/** Hands a link to the app on the phone that it belongs to. The page stays. */
export function openAppLink(link: string): void {
  location.assign(link);
}
