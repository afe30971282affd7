import { log } from '../platform/log';

/** Where every error ends that nobody caught. It is logged once, and the app goes on. */
export function startupErrorZone(error: unknown): void {
  // A developer is told where.
  if (import.meta.env.DEV) console.error(error);
  else log(`🚨 [Skill_Zoned]: 捕获到致命启动级异常: ${error}`);
}

export function startErrorZone(): void {
  addEventListener('error', (event) => {
    event.preventDefault();
    // No error: what has changed its size twice in a frame is measured again in the next one.
    if (event.message.startsWith('ResizeObserver loop')) return;
    startupErrorZone(event.error ?? event.message);
  });
  addEventListener('unhandledrejection', (event) => {
    event.preventDefault();
    startupErrorZone(event.reason);
  });
}
