import { clock, device } from '#engine';
import { initNativeShell } from '#platform/native/initNativeShell';
import type { Market } from '#platform/native/Market';
import type { NativeClass, NativeRuntime } from '#platform/native/runtime';
import type { NetworkType } from '#platform/Platform';

type Responder = (...args: never[]) => unknown;

/**
 * A fake app shell. It records every call, and responds to those for which the test has set a response.
 *
 *     const shell = new NativeShell('android');
 *     shell.responses.getCommonInfo = () => '{"mobileModel": "P40"}';
 *     const leave = shell.enter();
 */
export class NativeShell implements NativeRuntime {
  engineVersion = '1.0.1401352';
  clientVersion = '2.1.0';
  location = 'https://app.local/patch/';
  cacheFolder = '/data/app/';
  /** The values that the iOS shell provides. */
  values: Record<string, string> = {};
  /** File contents by path: the app's own files, and those of its package. */
  readonly files = new Map<string, string>();
  readonly packaged = new Map<string, string>();
  /** The calls that came over the bridge, as the shell sees them. */
  readonly calls: unknown[][] = [];
  readonly responses: Record<string, Responder> = {};
  /** The properties that the client has set on the publisher's SDK. */
  readonly properties: Record<string, string | number> = {};
  /** The URLs that were prefetched. */
  readonly fetched: string[] = [];
  private networkChanged?: (type: NetworkType) => void;
  private backPressed?: () => void;

  constructor(readonly system: 'ios' | 'android') {}

  /** Runs the client in the shell until the returned function is called. */
  enter(): () => void {
    const before = { ...device };
    Object.assign(globalThis, { nativeRuntime: this });
    initNativeShell();
    return () => {
      Object.assign(globalThis, { nativeRuntime: undefined });
      Object.assign(device, before);
    };
  }

  /** The names of the calls since the last `takeCalls`. */
  takeCalls(): string[] {
    return this.calls.splice(0).map(([name]) => String(name));
  }

  changeNetwork(type: NetworkType): void {
    this.networkChanged?.(type);
  }
  pressBack(): void {
    this.backPressed?.();
  }

  findClass = (): NativeClass => ({
    call: (method, ...args) => this.respond(method, args),
    callWithBack: (done, method, ...args) => {
      const response = this.respond(method, args);
      clock.frameOnce(1, {}, () => done(response as never));
    },
  });

  readText = (path: string) => this.files.get(path) ?? null;
  writeText = (path: string, text: string) => void this.files.set(path, text);
  readPackaged = (path: string) => this.packaged.get(path) ?? null;
  onNetworkChange = (listener: (type: NetworkType) => void) => {
    this.networkChanged = listener;
  };
  onBackPressed = (listener: () => void) => {
    this.backPressed = listener;
  };
  prefetch = (url: string, _asText: boolean, ended: () => void) => {
    this.fetched.push(url);
    clock.frameOnce(1, {}, ended);
  };

  /** Responds in the next frame, with the test's response as JSON. */
  market: Market = {
    login: (request, done) => this.respondAsMarket('login', request, done),
    cz: (request, done) => this.respondAsMarket('cz', request, done),
    sendMessageToPlatform: (request, done) => this.respondAsMarket('message', request, done),
  };

  private respond(method: string, args: unknown[]): unknown {
    this.calls.push([method, ...args]);
    const name = method.replace(/:$/, '');
    const [key, value] = args as [string, string | number | undefined];
    // iOS passes an object with one property.
    if (name.startsWith('setTessik'))
      Object.assign(this.properties, value === undefined ? JSON.parse(key) : { [key]: value });
    if (name.startsWith('getTessikProp')) return this.properties[key];
    return this.responses[name]?.(...(args as never[]));
  }

  private respondAsMarket(operation: string, request: string, done: (response: string) => void): void {
    this.calls.push([operation, request]);
    const response = this.responses[operation]?.(JSON.parse(request) as never);
    if (response === undefined) return;
    const text = typeof response === 'string' ? response : JSON.stringify(response);
    clock.frameOnce(1, {}, () => done(text));
  }
}
