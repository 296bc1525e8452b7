import { shellBridge } from '../sdkPlatform';

/** What a shell's crash reports tell of the player. */
export class AppDumpUtil {
  static readonly username = 'username';
  static readonly uid = 'uid';

  static setPropStr(key: string, value: string): void {
    shellBridge()?.callNative('setDumpInfoStr', key, value);
  }

  static setPropInt(key: string, value: number): void {
    shellBridge()?.callNative('setDumpInfoInt', key, value);
  }

  /** Has the shell raise an error of its own. */
  static throwError(): void {
    shellBridge()?.call('throwError');
  }
}
