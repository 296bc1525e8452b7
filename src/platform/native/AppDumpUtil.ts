import { shellBridge } from '../sdkPlatform';

/** Attaches player details to the native shell's crash reports. */
export class AppDumpUtil {
  static readonly username = 'username';
  static readonly uid = 'uid';

  static setPropStr(key: string, value: string): void {
    shellBridge()?.callNative('setDumpInfoStr', key, value);
  }

  static setPropInt(key: string, value: number): void {
    shellBridge()?.callNative('setDumpInfoInt', key, value);
  }

  /** Makes the shell raise a native error. */
  static throwError(): void {
    shellBridge()?.call('throwError');
  }
}
