import { canvasFromTemplate, type TemplatePicture } from './canvas';
import { restoreDraft } from './draft';
import { coverQuestion, replacePicture } from './replacePicture';

/** Loads a template, once the picture of the last run is back and can be asked about. */
export async function handOverTemplate(template: TemplatePicture): Promise<void> {
  await restoreDraft();
  const { name, width, height } = template;
  const toast = `已加载「${name}」 ${width}×${height}`;
  const canvas = canvasFromTemplate(template);
  await replacePicture({ canvas, toast, workName: name }, coverQuestion('模板'));
}
