import { hasTouchScreen, isSafariTab } from '../platform/device';
import { showMessageDialog } from './ConfirmDialog';
import { showNotice } from './toast';

/** The way out, and where it leads. Macs have no touch screen. */
const wayOut = () =>
  hasTouchScreen()
    ? (['「分享」→「添加到主屏幕」', '主屏幕'] as const)
    : (['「文件」→「添加到程序坞」', '程序坞'] as const);

/** Whoever begins in a tab of Safari must know that it will forget their pictures. */
export async function warnOfSafari(): Promise<void> {
  if (!isSafariTab()) return;
  const [way, place] = wayOut();
  await showMessageDialog({
    icon: 'outlined/info',
    title: `先添加到${place}吧`,
    message: [
      '一周没打开，Safari\u00a0就会清除作品。',
      `点${way}，从${place}打开就不会丢啦～`,
      '在这里画的带不过去，请先添加再开始哦。',
    ].join('\n'),
  });
}

/** In passing, when there is something to lose. */
export function remindOfSafari(): void {
  if (isSafariTab()) showNotice(`点${wayOut()[0]}，作品才不会被 Safari 清除哦～`);
}
