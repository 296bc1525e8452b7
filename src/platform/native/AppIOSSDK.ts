/*
 * Adapts the shared app channel to the iOS shell, reached through a getter that yields the bridge
 * only when it is the iOS kind. The shell's audit state and flags decide which configuration
 * address, ad unit and push support the channel reports. Personalised ad requests go out through
 * the shell, and their result comes back separately through a callback that turns it into a game
 * notification.
 */
import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GraySwitchMgr } from '#config/GraySwitchMgr';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { AD_POS } from '../AD_POS';
import { GET_CONF_ADD_TYPE } from '../GET_CONF_ADD_TYPE';
import { APP_CHANNEL } from './APP_CHANNEL';
import { AppSDK } from './AppSDK';
import { IOSJavaBridge } from './IOSJavaBridge';

/** The shell's status of personalised ads; 0 means enabled. */
export interface TDIDStatus {
  status: number;
  message: string;
  methodId: string;
  errorCode: number;
}

declare module '#core/Notifications' {
  interface Notifications {
    GET_TDID_STATUS_RET: TDIDStatus;
    /** Prompts the player to rate the app. Closing the prompt stores "IOSAskForEvalute" as "1". */
    SHOW_COMMENT_VIEW: void;
  }
}

const { PRODUCTION, REVIEW } = GET_CONF_ADD_TYPE;

/** The channel of the iOS app. */
export class AppIOSSDK extends AppSDK {
  override onInit(): void {
    super.onInit();
    this.on('ASK_FOR_EVALUATE', this, this.onAskForEvalute);
  }

  override getChannelName(): string {
    return APP_CHANNEL.VERRANO;
  }
  override getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_SAVE;
  }

  override isAudit(): boolean {
    return this.shell?.isAudit() ?? false;
  }
  override getConfAddrUrl(type: GET_CONF_ADD_TYPE): string {
    // During an audit, PRODUCTION is swapped for REVIEW before the base class looks up the
    // address; other types pass through unchanged.
    return super.getConfAddrUrl(type === PRODUCTION && this.isAudit() ? REVIEW : type);
  }

  override isLowPerformance(): boolean {
    return String(this.getPlatformSystemInfo().mobileModel2).toLowerCase().includes('ipadmini2');
  }

  override getADUnitID(): string {
    // A falsy flag or a missing iOS bridge gives '0', which makes the base class's initPreLoadAd
    // return before it loads an ad.
    return this.shell?.getValue('ad_enable') ? super.getADUnitID() : '0';
  }
  override watchAD(pos: AD_POS, success?: () => void, fail?: () => void): void {
    // While the switch is closed, success runs at once without an ad, so the caller continues as
    // if one had been watched.
    if (GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_IOS_AD')) super.watchAD(pos, success, fail);
    else success?.();
  }

  override isQxPushEnable(): boolean {
    return Boolean(this.shell?.getValue('qxpush_enable'));
  }
  override initQxPush(): void {
    this.shell?.callNative('initQxPush');
  }
  override openNotificationSetting(): void {
    this.shell?.callNative('openNotificationSetting');
  }

  onAskForEvalute(): void {
    if (LocalStorageMgr.getItem('IOSAskForEvalute') !== '1') notify('SHOW_COMMENT_VIEW');
  }

  // Personalised ads.

  getTDIDStatus(): void {
    this.shell?.extend({ methodId: 'getTDIDStatus' });
  }
  openTDID(): void {
    this.shell?.extend({ methodId: 'openTDID' });
  }
  closeTDID(): void {
    this.shell?.extend({ methodId: 'closeTDID' });
  }
  onGetTDIDStatusCallback(status: number, message: string, methodId: string, errorCode: number): void {
    GameLogger.Log(`${methodId}: ${status} ${message} ${errorCode}`);
    notify('GET_TDID_STATUS_RET', { status, message, methodId, errorCode });
  }

  private get shell(): IOSJavaBridge | null {
    // Null for a missing bridge or one of another kind; callers use optional chaining, so their
    // shell calls then do nothing.
    return this.mBridge instanceof IOSJavaBridge ? this.mBridge : null;
  }
}
