import {
  createElement,
  Fragment,
  type MouseEvent,
  type ReactNode,
  useEffect,
  useState,
} from 'react';
import { Progress } from '../../components/Progress';
import { request } from '../../services/toolServer';
import styles from './Agreement.module.css';
import { webNavigationPolicy } from './webNavigation';

const PATIENCE_MS = 20_000;

async function load(address: string): Promise<string> {
  const response = await request(
    new URL(address, location.href),
    {},
    AbortSignal.timeout(PATIENCE_MS),
  );
  return response.text();
}

interface Page {
  body: HTMLElement;
  /** The text of the style sheet. */
  look: string;
}

async function loadPage(url: string): Promise<Page> {
  const [text, look] = await Promise.all([load(url), load('/agreements/agreements.css')]);
  // Its links are meant from where it lies. Safari wants to know that by the whole address.
  const html = `<base href="${new URL(url, location.href)}">${text}`;
  return { body: new DOMParser().parseFromString(html, 'text/html').body, look };
}

interface Props {
  url: string;
  /** Puts another agreement in the place of this one. */
  show: (page: { title: string; url: string }) => void;
}

/**
 * One of our own agreements, as a part of the app: in a frame, Safari shows nothing of it without a
 * network, and every link in it costs a press of the back key.
 */
export function Agreement({ url, show }: Props) {
  const [page, setPage] = useState<Page>();
  useEffect(() => {
    // Thrown while rendering, it is shown with a way to try again.
    const fail = (error: unknown) =>
      setPage(() => {
        throw error;
      });
    loadPage(url).then(setPage, fail);
  }, [url]);
  if (!page) return <Progress label="正在读取" />;

  const follow = (event: MouseEvent<HTMLAnchorElement>) => {
    const { text, href, hash } = event.currentTarget;
    if (webNavigationPolicy(href, location.href) !== 'agreement') return;
    event.preventDefault();
    const [address] = href.split('#');
    if (address !== `${new URL(url, location.href)}`) return show({ title: text, url: address });
    const place = CSS.escape(decodeURIComponent(hash.slice(1)));
    event.currentTarget
      .closest('.agreement')
      ?.querySelector(`[data-place="${place}"]`)
      ?.scrollIntoView();
  };
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it
    <div className={`agreement ${styles.text}`} tabIndex={0}>
      <style>{page.look}</style>
      {toElements(page.body, follow)}
    </div>
  );
}

const kinds = new Set(
  `main section article aside header footer nav address center div p pre blockquote hr br
  h1 h2 h3 h4 h5 h6 ul ol li dl dt dd table caption thead tbody tfoot tr th td figure figcaption img
  a span b strong i em u s del ins small sub sup mark q cite code`.split(/\s+/),
);

type AnyKind = HTMLAnchorElement & HTMLImageElement & HTMLTableCellElement & HTMLOListElement;

/**
 * Takes over texts, these kinds of element and a few of their attributes only, so that no page can
 * run a script here or change the look of the app. Any other element leaves what is in it.
 */
const toElements = (parent: Element, follow: (event: MouseEvent<HTMLAnchorElement>) => void) =>
  Array.from(parent.childNodes, (node, key): ReactNode => {
    if (node instanceof Text) return node.data;
    if (!(node instanceof Element) || node.matches('script, style')) return null;
    const inside = toElements(node, follow);
    if (!(node instanceof HTMLElement && kinds.has(node.localName)))
      return createElement(Fragment, { key }, ...inside);
    // An element has only those that belong to its kind.
    const { id, name, href, src, alt, colSpan, rowSpan, start } = node as AnyKind;
    const link = href && { href, target: '_blank', onClick: follow };
    const attributes = {
      'data-place': id || name || undefined,
      src,
      alt,
      colSpan,
      rowSpan,
      start,
      ...link,
    };
    return createElement(node.localName, { key, ...attributes }, ...inside);
  });
