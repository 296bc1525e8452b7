import { ConstVal, getGlobalArgsConfig } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { ownKennel } from '#dogs/breeding/hub/Hub';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { kindCapacity } from '#dogs/model/rules';
import type { PetBreedInfo } from '#dogs/model/wire';
import { BreedLocks } from '#dogs/unlock/BreedLocks';
import { PlayerProxy } from '#player/PlayerProxy';
import {
  ADVANCED_GRADES,
  type AdvancedGrade,
  type AdvanceTerms,
  advanceTerms,
  type BoneType,
  GOLD_SUMMON_ACHIEVE,
  summonedKinds,
} from './rules';
import { summonDogMgr } from './SummonDogMgr';

/** A tab of the summon page: a bowl for one kind of bones, or the way to a higher grade. */
export type Tab =
  { boneType: BoneType; summonType?: undefined } | { summonType: AdvancedGrade; boneType?: undefined };

const FLAGS = {
  [Grade.SSSSSS]: 'isPetAdvancedOpen',
  [Grade.SSSSS]: 'is5sSummonOpen',
  [Grade.SSSS]: 'is4sSummonOpen',
} as const;

export function isSameTab(a: Tab, b?: Tab): boolean {
  return a.boneType === b?.boneType && a.summonType === b?.summonType;
}

/** Offers an advancement from the first time that the player has a dog of the grade below, or of a better one. */
export function checkAdvancement(grade: AdvancedGrade): void {
  if (ownKennel()?.isHasDog(1, grade - 1, true)) PlayerProxy.getCurPlayerProxy()[FLAGS[grade]] = true;
}

/** What the player is offered, the most valuable first. */
export function checkOpen5sGetDataArr(): Tab[] {
  const player = PlayerProxy.getCurPlayerProxy();
  const advancements = ADVANCED_GRADES.filter((grade) => player[FLAGS[grade]]);
  const bones = [T.COLOR_BONE_SSSS, T.YELLOW_BONE_SSS, T.WHITE_BONE_SS] as const;
  return [
    ...advancements.map((summonType) => ({ summonType })),
    ...(isGoldSummonOpen() ? [{ boneType: T.GOLD_BONE_SSSSS } as const] : []),
    ...bones.map((boneType) => ({ boneType })),
  ];
}

function isGoldSummonOpen(): boolean {
  const needed = ConstVal('CALL_5S_OPEN_NEEDED_4S_NUM', 2);
  return (
    PlayerProxy.getCurPlayerProxy().badges.finishedAchieveData.includes(GOLD_SUMMON_ACHIEVE) ||
    summonDogMgr().getAllBoneCountByType(T.GOLD_BONE_SSSSS) > 0 ||
    !!ownKennel()?.isHasDog(needed, Grade.SSSS)
  );
}

/** The kinds that a summon may bring. */
export function getSummonedKinds(): readonly string[] {
  const unlocked = BreedLocks.getInstance().unlockBreedPetList.map(({ pet_type }) => pet_type);
  const dogs = (ownKennel()?.getAdults() ?? []).map(({ breedInfo }) => breedInfo);
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  const places = kindCapacity(getGeneralConfig('breed_pet/pet_num') ?? {}, highestStar);
  return summonedKinds(unlocked, dogs, places);
}

export function termsOf(grade: AdvancedGrade): AdvanceTerms {
  return advanceTerms(getGlobalArgsConfig() ?? {}, grade);
}

/** The dogs that can advance to a grade, by level; those below the lowest level too. */
export function getDogList(grade: AdvancedGrade): PetBreedInfo[] {
  return (ownKennel()?.getAdults() ?? [])
    .map(({ breedInfo }) => breedInfo)
    .filter(({ evaluate }) => evaluate === grade - 1)
    .sort((a, b) => (b.level ?? 0) - (a.level ?? 0) || Number(a.type) - Number(b.type) || a.index - b.index);
}
