/** Puts a question to the user; only true is a yes. */
export type Ask = (question: string) => Promise<boolean | undefined>;

interface QqAccount {
  readonly openid: string;
  readonly accessToken: string;
}

const question = (app: string) =>
  `这是模拟的${app}登录：不会打开${app}，也不会用到你的${app}资料。要用模拟账号登录吗？`;

/** Stands in for QQ on the phone. */
export const qqKit = {
  /** Tells whether QQ can be used: without an id of ours it would turn us away. */
  async register(appId: string): Promise<boolean> {
    return appId !== '';
  },
  async login(ask: Ask): Promise<QqAccount | undefined> {
    if (!(await ask(question('QQ')))) return undefined;
    return { openid: 'simulated-qq-user', accessToken: 'simulated-qq-token' };
  },
  async getUserInfo(_account: QqAccount): Promise<{ nickname: string; avatar: string }> {
    return { nickname: 'QQ豆友', avatar: '' };
  },
};

/** Stands in for WeChat on the phone, which hands out a code that only a server can exchange. */
export const wechatKit = {
  /** WeChat also needs an address to come back to. */
  async register(appId: string, universalLink: string): Promise<boolean> {
    return appId !== '' && universalLink !== '';
  },
  /** Yields an empty code when the user declines. */
  async authorise(ask: Ask): Promise<string> {
    return (await ask(question('微信'))) ? 'simulated-wechat-code' : '';
  },
};
