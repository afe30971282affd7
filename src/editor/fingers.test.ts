/*
 * Plays touches to followFingers on a fake clock and compares the list of what it did with its
 * strokes: started, drew to a cell, ended or took back. Fingers on the canvas are told by down,
 * move, up and cancel, while land and lift stand for fingers anywhere on the screen. The time
 * between calls decides much: a first finger waits 60 ms before it paints, and fingers that land
 * within 400 ms may belong together.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { followFingers } from './fingers';

let done: string[];
let fingers: ReturnType<typeof followFingers>;

beforeEach(() => {
  // This replaces Date as well as setTimeout, so advancing the timers also moves the times that
  // followFingers compares.
  vi.useFakeTimers();
  done = [];
  fingers = followFingers(() => {
    done.push('start');
    let painted = false;
    return {
      drawTo(x, y) {
        done.push(`${x},${y}`);
        // A cell left of the canvas doesn't count as painted, and one inside counts for the rest
        // of the stroke.
        painted ||= x >= 0;
      },
      hasPainted: () => painted,
      end: () => done.push('end'),
      takeBack: () => done.push('take back'),
    };
  });
});
afterEach(() => vi.useRealTimers());

test('a quick tap paints its cell, once', () => {
  fingers.down(1, 2, 3);
  fingers.up(1);
  // Lifting has painted the cell already; the timer that is still pending must not paint it again.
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

function touch(finger: number, x: number, y: number) {
  fingers.down(finger, x, y);
  fingers.land();
}
function lift(finger: number) {
  fingers.up(finger);
  fingers.lift();
}

test.each([
  { after: 30, left: [] },
  { after: 90, left: ['start', '1,1', 'end'] },
  { after: 900, left: ['start', '1,1', 'end'] },
])('a second finger after $after ms stops the stroke until all are lifted', ({ after, left }) => {
  touch(1, 1, 1);
  vi.advanceTimersByTime(after);
  touch(2, 8, 8);
  fingers.move(1, 3, 3);
  // Reaching another cell ends its waiting, so lifting it doesn't paint a tap.
  fingers.move(2, 8, 7);
  fingers.up(2);
  fingers.move(1, 5, 5);
  vi.runAllTimers();
  fingers.up(1);
  expect(done).toEqual(left);

  touch(1, 6, 6);
  fingers.up(1);
  expect(done.slice(-3)).toEqual(['start', '6,6', 'end']);
});

test('a hand that touches the canvas during a stroke leaves no bead', () => {
  touch(1, 0, 0);
  fingers.move(1, 1, 0);
  vi.advanceTimersByTime(900);
  // The first finger has slipped from where it came down, so this one's tap doesn't count when it
  // is lifted.
  touch(2, 8, 8);
  lift(2);
  lift(1);
  expect(done).toEqual(['start', '0,0', '1,0', 'end']);
});

test('thumbs that dab in turn leave all their beads, though one comes before the other goes', () => {
  fingers.down(1, 1.5, 0.9, { slip: 0.3 });
  fingers.land();
  vi.advanceTimersByTime(60);
  // It slips by 0.2, less than the 0.3 allowed: cell 1,1 is painted, but this is still a dab, and
  // the next thumb may tap.
  fingers.move(1, 1.5, 1.1);
  for (const finger of [2, 3, 4]) {
    vi.advanceTimersByTime(90);
    touch(finger, finger, 0);
    vi.advanceTimersByTime(30);
    // A finger that joins another gets no timer, so its bead comes only when it is lifted.
    fingers.up(finger - 1);
  }
  fingers.up(4);
  expect(done.filter((step) => step.includes(','))).toEqual(['1,0', '1,1', '2,0', '3,0', '4,0']);
});

test.each([
  { second: 'no', after: 30, left: [] },
  { second: 'no', after: 90, left: ['start', '0,0', 'end', 'take back'] },
  { second: 'no', after: 900, left: ['start', '0,0', 'end'] },
  { second: 'a', after: 90, left: ['start', '0,0', 'end', 'take back'] },
  { second: 'a', after: 900, left: ['start', '0,0', 'end'] },
])('the browser takes over $after ms after the first touch, $second second finger', (example) => {
  touch(1, 0, 0);
  vi.advanceTimersByTime(example.after);
  if (example.second === 'a') {
    touch(2, 8, 8);
    // They may rest for a while before they draw apart.
    vi.advanceTimersByTime(900);
  }
  fingers.cancel(1);
  // The first cancel has dropped all fingers, so this one does nothing and the stroke is taken
  // back once.
  fingers.cancel(2);
  fingers.move(1, 1, 0);
  vi.runAllTimers();
  expect(done).toEqual(example.left);
});

test.each([
  { reason: 'to enlarge the page', left: ['start', '0,0', 'end', 'take back'] },
  { reason: 'to tap something', left: ['start', '0,0', '2,0', 'end'] },
])('a finger comes beside the canvas, soon after the one that draws, $reason', (example) => {
  touch(1, 0, 0);
  vi.advanceTimersByTime(90);
  fingers.land();
  expect(fingers.holdPage()).toBe(false);
  vi.advanceTimersByTime(900);
  // Not drawn while the two fingers may belong together. After the lift the stroke goes straight
  // to 2,0, and it is up to the stroke to fill the cells between.
  fingers.move(1, 1, 0);
  if (example.reason === 'to tap something') {
    fingers.lift();
    fingers.move(1, 2, 0);
    lift(1);
  }
  fingers.cancel(1);
  expect(done).toEqual(example.left);
});

test('a finger that rests beside the canvas, or comes there during a stroke, has no part in it', () => {
  fingers.land();
  vi.advanceTimersByTime(900);
  touch(1, 0, 0);
  fingers.move(1, 1, 0);
  // Asking also forgets the last landing, so the finger that lands next isn't taken to have come
  // together with this one.
  expect(fingers.holdPage()).toBe(true);
  fingers.land();
  fingers.move(1, 2, 0);
  expect(fingers.holdPage()).toBe(true);
  expect(done).toEqual(['start', '0,0', '1,0', '2,0']);
});

test('a thumb that rests on the edge of the canvas, outside its cells, leaves the others alone', () => {
  touch(1, -1, 5);
  vi.advanceTimersByTime(900);
  for (const y of [0, 1]) {
    // The stroke on the edge has painted nothing, so this finger ends it and takes its place, and
    // the thumb's later moves are ignored.
    touch(2, 0, y);
    fingers.move(1, -1, 6 + y);
    fingers.move(2, 1, y);
    lift(2);
  }
  const strokes = ['start', '0,0', '1,0', 'end', 'start', '0,1', '1,1', 'end'];
  expect(done).toEqual(['start', '-1,5', 'end', ...strokes]);
});

test('a thumb that comes to rest on that edge during a stroke leaves it alone, and the next', () => {
  touch(1, 0, 0);
  fingers.move(1, 1, 0);
  vi.advanceTimersByTime(900);
  // It is turned away before it is registered, so the stroke goes on and the next finger counts as
  // the first.
  fingers.down(2, -1, 5, { isBeside: true });
  fingers.land();
  fingers.move(1, 2, 0);
  lift(1);
  touch(1, 0, 1);
  fingers.move(1, 1, 1);
  expect(fingers.holdPage()).toBe(true);
  expect(done).toEqual(['start', '0,0', '1,0', '2,0', 'end', 'start', '0,1', '1,1']);
});

test('a mouse that hovers over the canvas leaves the stroke of a finger alone', () => {
  fingers.down(1, 0, 0);
  // Finger 9 never came down, so neither its cancel nor its up may end the stroke.
  fingers.cancel(9);
  fingers.move(1, 1, 0);
  fingers.up(9);
  fingers.move(1, 2, 0);
  expect(done).toEqual(['start', '0,0', '1,0', '2,0']);
});

const pen = { isPen: true };

test('a hand that rests on the canvas does not disturb a pen', () => {
  fingers.land();
  fingers.land();
  fingers.down(1, 0, 0, pen);
  touch(2, 8, 8);
  touch(3, 9, 8);
  fingers.move(2, 7, 8);
  fingers.move(1, 3, 0);
  // An unknown finger must not end the pen's turn, or the hand could paint from here on.
  fingers.up(2);
  fingers.up(1);
  expect(done).toEqual(['start', '0,0', '3,0', 'end']);
});

test('a hand that came before the pen leaves no bead', () => {
  fingers.down(2, 8, 8);
  vi.advanceTimersByTime(900);
  // The hand's stroke is taken back although 900 ms have passed, because it was still under way.
  fingers.down(1, 0, 0, pen);
  fingers.up(1);
  fingers.move(2, 7, 8);
  fingers.up(2);
  expect(done).toEqual(['start', '8,8', 'take back', 'end', 'start', '0,0', 'end']);
});

test('a tap that nobody meant leaves no bead, and a stroke does', () => {
  // The first round stays in its cell and paints nothing. The second reaches 6,4, and only then is
  // 4,4 painted too.
  for (const way of [0, 2]) {
    fingers.down(1, 4, 4, { isUnmeant: true });
    vi.advanceTimersByTime(100);
    fingers.move(1, 4 + way, 4);
    fingers.up(1);
  }
  expect(done).toEqual(['start', '4,4', '6,4', 'end']);
});
