import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { Progress } from '../../components/Progress';
import { pause } from '../../platform/pause';
import styles from './Agreement.module.css';
import { loadPage, settled } from './loadPage';
import { webNavigationPolicy } from './webNavigation';

/** The box scrolls as a window would, and what was made for a wider one fits a phone, too. */
const baseStyle = `<style>
  :host { font-size: medium }
  html, body { overflow: visible !important }
  * { max-width: 100% }
  img[width] { height: auto }
  [tabindex="-1"] { outline: none }
</style>`;

interface Props {
  url: string;
  /** Puts the agreement that a link leads to in the place of this one. */
  follow: Dispatch<SetStateAction<{ title: string; url: string } | undefined>>;
}

/**
 * One of our own agreements, as a part of the app: in a frame, Safari shows nothing of it without a
 * network, and every link in it costs a press of the back key.
 */
export function Agreement({ url, follow }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const [failure, fail] = useState<Error>();
  useEffect(() => {
    show(url, box.current!, follow).catch(fail);
  }, [url, follow]);
  // It is caught where there is a way to try again.
  if (failure) throw failure;
  return (
    <div className={styles.frame}>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it */}
      <div ref={box} className={styles.text} tabIndex={0}>
        <Progress label="正在读取" />
      </div>
    </div>
  );
}

/** In a shadow tree, the styles of the text and those of the app leave each other alone. */
async function show(url: string, box: HTMLElement, follow: Props['follow']): Promise<void> {
  const { documentElement: page, body, title } = await loadPage(url);
  const heading = page.querySelector('h1');
  // The words of the link, such as "here", may be no name for it.
  follow((link) => link && { url, title: heading?.textContent || title || link.title });

  const text = box.attachShadow({ mode: 'open' });
  text.innerHTML = baseStyle;
  text.append(page);
  // Without its style sheets it would be seen in another look first. One may never come.
  page.hidden = true;
  const sheets = Array.from(text.querySelectorAll('link'), settled);
  await Promise.race([Promise.all(sheets), pause(2000)]);
  // Closed meanwhile, it would change the letters of the next one.
  if (!page.isConnected) return;
  page.hidden = false;
  // From there its `rem` count. The app itself has none.
  const root = document.documentElement.style;
  root.fontSize = '';
  root.fontSize = getComputedStyle(page).fontSize;
  box.style.backgroundColor = getComputedStyle(body).backgroundColor;

  const goTo = (hash: string) => {
    const part = partOf(text, hash);
    // There, keys and screen readers go on.
    const next = part ?? heading ?? page;
    next.tabIndex = -1;
    next.focus();
    (part ?? page).scrollIntoView();
  };
  // After a link, what had the focus is gone.
  if (url.includes('#') || document.activeElement === document.body) goTo(new URL(url).hash);
  text.addEventListener('click', (event) => {
    const link = (event.target as Element).closest('a');
    if (!link || webNavigationPolicy(link.href) !== 'agreement') return;
    event.preventDefault();
    if (link.href.split('#')[0] === url.split('#')[0]) goTo(link.hash);
    else follow({ title: link.text, url: link.href });
  });
}

/** What the end of an address names, with percent codes or without. */
const partOf = (text: ShadowRoot, hash: string): HTMLElement | undefined =>
  [...text.querySelectorAll<HTMLAnchorElement>('[id], a[name]')].find(({ id, name }) =>
    [id, name].some((each) => each && new URL(`#${each}`, location.href).hash === hash),
  );
