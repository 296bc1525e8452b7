import { notify } from '#core/GameFacade';
import { watchedAds } from '#platform/watchedAds';
import { VexaMediator } from '#scene/VexaMediator';
import type { GeneralReward3View } from './GeneralReward3View';

declare module '#core/Notifications' {
  interface Notifications {
    /** Plays an ad that rewards strength. */
    WATCH_STRENGTH_AD_TV: void;
  }
}

/** Controls the offer of a strength ad: watch it, or return to the game. */
export class GeneralReward3ViewMediator extends VexaMediator<GeneralReward3View> {
  static override readonly NAME = 'GeneralReward3ViewMediator';

  override init(): void {
    this.view.btnBack.onClick(this, this.onBtnClose);
    this.view.black01.onClick(this, this.onBtnClose);
    this.view.bntWatchAd.onClick(this, this.onBtnWatch);
    this.view.btnMore.onClick(this, this.onBtnMore);
  }

  private onBtnClose(): void {
    this.view.closeView();
    const ads = watchedAds();
    if (ads.continueVideo) ads.conVideoCnt++;
    ads.continueVideo = false;
    ads.canPopSmallVip = true;
  }

  /** Leads to the other rewards for watching ads. */
  private onBtnMore(): void {
    this.onBtnClose();
    notify('SHOW_AD_MARKET_VIEW');
  }

  /** Closes the page immediately and starts the ad. */
  private onBtnWatch(): void {
    watchedAds().continueVideo = true;
    notify('WATCH_STRENGTH_AD_TV');
    this.view.destroy();
  }
}
