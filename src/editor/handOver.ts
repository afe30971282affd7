import type { TemplatePicture } from './canvas';
import { restoreDraft } from './draft';
import { runOperation } from './editor';
import { operations } from './operations';

/** Loads a template, once the picture of the last run is back and can be asked about. */
export async function handOverTemplate(template: TemplatePicture): Promise<void> {
  await restoreDraft();
  await runOperation(operations.loadTemplate(template));
}
