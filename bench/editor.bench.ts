import { palette } from '../src/palette/catalogue';
import { store } from '../tests/app';
import { openModule } from '../tests/module';
import type { Bench } from './main';

export default async function benchEditor({ url, browser, report }: Bench) {
  await benchStroke({ url, browser, report });
  await benchOperations({ browser, report });
  await benchUndoMemory({ browser, report });
}

type Tools = Pick<Bench, 'browser' | 'report'>;

/** A scribble across 80 × 80 cells, each painted four times: from the pointer's event to the pixels. */
async function benchStroke({ url, browser, report }: Bench) {
  const page = await browser.newPage({ viewport: { width: 360, height: 800 } });
  const codes = Array.from({ length: 80 * 80 }, (_, i) => palette[(i * i) % palette.length].code);
  const draft = { workName: '', width: 80, height: 80, codes };
  await store(page, { READ_AGGREMENT: true, 'draft/0': draft });
  await page.addInitScript(() => {
    let began = 0;
    const steps: number[] = [];
    Object.assign(window, { steps });
    addEventListener('pointermove', () => (began = performance.now()), { capture: true });
    const context = CanvasRenderingContext2D.prototype;
    const paint: (this: typeof context, image: ImageData, x: number, y: number) => void =
      context.putImageData;
    context.putImageData = function (image: ImageData, x: number, y: number) {
      paint.call(this, image, x, y);
      if (image.width === 80) steps.push(performance.now() - began);
    };
  });
  await page.goto(url);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('工具');
  await press('四象限');
  await press('创作');
  const box = (await page.getByRole('img', { name: '画布' }).boundingBox())!;
  const moveTo = (share: number) =>
    page.mouse.move(box.x + share * box.width, box.y + (share ** 2 % 1) * box.height);
  await moveTo(0.1);
  await page.mouse.down();
  await page.evaluate('steps.length = 0');
  for (let i = 0; i < 200; i++) await moveTo((i * 0.13) % 1);
  const steps = (await page.evaluate<number[]>('steps')).sort((one, other) => one - other);
  report('A step of a stroke on 80 × 80 cells, median', steps[steps.length >> 1], 'ms');
  report('The same, the slowest but one in twenty', steps[Math.floor(steps.length * 0.95)], 'ms');
  await page.close();
}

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
