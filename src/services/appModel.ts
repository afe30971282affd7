import type { DeviceInfo } from '../platform/device';

/** What the start finds out about this installation. Server calls tell the servers of it. */
export const appModel = {
  /** The store or maker through which the app was distributed. */
  channel: '',
  /** How many milliseconds the opening picture may still wait for phone and store. */
  patience: 3000,
  /** A new one every run. */
  deviceId: String(Math.random()),
  /** Read only once the user has agreed. */
  deviceInfo: undefined as DeviceInfo | undefined,
};
