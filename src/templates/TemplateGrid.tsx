import { useLayoutEffect, useRef, useState } from 'react';
import { TemplateCard } from './TemplateCard';
import styles from './TemplateGrid.module.css';
import type { PixelTemplate } from './template';

/** Cards that stand ready above and below the screen, for a finger that flings the list. */
const SPARE = 4;

interface Props {
  templates: readonly PixelTemplate[];
  onOpen: (template: PixelTemplate) => void;
}

/** Two columns of cards. Only those on screen exist, so that hundreds scroll as well as ten. */
export function TemplateGrid({ templates, onOpen }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const count = templates.length;
  const [first, setFirst] = useState(0);
  const [seen, setSeen] = useState(8);

  // Half a row brings one card: two in the same frame could be too many for a slow phone.
  const look = () => {
    const cardsPerPixel = count / list.current!.clientHeight;
    setFirst(Math.floor(scroller.current!.scrollTop * cardsPerPixel));
    setSeen(Math.ceil(scroller.current!.clientHeight * cardsPerPixel) + 2);
  };

  useLayoutEffect(() => {
    const observer = new ResizeObserver(look);
    observer.observe(scroller.current!);
    return () => observer.disconnect();
  });

  const start = Math.max(0, first - SPARE);
  return (
    <div ref={scroller} className={styles.scroller} onScroll={look}>
      <ul
        ref={list}
        className={styles.list}
        style={{ '--rows': Math.ceil(count / 2) } as React.CSSProperties}
      >
        {templates.slice(start, first + seen + SPARE).map((template, index) => (
          <TemplateCard
            key={template.id}
            template={template}
            at={start + index}
            count={count}
            onOpen={onOpen}
          />
        ))}
      </ul>
    </div>
  );
}
