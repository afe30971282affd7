/*
 * Opens a sheet for one template and turns the way it was left into a yes or no. The use button
 * closes the sheet with true, the waiting function then hands the template to the editor, and the
 * caller decides where to go next. The heart works in place and does not close the sheet.
 */
import { openSheet, SheetHandle } from '../app/Sheet';
import { PixelButton } from '../components/PixelButton';
import { ToolButton } from '../components/ToolButton';
import { handOverTemplate } from '../editor/handOver';
import { toggleFavourite, useIsFavourite } from './favourites';
import styles from './TemplateDetailSheet.module.css';
import { TemplatePreview } from './TemplatePreview';
import { tagColor } from './tags';
import { type PixelTemplate, templateCategories } from './template';

interface Options {
  /**
   * Off unless asked for; the library page asks, the favourites page does not.
   */
  tags?: boolean;
}

/** Shows one template large. Answers whether it was handed to the editor. */
export async function openTemplateDetail(
  template: PixelTemplate,
  { tags = false }: Options = {},
): Promise<boolean> {
  const used = await openSheet<boolean>(
    (close) => <TemplateDetailSheet template={template} tags={tags} onUse={() => close(true)} />,
    { label: template.name, look: 'bare' },
  );
  // Runs before the answer goes back, so the template has been passed on by the time a caller
  // switches to the editor tab.
  if (used) handOverTemplate(template);
  // The comparison makes a plain false of a sheet left without a value.
  return used === true;
}

interface Props {
  template: PixelTemplate;
  tags: boolean;
  onUse: () => void;
}

function TemplateDetailSheet({ template, tags, onUse }: Props) {
  const isFavourite = useIsFavourite(template);
  return (
    <div className={styles.box}>
      <SheetHandle />
      <div className={styles.card}>
        <TemplatePreview template={template} />
      </div>
      <h2>{template.name}</h2>
      <p className="hint">
        {templateCategories[template.category]}
        {'  ·  '}
        {template.width}×{template.height}
      </p>
      {tags && template.tags.length > 0 && (
        <div className={styles.tags}>
          {template.tags.map((tag) => (
            <span key={tag} style={{ '--tag': tagColor(tag) }}>
              {tag}
            </span>
          ))}
        </div>
      )}
      <div className={styles.actions}>
        <PixelButton label="使用模板" icon="outlined/brush" expand onTap={onUse} />
        <ToolButton
          icon={isFavourite ? 'favorite' : 'favorite_border'}
          name={`收藏「${template.name}」`}
          active={isFavourite}
          pressed={isFavourite}
          onTap={() => toggleFavourite(template)}
        />
      </div>
    </div>
  );
}
