import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Rows } from '#config/Tables';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '../PlayerProxy';
import { getSkillLevels } from './effects';

declare module '#config/Tables' {
  interface Tables {
    /** The stars needed to unlock each skill. */
    'skill/unlock': Rows<number>;
  }
}

/** Skills that are unlocked together. */
export interface UnlockStep {
  unlockStar: number;
  skillList: number[];
}

/** The steps, from the fewest stars up. */
export function getUnlockSkillList(): UnlockStep[] {
  const steps = new Map<number, number[]>();
  for (const [id, star = 0] of Object.entries(getGeneralConfig('skill/unlock') ?? {})) {
    steps.set(star, [...(steps.get(star) ?? []), Number(id)]);
  }
  return [...steps]
    .map(([unlockStar, skillList]) => ({ unlockStar, skillList }))
    .sort((a, b) => a.unlockStar - b.unlockStar);
}

/**
 * The skills that can be unlocked with `stars`, or else the next goal. The returned star count is -1 if none remain.
 */
export function getNextUnlockSkillData(stars: number): {
  nextUnlockStar: number;
  nextUnlockSkillList: number[];
} {
  const { skills } = PlayerProxy.getCurPlayerProxy();
  let nextUnlockStar = -1;
  for (const { unlockStar, skillList } of getUnlockSkillList()) {
    const isReached = stars >= unlockStar;
    const nextUnlockSkillList = skillList.filter((id) =>
      isReached ? !skills.getSkillUnlocked(id) : skills.getSkillLevel(id) <= 0,
    );
    if (!isReached || nextUnlockSkillList.length > 0) nextUnlockStar = unlockStar;
    if (nextUnlockSkillList.length > 0) return { nextUnlockStar, nextUnlockSkillList };
  }
  return { nextUnlockStar, nextUnlockSkillList: [] };
}

/** Unlocks the first skills if the player has none and enough stars. Returns whether any are being unlocked. */
export function checkAutoUnlockDefault(): boolean {
  const { skills, bag } = PlayerProxy.getCurPlayerProxy();
  if (Object.values(skills.getSkillData()).some((skill) => skill?.unlocked)) return false;
  const { nextUnlockStar, nextUnlockSkillList: skillList } = getNextUnlockSkillData(0);
  if (bag.highestStar < nextUnlockStar) return false;
  notify('REQ_UNLOCK_SKILL', { skillList });
  return skillList.length > 0;
}

/**
 * Whether to show the skills badge: a step can be unlocked, or there are enough points for every skill's next level.
 */
export function checkRedPoint(): boolean {
  if (!getGeneralConfig('skill/info')) return false;
  const { skills, bag } = PlayerProxy.getCurPlayerProxy();
  const { nextUnlockStar, nextUnlockSkillList } = getNextUnlockSkillData(bag.highestStar);
  if (bag.highestStar >= nextUnlockStar && nextUnlockSkillList.length > 0) return true;
  const points = bag.getItemAmount(ITEM_PROP_TYPE.SKILL_POINT);
  const costs = Object.entries(skills.getSkillData()).flatMap(([id, skill]) => {
    const need = skill?.unlocked ? getSkillLevels(id)?.[skill.level + 1]?.cNeed : undefined;
    return need?.length === 1 ? need[0]!.amount : [];
  });
  return costs.length > 0 && costs.every((cost) => points >= cost);
}
