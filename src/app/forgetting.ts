import { hasTouchScreen, isForgetful, isSafari } from '../platform/device';
import { showMessageDialog } from './ConfirmDialog';
import { showNotice } from './toast';

/** The way out, and where it leads. Macs have no touch screen. */
function wayOut(): readonly [way: string, place: string] {
  if (!hasTouchScreen()) return ['点「文件」→「添加到程序坞」', '程序坞'];
  const way = '点「分享」→「添加到主屏幕」';
  return [isSafari() ? way : `用\u00a0Safari\u00a0打开，${way}`, '主屏幕'];
}

/** Whoever begins in a browser that will forget their pictures must know it. */
export async function warnOfForgetting(): Promise<void> {
  const [way, place] = wayOut();
  await showMessageDialog({
    icon: 'outlined/info',
    title: `先添加到${place}吧`,
    message: [
      '一周没打开，作品就会被清除。',
      `${way}，从${place}打开就不会丢啦～`,
      '在这里画的带不过去，请先添加再开始哦。',
    ].join('\n'),
  });
}

/** In passing, when there is something to lose. */
export function remindOfForgetting(): void {
  if (isForgetful()) showNotice(`${wayOut()[0]}，作品才不会被清除哦～`);
}
