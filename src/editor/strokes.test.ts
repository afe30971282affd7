import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { followFingers } from './strokes';

let done: string[];
let fingers: ReturnType<typeof followFingers>;

beforeEach(() => {
  vi.useFakeTimers();
  done = [];
  fingers = followFingers(() => {
    done.push('start');
    return {
      drawTo: (x, y) => done.push(`${x},${y}`),
      takeBack: () => done.push('take back'),
      end: () => done.push('end'),
    };
  });
});
afterEach(() => vi.useRealTimers());

test('a quick tap paints its cell, once', () => {
  fingers.down(1, 2, 3);
  fingers.up(1);
  vi.runAllTimers();
  expect(done).toEqual(['start', '2,3', 'end']);
});

test('a resting finger paints after a moment, and its moves go on with the same stroke', () => {
  fingers.down(1, 0, 0);
  vi.advanceTimersByTime(59);
  expect(done).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(done).toEqual(['start', '0,0']);
  fingers.move(1, 0, 0);
  fingers.move(1, 4, 2);
  fingers.up(1);
  fingers.move(1, 5, 5);
  expect(done).toEqual(['start', '0,0', '4,2', 'end']);
});

test.each([
  { second: 'while the first waits', after: 30, left: [] },
  { second: 'just after the first bead', after: 90, left: ['start', '1,1', 'take back', 'end'] },
  { second: 'long after the stroke began', after: 900, left: ['start', '1,1', 'end'] },
])('a second finger stops the stroke: $second', ({ after, left }) => {
  fingers.down(1, 1, 1);
  vi.advanceTimersByTime(after);
  fingers.down(2, 8, 8);
  fingers.move(1, 3, 3);
  fingers.up(2);
  fingers.move(1, 5, 5);
  vi.runAllTimers();
  fingers.up(1);
  expect(done).toEqual(left);

  // With all fingers lifted the next one paints again.
  fingers.down(3, 6, 6);
  fingers.up(3);
  expect(done.slice(-3)).toEqual(['start', '6,6', 'end']);
});

test.each([
  { after: 30, left: [] },
  { after: 90, left: ['start', '0,0', 'take back', 'end'] },
  { after: 900, left: ['start', '0,0', 'end'] },
])('a touch that the browser takes over after $after ms', ({ after, left }) => {
  fingers.down(1, 0, 0);
  vi.advanceTimersByTime(after);
  fingers.cancel(1);
  fingers.move(1, 1, 0);
  vi.runAllTimers();
  expect(done).toEqual(left);
});

test.each([
  { after: 90, left: ['start', '0,0', 'take back', 'end'] },
  { after: 900, left: ['start', '0,0', '1,0', 'end'] },
])('a finger beside the canvas, $after ms after the first', ({ after, left }) => {
  fingers.down(1, 0, 0);
  vi.advanceTimersByTime(after);
  fingers.downBeside();
  fingers.move(1, 1, 0);
  fingers.up(1);
  expect(done).toEqual(left);
});

test('a dab right after a tap beside the canvas counts, once that finger is lifted', () => {
  for (const lift of [() => {}, fingers.upBeside]) {
    fingers.downBeside();
    lift();
    vi.advanceTimersByTime(20);
    fingers.down(1, 0, 0);
    vi.advanceTimersByTime(20);
    fingers.up(1);
  }
  expect(done).toEqual(['start', '0,0', 'end']);
});

test('a mouse that hovers over the canvas leaves the stroke of a finger alone', () => {
  fingers.down(1, 0, 0);
  fingers.cancel(9);
  fingers.move(1, 1, 0);
  fingers.up(9);
  fingers.move(1, 2, 0);
  expect(done).toEqual(['start', '0,0', '1,0', '2,0']);
});

const pen = { isPen: true };

test('a hand that rests on the canvas does not disturb a pen', () => {
  fingers.down(1, 0, 0, pen);
  fingers.down(2, 8, 8);
  fingers.move(2, 7, 8);
  fingers.downBeside();
  fingers.move(1, 3, 0);
  fingers.up(2);
  fingers.up(1);
  expect(done).toEqual(['start', '0,0', '3,0', 'end']);
});

test('a hand that came before the pen leaves no bead', () => {
  fingers.down(2, 8, 8);
  vi.advanceTimersByTime(900);
  fingers.down(1, 0, 0, pen);
  fingers.up(1);
  fingers.move(2, 7, 8);
  fingers.up(2);
  expect(done).toEqual(['start', '8,8', 'take back', 'end', 'start', '0,0', 'end']);
});

test('a tap that nobody meant leaves no bead, and a stroke does', () => {
  for (const way of [0, 2]) {
    fingers.down(1, 4, 4, { isUnmeant: true });
    vi.advanceTimersByTime(100);
    fingers.move(1, 4 + way, 4);
    fingers.up(1);
  }
  expect(done).toEqual(['start', '4,4', '6,4', 'end']);
});
