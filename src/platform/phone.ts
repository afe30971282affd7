import { clearAppData } from './appData';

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
  async getAndroidChannel(): Promise<string> {
    return import.meta.env.VITE_CHANNEL ?? '';
  },
  async initUmeng(umengValue: string): Promise<void> {
    analyticsKey = umengValue;
  },
  async getUmengKey(): Promise<void> {
    tellApp('getUmengKeyResult', analyticsKey);
  },
  async registerTTAdSdk(): Promise<void> {
    tellApp('getAdList', JSON.stringify(simulatedAds));
    tellApp('advertLibSuccess');
  },
  async clearApplicationUserData(): Promise<void> {
    clearAppData();
  },
};
