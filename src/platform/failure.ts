/** Whether the browser refused something for the reason of that name. */
export const isFailure = (error: unknown, name: string) =>
  error instanceof DOMException && error.name === name;
