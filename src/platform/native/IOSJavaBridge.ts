import { getRandomInt } from '#util/random';
import { attempt } from './attempt';
import { PlatformBridge } from './PlatformBridge';
import { nativeRuntime } from './runtime';

/** Maps bridge calls to the keys of the values that the shell sets before the script starts. */
const BRIDGE_FUNC_MAP: Readonly<Record<string, string>> = {
  getCommonInfo: 'commonInfo',
  getClipContent: 'clipContent',
  getChannelName: 'channelName',
  getPatchBaseUrl: 'patchBaseUrl',
  getPatchInfo: 'patchInfo',
  getPatchVersion: 'patchVersion',
  getGameConfig: 'gameConfig',
  getAppChannel: 'appChannel',
  getLoginChannel: 'loginChannel',
};

/**
 * The bridge to the iOS shell. Calls return nothing: strings are set in advance, and other results arrive by callback.
 */
export class IOSJavaBridge extends PlatformBridge {
  protected readonly className = 'ScriptBridge';

  protected override nameOf(call: string, argCount: number): string {
    return argCount > 0 && !call.endsWith(':') ? `${call}:` : call;
  }

  /** Returns a value set by the shell, or '' if there is none. */
  getValue(key: string): string {
    return nativeRuntime()?.values?.[key] || '';
  }

  override callNativeGetString(name: string, ...args: unknown[]): string {
    if (args.length > 0) return super.callNativeGetString(name, ...args);
    const key = BRIDGE_FUNC_MAP[name];
    return key ? this.getValue(key) : '';
  }

  isAudit(): boolean {
    return this.getValue('isAudit') === '1';
  }

  getLoginChannel(): string {
    return this.callNativeGetString('getLoginChannel');
  }

  checkFeature(callback: (has: boolean) => void, feature: string): void {
    attempt(() => void this.callWithBack(callback, 'getHasFeature', feature), undefined);
  }

  userCenterHasNotification(callback: (has: boolean) => void): void {
    attempt(() => void this.callWithBack(callback, 'hasNotification'), undefined);
  }

  vibrate(time: number): void {
    const force = () => String(getRandomInt(0, 255));
    this.extend({ method: 'vibrate', leftvib: force(), rightvib: force(), time: String(time % 11) });
  }

  /** Calls the shell extension named in the request. */
  extend(request: Readonly<Record<string, string>>): void {
    this.callNative('tsExtendFunc', JSON.stringify(request));
  }
}
