import { BUFF } from '#config/BUFF';
import { getStarBuffConfig } from '#config/buffs';
import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardShowById } from '#config/rewards';
import { GameLogger } from '#log/GameLogger';
import { PlayerProxy } from '#player/PlayerProxy';
import { getTotalAbsSkillEffect } from '#player/skills/effects';
import { KnifeHitScoreType } from './enums';
import type { HitScore } from './notifications';
import { crownRewardId, knifeCoinsName, starBonusOf, withStarBonus } from './rules';
import { TurntableManager } from './TurntableManager';

/** The coins for crowns and fruit, including the monthly card's bonus. */
export function scoreOf(count: number, shootItemType: HitScore['shootItemType']): HitScore {
  const raw_score = count * getKnifeHitCoinReward(KnifeHitScoreType.AWARD);
  const { vip } = PlayerProxy.getCurPlayerProxy();
  const bonus = vip.hasBuff(BUFF.BUFF_VIP_CROWN_GOLD)
    ? (getGeneralConfig('buff/vip_crown_gold')?.[vip.monthVIPLevel]?.iPercent ?? 0)
    : 0;
  const score = raw_score + (raw_score * bonus) / 100;
  return { type: KnifeHitScoreType.AWARD, score, combo: 0, shootItemType, raw_score };
}

/** The coins for the last knife's hit, including star and skill bonuses. Only crowns and the wheel give coins. */
export function getKnifeHitCoinReward(hitType: KnifeHitScoreType): number {
  const { strengthCostTimes } = PlayerProxy.getCurPlayerProxy().throwCost;
  if (hitType === KnifeHitScoreType.NORMAL) return caculateCoinNum(coinsOfPlace(strengthCostTimes));
  if (hitType !== KnifeHitScoreType.AWARD) return 0;
  const reward = getRewardShowById(crownRewardId(strengthCostTimes));
  return caculateCoinNum(Number(reward?.[0]?.amount ?? 0));
}

/** The coin value depends on the knife's position in the turn. */
function coinsOfPlace(costTimes: number): number {
  const coins = ConstVal(knifeCoinsName(costTimes), []);
  const { oldKnifeHitInfoArray, knifeHitInfoArray } = TurntableManager.getInstance();
  const place = oldKnifeHitInfoArray.length + knifeHitInfoArray.length - 1;
  if (place in coins) return coins[place]!;
  GameLogger.LogError(`index error!!! index: ${place}`);
  return coins[0] ?? 0;
}

function caculateCoinNum(coins: number): number {
  const withStars = withStarBonus(coins, caculateStarBuff(), getGeneralConfig('buff/buff'));
  return getTotalAbsSkillEffect('ROTARY_CROWN_BUFF', withStars);
}

/** The coin bonus from the player's stars, in percent. */
export function caculateStarBuff(): number {
  return starBonusOf(getStarBuffConfig(), PlayerProxy.getCurPlayerProxy().star);
}
