/*
 * Builds the whole catalogue once and checks its size, ids, pixel dimensions, some fixed tags and
 * the shape of the JSON form.
 */
import { expect, test } from 'vitest';
import { buildTemplateCatalog } from './catalogue';
import { templateToJson } from './template';

const templates = buildTemplateCatalog();
/**
 * A repeated id overwrites the earlier entry, so the map ends up smaller than the list.
 */
const byId = new Map(templates.map((template) => [template.id, template]));

test('every template has its place, an id of its own and a picture of its size', () => {
  expect(templates.length).toBeGreaterThanOrEqual(452);
  expect(byId.size).toBe(templates.length);
  const broken = templates.filter(
    ({ width, height, pixels }) =>
      pixels.length !== height ||
      pixels.some((row) => row.length !== width || row.some((color) => color === undefined)),
  );
  // Comparing ids rather than counting makes a failure name the templates at fault.
  expect(broken.map(({ id }) => id)).toEqual([]);
});

test.each([
  ['food_01_strawberry', ['趋势']],
  ['food_11_fries', ['精选', '新品']],
  ['animal_01_cat_v2', ['趋势', '推荐']],
  ['plant_20_cherryblossom', ['趋势']],
  ['daily2_01_cup', ['热门', '趋势']],
  ['daily2_02_key', ['精选']],
  ['magic2_18_wings', ['热门', '精选']],
  ['magic2_19_potion', ['热门']],
  ['magic2_20_dragonegg', ['推荐']],
])('%s is tagged %s, today and on every device', (id, tags) => {
  // Tags hang on position, so an entry inserted ahead of these can change them.
  expect(byId.get(id)?.tags).toEqual(tags);
});

test('the JSON form leaves out marks and tags that are not there', () => {
  const always = ['id', 'name', 'category', 'width', 'height', 'pixels'];
  const keys = (id: string, tags: string[]) =>
    Object.keys(templateToJson({ ...byId.get(id)!, tags }));
  // The strawberry has both marks, and the order of the keys counts too.
  expect(keys('food_01_strawberry', ['趋势'])).toEqual([...always, 'isNew', 'isHot', 'tags']);
  expect(keys('daily2_01_cup', [])).toEqual(always);
});
