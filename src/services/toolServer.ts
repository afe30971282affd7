import { showToast } from '../app/toast';
import { log } from '../platform/log';
import { decipherResponseText } from './cipher';
import { buildRequestEnvelope } from './envelope';
import { serverAddress, setting } from './settings';

/** For what nobody waits for: a browser has few connections, and a silent server must free them. */
const PATIENCE_MS = 20_000;

const LOGIN_PATH = '/commonpay/personal/login';

/**
 * These are asked in passing: the user needn't know that there was no answer. The servers have them,
 * though nothing in the app asks for them yet.
 */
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

/** Asks a server. The signal ends the wait for its answer, to the last byte. */
export async function request(
  address: URL,
  init: RequestInit = {},
  signal = AbortSignal.timeout(PATIENCE_MS),
): Promise<Response> {
  // What a cache keeps of an answer would outlive a withdrawn consent.
  const response = await fetch(address, { ...init, signal, cache: 'no-store' });
  const { ok, status } = response;
  if (ok) return response;
  log(`${address}`);
  log(await response.text().catch(String));
  if (status === 401 || status === 403) throw new HttpAuthException(status);
  if (status === 422) throw new HttpUnprocessableException(status);
  throw new HttpRequestException(status);
}

let loginExpired = () => {};

/** Called whenever the server no longer accepts the user's token. */
export function whenLoginExpires(handler: () => void): void {
  loginExpired = handler;
}

export interface Waiting {
  /** Ends the wait. */
  readonly signal?: AbortSignal;
  /** Tells the user why the server has declined. */
  readonly tell?: (reason: string) => void;
}

/**
 * Sends an enciphered question to the tool server and yields the deciphered "data" of its answer,
 * or nothing when the server declined. A request that fails throws an `HttpRequestException`.
 */
export async function callToolServer(
  path: string,
  parameters: Record<string, unknown> = {},
  { signal, tell = showToast }: Waiting = {},
): Promise<unknown> {
  const address = serverAddress('TOOL_SERVER', path);
  try {
    const question = {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(buildRequestEnvelope(parameters)),
    };
    const response = await request(address, question, signal);
    log(`${address}`);
    return readAnswer(path, await response.json(), tell);
  } catch (error) {
    throw asRequestException(error);
  }
}

interface Answer {
  status?: unknown;
  msg?: unknown;
  data?: unknown;
}

function readAnswer(
  path: string,
  { status, msg, data }: Answer,
  tell: (reason: string) => void,
): unknown {
  if (`${status}` === '200') {
    const key = path === '/adclient/ad/list' ? 'AD_LIST_KEY' : 'REQUEST_KEY';
    return decipherResponseText(`${data ?? ''}`, setting(key));
  }
  if (`${status}` === '40001') {
    if (path !== LOGIN_PATH) loginExpired();
  } else if (msg && !silentPaths.includes(path)) {
    tell(`${msg}`);
  }
  return undefined;
}

function asRequestException(error: unknown): HttpRequestException {
  if (error instanceof HttpRequestException) return error;
  const { name, message } = error as Error;
  return name === 'AbortError'
    ? new RequestCancelledException(499, message)
    : new TransportException(599, message);
}
