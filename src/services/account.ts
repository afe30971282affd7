import { create } from 'zustand';
import { useTabs } from '../app/tabs';
import { showToast } from '../app/toast';
import { log } from '../platform/log';
import { tellOtherTabs, watchOtherTabs } from '../platform/otherTabs';
import { pause } from '../platform/pause';
import { type Ask, qqKit, wechatKit } from '../platform/standIns/logins';
import { useAppStatus } from './appStatus';
import {
  fetchPackageStatus,
  fetchWechatUser,
  requestAppStart,
  requestPersonalLogin,
} from './serverCalls';
import { setting } from './settings';
import { whenLoginExpires } from './toolServer';
import { type UserRecord, useUserState } from './user';
import { askUserTable } from './userDatabase';

/** Someone is waiting, and may want to try again. */
const PATIENCE_MS = 10_000;

const currentUser = () => useUserState.getState().currentUser;
const showUser = (user: UserRecord) => useUserState.setState({ currentUser: user });

/** Counts the users that this tab has set, so that an older answer of the table can be told. */
let changes = 0;

/** Takes over whoever has signed in in another tab. */
async function loadStoredUser(): Promise<void> {
  const change = changes;
  const stored = await askUserTable({});
  if (stored && change === changes) showUser(stored);
}

watchOtherTabs('user', loadStoredUser);

/** With `insteadOf`, someone who has signed in since stays. */
async function setCurrentUser(user: UserRecord, insteadOf?: number | null): Promise<void> {
  const change = ++changes;
  showUser(user);
  const stored = await askUserTable({ save: user, insteadOf });
  if (stored && stored.id !== user.id && change === changes) showUser(stored);
  tellOtherTabs('user');
}

/** An answer counts only while the user is still the one it was asked for. */
async function refreshUser(ask: () => Promise<UserRecord | undefined>): Promise<void> {
  const askedFor = currentUser();
  const user = await ask();
  if (user && currentUser() === askedFor) await setCurrentUser(user, askedFor?.id ?? null);
}

/** Shows the stored user at once and has the server confirm it, or send a guest. */
export async function startAccount(): Promise<void> {
  whenLoginExpires(() => refreshUser(requestPersonalLogin));
  await loadStoredUser();
  if (currentUser()) log(`_userInfo ${currentUser()?.id}`);
  await refreshUser(() => requestAppStart(currentUser()));
  findMissingUser();
  const underReview = (await fetchPackageStatus()) ?? true;
  useAppStatus.setState({ underReview });
}

/** A server that has just failed is left alone for a while. */
const REST_MS = 10_000;

/** Whoever started without a network has no user yet, and only a guest can log in. */
async function findMissingUser(): Promise<void> {
  while (!currentUser()) {
    await new Promise<unknown>((resolve) => {
      window.addEventListener('online', resolve, { once: true });
      pause(REST_MS).then(() => {
        const stop = useTabs.subscribe((tabs) => {
          stop();
          resolve(tabs);
        });
      });
    });
    await refreshUser(() => requestAppStart(currentUser(), { tell: log }));
  }
}

/** Each yields the account that the user has agreed to use, or nothing. */
const logins = {
  async qq(ask: Ask) {
    const account = await qqKit.login(ask);
    log(`XXX ${account !== undefined}`);
    return (
      account && { userType: 3, openid: account.openid, ...(await qqKit.getUserInfo(account)) }
    );
  },
  async wechat(ask: Ask, signal: AbortSignal) {
    const code = await wechatKit.authorise(ask);
    return code === '' ? undefined : fetchWechatUser(code, signal);
  },
  async test() {
    return { userType: 1, mobile: setting('TEST_MOBILE') };
  },
};

export type LoginKind = keyof typeof logins;

/** The log-in that is under way, for the pages to show. */
export const useLogin = create<{ underWay?: LoginKind }>(() => ({}));

/**
 * Logs in, says how it went, and yields whether it worked. Yields nothing when nothing was started:
 * another log-in is under way, or the user doesn't want the test account.
 */
export async function logIn(kind: LoginKind, ask: Ask): Promise<boolean | undefined> {
  if (useLogin.getState().underWay) return undefined;
  useLogin.setState({ underWay: kind });
  const limit = new AbortController();
  const { signal } = limit;
  /** The user may think it over. All that follows shares one limit. */
  const askInPeace: Ask = async (question) => {
    const answer = await ask(question);
    setTimeout(() => limit.abort(), PATIENCE_MS);
    return answer;
  };
  let outcome = '绑定失败';
  const tell = (reason: string) => {
    outcome = reason;
  };
  let user: UserRecord | undefined;
  try {
    if (kind === 'test' && !(await askInPeace('使用测试账号登录?'))) return undefined;
    const login = await logins[kind](askInPeace, signal);
    user = login && (await requestPersonalLogin(login, { signal, tell }));
    log('resultLogin', user);
  } catch (error) {
    log(`登录失败=====>${error}`);
  } finally {
    useLogin.setState({ underWay: undefined });
  }
  // Nobody waits until the user is stored.
  if (user) setCurrentUser(user);
  showToast(user ? '绑定成功' : outcome);
  return user !== undefined;
}
