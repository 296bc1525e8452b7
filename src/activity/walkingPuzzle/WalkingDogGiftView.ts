/*
 * Shows the items of a gift and, where ads are open and the user level is above 1, offers to
 * double them. After the ad a second request goes to the server, and its answer either doubles the
 * amounts on the page or, if the page is gone, announces the reward elsewhere. A banner can hold
 * the accept button for a while; it is placed once the page has opened and hidden when the page
 * goes.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { GraySwitchMgr } from '#config/GraySwitchMgr';
import type { ItemAmount } from '#config/items';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { GIFT_TAKE, GIFT_WAIT } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock, holdClicks, type Image } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { sdkPlatform } from '#platform/sdkPlatform';
import { WatchADType } from '#platform/share/watchAdLog';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { watchAd } from '#ui/watchAd';
import { sendReqWalkingDogBigAward } from './requests';
import { walkingDog } from './WalkingDogManager';

/**
 * Keyed by the number of walks that earned the gift, as the string it has in the day's reward
 * list. Other numbers fall back to WALK_DOG_AD.
 */
const POSITIONS: Readonly<Record<string, AD_POS>> = {
  10: AD_POS.WALK_DOG_AD_2,
  15: AD_POS.WALK_DOG_AD_3,
  20: AD_POS.WALK_DOG_AD_4,
};
const DOUBLED_MS = 1500;
const AD_LOG = {
  page: 'walkingdogview',
  control: 'double reward btn',
  type: WatchADType.WALKDOG_DOUBLE_REWARD,
};

/** Shows a gift for the day's walks, which an ad doubles. The server has paid it already. */
export class WalkingDogGiftView extends ui.game.home.WalkingDogGiftUI {
  private walks = '';
  private items: readonly ItemAmount[] = [];
  private hasBanner = false;

  override init(): void {
    super.init();
    this.boxDone.onClick(this, () => this.closeView());
    this.boxDouble.onClick(this, this.watchWalkDogAd);
    applyAdIconSwitch(this.boxDouble.getChildByName<Image>('iconWatch')!);
  }

  /**
   * Must run after init and before openComplete, because it decides whether a banner is wanted.
   */
  show(walks: string, items: readonly ItemAmount[]): void {
    this.walks = walks;
    this.items = items;
    this.showItems(1);
    const hasAds =
      GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_BANNER_AD') && walkingDog().userLevel > 1;
    this.boxDouble.visible = hasAds;
    if (hasAds) this.showAds();
  }

  /** While a banner shows, the page stays for a few seconds. */
  private showAds(): void {
    sendActionStatistic('PageView', 'walk_dog_reward');
    TelvoMgr.getInstance().postIOSAdToTelvo(this.position, Telvotype.OnAdUIShow);
    this.hasBanner = ModuleSwitchMgr.isModuleOpen('BANNER_OPEN');
    if (this.hasBanner) this.keepOpen(ConstVal('BANNER_TIME', 0));
  }

  private keepOpen(time: number): void {
    const { boxDone } = this;
    // The hold lasts until release is called, so the timer below has to do both: free the button
    // and give it its label. A time of 3 waits 3000 ms, and the label doesn't count down
    // meanwhile.
    const release = holdClicks(boxDone);
    const isTimeShown = ModuleSwitchMgr.isModuleOpen('BANNER_TIME_OPEN');
    boxDone.label = isTimeShown ? GameLanguage.getFormatTextByTextID(GIFT_WAIT, { time }) : '';
    clock.once(1000 * time, this, () => {
      release();
      boxDone.label = getTextById(GIFT_TAKE);
    });
  }

  /** The page has its full size, which the host's banner doesn't follow. */
  override openComplete(): void {
    if (this.hasBanner) sdkPlatform()?.watchBannerAD(this.boxBanner);
  }

  override destroy(): void {
    // A repeated call on a destroyed page leaves the banner alone, since it may belong to another
    // page by then.
    if (!this.destroyed) sdkPlatform()?.hideBannerAD();
    super.destroy();
  }

  private watchWalkDogAd(): void {
    const hold = [this.boxDouble, this.boxDone];
    const doubled = ({ reward_list: data }: { reward_list: ItemAmount[] }) => {
      // The answer can outlast the page. Then its own list is announced, so that the player still
      // sees what was paid.
      if (this.destroyed) notify('COMMON_GET_AWARD', { data });
      else this.doubleBigReward();
    };
    // The request waits for the ad's callback. Its 1 marks the doubling, where the first claim of
    // the same gift sends 0, and both buttons are passed along to be held.
    watchAd({ pos: this.position, hold, log: AD_LOG }, () =>
      sendReqWalkingDogBigAward(this.walks, 1, doubled, hold),
    );
  }

  /**
   * The button goes at once, so the gift can't be doubled again in the 1.5 seconds that the new
   * amounts stay on show.
   */
  private doubleBigReward(): void {
    this.showItems(2);
    this.boxDouble.visible = false;
    clock.once(DOUBLED_MS, this, () => {
      this.closeView();
      notify('CHECK_SHOW_AD_VIP', AD_POS.GET_COIN_AD);
    });
  }

  /**
   * Multiplies the amounts as first received and leaves the stored items unchanged, so a factor of
   * 2 turns 50 into 100 however often it is drawn.
   */
  private showItems(factor: number): void {
    const items = this.items.map(({ type, amount }) => ({ type, amount: amount * factor }));
    showGoods([this.item1, this.item2], items);
  }

  private get position(): AD_POS {
    return POSITIONS[this.walks] ?? AD_POS.WALK_DOG_AD;
  }
}
