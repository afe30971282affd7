/** Opens a web page outside the app, in the phone's browser. Any other address does nothing. */
export function openOutside(address: string): void {
  const url = URL.canParse(address, location.href) ? new URL(address, location.href) : undefined;
  if (url && /^https?:$/.test(url.protocol)) window.open(url, '_blank', 'noopener');
}

/** Hands a link to the app on the phone that it belongs to. The page stays. */
export function openAppLink(link: string): void {
  location.assign(link);
}
