import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import styles from './CardGrid.module.css';

/** Cards that stand ready above and below the screen, for a finger that flings the list. */
const SPARE = 4;

interface Props<Item> {
  items: readonly Item[];
  card: (item: Item) => ReactNode;
  /** Sets the cards' `--ratio` and `--gap`, and the padding around them: 16px left and right. */
  className: string;
}

/** Before a card goes, its focus moves to the same button of the next one, or to the page. */
const handFocusOn = (card: HTMLLIElement) => () => {
  const at = [...card.querySelectorAll<Element>('button')].indexOf(document.activeElement!);
  if (at < 0) return;
  const next = card.nextElementSibling ?? card.previousElementSibling;
  const heir = next?.querySelectorAll('button')[at] ?? card.closest<HTMLElement>('[data-layer]');
  heir?.focus({ preventScroll: true });
};

/** Two columns of cards. Only those on screen exist, so that hundreds scroll as well as ten. */
export function CardGrid<Item extends { readonly id: string }>({
  items,
  card,
  className,
}: Props<Item>) {
  const scroller = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const count = items.length;
  const [first, setFirst] = useState(0);
  const [seen, setSeen] = useState(8);
  const [focused, setFocused] = useState<number[]>([]);

  useLayoutEffect(() => {
    const view = scroller.current!;
    let scrolled = 0;
    let height = 0;
    const look = () => {
      const { clientHeight } = list.current!;
      // On a phone that was turned, the cards are larger or smaller, and the same ones stay in sight.
      if (height && height !== clientHeight) view.scrollTop = scrolled * (clientHeight / height);
      height = clientHeight;
      scrolled = view.scrollTop;
      // Half a row brings one card: two in the same frame could be too many for a slow phone.
      const cardsPerPixel = count / height;
      setFirst(Math.floor(scrolled * cardsPerPixel));
      setSeen(Math.ceil(view.clientHeight * cardsPerPixel) + 2);
    };
    const observer = new ResizeObserver(look);
    observer.observe(view);
    view.addEventListener('scroll', look);
    return () => {
      observer.disconnect();
      view.removeEventListener('scroll', look);
    };
  }, [count]);

  const drawn = new Set(focused);
  for (let at = first - SPARE; at < first + seen + SPARE; at++) drawn.add(at);
  const places = [...drawn].filter((at) => at in items).sort((a, b) => a - b);
  return (
    <div ref={scroller} className={`${styles.scroller} ${className}`}>
      <ul ref={list} className={styles.list} style={{ '--rows': Math.ceil(count / 2) }}>
        {places.map((at) => (
          <li
            key={items[at].id}
            ref={handFocusOn}
            style={{ '--row': Math.floor(at / 2), '--column': at % 2 }}
            aria-posinset={at + 1}
            aria-setsize={count}
            // However far the list is scrolled, the focus stays, and Tab goes on from there.
            onFocus={({ target, currentTarget }) => {
              setFocused([at - 1, at, at + 1]);
              // Firefox is content to show a part of it.
              if (target.matches(':focus-visible'))
                currentTarget.scrollIntoView({ block: 'nearest' });
            }}
          >
            {card(items[at])}
          </li>
        ))}
      </ul>
    </div>
  );
}
