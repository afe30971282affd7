import type { DeviceInfo } from '../platform/device';

/** What the start finds out about this installation. Server calls tell the servers of it. */
export const appModel = {
  /** The store or maker through which the app was distributed. */
  channel: '',
  /** A new one every run. */
  deviceId: String(Math.random()),
  /** Read only once the user has agreed. */
  deviceInfo: undefined as DeviceInfo | undefined,
  analyticsKey: undefined as string | undefined,
};
