/*
 * Builds the five family levels from the points where they start.
 */
import type { FamilyLevelRow, Range } from '#config/ranks';
import type { Written } from '../Words';

/** Consecutive ranges: each ends just before the next one starts. */
function ranges(...starts: number[]): Range[] {
  // The first range is 0 to 2999. The last has no successor and ends at 999,999,999.
  return starts.map((start, i) => [start, (starts[i + 1] ?? 1e9) - 1]);
}

/**
 * Matched to the ranges by position, so each start needs a name.
 */
const familyNames = [
  { cn: '小院', en: 'Yard' },
  { cn: '花园', en: 'Garden' },
  { cn: '公园', en: 'Park' },
  { cn: '庄园', en: 'Estate' },
  { cn: '城堡', en: 'Castle' },
];

export default {
  'family/level': ranges(0, 3000, 9000, 11_500, 15_000).map(
    (iRegion, i): Written<FamilyLevelRow> => ({
      iRegion,
      iLevel: i + 1,
      cIcon: `level${i + 1}.png`,
      cIconBg: `shield${i + 1}.png`,
      cLevel: 'Lv{data.lv}',
      cName: familyNames[i]!,
    }),
  ),
};
