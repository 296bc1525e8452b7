import { BUFF } from '#config/BUFF';
import { getStarBuffConfig } from '#config/buffs';
import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardShowById } from '#config/rewards';
import { GameLogger } from '#log/GameLogger';
import { PlayerProxy } from '#player/PlayerProxy';
import { getTotalAbsSkillEffect } from '#player/skills/effects';
import { binarySearch, numberCmp } from '#util/lists';
import { KnifeHitScoreType } from './enums';
import type { HitScore } from './notifications';
import { TurntableManager } from './TurntableManager';

/** The reward ids for a crown, at one and at two strength per throw. */
const CROWN_REWARD = 201;
const CROWN_REWARD_DOUBLE = 203;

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
  const isDouble = PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes === 2;
  if (hitType === KnifeHitScoreType.NORMAL) return caculateCoinNum(coinsOfPlace(isDouble));
  if (hitType !== KnifeHitScoreType.AWARD) return 0;
  const reward = getRewardShowById(isDouble ? CROWN_REWARD_DOUBLE : CROWN_REWARD);
  return caculateCoinNum(Number(reward?.[0]?.amount ?? 0));
}

/** The coin value depends on the knife's position in the turn. */
function coinsOfPlace(isDouble: boolean): number {
  const coins = ConstVal(isDouble ? 'GOLD_FUNDERMENTAL_DOUBLE' : 'GOLD_FUNDERMENTAL', []);
  const { oldKnifeHitInfoArray, knifeHitInfoArray } = TurntableManager.getInstance();
  const place = oldKnifeHitInfoArray.length + knifeHitInfoArray.length - 1;
  if (place in coins) return coins[place]!;
  GameLogger.LogError(`index error!!! index: ${place}`);
  return coins[0] ?? 0;
}

function caculateCoinNum(coins: number): number {
  const isOn = (getGeneralConfig('buff/buff')?.star_buff?.iInit ?? 0) > 0;
  const percent = isOn ? caculateStarBuff() : 0;
  return getTotalAbsSkillEffect('ROTARY_CROWN_BUFF', Math.floor((coins * (100 + percent)) / 100));
}

/** The coin bonus from the player's stars, in percent. */
export function caculateStarBuff(): number {
  const bonuses = getStarBuffConfig();
  const thresholds = Object.keys(bonuses).map(Number).sort(numberCmp);
  const reached = thresholds[binarySearch(thresholds, PlayerProxy.getCurPlayerProxy().star)];
  return reached === undefined ? 0 : (bonuses[reached]?.iPercent ?? 0);
}
