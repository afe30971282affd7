/** The app's one way to write a log line. */
export function log(...line: unknown[]): void {
  console.log(...line);
}
