import type { GameConfig } from '#core/gameConfig';
import { GameLogger } from '#log/GameLogger';
import { AppDumpUtil } from './AppDumpUtil';
import { attempt } from './attempt';
import { type NativeClass, nativeRuntime } from './runtime';

/** The configuration as a shell delivers it, beside what the client keeps of it. */
export type ShellConfig = Partial<GameConfig> & { sdk_target?: number; Ferrowad?: unknown };

/** What a shell can have, by the names that it knows. */
export const SDKFeature = { FEATURES: { HAS_MANAGER: 'FEATURE_HAS_MANAGER' } } as const;

/**
 * The way from the game to the code of an app shell. Its log tells which calls were made, never what went over: there
 * are accounts and sessions among it.
 */
export abstract class PlatformBridge {
  private nativeClass?: NativeClass;

  /** The shell's class, by the name that it has on the system. */
  protected abstract readonly className: string;

  protected getBridge(): NativeClass {
    this.nativeClass ??= nativeRuntime()?.findClass?.(this.className);
    if (!this.nativeClass) throw new Error(`there is no ${this.className}`);
    return this.nativeClass;
  }

  /** The name under which the shell has a call with so many arguments. */
  protected nameOf(call: string, _argCount: number): string {
    return call;
  }

  /** An exception of the shell passes to the caller. */
  call(name: string, ...args: unknown[]): unknown {
    GameLogger.Log(`bridge call ${name}`);
    return this.getBridge().call(this.nameOf(name, args.length), ...args);
  }

  /** For calls that the shell answers later. */
  callWithBack<T>(answered: (answer: T) => void, name: string, ...args: unknown[]): unknown {
    GameLogger.Log(`bridge call ${name}`);
    return this.getBridge().callWithBack(answered, this.nameOf(name, args.length), ...args);
  }

  // These log what fails.

  callNative(name: string, ...args: unknown[]): void {
    attempt(() => void this.call(name, ...args), undefined);
  }

  callNativeGetString(name: string, ...args: unknown[]): string {
    return attempt(() => String(this.call(name, ...args) ?? ''), '');
  }

  callNativeGetInt(name: string, ...args: unknown[]): number {
    return attempt(() => Number(this.call(name, ...args)) || 0, 0);
  }

  /** One argument for a method whose name is the same on every system. */
  callNativeWithArg(name: string, arg: unknown): void {
    attempt(() => void this.getBridge().call(name, arg), undefined);
  }

  /** Gives a record in any case; an empty one when the shell has none that can be read. */
  getGameConfig(callback: (config: ShellConfig) => void): void {
    const text = this.callNativeGetString('getGameConfig');
    const config = attempt(() => JSON.parse(text || '{}') as ShellConfig | null, null);
    callback(config ?? {});
  }

  getPatchInfoVersion(): string {
    return this.callNativeGetString('getPatchVersion');
  }
  getPatchInfo(): string {
    return this.callNativeGetString('getPatchInfo');
  }
  /** Where the patched game files are. */
  getPatchBaseUrl(): string {
    return this.callNativeGetString('getPatchBaseUrl');
  }
  getAppChannel(): string {
    return this.callNativeGetString('getAppChannel');
  }
  /** The app store that the shell was built for. */
  abstract getLoginChannel(): string;
  getClipContent(): string {
    return this.callNativeGetString('getClipContent');
  }
  /** What the shell knows of the device, as JSON. */
  getCommonInfo(): string {
    return this.callNativeGetString('getCommonInfo');
  }

  abstract checkFeature(callback: (has: boolean) => void, feature: string): void;
  checkUserCenter(callback: (has: boolean) => void): void {
    this.checkFeature(callback, SDKFeature.FEATURES.HAS_MANAGER);
  }
  abstract userCenterHasNotification(callback: (has: boolean) => void): void;
  openUserCenter(): void {
    this.callNative('openManager');
  }

  abstract vibrate(time: number): void;

  sendGameLoggerToApp(text: string): void {
    this.callNativeWithArg('sendGameLoggerToApp', text);
  }

  /** Reports an error with the log, and has the shell raise one of its own, whose report holds the dump information. */
  postErrorLog(text: string): void {
    this.callNativeWithArg('postErrorLog', text);
    this.sendGameLoggerToApp(text);
    AppDumpUtil.throwError();
  }
}
