import { log } from '../platform/log';

/** Where every error ends that nobody caught. It is logged once, and the app goes on. */
export function startupErrorZone(error: unknown): void {
  log(`🚨 [Skill_Zoned]: 捕获到致命启动级异常: ${error}`);
}

export function startErrorZone(): void {
  addEventListener('error', (event) => {
    event.preventDefault();
    startupErrorZone(event.error ?? event.message);
  });
  addEventListener('unhandledrejection', (event) => {
    event.preventDefault();
    startupErrorZone(event.reason);
  });
}
