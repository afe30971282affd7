import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import styles from './CardGrid.module.css';

/** Cards that stand ready above and below the screen, for a finger that flings the list. */
const SPARE = 4;

interface Props<Item> {
  items: readonly Item[];
  /** Draws one item. Its `key` keeps a card from turning into its neighbour when one goes. */
  card: (item: Item) => ReactNode;
  /** Sets the cards' `--ratio` and `--gap`, and the padding around them: 16px left and right. */
  className: string;
}

/** Two columns of cards. Only those on screen exist, so that hundreds scroll as well as ten. */
export function CardGrid<Item>({ items, card, className }: Props<Item>) {
  const scroller = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const count = items.length;
  const [first, setFirst] = useState(0);
  const [seen, setSeen] = useState(8);

  useLayoutEffect(() => {
    const view = scroller.current!;
    // Half a row brings one card: two in the same frame could be too many for a slow phone.
    const look = () => {
      const cardsPerPixel = count / list.current!.clientHeight;
      setFirst(Math.floor(view.scrollTop * cardsPerPixel));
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

  const start = Math.max(0, first - SPARE);
  return (
    <div ref={scroller} className={`${styles.scroller} ${className}`}>
      <ul ref={list} className={styles.list} style={{ '--rows': Math.ceil(count / 2) }}>
        {items.slice(start, first + seen + SPARE).map((item, index) => {
          const at = start + index;
          return (
            <li
              key={at}
              data-side={at % 2 ? 'right' : 'left'}
              style={{ '--row': Math.floor(at / 2) }}
              aria-posinset={at + 1}
              aria-setsize={count}
            >
              {card(item)}
            </li>
          );
        })}
      </ul>
    </div>
  );
}
