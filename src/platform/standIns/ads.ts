import styles from './ads.module.css';

const SPLASH_SECONDS = 5;

function placeholder(location: string, leave: HTMLButtonElement): HTMLElement {
  const ad = document.createElement('div');
  ad.className = styles.ad;
  ad.dataset.location = location;
  const title = document.createElement('strong');
  title.textContent = '广告占位';
  const note = document.createElement('span');
  note.textContent = '这里没有真实广告，只标出广告的位置';
  leave.type = 'button';
  leave.className = styles.leave;
  ad.append(title, note, leave);
  return ad;
}

/**
 * Stands in for the splash ad's view. It fills `box` and calls the page as the ad would: method
 * "TTAdViewActions" with an action. Returns how to take it away.
 */
export function createSplashAdView(
  box: HTMLElement,
  location: string,
  callPage: (method: string, args: { actionType: string }) => 'success',
): () => void {
  const act = (actionType: string) => callPage('TTAdViewActions', { actionType });
  const skip = document.createElement('button');
  const ad = placeholder(location, skip);
  let left = SPLASH_SECONDS;
  const tick = () => {
    skip.textContent = `跳过 ${left}`;
    if (left-- > 0) return;
    clearInterval(timer);
    act('onAdTimeOver');
  };
  const timer = setInterval(tick, 1000);
  tick();
  ad.addEventListener('click', ({ target }) => act(target === skip ? 'onAdSkip' : 'onAdClicked'));
  box.append(ad);
  return () => {
    clearInterval(timer);
    ad.remove();
  };
}

/** Stands in for the ad of "TTActivityAdChannel". It fills `box` until `close` is called. */
export function createActivityAdView(
  box: HTMLElement,
  location: string,
  close: () => void,
): () => void {
  const leave = document.createElement('button');
  leave.textContent = '关闭';
  leave.addEventListener('click', close);
  const ad = placeholder(location, leave);
  box.append(ad);
  return () => ad.remove();
}
