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
    const { text, href } = event.currentTarget;
    if (webNavigationPolicy(href, location.href) !== 'agreement') return;
    event.preventDefault();
    show({ title: text, url: href });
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
  'main section nav h1 h2 h3 p br strong a ul ol li dl dt dd table tbody tr th td'.split(' '),
);

/**
 * Takes over texts, links and these kinds of element only, so that no page can run a script here or
 * change the look of the app. Any other element leaves what is in it.
 */
const toElements = (parent: Element, follow: (event: MouseEvent<HTMLAnchorElement>) => void) =>
  Array.from(parent.childNodes, (node, key): ReactNode => {
    if (node instanceof Text) return node.data;
    if (!(node instanceof Element) || node.matches('script, style')) return null;
    const link = node instanceof HTMLAnchorElement && {
      href: node.href,
      target: '_blank',
      onClick: follow,
    };
    const kind = kinds.has(node.localName) ? node.localName : Fragment;
    return createElement(kind, { key, ...link }, ...toElements(node, follow));
  });
