import { SeededRandom, shuffleWith } from './random';
import type { PixelTemplate, TemplateCategory } from './template';

const pinned = ['food_01_strawberry', 'food_03_icecream'];

/** The templates of a category. "全部" starts with the pinned ones and mixes the others anew. */
export function visibleTemplates(
  templates: readonly PixelTemplate[],
  category: TemplateCategory,
): readonly PixelTemplate[] {
  if (category !== 'all') return templates.filter((each) => each.category === category);
  const others = templates.filter(({ id }) => !pinned.includes(id));
  shuffleWith(others, new SeededRandom(Date.now()));
  return [...templates.filter(({ id }) => pinned.includes(id)), ...others];
}
