/*
 * Builds the body of a call to the tool server: user, device and app details are merged with the
 * question, turned into JSON and enciphered.
 */
import { packageInfo } from '../platform/device';
import { appModel } from './appModel';
import { encipher } from './cipher';
import { setting } from './settings';
import { useUserState } from './user';

function buildCommonParams(): Record<string, unknown> {
  const { currentUser } = useUserState.getState();
  const { deviceInfo } = appModel;
  // Read afresh for each call, so a log-in shows in the next one. An empty or unknown device
  // detail adds no key at all.
  return {
    userId: currentUser?.id ?? '0',
    token: currentUser?.token ?? '0',
    deviceType: 2,
    deviceId: appModel.deviceId,
    version: `V${packageInfo.version}`,
    code: packageInfo.buildNumber,
    channel: appModel.channel,
    packageName: packageInfo.packageName,
    ...(deviceInfo?.brand && { brand: deviceInfo.brand }),
    ...(deviceInfo?.model && { model: deviceInfo.model }),
    ...(deviceInfo?.release && { os_version: deviceInfo.release }),
  };
}

/** What every call to the tool server sends: who asks, enciphered together with the question. */
export function buildRequestEnvelope(parameters: Record<string, unknown>) {
  // The question comes last, so its parameters win over common ones of the same name.
  const all = JSON.stringify({ ...buildCommonParams(), ...parameters });
  return {
    content: encipher(all, setting('REQUEST_KEY')),
    packageName: packageInfo.packageName,
  };
}
