import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { BaseSDK } from '#platform/BaseSDK';
import { type SystemInfo, unknownSystem } from '#platform/SystemInfo';

/** The credentials that the local server accepts in tests. */
export const testLogin = { sessionCode: '123456', signature: 'woof' };

/** A channel that signs in at once with the test's credentials. */
export class TestChannel extends BaseSDK {
  confType = GAME_CONF_TYPE.SERVER_CONF_SAVE;
  locale = GameLanguageSupport.CN;
  readonly systemInfo = unknownSystem();

  override getChannelAlias(): string {
    return 'test';
  }
  doLogin(): void {
    this.event('EVENT_USER_INFO_RET', { ...testLogin, rawData: '{}' });
  }
  override getConfType(): GAME_CONF_TYPE {
    return this.confType;
  }
  override getLocale(): GameLanguageSupport {
    return this.locale;
  }
  override getPlatformSystemInfo(): SystemInfo {
    return this.systemInfo;
  }
}
