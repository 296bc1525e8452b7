/*
 * Builds the tables for raising a dog's level: fixed arguments, one upgrade row per level, and the
 * level cap and frame of each grade. An upgrade row starts with empty conditions, takes its
 * materials from costs, and then lets GATES replace conditions on every tenth level. The spreads
 * must stay in that order, or the empty lists would wipe out a gate.
 */
import type { TableName, Tables } from '#config/Tables';
import type { LevelStep } from '#dogs/levels/rules';

/** The highest level, by grade. */
const HIGHEST = { 7: 20, 8: 30, 9: 45, 10: 60 };

/** Every tenth level asks for a kennel to match. */
const GATES: Record<number, Partial<LevelStep>> = {
  10: { cEvaluateCond: [7, 3] },
  20: { cEvaluateCond: [7, 5], cLevelCond: [10, 2] },
  30: { cEvaluateCond: [8, 2], cLevelCond: [20, 3] },
  40: { cEvaluateCond: [8, 4], cLevelCond: [30, 3] },
  50: { cEvaluateCond: [9, 3], cLevelCond: [40, 3] },
  60: { cEvaluateCond: [10, 2], cLevelCond: [45, 4] },
};

/**
 * Level 9 takes 5 white bones and 6 food, level 10 takes 4 white bones, 2 yellow ones and 6 food,
 * and level 30 takes 2 colorful bones, 4 yellow ones and 3 precious food.
 */
function costs(level: number): Partial<LevelStep> {
  // Rounding up keeps every amount at 1 or more, even at level 1.
  const per = (levels: number) => Math.ceil(level / levels);
  if (level < 10) return { iWhiteBone: per(2), iNormalDogFood: per(2) + 1 };
  if (level < 30) return { iWhiteBone: per(3), iYellowBone: per(8), iNormalDogFood: per(2) + 1 };
  return { iColorfulBone: per(20), iYellowBone: per(8), iPreciousDogFood: per(10) };
}

/**
 * Grade 10 has the largest cap, so these rows cover the levels of the lower grades too.
 */
const levels = Array.from({ length: HIGHEST[10] }, (_, i) => i + 1);

export default {
  'pet_level/args': {
    PET_LEVEL_OPEN_PET_CNT: 2,
    PET_LEVEL_OPEN_PET_VALUATE: 7,
    PET_LEVEL_ICON_OCCUR_PRICE: 1_000_000,
    PET_LEVEL_CLOSE_TEXT: 61200003,
    PET_LEVEL_OPEN_COST_DIAMOND: 60,
    PET_LEVEL_PRICE_UP_EVERY_LEVEL: 10_000,
    PET_LEVELS_PER_STAR: 10,
  },
  'pet_level/upgrade': Object.fromEntries(
    levels.map((level) => [level, { cEvaluateCond: [], cLevelCond: [], ...costs(level), ...GATES[level] }]),
  ),
  'pet_level/evaluate_coef': Object.fromEntries(
    Object.entries(HIGHEST).map(([grade, iLevelMax]) => [
      grade,
      { iLevelMax, cLevelFrame: `dogLevels/frame_${grade}.png` },
    ]),
  ),
} satisfies { [N in TableName]?: Tables[N] };
