import { useLayoutEffect, useRef, useState } from 'react';
import { TemplateCard } from './TemplateCard';
import styles from './TemplateGrid.module.css';
import type { PixelTemplate } from './template';

const COLUMNS = 2;
/** Rows that stand ready above and below the screen, for a finger that flings the list. */
const SPARE_ROWS = 2;

interface Props {
  templates: readonly PixelTemplate[];
  onOpen: (template: PixelTemplate) => void;
}

/** Two columns of cards. Only those on screen exist, so that hundreds scroll as well as ten. */
export function TemplateGrid({ templates, onOpen }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const rows = Math.ceil(templates.length / COLUMNS);
  const [firstSeen, setFirstSeen] = useState(0);
  const [seen, setSeen] = useState(4);

  const look = () => {
    const rowHeight = list.current!.clientHeight / rows;
    setFirstSeen(Math.floor(scroller.current!.scrollTop / rowHeight));
    setSeen(Math.ceil(scroller.current!.clientHeight / rowHeight) + 1);
  };

  useLayoutEffect(() => {
    const observer = new ResizeObserver(look);
    observer.observe(scroller.current!);
    return () => observer.disconnect();
  });

  const start = Math.max(0, firstSeen - SPARE_ROWS) * COLUMNS;
  const end = (firstSeen + seen + SPARE_ROWS) * COLUMNS;
  return (
    <div ref={scroller} className={styles.scroller} role="tabpanel" onScroll={look}>
      <ul ref={list} className={styles.list} style={{ '--rows': rows } as React.CSSProperties}>
        {templates.slice(start, end).map((template, at) => (
          <TemplateCard
            key={template.id}
            template={template}
            at={start + at}
            count={templates.length}
            onOpen={onOpen}
          />
        ))}
      </ul>
    </div>
  );
}
