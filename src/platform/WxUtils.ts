import type { GameLanguageSupport } from '#config/GameLanguageSupport';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { BaseSDK } from './BaseSDK';
import { type LaunchOptions, miniHost } from './miniHost';
import { pageLanguage } from './pageLanguage';
import { type SystemInfo, unknownSystem } from './SystemInfo';

/** The WeChat mini-game channel. Also the fallback for types without their own channel, including the desktop page. */
export class WxUtils extends BaseSDK {
  private launchOptions: LaunchOptions | null = null;

  override init(): void {
    super.init();
    const host = miniHost();
    if (!host) return;
    this.launchOptions = host.getLaunchOptionsSync?.() ?? null;
    host.onHide?.(() => notify('PLATFORM_ON_HIDE'));
    host.onShow?.((options) => notify('PLATFORM_ON_SHOW', options));
  }

  override getLocale(): GameLanguageSupport {
    return miniHost() ? super.getLocale() : pageLanguage();
  }

  /** Prefers a synchronous result, because the low-end device check runs right after this. */
  override getSystemInfoSync(): void {
    const host = miniHost();
    const onInfo = (info?: Partial<SystemInfo>) => {
      if (info) this.platformSystemInfo = { ...unknownSystem(), ...info };
    };
    onInfo(host?.getSystemInfoSync?.());
    host?.getSystemInfo?.({ success: onInfo });
  }

  override getLaunchOptionsSync(): LaunchOptions | null {
    return this.launchOptions;
  }

  /** Gets a code from the host, and the player's signed profile. The desktop page signs in without either. */
  doLogin(): void {
    const host = miniHost();
    if (!host?.login || !host.getUserInfo) return this.loginFailed({ errMsg: 'this host has no accounts' });
    host.login({
      success: ({ code: sessionCode }) =>
        host.getUserInfo!({
          withCredentials: true,
          success: ({ signature, rawData }) =>
            this.event('EVENT_USER_INFO_RET', { sessionCode, signature, rawData }),
          fail: this.loginFailed,
        }),
      fail: this.loginFailed,
    });
  }

  private readonly loginFailed = ({ errMsg = '' }: { errMsg?: string }): void => {
    GameLogger.LogError(`WX login fail:${errMsg}`);
    this.event('EVENT_LOGIN_FAILED', errMsg);
  };
}
