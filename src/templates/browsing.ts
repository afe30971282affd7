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

const tagColors: Record<string, string> = {
  热门: '255 140 90',
  新品: '255 107 157',
  推荐: '124 107 255',
  趋势: '0 201 167',
  精选: '59 130 246',
};

export const tagColor = (tag: string): string => tagColors[tag] ?? '156 163 175';
