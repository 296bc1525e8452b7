/*
 * Works out from the day's total cost how far the player is towards the next reward, and shows it
 * as a bar, a count and a picture. Each show sets canClaim anew, and the mediator reads it before
 * it sends a claim.
 */
import { getRewardContentByRewardId } from '#config/rewards';
import { tween } from '#engine';
import type * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { args } from './catAdventure';
import type { CatAdventureData } from './wire';

const FILL_MS = 600;

/** The day's rewards for spending energy. They are claimed in order. */
export class EnergyRewards {
  canClaim = false;

  constructor(private readonly page: ui.game.operatingActivities.CatAdventure.CatAdventureMainUI) {}

  show({ day_cost, last_award_index }: CatAdventureData): void {
    const { costProgress, costNum, targetimg, imgAllClaimed } = this.page;
    const { TODAY_ENENGY_COST_LIMIT: tiers = [], COST_REWARDS: rewards = [] } = args() ?? {};
    const next = Math.min(last_award_index + 1, tiers.length - 1);
    const needed = tiers[next] ?? 1;
    // Tiers already claimed are taken off the total. With tiers of 15 and 25, a cost of 20 and the
    // first one claimed, 20 - 15 = 5 is left and the count reads 5/25.
    const spent = day_cost - tiers.slice(0, next).reduce((sum, tier) => sum + tier, 0);
    const isOver = last_award_index >= tiers.length - 1;
    this.canClaim = !isOver && spent >= needed;
    costNum.text = `${Math.min(spent, needed)}/${needed}`;
    tween(costProgress, { value: Math.min(1, spent / needed) }, FILL_MS);
    const [reward] = getRewardContentByRewardId(rewards[next] ?? 0);
    if (reward) showRewardItem(targetimg, reward);
    targetimg.gray = isOver;
    imgAllClaimed.visible = isOver;
    if (this.canClaim) this.page.get_targeting.play(0, true);
    else this.page.get_targeting.reset();
  }
}
