import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { decipherResponseText, encipher } from '../src/services/cipher';
import { setting, settingsOfAllChannels } from '../src/services/settings';
import type { UserRecord } from '../src/services/user';

/**
 * Stands in for the servers that the app talks to. It keeps nothing: whoever logs in is recognised
 * by what the log-in says, and a guest by the number that was given to it before.
 */
export const services = new Hono();

/** Guests have numbers below this one, and accounts above it. */
const FIRST_ACCOUNT = 1_000_000_000;

type Question = Record<string, unknown>;

const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** A number that is always the same for the same account. */
function accountNumber(account: string): number {
  let number = 0;
  for (const letter of account) {
    number = (number * 31 + letter.charCodeAt(0)) % FIRST_ACCOUNT;
  }
  return FIRST_ACCOUNT + number;
}

function userFor(question: Question): UserRecord {
  const [openid, mobile] = [text(question.openid), text(question.mobile)];
  const userType = Number(question.userType);
  const known = Number(question.userId);
  const common = {
    deviceType: 2,
    vip: 0,
    token: crypto.randomUUID(),
    createTime: new Date().toISOString(),
  };
  if (userType > 0 && (openid ?? mobile)) {
    const id = accountNumber(`${userType} ${openid ?? mobile}`);
    const nickname = text(question.nickname) ?? `豆友${id % 10_000}`;
    return { ...common, id, userType, openid, mobile, nickname, avatar: text(question.avatar) };
  }
  const isGuest = known > 0 && known < FIRST_ACCOUNT;
  const id = isGuest ? known : Math.ceil(Math.random() * (FIRST_ACCOUNT - 1));
  return { ...common, id, userType: -1 };
}

const toolServer: Record<string, (question: Question) => unknown> = {
  '/commonconfig/common/appStart': userFor,
  '/commonpay/personal/login': userFor,
  // This build is not in any store, so the test account can be tried.
  '/commonconfig/common/packageStatus': () => true,
  '/commonconfig/common/packageUpdateStatus': () => false,
  '/educonfig/common/packageUpdateStatus': () => false,
  '/learnmoor/study/updateCourseProgress': () => true,
  '/commonresource/car/getTrafficRestriction': () => [],
  '/adclient/ad/list': () => [],
};

/** Apps of different channels may have different keys, and tell their channel only in secret. */
function decipherQuestion(content: string): Question {
  for (const key of settingsOfAllChannels('REQUEST_KEY')) {
    try {
      const question = decipherResponseText(content, key);
      if (question instanceof Object) return question as Question;
    } catch {
      // It is another channel's.
    }
  }
  throw new Error('No key fits');
}

services.use(bodyLimit({ maxSize: 64 * 1024 }));

for (const [path, answer] of Object.entries(toolServer)) {
  const keyName = path === '/adclient/ad/list' ? 'AD_LIST_KEY' : 'REQUEST_KEY';
  services.post(path, async (context) => {
    try {
      const { content } = await context.req.json();
      const question = decipherQuestion(content);
      const key = setting(keyName, text(question.channel));
      const data = encipher(JSON.stringify(answer(question)), key);
      return context.json({ status: '200', msg: '', data });
    } catch {
      return context.json({ status: '400', msg: '请求无法识别' }, 400);
    }
  });
}

/** A public installation in China shows the number under which it is filed. */
const remoteSettings = {
  data: { F_BeianCode: process.env.FILING_CODE ?? '', F_BeianUrl: process.env.FILING_URL },
};
services.post('/Browser/AdApi/GetAppSet', (context) => context.json(remoteSettings));
services.get('/Api/Appcomm/GetAppSet_v2', (context) => context.json(remoteSettings));

// Here a real server would add the secret that WeChat wants, and ask WeChat itself.
services.get('/sns/oauth2/access_token', (context) =>
  context.req.query('code') === 'simulated-wechat-code'
    ? context.json({ access_token: 'simulated-wechat-token', openid: 'simulated-wechat-user' })
    : context.json({ errcode: 40029, errmsg: 'invalid code' }),
);
services.get('/sns/userinfo', (context) =>
  context.req.query('access_token') === 'simulated-wechat-token'
    ? context.json({ openid: context.req.query('openid'), nickname: '微信豆友', headimgurl: '' })
    : context.json({ errcode: 40001, errmsg: 'invalid credential' }),
);
