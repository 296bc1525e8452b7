import { clock, device } from '#engine';
import { initNativeShell } from '#platform/native/initNativeShell';
import type { Market } from '#platform/native/Market';
import type { NativeClass, NativeRuntime } from '#platform/native/runtime';
import type { NetworkType } from '#platform/Platform';

type Answer = (...args: never[]) => unknown;

/**
 * The shell of an app without a device: it notes every call, and answers those that a test gives it answers for.
 *
 *     const shell = new NativeShell('android');
 *     shell.answers.getCommonInfo = () => '{"mobileModel": "P40"}';
 *     const leave = shell.enter();
 */
export class NativeShell implements NativeRuntime {
  engineVersion = '1.0.1401352';
  clientVersion = '2.1.0';
  location = 'https://app.local/patch/';
  cacheFolder = '/data/app/';
  /** What the iOS shell has filled in. */
  values: Record<string, string> = {};
  /** Texts by path: the app's own files, and those of its package. */
  readonly files = new Map<string, string>();
  readonly packaged = new Map<string, string>();
  /** The calls that came over the bridge, as the shell sees them. */
  readonly calls: unknown[][] = [];
  readonly answers: Record<string, Answer> = {};
  /** What the client has told the maker's SDK in the shell. */
  readonly properties: Record<string, string | number> = {};
  /** Files that were fetched ahead. */
  readonly fetched: string[] = [];
  private networkChanged?: (type: NetworkType) => void;
  private backPressed?: () => void;

  constructor(readonly system: 'ios' | 'android') {}

  /** Lets the client run in the shell, until the returned function is called. */
  enter(): () => void {
    const before = { ...device };
    Object.assign(globalThis, { nativeRuntime: this });
    initNativeShell();
    return () => {
      Object.assign(globalThis, { nativeRuntime: undefined });
      Object.assign(device, before);
    };
  }

  /** The names of the calls since the last time. */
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
    call: (method, ...args) => this.answer(method, args),
    callWithBack: (answered, method, ...args) => {
      const answer = this.answer(method, args);
      clock.frameOnce(1, {}, () => answered(answer as never));
    },
  });

  readText = (path: string) => this.files.get(path) ?? null;
  writeText = (path: string, text: string) => void this.files.set(path, text);
  readPackaged = (path: string) => this.packaged.get(path) ?? null;
  onNetworkChange = (heard: (type: NetworkType) => void) => {
    this.networkChanged = heard;
  };
  onBackPressed = (heard: () => void) => {
    this.backPressed = heard;
  };
  prefetch = (url: string, _asText: boolean, ended: () => void) => {
    this.fetched.push(url);
    clock.frameOnce(1, {}, ended);
  };

  /** Answers with the JSON of what a test's answer gives, in the next frame. */
  market: Market = {
    login: (request, answered) => this.answerMarket('login', request, answered),
    cz: (request, answered) => this.answerMarket('cz', request, answered),
    sendMessageToPlatform: (request, answered) => this.answerMarket('message', request, answered),
  };

  private answer(method: string, args: unknown[]): unknown {
    this.calls.push([method, ...args]);
    const name = method.replace(/:$/, '');
    const [key, value] = args as [string, string | number | undefined];
    // iOS gives a record of one member.
    if (name.startsWith('setTessik'))
      Object.assign(this.properties, value === undefined ? JSON.parse(key) : { [key]: value });
    if (name.startsWith('getTessikProp')) return this.properties[key];
    return this.answers[name]?.(...(args as never[]));
  }

  private answerMarket(operation: string, request: string, answered: (answer: string) => void): void {
    this.calls.push([operation, request]);
    const answer = this.answers[operation]?.(JSON.parse(request) as never);
    if (answer === undefined) return;
    const text = typeof answer === 'string' ? answer : JSON.stringify(answer);
    clock.frameOnce(1, {}, () => answered(text));
  }
}
