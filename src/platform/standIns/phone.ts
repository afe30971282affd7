import { clearAppData } from '../appData';

/** Throws at an event that the app doesn't know. */
type NativeEventHandler = (name: string, argument?: string) => void;

let tellApp: NativeEventHandler = () => {};
let analyticsKey: string | undefined;

const simulatedAds = ['open', 'mainadmulti', 'activemulti'].map((location) => ({
  advert_location: location,
  advert_title: '广告占位',
  is_open: 1,
}));

/**
 * Stands in for the phone's own side of the app, "AndroidBridgeChannel". It answers as that side
 * would, partly by events, and sends nothing anywhere.
 */
export const androidBridge = {
  listen(handler: NativeEventHandler): void {
    tellApp = handler;
  },
  async getAndroidChannel(): Promise<string | undefined> {
    return import.meta.env.VITE_CHANNEL;
  },
  async getDensity(): Promise<void> {
    tellApp('getDensityResult', `${devicePixelRatio}`);
  },
  async initUmeng(umengValue: string): Promise<void> {
    analyticsKey = umengValue;
  },
  async getUmengKey(): Promise<void> {
    tellApp('getUmengKeyResult', analyticsKey);
  },
  /** The kit gets its ads through the server at `hostUrl`. */
  async registerTTAdSdk(_hostUrl: string): Promise<void> {
    tellApp('getAdList', JSON.stringify(simulatedAds));
    tellApp('advertLibSuccess');
  },
  async clearApplicationUserData(): Promise<void> {
    await clearAppData();
  },
};
