import type { NativeClass } from '#platform/native/runtime';
import { type BootRuntime, tryOr } from './BootRuntime';

const BRIDGE_CLASS: Readonly<Record<string, string | undefined>> = {
  android: 'game.shell.ScriptBridge',
  ios: 'ScriptBridge',
};

/** The Android call for each value. iOS can't respond synchronously, so it provides the values in advance. */
const ANDROID_CALLS = {
  patchVersion: 'getPatchVersion',
  gameScripts: 'getGameScripts',
  patchBaseUrl: 'getPatchBaseUrl',
  gameConfig: 'getGameConfig',
} as const;

type ShellValue = keyof typeof ANDROID_CALLS;

/** The bridge to the app's native code. On a system other than Android and iOS it does nothing. */
export class Shell {
  private readonly bridge?: NativeClass;

  constructor(private readonly runtime: BootRuntime) {
    const className = BRIDGE_CLASS[runtime.system];
    if (className) this.bridge = runtime.findClass?.(className);
  }

  get exists(): boolean {
    return this.bridge !== undefined;
  }

  /** Returns '' if the shell has no such value. */
  value(key: ShellValue): string {
    if (this.runtime.system === 'ios') return this.scriptloader_bridge_get(key);
    return tryOr('', () => String(this.bridge?.call(ANDROID_CALLS[key]) ?? ''));
  }

  /** Calls a method of the splash view or of one of its components. One that this shell lacks doesn't stop the boot. */
  updateSplash(component: string, method: string, args: readonly unknown[]): void {
    const argsData = JSON.stringify({ args });
    tryOr(undefined, () => {
      if (this.runtime.system === 'ios')
        this.bridge?.call('updateSplash:', JSON.stringify({ component, method, argsData }));
      else this.bridge?.call('updateSplash', component, method, argsData);
    });
  }

  private scriptloader_bridge_get(key: ShellValue): string {
    const value = this.runtime.values?.[key] || '';
    if (value) console.log('scriptloader_bridge_get success');
    return value;
  }
}
