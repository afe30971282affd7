import { goBack, openLayers, useLayers } from './layers';

/** The depth of the entry at which the browser stands. */
let here = 0;
let travelling = false;
let scheduled = false;

const depthOf = (state: unknown): number =>
  typeof state === 'object' && state !== null && 'depth' in state ? Number(state.depth) || 0 : 0;

/** The length of the browser's history when our last entry was made. */
let ownLength = history.length;
let nextStep = 0;

function travel(steps: number): void {
  travelling = true;
  if (!window.navigation) {
    if (history.length <= ownLength) history.go(steps);
    else stepBack(history.length - ownLength - steps);
    return;
  }
  const target = navigation.entries()[(navigation.currentEntry?.index ?? 0) + steps];
  if (target?.sameDocument) {
    const stay = () => {
      travelling = false;
    };
    const { committed, finished } = navigation.traverseTo(target.key);
    committed?.catch(stay);
    finished?.catch(stay);
  } else {
    // A reload cut in before the entry was made: going back would leave the app.
    travelling = false;
    here += steps;
    history.replaceState({ depth: here }, '');
  }
}

/**
 * A web page shown in the app has entries of its own in between, which only `navigation` skips. Going
 * back over one of them is told to nobody, so after a while the next step is made.
 */
function stepBack(most: number): void {
  history.go(-1);
  if (most > 1) nextStep = window.setTimeout(stepBack, 400, most - 1);
}

function follow(): void {
  scheduled = false;
  if (travelling) return;
  const depth = Math.max(0, openLayers().length - 1);
  while (here < depth) {
    history.pushState({ depth: ++here }, '');
    ownLength = history.length;
  }
  if (here > depth) travel(depth - here);
}

function schedule(): void {
  if (scheduled) return;
  scheduled = true;
  queueMicrotask(follow);
}

/**
 * One history entry for each layer above the first page, so that the back key of phone and browser
 * closes the topmost. Going back takes effect later than the call, so the history only ever follows
 * the layers, one journey at a time.
 */
export function startHistory(): void {
  // After a reload the browser still stands where the last run left off.
  here = depthOf(history.state);
  useLayers.subscribe(schedule);
  addEventListener('popstate', (event) => {
    clearTimeout(nextStep);
    here = depthOf(event.state);
    if (travelling) travelling = false;
    else while (openLayers().length - 1 > here && goBack());
    schedule();
  });
  schedule();
}
