/*
 * Lays the given templates out as cards and passes onOpen on unchanged, so a tap on a card reaches
 * the page that supplied the list.
 */
import { CardGrid } from '../components/CardGrid';
import { TemplateCard } from './TemplateCard';
import styles from './TemplateGrid.module.css';
import type { PixelTemplate } from './template';

interface Props {
  templates: readonly PixelTemplate[];
  onOpen: (template: PixelTemplate) => void;
}

export function TemplateGrid({ templates, onOpen }: Props) {
  return (
    <CardGrid
      className={styles.grid}
      items={templates}
      card={(template) => <TemplateCard template={template} onOpen={onOpen} />}
    />
  );
}
