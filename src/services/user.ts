import { create } from 'zustand';

/** A guest or a logged-in account, as the server knows it. Null and absent mean the same. */
export interface UserRecord {
  readonly id: number;
  /** -1 for a guest, 1 for the test account, 2 for WeChat and 3 for QQ. */
  readonly userType?: number;
  readonly mobile?: string;
  readonly openid?: string;
  readonly nickname?: string;
  /** Address of a picture. */
  readonly avatar?: string;
  readonly vip?: number;
  readonly vipExpireDate?: string;
  readonly shareCode?: string;
  readonly deviceType?: number;
  readonly deviceId?: string;
  readonly token?: string;
  readonly createTime?: string;
}

export const userFields: Record<keyof UserRecord, 'number' | 'string'> = {
  id: 'number',
  userType: 'number',
  mobile: 'string',
  openid: 'string',
  nickname: 'string',
  avatar: 'string',
  vip: 'number',
  vipExpireDate: 'string',
  shareCode: 'string',
  deviceType: 'number',
  deviceId: 'string',
  token: 'string',
  createTime: 'string',
};

/** Reads a user from a server's answer or a table row. Without an id there is none. */
export function readUser(source: unknown): UserRecord | undefined {
  if (typeof source !== 'object' || source === null) return undefined;
  const given = Object.entries(source).filter(
    ([name, value]) =>
      Object.hasOwn(userFields, name) && value !== null && !(name === 'nickname' && value === ''),
  );
  for (const [name, value] of given) {
    const type = userFields[name as keyof UserRecord];
    if (typeof value !== type) throw new TypeError(`A user's ${name} must be a ${type}`);
  }
  const user: Partial<UserRecord> = Object.fromEntries(given);
  return user.id === undefined ? undefined : { ...user, id: user.id };
}

/** The user whom the pages show. */
export const useUserState = create<{ currentUser: UserRecord | undefined }>(() => ({
  currentUser: undefined,
}));
