import { packageInfo } from '../platform/device';
import { log } from '../platform/log';
import { appModel } from './appModel';
import type { AppSettings } from './appStatus';
import { encipher } from './cipher';
import { analyticsKey } from './consent';
import { serverAddress, setting } from './settings';
import { callToolServer, request, type Waiting } from './toolServer';
import { readUser, type UserRecord } from './user';

type Login = Pick<UserRecord, 'userType' | 'openid' | 'mobile' | 'avatar' | 'nickname'>;

/** Logs a call that fails; it then yields nothing. */
async function orNothing<T>(call: string, answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    log(`${call}失败=====>${error}`);
    return undefined;
  }
}

/** The parameters of a log-in: the kind always, the texts only where there are any. */
function loginParameters({ userType = -1, openid, mobile, avatar, nickname }: Login) {
  const texts = Object.entries({ openid, mobile, avatar, nickname }).filter(([, text]) => text);
  return { userType, ...Object.fromEntries(texts) };
}

/** Tells the server that the app has started, and for whom. It answers with that user or a guest. */
export function requestAppStart(
  user: Login = {},
  waiting?: Waiting,
): Promise<UserRecord | undefined> {
  const parameters = { ...loginParameters(user), userType: user.userType ?? null };
  const answer = callToolServer('/commonconfig/common/appStart', parameters, waiting);
  return orNothing('获取启动信息', answer.then(readUser));
}

/** Without a log-in, the server answers with a guest. */
export function requestPersonalLogin(
  login: Login = {},
  waiting?: Waiting,
): Promise<UserRecord | undefined> {
  const path = '/commonpay/personal/login';
  const answer = callToolServer(path, loginParameters(login), waiting);
  return orNothing(
    '获取登录信息',
    answer.then((data) => {
      log(path, data);
      return readUser(data);
    }),
  );
}

/** Whether the store is still reviewing this version. */
export async function fetchPackageStatus(): Promise<boolean | undefined> {
  const path = '/commonconfig/common/packageStatus';
  const status = await orNothing('获取应用包是否处于审核', callToolServer(path));
  log(path, status);
  return typeof status === 'boolean' ? status : undefined;
}

/** The settings that can change without a new version of the app. */
export async function fetchAppSet(): Promise<AppSettings | undefined> {
  const text = await orNothing('获取备案号、广告、H5客服', requestAppSet());
  if (text === undefined) return undefined;
  log(`getAppInfos ${text}`);
  try {
    const { F_BeianCode, F_BeianUrl } = JSON.parse(text).data;
    const textOrNothing = (value: unknown) => (typeof value === 'string' ? value : undefined);
    return { F_BeianCode: textOrNothing(F_BeianCode), F_BeianUrl: textOrNothing(F_BeianUrl) };
  } catch {
    return undefined;
  }
}

async function requestAppSet(): Promise<string> {
  const { packageName, buildNumber } = packageInfo;
  const { brand = '', model = '', release = '' } = appModel.deviceInfo ?? {};
  const asked = { F_Package: packageName, F_Channel: appModel.channel, F_VersionCode: buildNumber };

  const key = analyticsKey();
  if (!key) {
    const older = { ...asked, IsAgree: -100, Brand: brand.toLowerCase() || null };
    const address = serverAddress('BROWSER_API', '/Browser/AdApi/GetAppSet');
    address.search = `code=0&stringEntity=${encodeURIComponent(JSON.stringify(older))}`;
    return (await request(address, { method: 'POST' })).text();
  }
  const device = [brand, model].map((part) => part.replaceAll(',', '-'));
  const time = Math.floor(Date.now() / 1000);
  const signed = (key: string) => [packageName, ...device, release, key, time].join(',');
  log(signed('***'));
  const sig = encipher(signed(key), setting('APP_KEY'));
  const address = serverAddress('BROWSER_API', '/Api/Appcomm/GetAppSet_v2');
  address.search = `${new URLSearchParams({ ...asked, sig })}`;
  log(`${address}`);
  return (await request(address)).text();
}

/** Has the server exchange WeChat's log-in code, and yields who that is. */
export async function fetchWechatUser(
  code: string,
  signal: AbortSignal,
): Promise<Login | undefined> {
  const ask = async (path: string, query: Record<string, string>) => {
    const address = serverAddress('WECHAT_API', path);
    address.search = `${new URLSearchParams(query)}`;
    const response = await request(address, {}, signal);
    const answer: Record<string, string | undefined> = await response.json();
    log(path, answer);
    return answer;
  };
  const appid = setting('WECHAT_APP_ID');
  const secret = setting('WECHAT_SECRET');
  const grant = { appid, ...(secret && { secret }), grant_type: 'authorization_code', code };
  const token = await orNothing('微信登录', ask('/sns/oauth2/access_token', grant));
  if (!token?.access_token || !token.openid) return undefined;

  const { access_token, openid } = token;
  const user = await orNothing('获取微信信息', ask('/sns/userinfo', { access_token, openid }));
  return user && { userType: 2, openid, avatar: user.headimgurl, nickname: user.nickname };
}
