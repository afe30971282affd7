import { pushRoute } from '../../app/layers';

/** Shows a web page inside the app. An agreement without an address has none. */
export function openWebPage(title: string, url: string): void {
  if (url !== '') pushRoute('/ui/common/SimpleWebViewPage', { title, url });
}
