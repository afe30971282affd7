/*
 * Deciphers the envelope's content again to see which user, device and app details went in beside
 * the question.
 */
import { expect, test } from 'vitest';
import { packageInfo } from '../platform/device';
import { appModel } from './appModel';
import { decipherResponseText } from './cipher';
import { buildRequestEnvelope } from './envelope';
import { setting } from './settings';
import { useUserState } from './user';

test.each([
  ['nobody yet', undefined, undefined, { userId: '0', token: '0' }],
  [
    'a user on a phone that is known',
    { id: 7, token: 's3cret' },
    { brand: '', model: 'B1', release: '14' },
    { userId: 7, token: 's3cret', model: 'B1', os_version: '14' },
  ],
])('the server learns who asks: %s', (_, currentUser, deviceInfo, who) => {
  useUserState.setState({ currentUser });
  appModel.deviceInfo = deviceInfo;
  // The question's own parameter ends up on the same level as the common ones.
  const { content } = buildRequestEnvelope({ userType: -1 });
  expect(decipherResponseText(content, setting('REQUEST_KEY'))).toEqual({
    ...who,
    deviceType: 2,
    deviceId: appModel.deviceId,
    version: `V${packageInfo.version}`,
    code: packageInfo.buildNumber,
    channel: '',
    packageName: packageInfo.packageName,
    userType: -1,
  });
});
