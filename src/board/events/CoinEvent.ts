/*
 * Runs a coin event from its opening to the hand-back. A button leads to useSpecialgold, directly
 * or after the unlock, which locks the page and sends the claim. The response comes in through
 * claimed, which shows the reward and ends in goldFinish. Two pieces of state guard this path:
 * page.gold.disabled blocks further claims, and claim tells whether a response is still awaited.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { getRewardContentByRewardId } from '#config/rewards';
import { SHARING_MULTIPLIES_COINS, VIDEO_MULTIPLIES_COINS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { sendActionStatistic } from '#net/serviceRequests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqUseItems } from '#player/requests/items';
import { showGoods } from '#ui/reward/showItems';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { COIN_BURST } from './coinBurst';
import type { EventView } from './EventView';
import { endEventCore } from './handBack';
import { COIN_GIFT_REWARD, CoinClaim, coinMultiplier } from './rules';
import { unlockMultiplier } from './unlockMultiplier';

/** The frames in which coins fly after a claim. */
const FLIGHT_FRAMES = [0, 3, 6];

/** Coins that the player claims as they are, or multiplied after an ad or a share. */
export class CoinEvent {
  private coin: ItemAmount = { type: 0, amount: 0 };
  /** Set while a claim is pending. */
  private claim: CoinClaim | null = null;

  constructor(private readonly page: EventView) {
    const showsAds = !ModuleSwitchMgr.isModuleOpen('REMOVE_AD_ICON_OPEN');
    page.eventText.visible = page.btnEvent.getChildByName('iconAD').visible = showsAds;
    page.gold03.rate = 1 / 0.8;
    for (const button of [page.btnGold, page.btnGoldSame])
      button.onClick(page, () => this.useSpecialgold(CoinClaim.BASE), { throttle: 1000 });
    page.btnEvent.onClick(page, () => this.multiply(), { throttle: 3000 });
  }

  open(coin: ItemAmount): void {
    const { page } = this;
    const { records, highestStar } = PlayerProxy.getCurPlayerProxy();
    // The player's count of refused ads selects the multiplier. If it is 3 and the coin amount is
    // 200, the button offers +600.
    const count = coinMultiplier(getGeneralConfig('ad/award') ?? [], records.refuse_ad_cnt);
    const isAd = coin.type === T.AD_COIN;
    this.coin = coin;
    // A response to a claim from an earlier opening now finds null and is ignored, as long as no
    // new claim has been made.
    this.claim = null;
    page.goldText.text = `+${coin.amount}`;
    page.fanbei.text = count;
    page.eventGold.text = `+${makeSplitNumberText(count * coin.amount)}`;
    page.eventText.text = GameLanguage.getFormatTextByTextID(
      isAd ? VIDEO_MULTIPLIES_COINS : SHARING_MULTIPLIES_COINS,
      {
        count,
      },
    );
    page.btnEvent.getChildByName('iconAD').skin = isAd ? 'game/icons/video.png' : 'game/icons/share.png';
    page.btnGoldSame.visible = sdkPlatform()?.getChannelName() === 'toutiao_miniapp';
    // Exactly one of the two plain claim buttons is shown, and both do the same.
    page.btnGold.visible = !page.btnGoldSame.visible;
    // Without a configured star the threshold is infinite, so the gift stays hidden.
    page.boxAward.visible = page.labAward.visible =
      highestStar >= ConstVal('100_TIMES_GIFT_UPGRADE_STAR', Number.POSITIVE_INFINITY);
    showGoods(page.boxAward, getRewardContentByRewardId(COIN_GIFT_REWARD));
    if (isAd) sendActionStatistic('PageView', 'ad_coin');
    // Claims stay locked during the opening animation. Its end starts the idle loop and unlocks
    // them.
    page.gold.disabled = true;
    page.frame.play(page.gold01, () => {
      page.frame.loop(page.gold02);
      page.gold.disabled = false;
    });
  }

  /** Handles the response to a claim. Without a reward the event just closes. */
  claimed(reward: readonly ItemAmount[] = []): void {
    const { claim } = this;
    if (claim === null) return;
    const { page } = this;
    this.claim = null;
    notify('QUERY_REFUSE_AD_CNT');
    notify('REQ_SYNC_PROP', [T.AD_COIN, T.SHARE_COIN]);
    if (reward.length === 0) return this.goldFinish(claim);
    const collected = () => {
      const flight = { ...COIN_BURST, from: page.goldIcon, times: 2 };
      for (const frames of FLIGHT_FRAMES) page.frame.after(frames, () => flyCoins(page.parent!, flight));
      this.goldFinish(claim);
    };
    notify('COMMON_GET_AWARD', { data: reward, callback: Handler.once(page.frame.current, collected) });
  }

  private multiply(): void {
    const { btnGold, btnGoldSame, btnEvent, frame } = this.page;
    const { current } = frame;
    // The current animation owner is captured at the click. If it has been destroyed by the time
    // the ad or share is done, the claim is dropped instead of hitting a later event.
    const claim = () => current.destroyed || this.useSpecialgold(CoinClaim.RAISED);
    unlockMultiplier(this.coin.type, [btnGold, btnGoldSame, btnEvent], claim);
  }

  /** The first claim locks all buttons, and a later one is ignored. */
  private useSpecialgold(claim: CoinClaim): void {
    // The throttle of each button doesn't cover the others, so this shared flag is what stops a
    // second claim through another button.
    if (this.page.gold.disabled) return;
    this.page.gold.disabled = true;
    this.claim = claim;
    sendReqUseItems([{ ...this.coin, int_args: [claim], str_args: [] }]);
  }

  /**
   * Stops the idle loop and plays the ending. A base claim completes when gold03 ends, a raised
   * one when gold04 ends, so eventCompelete is called from one branch per claim. The core is
   * handed back after gold04 in both cases, and for a raised claim complete must come before it.
   */
  private goldFinish(claim: CoinClaim): void {
    const { page } = this;
    const complete = () => page.eventCompelete(T.COIN);
    page.gold02.stop();
    notify('REQ_SYNC_PROP', [T.COIN]);
    if (claim === CoinClaim.BASE) page.frame.play(page.gold03, complete);
    page.frame.play(page.gold04, () => {
      page.mouseEnabled = false;
      if (claim === CoinClaim.RAISED) complete();
      endEventCore();
    });
  }
}
