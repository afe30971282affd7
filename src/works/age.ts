const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How long ago a work was changed, in words; after a month, the day. */
export function formatWorkAge(changed: Date, now: Date): string {
  const age = now.getTime() - changed.getTime();
  if (age < MINUTE) return '刚刚';
  if (age < HOUR) return `${Math.floor(age / MINUTE)} 分钟前`;
  if (age < DAY) return `${Math.floor(age / HOUR)} 小时前`;
  if (age < 30 * DAY) return `${Math.floor(age / DAY)} 天前`;
  return `${changed.getMonth() + 1}/${changed.getDate()}`;
}
