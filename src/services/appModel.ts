import { create } from 'zustand';
import type { DeviceInfo } from '../platform/device';
import { readPreference } from '../platform/preferences';

/** What the start finds out about this installation. Server calls tell the servers of it. */
export const appModel = {
  channel: '',
  /** A new one every run. */
  deviceId: String(Math.random()),
  /** Read only once the user has agreed. */
  deviceInfo: undefined as DeviceInfo | undefined,
  analyticsKey: readPreference('umengKey'),
};

export interface AppSettings {
  /** The app's filing number, and the page that tells of it. */
  readonly F_BeianCode?: string;
  readonly F_BeianUrl?: string;
}

interface AppStatus {
  agreementAccepted: boolean;
  /** Whether the store is still looking at this version: then the test account is offered. */
  underReview: boolean;
  remoteSettings: AppSettings | undefined;
  qqInstalled: boolean;
  wechatInstalled: boolean;
}

export const useAppStatus = create<AppStatus>(() => ({
  agreementAccepted: readPreference('READ_AGGREMENT') ?? false,
  underReview: true,
  remoteSettings: undefined,
  qqInstalled: false,
  wechatInstalled: false,
}));
