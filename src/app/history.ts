import { goBack, openLayers, useLayers } from './layers';

/**
 * One history entry for each layer above the first page, so that the back key of phone and browser
 * closes the topmost. Going back takes effect later than the call, so the history only ever follows
 * the layers, one journey at a time.
 */
let here = 0;
let travelling = false;
let scheduled = false;

const depthOf = (state: unknown): number =>
  typeof state === 'object' && state !== null && 'depth' in state ? Number(state.depth) || 0 : 0;

/** A web page shown in the app has entries of its own in between, which only `navigation` skips. */
function travel(steps: number): void {
  travelling = true;
  if (!window.navigation) {
    history.go(steps);
    return;
  }
  const target = navigation.entries()[(navigation.currentEntry?.index ?? 0) + steps];
  if (target?.sameDocument) {
    navigation.traverseTo(target.key).finished?.catch(() => {
      travelling = false;
    });
  } else {
    // A reload cut in before the entry was made: going back would leave the app.
    travelling = false;
    here += steps;
    history.replaceState({ depth: here }, '');
  }
}

function follow(): void {
  scheduled = false;
  if (travelling) return;
  const depth = Math.max(0, openLayers().length - 1);
  while (here < depth) history.pushState({ depth: ++here }, '');
  if (here > depth) travel(depth - here);
}

function schedule(): void {
  if (scheduled) return;
  scheduled = true;
  queueMicrotask(follow);
}

export function startHistory(): void {
  // After a reload the browser still stands where the last run left off.
  here = depthOf(history.state);
  useLayers.subscribe(schedule);
  addEventListener('popstate', (event) => {
    here = depthOf(event.state);
    if (travelling) travelling = false;
    else while (openLayers().length - 1 > here && goBack());
    schedule();
  });
  addEventListener('keydown', (event) => {
    // While Chinese is typed, it belongs to the list of suggestions.
    if (event.key === 'Escape' && !event.isComposing) goBack();
  });
  schedule();
}
