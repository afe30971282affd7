import ky, { HTTPError } from 'ky';
import { showToast } from '../app/toast';
import { log } from '../platform/log';
import { decipherResponseText } from './cipher';
import { buildRequestEnvelope } from './envelope';
import { serverAddress, setting } from './settings';

const PATIENCE_MS = 300_000;

/** Ends a call whose answer isn't there in time, whole: ky itself only waits for its beginning. */
export const within = (ms = PATIENCE_MS) =>
  ({ signal: AbortSignal.timeout(ms), timeout: false, retry: 0 }) as const;

const LOGIN_PATH = '/commonpay/personal/login';

/** These are asked in passing: the user needn't know that there was no answer. */
const silentPaths = [
  '/commonconfig/common/packageUpdateStatus',
  '/learnmoor/study/updateCourseProgress',
  '/educonfig/common/packageUpdateStatus',
];

/** A request that failed. The code is the HTTP status, or 499 or 599 where there was none. */
export class HttpRequestException extends Error {
  constructor(
    readonly code: number,
    message = '',
  ) {
    super(message);
  }
  override toString(): string {
    return `http request exception [${this.code}]: ${this.message}`;
  }
}
export class RequestCancelledException extends HttpRequestException {}
export class TransportException extends HttpRequestException {}
export class HttpAuthException extends HttpRequestException {}
export class HttpUnprocessableException extends HttpRequestException {}

let loginExpired = () => {};

/** Called whenever the server no longer accepts the user's token. */
export function whenLoginExpires(handler: () => void): void {
  loginExpired = handler;
}

/**
 * Sends an enciphered question to the tool server and yields the deciphered "data" of its answer,
 * or nothing when the server declined. A request that fails throws an `HttpRequestException`.
 */
export async function callToolServer(
  path: string,
  parameters: Record<string, unknown> = {},
  patience = PATIENCE_MS,
): Promise<unknown> {
  const address = serverAddress('TOOL_SERVER', path);
  try {
    const json = buildRequestEnvelope(parameters);
    const response = await ky.post(address, { json, ...within(patience) });
    log(`${address}`);
    return readAnswer(path, await response.json<Answer>());
  } catch (error) {
    throw await asRequestException(error, address);
  }
}

interface Answer {
  status?: unknown;
  msg?: unknown;
  data?: unknown;
}

function readAnswer(path: string, { status, msg, data }: Answer): unknown {
  if (`${status}` === '200') {
    const key = path === '/adclient/ad/list' ? 'AD_LIST_KEY' : 'REQUEST_KEY';
    return decipherResponseText(`${data ?? ''}`, setting(key));
  }
  if (`${status}` === '40001') {
    if (path !== LOGIN_PATH) loginExpired();
  } else if (msg && !silentPaths.includes(path)) {
    showToast(`${msg}`);
  }
  return undefined;
}

async function asRequestException(error: unknown, address: URL): Promise<HttpRequestException> {
  if (error instanceof HTTPError) {
    const { status } = error.response;
    log(`${address}`);
    log(await error.response.text().catch(String));
    if (status === 401 || status === 403) return new HttpAuthException(status);
    if (status === 422) return new HttpUnprocessableException(status);
    return new HttpRequestException(status);
  }
  const { name, message } = error as Error;
  return name === 'AbortError'
    ? new RequestCancelledException(499, message)
    : new TransportException(599, message);
}
