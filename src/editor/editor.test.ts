/*
 * Checks the editor's store by drawing on it, going back and forth through its steps and applying
 * whole-canvas changes, and calls some canvas operations directly. Strokes go through startStroke
 * cell by cell, and the picture is read back as rows of text. The store and the settings are
 * shared by all tests, so both are put back before each one; a test that sets no canvas draws on
 * the initial one of 10 by 10 cells.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useToast } from '../app/toast';
import { colorByCode, emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { type BeadCanvas, countColors, emptyCanvas, hasBeads } from './canvas';
import { applyChange, type Change, redo, startStroke, undo, useEditor } from './editor';
import { adjustBrightness, compressColors } from './operations';
import { useEditorSettings } from './settings';
import { tools } from './toolbox/tools';

const [black, cream] = palette;
const { getState, setState } = useEditor;

beforeEach(() => {
  vi.stubGlobal('window', globalThis);
  // With true the state is replaced, not merged, so that even an optional key such as savedCanvas
  // can't reach the next test.
  setState(useEditor.getInitialState(), true);
  useEditorSettings.setState(useEditorSettings.getInitialState(), true);
});

/**
 * Each call is a stroke of its own. It doesn't call end, so drawing stays true in the store once
 * something is painted.
 */
function draw(...way: [x: number, y: number][]) {
  const { drawTo } = startStroke();
  for (const [x, y] of way) drawTo(x, y);
}

const beads: Record<string, PaletteColor> = { '#': black, '+': cream, '.': emptyColor };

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
  // The way enters at 0,0 and paints up to 3,0, then goes through 4,1 to 5,2 and leaves on the
  // right. The cells outside are dropped, but they still lead the line.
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
  // The mirror cells belong to the same step, so one undo takes them all back.
  undo();
  expect(countColors(getState().canvas).size).toBe(0);
});

test('random colour gives a cell and its mirror cells one colour, and the eraser still erases', () => {
  useEditorSettings.setState({ randomColor: true, mirrorMode: 'horizontal' });
  // Five cells are painted on the left and mirrored to 9 - x. A colour is picked for each of the
  // five, so the row shows more than one unless all picks agree.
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
  // The third stroke covers the cells of the first in another colour, so its step has to bring
  // back beads and not just gaps.
  for (const y of [0, 1, 0]) {
    setState({ selectedColor: palette[states.length] });
    draw([0, y], [5, y + 1]);
    states.push(getState().canvas.cells);
  }
  // There are three strokes and four undos: the last finds an empty stack and changes nothing.
  for (const state of [2, 1, 0, 0]) {
    undo();
    expect(getState().canvas.cells).toEqual(states[state]);
  }
  // One step is left to redo, so that the next stroke has something to throw away.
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
  // The stroke still remembers 0,0 as its last cell, but the way leaves out its start, so only 1,0
  // and 2,0 are painted.
  drawTo(2, 0);
  expect(picture()[0]).toBe('.##.......');
  undo();
  expect(picture()[0]).toBe('..........');
});

test('compression keeps the most used colours and gives the others the nearest of them', () => {
  const [yellow, paleYellow, darkGrey] = ['A4', 'A3', 'H6'].map(colorByCode);
  // Black has three beads and yellow two, so they stay; dark grey and pale yellow have one each
  // and give way.
  const before = [darkGrey, black, black, black, yellow, yellow, paleYellow, emptyColor];
  const after = [black, black, black, black, yellow, yellow, yellow, emptyColor];
  expect(compressColors(canvasOf(4, before), 2).cells).toEqual(after);
});

test('brightness moves every bead to the nearest brighter colour and leaves gaps alone', () => {
  const [brighter, gap] = adjustBrightness(canvasOf(2, [palette[60], emptyColor]), 1.4).cells;
  expect(brighter.r + brighter.g + brighter.b).toBeGreaterThan(
    palette[60].r + palette[60].g + palette[60].b,
  );
  expect(gap).toBe(emptyColor);
});

test('the magic swap changes all cells of one colour', () => {
  // The next two random numbers are fixed, which settles that black gives way to cream. Later
  // calls are random again.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.005);
  const change = tools.magicSwap.perform(canvasOf(3, [black, emptyColor, black]), true);
  expect(change.canvas.cells).toEqual([cream, emptyColor, cream]);
  expect(change.toast).toBe('换色完成：H7 → A1（2 格）');
});

// The changes in this table are made while the tests are collected, before beforeEach has run, so
// they can't rely on the state it sets.
test.each<[toast: string, Change, picture: string[]]>([
  ['画布上还没有颜色呢～', tools.magicSwap.perform(emptyCanvas(2, 1), true), ['..']],
  ['已压缩为 8 色～更简约啦', tools.compress.perform(emptyCanvas(2, 1), 8), ['..']],
  ['变暗了 20%～', tools.brighten.perform(emptyCanvas(2, 1), 0.8), ['..']],
  ['变亮了 15%～', tools.brighten.perform(emptyCanvas(2, 1), 1.15), ['..']],
  ['亮度不变～', tools.brighten.perform(emptyCanvas(2, 1), 1), ['..']],
  ['清空啦～重新画一幅吧', tools.clear.perform(canvasOf(2, [black, black]), true), ['..']],
  [
    '画布变成 3x2 啦～',
    tools.resize.perform(emptyCanvas(2, 1), { width: 3, height: 2 }),
    ['...', '...'],
  ],
])('%s', (toast, change, expected) => {
  expect(change.toast).toBe(toast);
  expect(picture(change.canvas)).toEqual(expected);
});

test('a change can be undone, or throws away what could be undone before', () => {
  draw([0, 0]);
  undo();
  applyChange({ canvas: canvasOf(10, new Array(100).fill(cream)), toast: 'A' }, true);
  expect(getState()).toMatchObject({ undoStack: [expect.anything()], redoStack: [] });
  undo();
  expect(hasBeads(getState().canvas)).toBe(false);
  applyChange({ canvas: canvasOf(1, [black]), toast: 'B', workName: '灯笼' }, false);
  expect(getState()).toMatchObject({ undoStack: [], redoStack: [], workName: '灯笼' });
  expect(useToast.getState().toast?.text).toBe('B');
});

test('after clearing a canvas that was emptied by hand, nothing can be undone either', () => {
  draw([0, 0]);
  setState({ eraserMode: true });
  draw([0, 0]);
  undo();
  redo();
  // No cell differs here, yet both stacks are emptied, because the change isn't undoable.
  applyChange(tools.clear.perform(getState().canvas, true), false);
  expect(getState()).toMatchObject({ undoStack: [], redoStack: [] });
});

test('a tool that changes nothing leaves the way back and the way forward', async () => {
  draw([0, 0]);
  draw([1, 0]);
  undo();
  undo();
  (await tools.magicSwap.prepare())?.();
  expect(useToast.getState().toast?.text).toBe('画布上还没有颜色呢～');
  redo();
  // A factor of 1 changes no cell, so applyChange adds no step and keeps the redo stack, which the
  // next redo needs.
  applyChange(tools.brighten.perform(getState().canvas, 1), true);
  redo();
  expect(picture()[0]).toBe('##........');
  expect(getState().undoStack).toHaveLength(2);
});

// The turned picture has six cells like the one before, so only width and height tell that the
// size has changed.
test.each([
  ['turns', ['#.', '+#', '..']],
  ['crops', ['#']],
  ['widens', ['#+...', '.#...', '.....']],
])('a tool that %s the canvas can be undone', (_, after) => {
  const canvasFrom = (rows: string[]) =>
    canvasOf(
      rows[0].length,
      [...rows.join('')].map((bead) => beads[bead]),
    );
  const before = ['#+.', '.#.'];
  setState({ canvas: canvasFrom(before) });
  applyChange({ canvas: canvasFrom(after), toast: '' }, true);
  draw([0, 0]);
  undo();
  // The first undo uses the step from applyChange; the second round uses steps that undo and redo
  // have made themselves.
  for (let times = 0; times < 2; times++) {
    expect(picture()).toEqual(after);
    undo();
    expect(picture()).toEqual(before);
    redo();
  }
});

test('a stroke that is taken back leaves nothing, and what was undone can still be redone', () => {
  draw([0, 0]);
  undo();
  const stroke = startStroke();
  stroke.drawTo(5, 5);
  // Painting has emptied the redo stack, so taking back must restore the stacks along with the
  // canvas.
  stroke.takeBack();
  expect(picture().join('')).not.toContain('#');
  redo();
  expect(picture()[0]).toBe('#.........');
});
