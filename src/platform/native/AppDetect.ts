import { clock, device } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { shellBridge } from '../sdkPlatform';

/** Reports login and connection events to the native shell's diagnostics. Does nothing outside the apps. */
export class AppDetect {
  /** When the current or most recent login started. */
  static begin_login_time = clock.wallTime();

  static setDetectUsername(nickname: string): void {
    detect('setDetectUsername', nickname);
  }
  static setDetectUid(account: string): void {
    detect('setDetectUid', account);
  }
  static set_detect_game_server_name(name: string): void {
    detect('set_detect_game_server_name', name);
  }
  static set_detect_game_server_ip(address: string): void {
    detect('set_detect_game_server_ip', address);
  }
  /** 1 for a login that succeeded, 0 with the reason for one that didn't. */
  static detect_login_state(state: 0 | 1, reason: string): void {
    detect('detect_login_state', state, reason);
  }
  static set_login_duration(ms = AppDetect.sinceLogin()): void {
    detect('set_login_duration', ms);
  }
  static loop_timer_delay_detect(): void {
    detect('loop_timer_delay_detect');
  }
  static detect_disconnect(): void {
    detect('detect_disconnect');
  }
  static detect_reconnect(sceneType: number | undefined, reason: string): void {
    detect('detect_reconnect', sceneType, reason);
  }

  /** Milliseconds. */
  static sinceLogin(): number {
    return clock.wallTime() - AppDetect.begin_login_time;
  }
}

function detect(name: string, ...args: unknown[]): void {
  if (device.native) shellBridge()?.callNative(name, ...args);
  else GameLogger.Log(`${name} is only for the apps`);
}
