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
    /** Something that an app's shell has to say, for those who debug it. */
    APP_LOG_CONTENT: unknown;
  }
}

const names = ['APP_LOG_CONTENT', 'APP_SDK_LOGIN_SUCCESS', 'APP_SDK_LOGIN_FAIL'] as const;

/** Carries the answers of an app shell's account login into the client's own login. */
export class AppCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_app_log_content(content: unknown): void {
    GameLogger.LogRaw(content);
  }

  /** The channel finds the shell's login data now, and goes on with it. */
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

/** A login that the player has to repeat leads to the login scene. Any other failure goes to whoever waits for it. */
function onLoginFailed(code: number, msg: string): void {
  GameLogger.LogInfo(`app sdk login failed, code${code} msg:${msg}`, 'login');
  const channel = sdkPlatform();
  channel?.clearAuthData();
  if (code !== LOGIN_RET_CODE.NEED_RELOGIN) {
    channel?.event('EVENT_LOGIN_FAILED', msg);
    return;
  }
  GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
  backToLogin(LOGIN_ERROR.LOGOUT);
}
