import { palette } from '../src/palette/catalogue';
import type { Bench } from './main';
import { openModule } from './module';

export default async function benchEditor({ browser, report }: Bench) {
  await benchOperations({ browser, report });
  await benchUndoMemory({ browser, report });
}

type Tools = Pick<Bench, 'browser' | 'report'>;

async function benchOperations({ browser, report }: Tools) {
  const { page, module } = await openModule<typeof import('../src/editor/operations')>(
    browser,
    'src/editor/operations.ts',
  );
  const times = await module.evaluate(({ adjustBrightness, compressColors }, colors) => {
    const cells = Array.from({ length: 80 * 80 }, (_, i) => colors[(i * i) % colors.length]);
    const canvas = { width: 80, height: 80, cells };
    const time = (work: () => void) => {
      const start = performance.now();
      work();
      return performance.now() - start;
    };
    return {
      brightness: time(() => adjustBrightness(canvas, 1.2)),
      compression: time(() => compressColors(canvas, 16)),
    };
  }, palette);
  report('Brightness of 80 × 80 cells, first time on a page', times.brightness, 'ms');
  report('Compression of 80 × 80 cells, first time on a page', times.compression, 'ms');
  await page.close();
}

async function benchUndoMemory({ browser, report }: Tools) {
  const { page, module } = await openModule<typeof import('../src/editor/editor')>(
    browser,
    'src/editor/editor.ts',
  );
  const session = await page.context().newCDPSession(page);
  const usedMemory = async () => {
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
  };
  await module.evaluate(({ useEditor }, color) => {
    const cells = new Array(80 * 80).fill(color);
    useEditor.setState({ canvas: { width: 80, height: 80, cells } });
  }, palette[0]);
  const before = await usedMemory();
  await module.evaluate(({ startStroke }) => {
    for (let stroke = 0; stroke < 1000; stroke++) {
      const { drawTo } = startStroke();
      for (let point = 0; point < 5; point++) drawTo((stroke * 7 + point * 31) % 80, point * 16);
    }
  });
  report('Memory of a thousand long strokes', (await usedMemory()) - before, 'MB');
  await page.close();
}
