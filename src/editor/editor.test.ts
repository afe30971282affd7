import { beforeEach, expect, test, vi } from 'vitest';
import { showGlobalOverlay } from '../app/toast';
import { colorByCode, emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { type BeadCanvas, countColors, emptyCanvas } from './canvas';
import { redo, runOperation, startStroke, undo, useEditor } from './editor';
import { type Operation, operations } from './operations';
import { confirmReplacingCanvas } from './ReplaceDialog';
import { useEditorSettings } from './settings';

vi.mock('../app/toast', () => ({ showGlobalOverlay: vi.fn() }));
vi.mock('./ReplaceDialog', () => ({ confirmReplacingCanvas: vi.fn() }));

const [black, cream] = palette;
const { getState, setState } = useEditor;

beforeEach(() => {
  vi.clearAllMocks();
  setState(useEditor.getInitialState(), true);
  useEditorSettings.setState(useEditorSettings.getInitialState(), true);
});

function draw(...way: [x: number, y: number][]) {
  const { drawTo } = startStroke();
  for (const [x, y] of way) drawTo(x, y);
}

/** The picture as text: # for the pen's black, + for another bead, . for none. */
function picture({ width, cells }: BeadCanvas = getState().canvas): string[] {
  const text = cells
    .map((color) => (color === emptyColor ? '.' : color === black ? '#' : '+'))
    .join('');
  return text.match(new RegExp(`.{${width}}`, 'g')) ?? [];
}

const canvasOf = (width: number, cells: readonly PaletteColor[]): BeadCanvas => ({
  width,
  height: cells.length / width,
  cells,
});

test('a quick stroke has no gaps, and comes in from outside', () => {
  setState({ canvas: emptyCanvas(6, 3) });
  draw([-3, 0], [3, 0], [5, 2], [9, 2]);
  expect(picture()).toEqual(['####..', '....#.', '.....#']);
  expect(getState().undoStack).toHaveLength(1);
});

test('a stroke that stays outside leaves nothing to undo', () => {
  draw([-1, 0], [-1, 20], [10, 20]);
  expect(getState().undoStack).toHaveLength(0);
});

test.each([
  ['none', ['#....', '.....', '.....']],
  ['horizontal', ['#...#', '.....', '.....']],
  ['vertical', ['#....', '.....', '#....']],
  ['quad', ['#...#', '.....', '#...#']],
] as const)('symmetry %s', (mirrorMode, expected) => {
  setState({ canvas: emptyCanvas(5, 3) });
  useEditorSettings.setState({ mirrorMode });
  draw([0, 0]);
  expect(picture()).toEqual(expected);
  undo();
  expect(countColors(getState().canvas).size).toBe(0);
});

test('random colour gives a cell and its mirror cells one colour, and the eraser still erases', () => {
  useEditorSettings.setState({ randomColor: true, mirrorMode: 'horizontal' });
  draw([0, 0], [4, 0]);
  const row = getState().canvas.cells.slice(0, 10);
  expect(row).toEqual(row.toReversed());
  expect(new Set(row).size).toBeGreaterThan(1);
  setState({ eraserMode: true });
  draw([0, 0], [4, 0]);
  expect(countColors(getState().canvas).size).toBe(0);
});

test('undo and redo walk through the strokes, and a new one ends the way forward', () => {
  const states = [getState().canvas.cells];
  for (const y of [0, 1, 0]) {
    setState({ selectedColor: palette[states.length] });
    draw([0, y], [5, y + 1]);
    states.push(getState().canvas.cells);
  }
  for (const state of [2, 1, 0, 0]) {
    undo();
    expect(getState().canvas.cells).toEqual(states[state]);
  }
  for (const state of [1, 2]) {
    redo();
    expect(getState().canvas.cells).toEqual(states[state]);
  }
  draw([9, 9]);
  expect(getState().redoStack).toHaveLength(0);
  undo();
  expect(getState().canvas.cells).toEqual(states[2]);
});

test('an undo while the finger is down begins a new step', () => {
  const { drawTo } = startStroke();
  drawTo(0, 0);
  undo();
  drawTo(2, 0);
  expect(picture()[0]).toBe('.##.......');
  undo();
  expect(picture()[0]).toBe('..........');
});

test('compression keeps the most used colours and gives the others the nearest of them', async () => {
  const [yellow, paleYellow, darkGrey] = ['A4', 'A3', 'H6'].map(colorByCode);
  const before = [darkGrey, black, black, black, yellow, yellow, paleYellow, emptyColor];
  setState({ canvas: canvasOf(4, before) });
  await runOperation(operations.compress(2));
  const after = [black, black, black, black, yellow, yellow, yellow, emptyColor];
  expect(getState().canvas.cells).toEqual(after);
  undo();
  expect(getState().canvas.cells).toEqual(before);
});

test('brightness moves every bead to the nearest brighter colour and leaves gaps alone', async () => {
  setState({ canvas: canvasOf(2, [palette[60], emptyColor]) });
  await runOperation(operations.brighten(1.4));
  const [brighter, gap] = getState().canvas.cells;
  expect(brighter.r + brighter.g + brighter.b).toBeGreaterThan(
    palette[60].r + palette[60].g + palette[60].b,
  );
  expect(gap).toBe(emptyColor);
});

test('the magic swap changes all cells of one colour', async () => {
  setState({ canvas: canvasOf(3, [black, emptyColor, black]) });
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.005);
  await runOperation(operations.magicSwap());
  expect(getState().canvas.cells).toEqual([cream, emptyColor, cream]);
  expect(showGlobalOverlay).toHaveBeenCalledWith('换色完成：H7 → A1（2 格）');
});

const template = { name: '灯笼', width: 2, height: 1, pixels: [[0xff010101, 0x00ffffff]] };

test.each<[toast: string, Operation, undoable: boolean, picture: string[]]>([
  ['画布上还没有颜色呢～', operations.magicSwap(), true, ['..']],
  ['已压缩为 8 色～更简约啦', operations.compress(8), true, ['..']],
  ['变暗了 20%～', operations.brighten(0.8), true, ['..']],
  ['变亮了 15%～', operations.brighten(1.15), true, ['..']],
  ['亮度不变～', operations.brighten(1), true, ['..']],
  ['清空啦～重新画一幅吧', operations.clear(), false, ['..']],
  ['画布变成 3x2 啦～', operations.resize(3, 2), false, ['...', '...']],
  ['已加载「灯笼」 2×1', operations.loadTemplate(template), false, ['#.']],
  [
    '转好啦～ 3x1，2种颜色',
    operations.takePhoto(canvasOf(3, [black, cream, black])),
    false,
    ['#+#'],
  ],
])('%s', async (toast, operation, undoable, expected) => {
  setState({ canvas: emptyCanvas(2, 1) });
  draw([0, 0]);
  undo();
  await runOperation(operation);
  expect(showGlobalOverlay).toHaveBeenCalledExactlyOnceWith(toast);
  expect(picture()).toEqual(expected);
  expect(getState().undoStack).toHaveLength(undoable ? 1 : 0);
  expect(getState().redoStack).toHaveLength(0);
  expect(confirmReplacingCanvas).not.toHaveBeenCalled();
});

test('beads are given up for good only after a yes', async () => {
  draw([0, 0]);
  vi.mocked(confirmReplacingCanvas).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await runOperation(operations.loadTemplate(template));
  expect(getState()).toMatchObject({ workName: '', canvas: { width: 10 } });
  await runOperation(operations.loadTemplate(template));
  expect(getState()).toMatchObject({ workName: '灯笼', canvas: { width: 2 }, undoStack: [] });
});

test('a stroke that is taken back leaves nothing, and what was undone can still be redone', () => {
  draw([0, 0]);
  undo();
  const stroke = startStroke();
  stroke.drawTo(5, 5);
  stroke.takeBack();
  expect(picture().join('')).not.toContain('#');
  redo();
  expect(picture()[0]).toBe('#.........');
});
