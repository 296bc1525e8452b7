import type { BuffType, SkillLevelRow } from '#player/skills/effects';
import type { SkillOperation } from '#player/skills/rules';
import { items } from '../items';

interface Skill {
  buff: BuffType;
  operation: SkillOperation;
  /** The stars needed to unlock it. */
  stars: number;
  /** What each level gives. */
  values: readonly number[];
}

/** Values are in ten-thousandths, except for flat additions to small numbers. */
const skills: Readonly<Record<number, Skill>> = {
  // Crowns give more coins.
  101: { buff: 'ROTARY_CROWN_BUFF', operation: 'ADD_ABS', stars: 10, values: [300, 600, 1000, 1500, 2000] },
  // Colours for the home cost less.
  102: { buff: 'COLOR_TASK_BUFF', operation: 'PERCENT_DEC', stars: 10, values: [300, 600, 1000, 1500, 2000] },
  // Ads give more strength.
  201: { buff: 'AD_VIDEO_BUFF', operation: 'ADD_ABS', stars: 30, values: [1, 2, 3, 4, 5] },
  202: { buff: 'ROTARY_CROWN_BUFF', operation: 'ADD_ABS', stars: 80, values: [500, 1000, 1500, 2200, 3000] },
};

/** Each level costs one point more than the one before. */
function levels({ buff, operation, values }: Skill): Record<string, SkillLevelRow> {
  const rows = values.map((iVal, i): [number, SkillLevelRow] => [
    i + 1,
    { attr: { [buff]: { cOp: operation, iVal } }, cNeed: [{ type: items.skill_point.id, amount: i + 1 }] },
  ]);
  return Object.fromEntries(rows);
}

const all = Object.entries(skills);

export default {
  'skill/info': Object.fromEntries(all.map(([id]) => [id, { cConf: `skill/level_${id}` }])),
  'skill/unlock': Object.fromEntries(all.map(([id, { stars }]) => [id, stars])),
  'skill/buff_to_skill': Object.fromEntries(
    [...new Set(all.map(([, { buff }]) => buff))].map((buff) => [
      buff,
      all.filter(([, skill]) => skill.buff === buff).map(([id]) => Number(id)),
    ]),
  ),
  ...Object.fromEntries(all.map(([id, skill]) => [`skill/level_${id}`, levels(skill)])),
};
