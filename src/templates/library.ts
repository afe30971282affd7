import type { PixelTemplate } from './template';

let templates: Promise<readonly PixelTemplate[]> | undefined;

/**
 * The catalogue, loaded once for everybody. It comes with all pictures, so it stays out of the
 * app's start. Where it failed to load, the next call tries again.
 */
export function loadTemplates(): Promise<readonly PixelTemplate[]> {
  templates ??= import('./catalogue').then(
    ({ buildTemplateCatalog }) => buildTemplateCatalog(),
    (error) => {
      templates = undefined;
      throw error;
    },
  );
  return templates;
}
