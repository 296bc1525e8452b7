/*
 * Turns the host's raw `send` into requests that end in at most one result. Both exported
 * functions build a request and pass it to the private `send`, where the response races a timer;
 * whichever comes first settles the request through `finish`, and later arrivals are dropped. HTTP
 * errors, lost connections and timeouts reach `done` as results with `ok` false.
 */
import { clock } from '../kernel/Clock';
import { guard } from '../kernel/errors';
import { isEnded } from '../kernel/ownership';
import { type HttpRequest, type HttpResponse, host } from './Host';

const TIMEOUT_MS = 10_000;

export interface HttpResult extends HttpResponse {
  /** Whether a response with a success status arrived. */
  ok: boolean;
}

export interface HttpOptions extends Omit<HttpRequest, 'url' | 'method' | 'body'> {
  /** Timeout in milliseconds; 10,000 by default. */
  timeout?: number;
}

type Done<O> = (this: O, result: HttpResult) => void;

/** Sends a GET request. `done` always gets a result, even without a response, unless the owner was destroyed. */
export function httpGet<O extends object>(url: string, owner: O, done: Done<O>, options?: HttpOptions): void {
  send({ ...options, url, method: 'GET' }, owner, done, options?.timeout);
}

/** Posts text, bytes, or a record as JSON. */
export function httpPost<O extends object>(
  url: string,
  body: string | Uint8Array | object,
  owner: O,
  done: Done<O> = () => {},
  options?: HttpOptions,
): void {
  const raw = typeof body === 'string' || body instanceof Uint8Array;
  // The caller's headers come last, so they can replace the JSON content type.
  const headers = raw ? options?.headers : { 'Content-Type': 'application/json', ...options?.headers };
  const request = {
    ...options,
    headers,
    url,
    method: 'POST',
    body: raw ? body : JSON.stringify(body),
  } as const;
  send(request, owner, done, options?.timeout);
}

function send<O extends object>(request: HttpRequest, owner: O, done: Done<O>, timeout = TIMEOUT_MS): void {
  // A private owner for the timer, so that clearing it leaves the real owner's timers alone.
  const waiting = {};
  let over = false;
  const finish = (response: HttpResponse) => {
    if (over) return;
    over = true;
    clock.clearAll(waiting);
    const ok = response.status >= 200 && response.status < 300;
    if (!isEnded(owner)) guard(owner, done as (result: HttpResult) => void, { ...response, ok });
  };
  if (!host.send) return finish({ status: 0, data: null, error: 'This host has no network.' });
  const cancel = host.send(request, finish);
  const lost = () => {
    cancel();
    finish({ status: 0, data: null, error: `No response within ${timeout} ms.` });
  };
  // A host may answer inside `host.send`; `finish` has then already cleared the timers, and one
  // started now would stay behind.
  if (!over) clock.timeout(timeout, waiting, lost);
}
