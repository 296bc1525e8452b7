import { currentPlayer } from '#core/currentPlayer';
import { gameConfig } from '#core/gameConfig';
import { stackOf } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sameNames } from '#util/sameNames';
import { OrderWatch } from '../pay/OrderWatch';
import { SDK_TYPE } from '../SDK_TYPE';
import { cur_sdk, shellBridge } from '../sdkPlatform';
import { AppNacreMarketCallback } from './AppNacreMarketCallback';
import { attempt } from './attempt';
import type { Market } from './Market';
import { nativeRuntime } from './runtime';

const [AGREEMENT, PRIVACY_POLICY] = ['latest_v89.json', 'latest_v90.json'];

const documentUrl = (name: string): string => `${gameConfig.channel_settings.web_host}/html/${name}`;

/** Wraps the native runtime's market object and the properties of the publisher's SDK. */
export class AppNacreMarket {
  /** Properties of the SDK. */
  static readonly KEY = {
    ...sameNames(
      'USERINFO_STAGE',
      'DEVICE_ID',
      'USERINFO_UID',
      'USERINFO_NAME',
      'USERINFO_GRADE',
      'TESSIK_LOGIN_JSON',
      'USERINFO_AID',
      'USERINFO_HOSTID',
      'USERINFO_HOSTNAME',
      'USERINFO_ROLE_CTIME',
      'TESSIK_JF_GAS3_URL',
      'TS_COMPACT_URL',
      'TESSIK_EXT_INFO',
      'AD_UNIT_ID',
    ),
    UID: 'UIN',
  } as const;

  static setPropStr(key: string, value: string): void {
    setProperty('setTessikStr', key, value);
  }
  static setPropInt(key: string, value: number): void {
    setProperty('setTessikInt', key, value);
  }
  static getPropStr(key: string): string {
    return shellBridge()?.callNativeGetString('getTessikPropStr', key) ?? '';
  }
  static getPropInt(key: string): number {
    return shellBridge()?.callNativeGetInt('getTessikPropInt', key) ?? 0;
  }

  /** Shows the user agreement. The shell then calls the channel's `onCompactConfirm`. */
  static showCompact(showConfirm: boolean): void {
    shellBridge()?.callNative('showCompactView', showConfirm);
  }

  static showPrivacyPolicy(): void {
    AppNacreMarket.setPropStr(AppNacreMarket.KEY.TS_COMPACT_URL, documentUrl(PRIVACY_POLICY));
    AppNacreMarket.showCompact(true);
  }

  /** Runs when the agreement view closes. If the player was reading a document, shows the agreement again. */
  static onProtocolFinished(code: number): void {
    if (code === 0) AppNacreMarket.setPropStr(AppNacreMarket.KEY.TS_COMPACT_URL, documentUrl(AGREEMENT));
  }

  /** Pays for one item. */
  static pay(goodId: string, extraInfo?: object): void {
    const order = new OrderWatch(goodId);
    const runtime = nativeRuntime();
    if (!runtime?.market) return order.failed('there is no market');
    runtime.alertOnError?.(false);
    try {
      const extra = attempt(() => JSON.stringify(extraInfo) ?? '', '');
      AppNacreMarket.setPropStr(AppNacreMarket.KEY.TESSIK_EXT_INFO, extra);
      const request = JSON.stringify({ goodId, serverId: currentPlayer()?.lsid });
      runtime.market.cz(request, (answer) => AppNacreMarketCallback.rechargeCallback(order, answer));
    } catch (error) {
      GameLogger.LogError(stackOf(error));
      order.failed('the market can not be reached');
    }
    runtime.alertOnError?.(true);
  }

  /** Signs in to the account of the app's store. */
  static login(value: object): void {
    withMarket('login', (market) =>
      market.login(JSON.stringify(value), AppNacreMarketCallback.loginCallback),
    );
  }

  static sendMessageToPlatform(message: { cmd: string }): void {
    withMarket('sendMessageToPlatform', (market) =>
      market.sendMessageToPlatform(
        JSON.stringify(message),
        AppNacreMarketCallback.sendMessageToPlatformCallback,
      ),
    );
  }
  static openUserCenter(): void {
    AppNacreMarket.sendMessageToPlatform({ cmd: 'open_user_center' });
  }
  static openBindCenter(): void {
    AppNacreMarket.sendMessageToPlatform({ cmd: 'open_bind_center' });
  }
  /** Sends the role's data to the platform. */
  static syncRoleInfo(): void {
    AppNacreMarket.sendMessageToPlatform({ cmd: 'sync_role_info' });
  }
}

/** Only the apps have a market. */
function withMarket(operation: string, use: (market: Market) => void): void {
  const market = nativeRuntime()?.market;
  GameLogger.LogInfo(`${operation}${market ? '' : ' is not supported: there is no market'}`);
  if (market) use(market);
}

/** iOS takes a single argument, so the key and value are passed as an object. */
function setProperty(call: string, key: string, value: string | number): void {
  const bridge = shellBridge();
  if (cur_sdk() === SDK_TYPE.SDK_APP_IOS) bridge?.callNative(`${call}:`, JSON.stringify({ [key]: value }));
  else bridge?.callNative(call, key, value);
}
