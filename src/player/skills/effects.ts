import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import { GameLogger } from '#log/GameLogger';
import { sameNames } from '#util/sameNames';
import { PlayerProxy } from '../PlayerProxy';
import { type SkillOperation, skillOperations, WHOLE } from './rules';

/** The values that skills can modify. Features look them up by these names. */
export const BUFF_TYPE = sameNames(
  'CLEAN_BUFF',
  'BUY_TASK_BUFF',
  'GARDEN_TASK_BUFF',
  /** The coins that a colour for the home costs. */
  'COLOR_TASK_BUFF',
  /** The coins for a crown on the board. */
  'ROTARY_CROWN_BUFF',
  'DONUT_REWARD_BUFF',
  'ORDER_REWARD_BUFF',
  'WALK_REWARD_BUFF',
  'GET_HONGBAO_BUFF',
  'OFFLINE_REWARD_BUFF',
  /** The strength for watching an ad. */
  'AD_VIDEO_BUFF',
);
export type BuffType = keyof typeof BUFF_TYPE;

export interface SkillLevelRow {
  attr: { readonly [B in BuffType]?: { cOp: SkillOperation; iVal: number } };
  /** What it costs to reach this level. */
  cNeed: readonly ItemAmount[];
}

declare module '#config/Tables' {
  interface Tables {
    'skill/info': Rows<{ cConf: `skill/level_${string}` }>;
    'skill/buff_to_skill': { readonly [B in BuffType]?: readonly number[] };
    /** The levels of one skill, from 1. */
    [levels: `skill/level_${string}`]: Rows<SkillLevelRow>;
  }
}

/** The levels of a skill, or undefined if it isn't in the tables. */
export function getSkillLevels(skillId: number | string): Rows<SkillLevelRow> | undefined {
  const name = getGeneralConfig('skill/info')?.[skillId]?.cConf;
  return name && getGeneralConfig(name);
}

/** Applies the player's skills to a value one after another. The result is an integer. */
export function getTotalPercentSkillEffect(buffType: BuffType, value: number): number {
  return Math.floor(afterSkills(buffType, value));
}

/** Scales a value by the skills' combined effect, which is given in ten-thousandths. */
export function getTotalAbsSkillEffect(buffType: BuffType, value: number): number {
  return Math.floor((value * afterSkills(buffType, WHOLE)) / WHOLE);
}

function afterSkills(buffType: BuffType, value: number): number {
  const skills = getGeneralConfig('skill/buff_to_skill')?.[buffType] ?? [];
  return skills.reduce((result, skillId) => getSkillEffect(skillId, buffType, result), value);
}

function getSkillEffect(skillId: number, buffType: BuffType, value: number): number {
  const level = PlayerProxy.getCurPlayerProxy().skills.getSkillLevel(skillId);
  const effect = getSkillLevels(skillId)?.[level]?.attr[buffType];
  if (level <= 0 || !effect) return value;
  const operation = skillOperations[effect.cOp];
  if (operation) return operation(value, effect.iVal);
  GameLogger.LogError(`skill ${skillId} has an unknown operation: ${effect.cOp}`);
  return value;
}
