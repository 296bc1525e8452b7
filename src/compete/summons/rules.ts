import type { GlobalArgs } from '#config/ConstVal';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { isAdult, isSameKind } from '#dogs/model/rules';
import type { PetBreedInfo } from '#dogs/model/wire';

/** The bones that one summon takes. */
export const SUMMON_BONES = 10;

/** The achievement of having had enough SSSS dogs at once. It offers the gold summon permanently. */
export const GOLD_SUMMON_ACHIEVE = 1300110;

export type BoneType = T.WHITE_BONE_SS | T.YELLOW_BONE_SSS | T.COLOR_BONE_SSSS | T.GOLD_BONE_SSSSS;

/** The grade of the dog that each kind of bone summons. */
export const SUMMONED_GRADES: Readonly<Record<BoneType, Grade>> = {
  [T.WHITE_BONE_SS]: Grade.SS,
  [T.YELLOW_BONE_SSS]: Grade.SSS,
  [T.COLOR_BONE_SSSS]: Grade.SSSS,
  [T.GOLD_BONE_SSSSS]: Grade.SSSSS,
};

/**
 * The kinds that may come, each as likely as the others: of the unlocked ones, those that have a free place, so that no dog is
 * sold for the new one. If none has, all of them.
 */
export function summonedKinds(
  unlocked: readonly string[],
  dogs: readonly PetBreedInfo[],
  capacity: number,
): readonly string[] {
  const adults = dogs.filter(isAdult);
  const free = unlocked.filter(
    (kind) => adults.filter(({ type }) => isSameKind(type, kind)).length < capacity,
  );
  return free.length > 0 ? free : unlocked;
}

/** The grades that a dog can advance to. */
export const ADVANCED_GRADES = [Grade.SSSSSS, Grade.SSSSS, Grade.SSSS] as const;
export type AdvancedGrade = (typeof ADVANCED_GRADES)[number];

/** What it takes to advance a dog of the grade below. */
export interface AdvanceTerms {
  boneType: BoneType;
  bones: number;
  /** The lowest level of the dog. */
  level: number;
}

export function advanceTerms(args: Partial<GlobalArgs>, grade: AdvancedGrade): AdvanceTerms {
  const terms = (boneType: BoneType, bones = 0, level = 0): AdvanceTerms => ({ boneType, bones, level });
  if (grade === Grade.SSSSSS)
    return terms(T.GOLD_BONE_SSSSS, args.SIX_S_CALL_REQUIRED_GOLD_BONE_NUM, args.SIX_S_CALL_REQUIRED_LEVEL);
  if (grade === Grade.SSSSS)
    return terms(T.GOLD_BONE_SSSSS, args.FIVE_S_CALL_REQUIRED_GOLD_BONE_NUM, args.FIVE_S_CALL_REQUIRED_LEVEL);
  return terms(T.COLOR_BONE_SSSS, args.FOUR_S_CALL_REQUIRED_GOLD_BONE_NUM, args.FOUR_S_CALL_REQUIRED_LEVEL);
}

export function hasLevelFor({ level }: AdvanceTerms, dog: PetBreedInfo): boolean {
  return (dog.level ?? 0) >= level;
}
