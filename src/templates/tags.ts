import { SeededRandom, shuffleWith } from './random';
import { copyWithTags, type PixelTemplate } from './template';

/** Every tag, and its colour. Which template gets which depends on their order. */
const tagColors: Record<string, string> = {
  热门: '255 140 90',
  新品: '255 107 157',
  推荐: '124 107 255',
  趋势: '0 201 167',
  精选: '59 130 246',
};

export const tagColor = (tag: string): string => tagColors[tag] ?? '156 163 175';

const templateTagPool = Object.keys(tagColors);
const tagSeed = 20250327;

/** Gives every template one tag, and each fifth or so a second one. They depend on the order. */
export function assignTemplateTags(templates: readonly PixelTemplate[]): PixelTemplate[] {
  const random = new SeededRandom(tagSeed);
  return templates.map((template) => {
    const tags = [...templateTagPool];
    shuffleWith(tags, random);
    return copyWithTags(template, tags.slice(0, random.nextDouble() < 0.2 ? 2 : 1));
  });
}
