import type { PixelTemplate } from '../template';
import { animals } from './animals';
import type { Drawing } from './drawing';
import { food } from './food';
import { plants } from './plants';

interface DrawnTemplate extends Drawing {
  readonly category: PixelTemplate['category'];
}

/** The templates that code draws, in the order in which the library shows them. */
export const drawnTemplates: readonly DrawnTemplate[] = [
  ...food.map((drawing) => ({ ...drawing, category: 'food' as const })),
  ...animals.map((drawing) => ({ ...drawing, category: 'animal' as const })),
  ...plants.map((drawing) => ({ ...drawing, category: 'plant' as const })),
];
