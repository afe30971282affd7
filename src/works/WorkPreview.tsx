import { BeadPicture } from '../components/BeadPicture';
import { colorByCode, packColor } from '../palette/catalogue';
import type { WorkRecord } from './record';

export function WorkPreview({ work }: { work: WorkRecord }) {
  const { width, height, colors } = work;
  return (
    <BeadPicture
      width={width}
      height={height}
      colorAt={(x, y) => packColor(colorByCode(colors[y]?.[x] ?? 'empty'))}
    />
  );
}
