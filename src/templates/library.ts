import type { PixelTemplate } from './template';

let templates: Promise<readonly PixelTemplate[]> | undefined;

/**
 * The catalogue, loaded once for everybody. It comes with all pictures, so it stays out of the
 * app's start.
 */
export function loadTemplates(): Promise<readonly PixelTemplate[]> {
  if (!templates) {
    templates = import('./catalogue').then(({ buildTemplateCatalog }) => buildTemplateCatalog());
    // Forgotten at once, a failure would never show: a page asks again while it draws itself.
    templates.catch(() => {
      setTimeout(() => {
        templates = undefined;
      }, 1000);
    });
  }
  return templates;
}
