import { log } from '../platform/log';
import { pause } from '../platform/pause';
import { showNotice } from './toast';

/** A store that has said nothing for so long will hardly take it any more. */
const PATIENCE_MS = 5000;

let told = false;

/**
 * For whatever people make and expect to find again. The first time that something isn't stored,
 * they are told that nothing here will last.
 */
export async function keep(storing: Promise<unknown>): Promise<void> {
  try {
    const silence = pause(PATIENCE_MS).then(() => Promise.reject('no answer'));
    await Promise.race([storing, silence]);
  } catch (error) {
    log(`Something is not stored: ${error}`);
    if (!told) showNotice('新内容存不下来，画好记得导出图片哦～');
    told = true;
  }
}
