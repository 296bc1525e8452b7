import type { GameConfig } from '#core/gameConfig';
import { GameLogger } from '#log/GameLogger';
import { AppDumpUtil } from './AppDumpUtil';
import { attempt } from './attempt';
import { type NativeClass, nativeRuntime } from './runtime';

/** The configuration provided by a shell: the client's fields plus a few extra ones. */
export type ShellConfig = Partial<GameConfig> & { sdk_target?: number; Ferrowad?: unknown };

/** Optional shell features, by the shell's names for them. */
export const SDKFeature = { FEATURES: { HAS_MANAGER: 'FEATURE_HAS_MANAGER' } } as const;

/**
 * Calls the native code of an app shell. Logs call names but never their data, which includes accounts and sessions.
 */
export abstract class PlatformBridge {
  private nativeClass?: NativeClass;

  /** The name of the shell's native class. */
  protected abstract readonly className: string;

  protected getBridge(): NativeClass {
    this.nativeClass ??= nativeRuntime()?.findClass?.(this.className);
    if (!this.nativeClass) throw new Error(`there is no ${this.className}`);
    return this.nativeClass;
  }

  /** Returns the native method name for a call with the given argument count. */
  protected nameOf(call: string, _argCount: number): string {
    return call;
  }

  /** Exceptions from the shell propagate to the caller. */
  call(name: string, ...args: unknown[]): unknown {
    GameLogger.Log(`bridge call ${name}`);
    return this.getBridge().call(this.nameOf(name, args.length), ...args);
  }

  /** For calls that respond asynchronously. */
  callWithBack<T>(callback: (answer: T) => void, name: string, ...args: unknown[]): unknown {
    GameLogger.Log(`bridge call ${name}`);
    return this.getBridge().callWithBack(callback, this.nameOf(name, args.length), ...args);
  }

  // These methods log failures instead of throwing.

  callNative(name: string, ...args: unknown[]): void {
    attempt(() => void this.call(name, ...args), undefined);
  }

  callNativeGetString(name: string, ...args: unknown[]): string {
    return attempt(() => String(this.call(name, ...args) ?? ''), '');
  }

  callNativeGetInt(name: string, ...args: unknown[]): number {
    return attempt(() => Number(this.call(name, ...args)) || 0, 0);
  }

  /** Calls a one-argument method that has the same name on every system. */
  callNativeWithArg(name: string, arg: unknown): void {
    attempt(() => void this.getBridge().call(name, arg), undefined);
  }

  /** Always calls back, with an empty object if the shell's configuration is missing or unreadable. */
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
  /** Returns the shell's device information as JSON. */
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

  /**
   * Reports an error with the log, and raises a native error so that the crash report includes the dump information.
   */
  postErrorLog(text: string): void {
    this.callNativeWithArg('postErrorLog', text);
    this.sendGameLoggerToApp(text);
    AppDumpUtil.throwError();
  }
}
