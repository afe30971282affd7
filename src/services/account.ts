import { showToast } from '../app/toast';
import { log } from '../platform/log';
import { tellOtherTabs, watchOtherTabs } from '../platform/otherTabs';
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
  fetchPackageStatus().then((underReview = true) => useAppStatus.setState({ underReview }));
  await refreshUser(() => requestAppStart(currentUser()));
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
  async wechat(ask: Ask) {
    const code = await wechatKit.authorise(ask);
    return code === '' ? undefined : fetchWechatUser(code);
  },
  async test() {
    return { userType: 1, mobile: setting('TEST_MOBILE') };
  },
};

let loginInProgress = false;

/**
 * Logs in, says how it went, and yields whether it worked. Yields nothing when nothing was started:
 * another log-in is under way, or the user doesn't want the test account.
 */
export async function logIn(kind: keyof typeof logins, ask: Ask): Promise<boolean | undefined> {
  if (loginInProgress) return undefined;
  loginInProgress = true;
  let user: UserRecord | undefined;
  try {
    if (kind === 'test' && !(await ask('使用测试账号登录?'))) return undefined;
    const login = await logins[kind](ask);
    user = login && (await requestPersonalLogin(login));
    log('resultLogin', user);
    if (user) await setCurrentUser(user);
  } catch (error) {
    log(`登录失败=====>${error}`);
  } finally {
    loginInProgress = false;
  }
  showToast(user ? '绑定成功' : '绑定失败');
  return user !== undefined;
}
