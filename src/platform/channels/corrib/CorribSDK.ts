/*
 * Connects the game to a publisher's SDK inside the `wx` host, from login and ads through to
 * payment. Ad data enters through onShow, which notes the launch options; completeLogin reads the
 * source for a report, and doAuth takes it out and sends it with the login record, so the next
 * login starts without it. Both add to the inherited signatureInfo before they call the base
 * method, which has to find it complete. Videos are limited to one open request by a shared flag.
 * iOS orders can be switched to customer service, where pay closes the order at once and sends a
 * link.
 */
import { ConstVal } from '#config/ConstVal';
import { currentPlayer } from '#core/currentPlayer';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { device, own } from '#engine';
import { AD_POS } from '../../AD_POS';
import type { LoginDetails } from '../../applyLogin';
import type { Done } from '../../BaseSDK';
import { type LaunchOptions, type MiniHost, miniHost } from '../../miniHost';
import { createOrder, type PayArgs } from '../../pay/createOrder';
import { TelvoMgr } from '../../reports/TelvoMgr';
import { Telvotype } from '../../reports/Telvotype';
import { SPECIAL_ENTRY } from '../../SPECIAL_ENTRY';
import { tessikHost } from '../../Tessik';
import { watchedAds } from '../../watchedAds';
import { AdRequest, getsRealAds } from '../ads/AdRequest';
import { playVideo, type VideoAd } from '../ads/video';
import { hostNamed } from '../hostInterface';
import { profileFields } from '../qq/userInfoButton';
import { offerForward } from '../shares';
import { ProfileSDK } from '../tessik/ProfileSDK';
import { AdSource } from './AdSource';
import { isInPayHours } from './payHours';

declare module '#core/Notifications' {
  interface Notifications {
    /** Explains how to reach customer service through the host's menu. */
    SHOW_SERVICE_GUIDE: void;
  }
}

/** The channel's own SDK. */
export interface Corrib extends Pick<MiniHost, 'createRewardedVideoAd'> {
  updateUserInfo?(credentials: object): void;
  /** Sends the player a payment link in the chat with customer service. */
  payByCS?(options: { amount: number; program_param: string; loopCheckTimes: number }): void;
}

const PAY_TYPE_H5 = 4;

/**
 * Looked up afresh on each use and undefined where the host has no such object, so callers chain
 * with `?.` or test the result first.
 */
const crSDK = () => hostNamed<{ crSDK?: Corrib }>('wx')?.crSDK;

/** The publisher's own channel, which runs inside WeChat. */
export class CorribSDK extends ProfileSDK {
  private readonly adSource = new AdSource();
  private rewardedVideoAd?: VideoAd;

  /**
   * The system text decides the device flags: "iOS 17" gives ios true with android and pc false,
   * and a text that names neither system gives pc. If both names occur, android wins. An empty
   * text leaves the flags as they were.
   */
  override init(): void {
    super.init();
    const system = this.getPlatformSystemInfo().system.toLowerCase();
    const [android, ios] = [system.includes('android'), system.includes('ios')];
    if (system) Object.assign(device, { android, ios: ios && !android, pc: !android && !ios });
  }

  /**
   * Runs at each return to the game too, but the source keeps the first ad until a login takes it.
   */
  protected override onShow(options: LaunchOptions): void {
    super.onShow(options);
    this.adSource.note(options);
  }

  override supportShareDesktopIcon(): boolean {
    return !device.ios;
  }

  override hasCustomerService(): boolean {
    return true;
  }
  override openCustomerService(): void {
    notify('SHOW_SERVICE_GUIDE');
  }

  protected onAuthorize(credentials: object): void {
    crSDK()?.updateUserInfo?.(credentials);
  }

  /**
   * An empty player id is refused before the base check is asked.
   */
  protected override isValidLogin(sessionCode: string, playerId: string): boolean {
    return playerId !== '' && super.isValidLogin(sessionCode, playerId);
  }

  /**
   * Reads the source without forgetting it, because doAuth still has to send it. Only an ad noted
   * in this run is reported here; one stored by an earlier run is first loaded by take() in
   * doAuth. The profile fields must be merged before the base method continues the login.
   */
  protected override completeLogin(): void {
    const open_id = this.signatureInfo.player_id;
    const ad_args = this.adSource.getChannelExtra();
    if (ad_args) TelvoMgr.getInstance().postToTelvo(Telvotype.AD_Statistic, { open_id, ad_args });
    this.setLocalArgs('open_id', open_id);
    const profile = this.getLocalProfileData();
    if (profile?.userInfo) Object.assign(this.signatureInfo, profileFields(profile));
    super.completeLogin();
  }

  /**
   * Splits the source in two, since the query travels as a field of its own next to channel_extra.
   * Without a source, channel_extra is an empty object and query is undefined, which also
   * overwrites the values of an earlier login.
   */
  override doAuth(): void {
    const { query, ...channel_extra } = this.adSource.take() ?? {};
    Object.assign(this.signatureInfo, { channel_extra, query });
    super.doAuth();
  }

  /**
   * The card's parameters travel as JSON behind `linkParams=`.
   */
  override onAuthSuccess(data?: LoginDetails): void {
    super.onAuthSuccess(data);
    const host = miniHost();
    if (host) offerForward(host, (params) => `linkParams=${JSON.stringify(params)}`);
  }

  /** A request fails while another one is open. */
  override watchAD(pos: AD_POS, success?: Done, fail?: Done): void {
    const ads = watchedAds();
    if (!ads.canRealWatchAD) return fail?.();
    const sdk = crSDK();
    const adUnitId = getADUnitIDByPos(pos);
    // Without ad support, a unit id or real ads for this player there is nothing to play, and the
    // reward is granted at once.
    if (!sdk?.createRewardedVideoAd || !adUnitId || !getsRealAds()) return success?.();
    this.rewardedVideoAd ??= sdk.createRewardedVideoAd({ adUnitId });
    const request = new AdRequest(success, fail);
    // The flag is lowered before playback and raised again by the `end` callback that the request
    // owns, so the block lasts as long as the request, however it ends.
    ads.canRealWatchAD = false;
    own(request, { end: () => void Object.assign(ads, { canRealWatchAD: true }) });
    playVideo(this.rewardedVideoAd, request);
  }

  override checkIosPayByCS(): boolean {
    return this.hasSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS) && isInPayHours();
  }

  /**
   * pay_type is spread last, so it wins over a value in extInfo. Orders on other devices, or
   * without the special entry, take the inherited route.
   */
  override createOrder(goodsId: string, goodsCount = 1, extInfo?: object): void {
    if (device.ios && this.hasSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS)) {
      createOrder(this, goodsId, goodsCount, { ...extInfo, pay_type: PAY_TYPE_H5 });
    } else super.createOrder(goodsId, goodsCount, extInfo);
  }

  /** The player pays outside the game, so nothing waits for it. The goods arrive whenever they have paid. */
  override pay({ order_response, goods_id, order }: PayArgs): void {
    order.failed('it is paid through customer service');
    const { OrderInfo } = tessikHost();
    if (!OrderInfo) return;
    // The amount is ten times the product's price: a price of 6 becomes 60. Without OrderInfo no
    // price is known, so no link is sent.
    const amount = new OrderInfo(goods_id).getProductPrice() * 10;
    crSDK()?.payByCS?.({ amount, program_param: order_response.sn, loopCheckTimes: 5 });
  }
}

/** Newcomers get short videos, if there is a unit for them. */
function getADUnitIDByPos(pos: AD_POS): string {
  const { ad_unit, ad_units } = gameConfig.channel_settings;
  const short = ConstVal('AD_SHORT_UNIT_ID', '0');
  const isNewcomer = (currentPlayer()?.highestStar ?? 0) <= ConstVal('AD_SHORT_UNIT_STAR', 200);
  // The limit is inclusive, and a missing player counts as 0 stars, hence as a newcomer. The value
  // '0' means that there is no short unit. Everyone else gets the unit listed under the position's
  // enum name, or the general one if none is listed.
  return isNewcomer && short !== '0' ? short : (ad_units[AD_POS[pos]] ?? ad_unit);
}
