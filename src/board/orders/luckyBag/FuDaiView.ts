/*
 * Shows the claws a player holds, what the next bag costs and brings, and the opening of a bag.
 * `updateView` redraws the page from the bag data, while `showAniReward` picks the two claw
 * pictures and hands the amounts to the shared reward panel. Once the player collects, coins fly
 * from the cat claw's box.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { getRewardShowById } from '#config/rewards';
import { BAGS_LEFT } from '#config/TextId';
import { flyCoins } from '#hud/currency/flyCoins';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { amountsOf, RewardPanel } from '../RewardPanel';
import { FuDaiViewMediator } from './FuDaiViewMediator';
import { clawImage, type FudaiData } from './LuckyBag';

/** The lucky bag: what the next one needs and brings, and the player's claws. */
export class FuDaiView extends ui.game.main.FudaiUI {
  static readonly mediator = FuDaiViewMediator;

  readonly claws = [
    { type: T.DOG_CLAW, box: this.boxWang },
    { type: T.CAT_CLAW, box: this.boxMao },
    { type: T.PIG_CLAW, box: this.boxZhu },
  ];
  private readonly rewardPanel = new RewardPanel(this, () =>
    flyCoins(this, { from: this.boxMao, spread: [1.2, 1.2], times: 4 }),
  );

  override init(): void {
    super.init();
    this.btn_back.onClick(this, this.closeView);
  }

  updateView({ fudaiItem, needItem, leftNum }: FudaiData, canOpen: boolean): void {
    for (const { type, box } of this.claws) box.getChildByName('num').text = `x${fudaiItem[type] ?? 0}`;
    // Keeps the order of `claws`, and the first two kinds needed fill the two places. A single
    // kind hides the second place; 1 owned of 2 needed reads 1/2.
    const needed = this.claws.filter(({ type }) => type in needItem);
    for (const [i, [icon, count]] of (
      [
        [this.icon01, this.num01],
        [this.icon02, this.num02],
      ] as const
    ).entries()) {
      const type = needed[i]?.type;
      icon.visible = count.visible = type !== undefined;
      if (type === undefined) continue;
      icon.skin = clawImage(type);
      count.text = `${fudaiItem[type] ?? 0}/${needItem[type]}`;
    }
    this.showPreview(leftNum);
    this.remainder.text = GameLanguage.getFormatTextByTextID(BAGS_LEFT, [leftNum]);
    // Covers the preview, which `showPreview` leaves as it was when there is no next bag.
    this.nothing.visible = leftNum <= 0;
    this.btn_reward.gray = !canOpen;
  }

  /** The two claws that were spent open the bag. */
  showAniReward(reward: readonly ItemAmount[], spent: readonly number[]): void {
    const { coins, other } = amountsOf(reward);
    // With one kind spent, both pictures show it; with none given, both show the cat claw.
    for (const [i, claw] of [this.aniClaw1, this.aniClaw2].entries())
      claw.skin = clawImage(spent[i] ?? spent[0] ?? T.CAT_CLAW);
    this.rewardPanel.show(coins, String(other));
  }

  private showPreview(leftNum: number): void {
    const bags = getGeneralConfig('lucky_bag/fudai_reward') ?? {};
    // Takes the rows as numbered from 1 in opening order: with 10 rows and 4 bags left, 6 are gone
    // and row 7 is next. With 0 left it looks up row 11, finds none and returns below.
    const next = bags[Object.keys(bags).length - leftNum + 1];
    const [first, second] = (next && getRewardShowById(next.iReward)) ?? [];
    if (!first || !second) return;
    this.icon_gold.skin = ResManager.getResDir(first.icon);
    this.gold_num.text = makeSplitNumberText(first.amount);
    this.icon_dount.skin = ResManager.getResDir(second.icon);
    this.dount_num.text = second.amount;
  }
}
