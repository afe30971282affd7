import { log } from '../platform/log';

/** A step of the start that fails is logged, and the start goes on. */
export async function attempt(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log(`${name} failed at the start: ${error}`);
  }
}
