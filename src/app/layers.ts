import { type ComponentType, createElement, type ReactNode } from 'react';
import { create } from 'zustand';
import { clearToast } from './toast';

/** A page, dialog or sheet. The layers lie on one another; only the topmost can be used. */
export interface Layer {
  readonly id: number;
  readonly kind: 'page' | 'modal';
  readonly route?: Route;
  readonly content: ReactNode;
  /** Whether the back key and Escape close it. */
  readonly backCloses: boolean;
  /** Closed, and shown only until its way out has been played. */
  readonly closing: boolean;
  /** What had the focus before, and gets it back. */
  readonly opener: Element | null;
  /** Whether a ring showed that, as it does for those who use keys. */
  readonly focusVisible: boolean;
  /** Tells whoever opened it what it was closed with. */
  readonly answer?: (result: unknown) => void;
}

type LayerOptions = Partial<Pick<Layer, 'kind' | 'route' | 'backCloses'>>;

export type Build<T> = (close: (result?: T) => void) => ReactNode;

/** The page of each route name. `src/routes.tsx` tells which there are. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled there
export interface Routes {}
export type Route = keyof Routes;

type PropsOf<R extends Route> = Routes[R] extends ComponentType<infer Props> ? Props : never;
type Arguments<R extends Route> =
  object extends PropsOf<R> ? [props?: PropsOf<R>] : [props: PropsOf<R>];

const EXIT_MS = 220;

export const useLayers = create<{ layers: readonly Layer[] }>(() => ({ layers: [] }));

let lastId = 0;
let routes: Record<string, ComponentType<object>> = {};

const setLayers = (change: (layers: readonly Layer[]) => readonly Layer[]) =>
  useLayers.setState(({ layers }) => ({ layers: change(layers) }));

export const openLayers = (): readonly Layer[] =>
  useLayers.getState().layers.filter((layer) => !layer.closing);

function makeLayer<T>(build: Build<T>, options: LayerOptions): Layer {
  const id = ++lastId;
  return {
    id,
    kind: 'page',
    backCloses: true,
    ...options,
    closing: false,
    opener: document.activeElement,
    focusVisible: document.activeElement?.matches(':focus-visible') ?? false,
    content: build((result) => closeLayer(id, result)),
  };
}

/** Lays a page or a modal on top and answers, when it closes, with what it was closed with. */
export function openLayer<T = void>(
  build: Build<T>,
  options: LayerOptions = {},
): Promise<T | undefined> {
  const layer = makeLayer(build, options);
  if (layer.kind === 'modal') clearToast();
  return new Promise((resolve) => {
    const answer = resolve as Layer['answer'];
    setLayers((layers) => [...layers, { ...layer, answer }]);
  });
}

/** Closes a layer once. The bottom page stays: there is nothing below it to go back to. */
export function closeLayer(id: number, result?: unknown): void {
  const layer = openLayers().find((each, depth) => each.id === id && depth > 0);
  if (!layer) return;
  setLayers((layers) => layers.map((each) => (each.id === id ? { ...each, closing: true } : each)));
  setTimeout(() => setLayers((layers) => layers.filter((each) => each.id !== id)), EXIT_MS);
  layer.answer?.(result);
}

/** Tells whether the back key and Escape may close a layer. */
export function setBackCloses(id: number, backCloses: boolean): void {
  setLayers((layers) => layers.map((each) => (each.id === id ? { ...each, backCloses } : each)));
}

/** What the back key does: closes the topmost layer, if it may be closed that way. */
export function goBack(): boolean {
  const top = openLayers().at(-1);
  if (!top?.backCloses || openLayers().length === 1) return false;
  closeLayer(top.id);
  return true;
}

export function setRoutes(table: Routes): void {
  routes = table as typeof routes;
}

/** Opens a page by its route name, with what it must be told. */
export function openPage<R extends Route>(route: R, ...[props]: Arguments<R>): void {
  openLayer(() => createElement(routes[route], props as object), { route });
}

/**
 * Puts the page of a route in the place of the page `id`. Nothing happens when that page is gone,
 * so a late event of the start can't cover someone's work.
 */
export function replacePage(id: number, route: Route): void {
  if (!openLayers().some((layer) => layer.id === id)) return;
  const next = makeLayer(() => createElement(routes[route]), { route });
  setLayers((layers) => layers.map((layer) => (layer.id === id ? next : layer)));
}

/** Closes every layer above the page of a route. */
export function popUntil(route: Route): void {
  const layers = openLayers();
  const target = layers.findLastIndex((layer) => layer.route === route);
  if (target < 0) return;
  for (const layer of layers.slice(target + 1).reverse()) closeLayer(layer.id);
}
