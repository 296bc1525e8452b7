import { getRewardContentByRewardId } from '#config/rewards';
import { externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Label, Node } from '#engine';
import { showGoods } from '#ui/reward/showItems';

/** A row of a table of rewards by rank. Its texts say who gets the reward, and what these players are called. */
export interface RewardTier {
  iProportionText: number;
  iRewardText: number;
  iReward: number;
}

/** Fills a row of a `tierList`, or anything with the same parts. */
export function showTier(row: Node, { iProportionText, iRewardText, iReward }: RewardTier): void {
  row.getChildByName<Label>('labMsgTop')!.text = getTextById(externalTextId(iProportionText));
  row.getChildByName<Label>('labMsgBottom')!.text = getTextById(externalTextId(iRewardText));
  showGoods(row.getChildByName('listGoods')!, getRewardContentByRewardId(iReward));
}
