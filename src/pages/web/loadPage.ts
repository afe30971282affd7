/** Waits until it has come or failed. */
export const settled = (load: XMLHttpRequest | HTMLLinkElement) =>
  new Promise((resolve) => {
    for (const end of ['load', 'error', 'timeout']) load.addEventListener(end, resolve);
  });

/** What would act on the app around it. */
const active = 'script, meta, base, iframe, frame, object, embed, link:not([rel~="stylesheet"])';

/** Loads a page that is to become a part of this one. */
export async function loadPage(address: string, encoding?: string): Promise<Document> {
  const request = new XMLHttpRequest();
  request.open('GET', address);
  request.timeout = 20_000;
  // The browser finds out which encoding it names, and from where its links are meant.
  request.responseType = 'document';
  if (encoding) request.overrideMimeType(`text/html; charset=${encoding}`);
  request.send();
  await settled(request);
  const page: Document | null = request.response;
  if (request.status !== 200 || !page) throw new Error(`${address}: ${request.status}`);
  // So looks an old Chinese text that names another one or none: hardly a character comes out right.
  const count = (what: RegExp) => page.body.textContent!.match(what)?.length ?? 0;
  if (!encoding && count(/\uFFFD{2}/g) > count(/\p{Script=Han}/gu))
    return loadPage(address, 'gb18030');

  for (const name of ['href', 'src'] as const) {
    const all = page.querySelectorAll<HTMLAnchorElement & HTMLImageElement>(`[${name}]`);
    for (const each of all) if (each instanceof HTMLElement) each.setAttribute(name, each[name]);
  }
  // A part of the app is no root, is as wide as the app's column, and has the app's address.
  const folder = new URL('.', page.baseURI);
  for (const each of page.querySelectorAll('style')) {
    each.textContent = each
      .textContent!.replaceAll(':root', ':is(html)')
      .replace(/(\d)vw\b/g, '$1cqw')
      .replace(/url\(\s*["']?(?![\s"'#/]|%23|[a-z]+:)/gi, (start) => start + folder);
  }
  for (const each of page.querySelectorAll('[srcset]')) each.removeAttribute('srcset');
  for (const each of page.querySelectorAll('a, area, form')) each.setAttribute('target', '_blank');
  for (const each of page.querySelectorAll(active)) each.remove();
  return page;
}
