import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { clock, holdClicks, tween } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { watchedAds } from '#platform/watchedAds';
import { VexaMediator } from '#scene/VexaMediator';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { isToday } from '#util/time/isToday';
import { flyCoins } from '../currency/flyCoins';
import { sendReqWatchAds } from '../strength/adRequests';
import type { OfflineRewardView } from './OfflineRewardView';

enum OFFLINE_REWARD_TYPE {
  NORMAL,
  VIDEO,
}

/** When the player last took a day's free doubling, in server milliseconds. */
const LAST_DOUBLED = '__OFFLINE_REWARD_WATCH_AD_TIME';
const DOUBLING_MS = 500;
const REQUEST_MS = 700;
const CLOSE_MS = 1750;

/** Claims the offline earnings, as they are or doubled. */
export class OfflineRewardViewMediator extends VexaMediator<OfflineRewardView> {
  static override readonly NAME = 'OfflineRewardViewMediator';

  override init(): void {
    const { view } = this;
    // An ad that was watched elsewhere has nothing to do with this page.
    watchedAds().success_view_ad = false;
    view.btnNoThanks.onClick(this, () => this.onClaimReward(OFFLINE_REWARD_TYPE.NORMAL));
    view.btnVideo.onClick(this, this.doWatchAd);
    sendActionStatistic('PageView', 'offline_reward');
  }

  /** No ad is played, but the server expects the report of one. */
  private doWatchAd(): void {
    const isFirstToday = !isToday(Number(LocalStorageMgr.getItem(LAST_DOUBLED)));
    if (isFirstToday) LocalStorageMgr.setItem(LAST_DOUBLED, String(Now()));
    else watchedAds().success_view_ad = Boolean(ConstVal('CAN_WATCH_AD'));
    sendReqWatchAds(AD_POS.OFFLINE_REWARD_AD);
    this.onClaimReward(OFFLINE_REWARD_TYPE.VIDEO);
  }

  private onClaimReward(video: OFFLINE_REWARD_TYPE): void {
    const { view } = this;
    holdClicks(view.btnNoThanks, view.btnVideo);
    clock.once(REQUEST_MS, this, () => notify('REQ_CLAIM_OFFLINE_PROFIT', { video }));
    clock.once(CLOSE_MS, view, view.closeView);
    if (video === OFFLINE_REWARD_TYPE.NORMAL) return this.playCoinFly(2);
    tween(view, { coinValue: 2 * view.coinValue }, DOUBLING_MS).once('complete', this, () =>
      this.playCoinFly(4),
    );
  }

  private playCoinFly(times: number): void {
    flyCoins(this.view, { from: this.view.imgGold, spread: [0.6, 1], times });
  }
}
