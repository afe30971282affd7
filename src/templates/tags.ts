import { SeededRandom, shuffleWith } from './random';
import { copyWithTags, type PixelTemplate } from './template';

const templateTagPool = ['热门', '新品', '推荐', '趋势', '精选'];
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
