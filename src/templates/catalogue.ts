/*
 * Gathers the drawn templates and the built batches into one list and gives the whole list its
 * tags in one pass.
 */
import { drawnTemplates } from './drawn/drawnTemplates';
import {
  buildAddedBatch,
  buildAnimal2Batch,
  buildClothing2Batch,
  buildCute2Batch,
  buildDaily2Batch,
  buildFood2Batch,
  buildHoliday2Batch,
  buildMagic2Batch,
  buildPlant2Batch,
  buildSports2Batch,
  buildTransport2Batch,
  buildWeather2Batch,
} from './series';
import { assignTemplateTags } from './tags';
import { createTemplate, type PixelTemplate } from './template';

/** Every template with its tags, which depend on its place. */
export function buildTemplateCatalog(): PixelTemplate[] {
  // An entry added in the middle moves all that follow to new places and may change their tags,
  // while one added at the end leaves the earlier places alone.
  return assignTemplateTags([
    ...drawnTemplates.map((drawing) => createTemplate(drawing, drawing.draw)),
    ...buildDaily2Batch(),
    ...buildFood2Batch(),
    ...buildPlant2Batch(),
    ...buildAnimal2Batch(),
    ...buildWeather2Batch(),
    ...buildHoliday2Batch(),
    ...buildTransport2Batch(),
    ...buildClothing2Batch(),
    ...buildSports2Batch(),
    ...buildCute2Batch(),
    ...buildMagic2Batch(),
    ...buildAddedBatch(),
  ]);
}
