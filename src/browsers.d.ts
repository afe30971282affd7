/** Known to the oldest browsers, though not to the types that `tsconfig.json` gives the app. */
interface ReadonlyArray<T> {
  findLast(test: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number) => unknown): number;
}
interface Array<T> extends Pick<ReadonlyArray<T>, 'findLast' | 'findLastIndex'> {}
interface FileSystemDirectoryHandle {
  keys(): AsyncIterableIterator<string>;
  values(): AsyncIterableIterator<FileSystemFileHandle | FileSystemDirectoryHandle>;
}

/** Known to newer ones only: ask for it first. */
interface Window {
  readonly navigation?: Navigation;
  readonly CloseWatcher?: typeof CloseWatcher;
}
declare class CloseWatcher extends EventTarget {
  destroy(): void;
}
declare const navigation: Navigation;
interface Navigation {
  readonly currentEntry: NavigationHistoryEntry | null;
  entries(): NavigationHistoryEntry[];
  traverseTo(key: string): { committed?: Promise<unknown>; finished?: Promise<unknown> };
}
interface NavigationHistoryEntry {
  readonly index: number;
  readonly key: string;
  readonly sameDocument: boolean;
}
