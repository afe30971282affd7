/** The twelve tabs of the template library, in their order; `all` is a filter and no template's own. */
export const templateCategories = {
  all: '全部',
  cute: '可爱',
  animal: '动物',
  food: '美食',
  plant: '植物',
  daily: '日常',
  weather: '天气',
  holiday: '节日',
  transport: '交通',
  clothing: '服饰',
  sports: '运动',
  magic: '魔法',
} as const;

export type TemplateCategory = keyof typeof templateCategories;

/** One built-in picture. A record is never changed after it was made. */
export interface PixelTemplate {
  readonly id: string;
  readonly name: string;
  readonly category: Exclude<TemplateCategory, 'all'>;
  readonly width: number;
  readonly height: number;
  /** Rows from the top, colours as 0xAARRGGBB; 0 is a cell without a bead. */
  readonly pixels: readonly (readonly number[])[];
  readonly isNew: boolean;
  readonly isHot: boolean;
  readonly tags: readonly string[];
}

type Sketch = Pick<PixelTemplate, 'id' | 'name' | 'category'> &
  Partial<Pick<PixelTemplate, 'width' | 'height' | 'isNew' | 'isHot'>>;

/** Makes a template. Its picture is painted when first looked at: all of them would take too long. */
export function createTemplate(
  { id, name, category, width = 40, height = 40, isNew = false, isHot = false }: Sketch,
  paint: () => PixelTemplate['pixels'],
  tags: readonly string[] = [],
): PixelTemplate {
  let pixels: PixelTemplate['pixels'] | undefined;
  return {
    id,
    name,
    category,
    width,
    height,
    get pixels() {
      pixels ??= paint();
      return pixels;
    },
    isNew,
    isHot,
    tags,
  };
}

/** The same template with other tags. It shares the picture, painted or not. */
export function copyWithTags(template: PixelTemplate, tags: readonly string[]): PixelTemplate {
  return createTemplate(template, () => template.pixels, tags);
}

/** What a JSON encoder writes for a template: marks and tags only where there are any. */
export function templateToJson({ isNew, isHot, tags, ...rest }: PixelTemplate) {
  return {
    ...rest,
    ...(isNew && { isNew }),
    ...(isHot && { isHot }),
    ...(tags.length > 0 && { tags }),
  };
}
