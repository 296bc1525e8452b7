import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import { PetQualificationScoreType } from '../model/enums';
import { totalWorth } from '../model/rules';
import type { PetBreedInfo } from '../model/wire';

export interface PetLevelArgs {
  /** Dog levels open with this many adults of at least this grade, and this worth of all adults. */
  PET_LEVEL_OPEN_PET_CNT: number;
  PET_LEVEL_OPEN_PET_VALUATE: number;
  PET_LEVEL_ICON_OCCUR_PRICE: number;
  /** The id of the text that is shown until then. */
  PET_LEVEL_CLOSE_TEXT: number;
  /** The price of opening them earlier. */
  PET_LEVEL_OPEN_COST_DIAMOND: number;
  /** The worth that a dog gains with each level, and the levels that bring it a star. */
  PET_LEVEL_PRICE_UP_EVERY_LEVEL: number;
  PET_LEVELS_PER_STAR: number;
}

/** The item type of each cost column. */
export const MATERIALS = {
  iWhiteBone: T.WHITE_BONE_SS,
  iYellowBone: T.YELLOW_BONE_SSS,
  iColorfulBone: T.COLOR_BONE_SSSS,
  iNormalDogFood: T.NormalDogFood,
  iPreciousDogFood: T.PreciousDogFood,
} as const;
export const MATERIAL_TYPES = Object.values(MATERIALS);
type Material = keyof typeof MATERIALS;

/** What reaching a level takes. */
export interface LevelStep extends Partial<Record<Material, number>> {
  /** Empty, or a grade (a level) and how many adults must have reached it. */
  cEvaluateCond: readonly number[];
  cLevelCond: readonly number[];
}

export interface LevelGradeRow {
  iLevelMax: number;
  cLevelFrame: string;
}

export interface LevelTables {
  steps: Rows<LevelStep>;
  grades: Rows<LevelGradeRow>;
}

declare module '#config/Tables' {
  interface Tables {
    'pet_level/args': PetLevelArgs;
    /** By the level that is reached. */
    'pet_level/upgrade': Rows<LevelStep>;
    'pet_level/evaluate_coef': Rows<LevelGradeRow>;
  }
}

export enum upgrade_level_state {
  max_level,
  lack_material,
  can_upgrade,
  cond_not_enough,
}

export interface Judgement {
  state: upgrade_level_state;
  /** The gates that were checked: up to the first that doesn't hold. */
  gates: { of: 'evaluate' | 'level'; least: number; count: number }[];
  /** By rising item type. Empty unless the gates hold. */
  costs: ItemAmount[];
  /** The item type of the first cost that the player can't pay. */
  short?: number;
}

export const min_level_up_evaluate = PetQualificationScoreType.SSS;

export function earnsLevels(args: PetLevelArgs, adults: readonly PetBreedInfo[]): boolean {
  const good = adults.filter(({ evaluate }) => evaluate >= args.PET_LEVEL_OPEN_PET_VALUATE);
  return good.length >= args.PET_LEVEL_OPEN_PET_CNT && totalWorth(adults) >= args.PET_LEVEL_ICON_OCCUR_PRICE;
}

export function isGatedLevel({ steps }: LevelTables, level: number): boolean {
  const step = steps[level];
  return !!step && step.cEvaluateCond.length + step.cLevelCond.length > 0;
}

/** Whether a dog can rise a level, given its owner's adults and the amount that they hold of each item. */
export function judgeDog(
  tables: LevelTables,
  dog: PetBreedInfo,
  adults: readonly PetBreedInfo[],
  held: (type: number) => number,
): Judgement {
  const { level = 0, evaluate } = dog;
  const step = tables.steps[level + 1];
  const gates: Judgement['gates'] = [];
  if (!step || level >= (tables.grades[evaluate]?.iLevelMax ?? 0))
    return { state: upgrade_level_state.max_level, gates, costs: [] };

  for (const of of ['evaluate', 'level'] as const) {
    const [least, count] = of === 'evaluate' ? step.cEvaluateCond : step.cLevelCond;
    if (least === undefined || count === undefined) continue;
    gates.push({ of, least, count });
    const holds = adults.filter((adult) => (adult[of] ?? -1) >= least).length >= count;
    if (!holds) return { state: upgrade_level_state.cond_not_enough, gates, costs: [] };
  }

  const costs = Object.entries(MATERIALS)
    .map(([column, type]) => ({ type, amount: step[column as Material] ?? 0 }))
    .filter(({ amount }) => amount > 0)
    .sort((a, b) => a.type - b.type);
  const short = costs.find(({ type, amount }) => held(type) < amount)?.type;
  return {
    state: short ? upgrade_level_state.lack_material : upgrade_level_state.can_upgrade,
    gates,
    costs,
    short,
  };
}
