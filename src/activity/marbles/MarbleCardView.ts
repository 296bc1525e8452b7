/*
 * Fills the card for one marble in one of three cases: a plain look, a sale from the bag, or the
 * news of a first find. `show` picks the case from `cell` and `isNew`, and sets the texts, the
 * visible half and the button to match. Confirming closes the card at once, or asks for the sale
 * and closes on the reply.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import { MARBLE_NEW, MARBLE_SELL, MARBLES, OK } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Label } from '#engine';
import { getChildEx } from '#scene/lookup';
import * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { handbook, marbleName, marbleRow, marbles, showCapsule } from './marbles';
import { sendReqSellMarble } from './requests';

const THROTTLE = 500;

/** A marble with what its merges bring. Without a cell it is from the shop, or new to the player. */
export class MarbleCardView extends ui.game.operatingActivities.MarblesHandbook.MarbleCardUI {
  private readonly rewards = this.listGoods.onRender(this, (cell, id: number) => {
    const { iLevel, iCompoundReward = 0 } = marbleRow(id)!;
    const [reward] = getRewardContentByRewardId(iCompoundReward);
    if (reward) showRewardItem(cell.getChildByName('boxItem1'), reward);
    cell.getChildByName<Label>('reward_title')!.text = `Lv.${iLevel}`;
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.loop.play(0, true);
  }

  show(id: number, cell?: number, isNew = false): void {
    const { cItem, iStar, iSole } = marbleRow(id)!;
    const levels = Object.values(getGeneralConfig('marbles_handbook/compound_info')?.[cItem] ?? {});
    // Compared with undefined because 0 is a valid cell, which a test for truth would take for
    // none.
    const isForSale = cell !== undefined && iSole === 1;
    showCapsule(getChildEx(this, 'boxDonut')!, id);
    this.labTitle.text = getTextById(isNew ? MARBLE_NEW : MARBLES);
    this.marbleName.text = marbleName(id);
    this.starNum.text = `x${iStar}`;
    // Lists the marbles of this kind level by level, leaving out those without a merge reward. A
    // kind that the table lacks gives an empty list.
    this.rewards.array = levels.flatMap((level) =>
      marbleRow(level!.iMarbleID)?.iCompoundReward ? level!.iMarbleID : [],
    );
    this.boxRewards.visible = !isNew;
    this.boxMsg.visible = isNew;
    if (isNew) this.showProgress();
    this.btnSure.label = isForSale
      ? GameLanguage.getFormatTextByTextID(MARBLE_SELL, { num: iStar })
      : getTextById(OK);
    this.btnSure.onClick(this, () => this.confirm(isForSale ? cell : undefined), { throttle: THROTTLE });
  }

  private confirm(cell?: number): void {
    // The reply can come after the card has gone, and then there is nothing left to close.
    const close = () => this.destroyed || this.closeView();
    if (cell === undefined) close();
    else sendReqSellMarble(cell, [this.btnSure, this.btnClose], close);
  }

  /** How far the next donut is. One that has just been reached still shows, with full bars. */
  private showProgress(): void {
    const { handbook_cnt = 0, star_cnt = 0 } = marbles().bag ?? {};
    const conditions = Object.values(handbook()).flatMap((row) =>
      row!.cConditions ? [row!.cConditions] : [],
    );
    // A goal is passed over once both counts exceed it. With goals [3, 5] and [6, 10], 3 donuts
    // and 5 stars still pick the first and fill both bars, while 4 and 6 pick the second and show
    // 4/6 and 6/10. Beyond the last goal, that one stays. There must be at least one.
    const next =
      conditions.find(([count, stars]) => count >= handbook_cnt || stars >= star_cnt) ?? conditions.at(-1)!;
    const [count, stars] = next;
    this.proMarble.value = Math.min(1, handbook_cnt / count);
    this.labelMarble.text = `${handbook_cnt}/${count}`;
    this.proStar.value = Math.min(1, star_cnt / stars);
    this.labelStar.text = `${star_cnt}/${stars}`;
  }
}
