/*
 * Draws one template as two sibling buttons, one that opens it and one that toggles its heart, so
 * a tap on the heart does not count as opening. The heart state comes from a hook and not from the
 * props.
 */
import { memo } from 'react';
import { toggleFavourite, useIsFavourite } from './favourites';
import { imageOf } from './images';
import styles from './TemplateCard.module.css';
import { tagColor } from './tags';
import type { PixelTemplate } from './template';

interface Props {
  template: PixelTemplate;
  onOpen: (template: PixelTemplate) => void;
}

/**
 * The memo spares a render only while template and onOpen keep their identity; the heart still
 * updates through its own hook.
 */
export const TemplateCard = memo(({ template, onOpen }: Props) => {
  const isFavourite = useIsFavourite(template);
  return (
    <div className={styles.card}>
      <button type="button" className={styles.open} onClick={() => onOpen(template)}>
        <img src={imageOf(template)} alt="" decoding="sync" />
        <b>{template.name}</b>
        <span className={styles.tags}>
          {template.tags.map((tag) => (
            <span key={tag} style={{ '--tag': tagColor(tag) }}>
              {tag}
            </span>
          ))}
        </span>
      </button>
      <button
        type="button"
        className={styles.heart}
        aria-label={`收藏「${template.name}」`}
        aria-pressed={isFavourite}
        onClick={() => toggleFavourite(template)}
      >
        <span />
        <span />
      </button>
    </div>
  );
});
