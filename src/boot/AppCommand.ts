import { ConfProxy } from '#config/ConfProxy';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameConnection } from '#net/GameConnection';
import { backToLogin, LOGIN_ERROR } from '#net/LoginError';
import { LOGIN_RET_CODE } from '#platform/native/AppSDK';
import { sdkPlatform } from '#platform/sdkPlatform';

declare module '#core/Notifications' {
  interface Notifications {
    /** A debug message from the native shell. */
    APP_LOG_CONTENT: unknown;
  }
}

const names = ['APP_LOG_CONTENT', 'APP_SDK_LOGIN_SUCCESS', 'APP_SDK_LOGIN_FAIL'] as const;

/** Passes the result of the native shell's account login on to the client's login. */
export class AppCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_app_log_content(content: unknown): void {
    GameLogger.LogRaw(content);
  }

  /** The shell's login data is available now, so the channel can continue. */
  _do_app_sdk_login_success(): void {
    GameLogger.LogInfo('APP_SDK_LOGIN_SUCCESS');
    sdkPlatform()?.doLogin();
  }

  _do_app_sdk_login_fail({ code, msg }: { code: number; msg: string }): void {
    GameLogger.LogInfo('APP_SDK_LOGIN_FAIL');
    ConfProxy.getCurConfProxy()?.reset();
    clock.frameOnce(1, {}, () => onLoginFailed(code, msg));
  }
}

/** Returns to the login scene if the player must sign in again; other failures raise `EVENT_LOGIN_FAILED`. */
function onLoginFailed(code: number, msg: string): void {
  GameLogger.LogInfo(`app sdk login failed, code${code} msg:${msg}`, 'login');
  const channel = sdkPlatform();
  channel?.clearAuthData();
  if (code !== LOGIN_RET_CODE.NEED_RELOGIN) {
    // No retry and no message: the player may have cancelled, and gets the login button back.
    channel?.event('EVENT_LOGIN_FAILED', msg, false, false);
    return;
  }
  GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
  backToLogin(LOGIN_ERROR.LOGOUT);
}
