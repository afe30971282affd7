import { loadOnce } from '../app/loadOnce';
import type { PixelTemplate } from './template';

/** The catalogue. It comes with all pictures, so it stays out of the app's start. */
export const loadTemplates = loadOnce(
  async (): Promise<readonly PixelTemplate[]> =>
    (await import('./catalogue')).buildTemplateCatalog(),
);
