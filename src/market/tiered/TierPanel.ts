/*
 * Runs what the tiered offers have in common: three day tabs, the selected day's rewards and its
 * four prices. `show`, `refresh` and `update` change `days` and end in `onChangeTab`, which
 * redraws through `updateView` and `showTier`. A click on a price goes to `onBtnBuy`, then to
 * `buy`, with the tip box in between for a small tier. A day's `state` steers the display: it is
 * negative while the day can still be bought, and equals the price of the tier that was bought.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId, type RewardItem } from '#config/rewards';
import {
  CANT_BUY_HERE,
  EARLIER_DAYS_FIRST,
  NOT_SOLD,
  PICK_ONE_TIER,
  TIER_NOT_OPEN,
  USUALLY,
  YUAN,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { showsCashGoods } from '../mode';
import { type ShownItem, showItems } from '../parts/items';
import { dogPrizes } from './dogPrizes';
import { TIER_BADGES } from './enums';
import { type DayRecord, type DayUpdate, DIAMOND_FACTOR, type DiamondOffer, type TieredOffer } from './wire';

/**
 * What a page must have to hold the panel. The fields are picked from the first-charge page, but
 * another page with the same ones fits too.
 */
type Page = Pick<
  ui.game.shop.FirstChargeUI,
  'boxTabs' | 'boxAward' | 'boxDiamond' | 'tips' | 'lab02' | 'btnNo' | 'btnAccept' | 'btnCloseTips'
>;

/** What differs between the offers. */
export interface TierRules {
  offer: TieredOffer;
  /** Whether a day can only be bought after all earlier ones. */
  isInOrder?: boolean;
  /** Draws the day's main prize on the stage, and returns how its reward box shows it. */
  showPrize(prize: RewardItem, callOut?: number): ShownItem;
  /** The kind of dog that a main prize is, if it is one. */
  kindOf?(prize: RewardItem): string | undefined;
  /** How much a tier brings, and how much its price usually buys. */
  contentOf(goodsId: number, price: number): { amount: number; usual: number | string };
  buy(day: DayRecord, goodsId: number): void;
}

/**
 * These are the tabs' names in the layout. A tab's position here is also its index in `days` and
 * in the offer's badges.
 */
const TABS = ['day1', 'day2', 'day3'] as const;
/**
 * Names in the layout again; the position is the index into a day's `rewards`.
 */
const TIERS = ['boxDiamond01', 'boxDiamond02', 'boxDiamond03', 'boxDiamond04'] as const;
/** The tiers from this one on are the good value. */
const FIRST_BIG_TIER = 2;

/** The `contentOf` of an offer that sells diamonds. */
export const diamondsOf = (offer: DiamondOffer) => (goodsId: number, price: number) => ({
  amount: (getGeneralConfig('market/diamond_market')?.[goodsId]?.iDiamond ?? 0) * DIAMOND_FACTOR[offer],
  usual: price * 10,
});

/** The three tabs of a tiered offer, with the selected one's rewards and four prices. */
export class TierPanel {
  days: DayRecord[] = [];
  /**
   * Moves only to an open day, because `tierAt` and `buy` read `days[curTab]` without a check.
   */
  curTab = 0;
  /** The small tier that the tip box is advising against. */
  private advisedTier = 0;

  constructor(
    private readonly page: Page,
    private readonly rules: TierRules,
  ) {
    const { boxTabs, boxDiamond, tips } = page;
    for (const [i, name] of TABS.entries())
      boxTabs.getChildByName(name).onClick(boxTabs, () => this.onChangeTab(i));
    for (const [i, name] of TIERS.entries()) {
      boxDiamond
        .getChildByName(name)
        .getChildByName('btnBuy')
        .onClick(boxDiamond, () => this.onBtnBuy(i), { throttle: 200 });
    }
    // `btnNo` buys the small tier after all. The loop below adds the handler that hides the box,
    // which all three buttons share.
    page.btnNo.onClick(tips, () => this.buy(this.advisedTier));
    for (const button of [page.btnNo, page.btnAccept, page.btnCloseTips]) {
      button.onClick(button, () => {
        tips.visible = false;
      });
    }
  }

  /** Starts on the earliest day that can be bought, or else on the last open one. */
  show(days: DayRecord[]): void {
    // With day 1 bought, day 2 open but not bought and day 3 closed, this finds index 1. If no day
    // is open at all, index 0 is passed on and ends in the "not open" tip.
    const toBuy = days.findIndex(({ init, state }) => init === 1 && state < 0);
    this.days = days;
    this.onChangeTab(
      toBuy >= 0
        ? toBuy
        : Math.max(
            0,
            days.findLastIndex(({ init }) => init === 1),
          ),
    );
  }

  /** Shows reloaded days, and stays on the selected one. */
  refresh(days: DayRecord[]): void {
    // After a reload the selected day may no longer be open; `show` then picks a tab afresh.
    if (days[this.curTab]?.init !== 1) return this.show(days);
    this.days = days;
    this.onChangeTab(this.curTab);
  }

  /**
   * Records the new state of a day and, if the server names a next day, opens that one with its
   * prices. Days are matched by `iDay`, not by position.
   */
  update(iDay: number, { state, next_day, next_rewards = [] }: DayUpdate): void {
    for (const day of this.days) {
      if (day.iDay === iDay) day.state = state;
      if (day.iDay === next_day) Object.assign(day, { init: 1, rewards: next_rewards });
    }
    this.onChangeTab(this.curTab);
  }

  private onChangeTab(index: number): void {
    notify('CANCEL_RED_POINT', TIER_BADGES[this.rules.offer][index]!);
    // Returns before `curTab` changes, so the former tab stays selected; its badge has been
    // cleared all the same.
    if (this.days[index]?.init !== 1) return tip(TIER_NOT_OPEN);
    this.curTab = index;
    for (const [i, name] of TABS.entries()) {
      const [tab, day] = [this.page.boxTabs.getChildByName(name), this.days[i]];
      tab.selected = i === index;
      tab.getChildByName('invPoint').visible =
        i !== index && !!day?.init && day.state <= 0 && isBadgeOn(TIER_BADGES[this.rules.offer][i]!);
    }
    this.updateView(this.days[index]);
  }

  private updateView(day: DayRecord): void {
    const row = this.rowOf(day);
    // The first reward is the main prize, which the offer draws by its own rule; the others go
    // into the boxes after it. Without a main prize nothing is redrawn.
    const [prize, ...others] = row ? getRewardContentByRewardId(row.iReward) : [];
    if (!prize) return;
    const items = others.map(({ icon, amount }) => ({ bgSkin: icon, amount }));
    showItems(this.page.boxAward, [this.rules.showPrize(prize, row?.iCallOut), ...items], day.state > 0);
    for (const i of TIERS.keys()) this.showTier(i, day);
  }

  private rowOf(day: DayRecord) {
    return getGeneralConfig(`${this.rules.offer}/item_reward`)?.find(({ iDay }) => iDay === day.iDay);
  }

  private showTier(index: number, { rewards, state }: DayRecord): void {
    const [box, price, tier] = [
      this.page.boxDiamond.getChildByName(TIERS[index]!),
      rewards[index] ?? 0,
      this.tierAt(index),
    ];
    box.visible = tier !== undefined;
    if (!tier) return;
    const { amount, usual } = this.rules.contentOf(tier.iShopGoodsID, price);
    // With prices of 6, 30, 98 and 198 and a `state` of 30, the second tier is marked as bought,
    // and the other three keep their buttons, greyed out.
    const [button, isBought] = [box.getChildByName('btnBuy'), price === state];
    box.getChildByName('iconDiamond').skin = ResManager.getResDir(tier.cResource);
    box.getChildByName('diamondNum').text = String(Math.floor(amount));
    box.getChildByName('lab_origin').text = GameLanguage.getFormatTextByTextID(USUALLY, {
      amount: usual,
    });
    box.getChildByName('imgValue').visible = index >= FIRST_BIG_TIER && state < 0;
    box.getChildByName('Sold_out').visible = box.getChildByName('iconDone').visible = isBought;
    button.label = GameLanguage.getFormatTextByTextID(showsCashGoods() ? YUAN : NOT_SOLD, { price });
    button.visible = !isBought;
    button.disabled = button.gray = state >= 0;
  }

  /**
   * Rows are keyed by price, so the price in `rewards` leads to the goods id and the picture.
   */
  private tierAt(index: number) {
    return getGeneralConfig(`${this.rules.offer}/market_layout`)?.[
      this.days[this.curTab]!.rewards[index] ?? 0
    ];
  }

  private onBtnBuy(index: number): void {
    if (!showsCashGoods()) return tip(CANT_BUY_HERE);
    if (index >= FIRST_BIG_TIER) return this.buy(index);
    // The prices of the two big tiers, which the tip recommends: 98 and 198 out of 6, 30, 98 and
    // 198.
    const [num1, num2] = this.days[this.curTab]!.rewards.slice(FIRST_BIG_TIER);
    this.advisedTier = index;
    this.page.lab02.text = GameLanguage.getFormatTextByTextID(PICK_ONE_TIER, { num1, num2 });
    this.page.tips.visible = true;
  }

  private buy(index: number): void {
    // On the third tab this checks days 1 and 2; on the first the slice is empty, so that day can
    // always be bought.
    const isTooEarly = this.rules.isInOrder && this.days.slice(0, this.curTab).some(({ state }) => state < 0);
    if (isTooEarly) return tip(EARLIER_DAYS_FIRST);
    const day = this.days[this.curTab]!;
    const goodsId = this.tierAt(index)!.iShopGoodsID;
    const [prize] = getRewardContentByRewardId(this.rowOf(day)?.iReward ?? 0);
    const kind = prize && this.rules.kindOf?.(prize);
    // Day and goods id are settled before the question about room, so changing tabs meanwhile
    // doesn't alter what is bought.
    const order = () => this.rules.buy(day, goodsId);
    if (kind) dogPrizes.askForRoom(this.page, kind, order);
    else order();
  }
}
