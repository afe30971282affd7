import { create } from 'zustand';

/** What the server can change without a new version of the app. */
export interface AppSettings {
  /** The app's filing number, and the page that tells of it. */
  readonly F_BeianCode?: string;
  readonly F_BeianUrl?: string;
}

interface AppStatus {
  /** Whether the store is still looking at this version: then the test account is offered. */
  underReview: boolean;
  remoteSettings: AppSettings | undefined;
  qqInstalled: boolean;
  wechatInstalled: boolean;
}

export const useAppStatus = create<AppStatus>(() => ({
  underReview: true,
  remoteSettings: undefined,
  qqInstalled: false,
  wechatInstalled: false,
}));
