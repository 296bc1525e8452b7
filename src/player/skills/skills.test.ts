/*
 * Tests how skills change values, which skills come next, and how they are unlocked and upgraded
 * on the test server. The calculations run on small tables made for the test, with skills written
 * straight into the player's data by `has`. The later tests go through notifications and the
 * server instead, and wait until the client's data has caught up.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { toLogin } from '#core/scene/toLogin';
import { recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame, testGame } from '#testing/testGame';
import { useTables } from '#testing/testTables';
import { PlayerCommand } from '../PlayerCommand';
import { PlayerProxy } from '../PlayerProxy';
import { type BuffType, getTotalAbsSkillEffect, getTotalPercentSkillEffect } from './effects';
import { SkillCommand } from './SkillCommand';
import { checkAutoUnlockDefault, checkRedPoint, getNextUnlockSkillData, getUnlockSkillList } from './unlocks';

SkillCommand.register();
PlayerCommand.register();

let game: TestGame;
beforeEach(async () => {
  game = await testGame({ star: 12, bag: { [T.SKILL_POINT]: 3 } });
});
const me = () => PlayerProxy.getCurPlayerProxy();
const has = (...levels: [id: number, level: number, unlocked?: boolean][]) =>
  me().skills.updateData(levels.map(([skill_id, level, unlocked = true]) => ({ skill_id, level, unlocked })));

/** A skill for each effect, all at their first level. */
function useEffects(buff: BuffType, ...effects: [operation: string, value: number][]): void {
  // Ids start at 1 and follow the order of the effects, which is also the order in which they are
  // applied.
  const ids = effects.map((_, i) => i + 1);
  useTables({
    'skill/buff_to_skill': { [buff]: ids },
    'skill/info': Object.fromEntries(ids.map((id) => [id, { cConf: `skill/level_${id}` }])),
    ...Object.fromEntries(
      effects.map(([cOp, iVal], i) => [
        `skill/level_${i + 1}`,
        { 1: { attr: { [buff]: { cOp, iVal } }, cNeed: [] } },
      ]),
    ),
  });
  // At level 0 a skill has no effect, so each is set to level 1, the one level in its table.
  has(...ids.map((id): [number, number] => [id, 1]));
}

test.each([
  ['no skill', [], 12.7, 12, 12],
  ['a discount', [['PERCENT_DEC', 1500]], 1000, 850, 850],
  [
    'discounts in turn',
    [
      ['PERCENT_DEC', 1000],
      ['PERCENT_DEC', 500],
    ],
    1000,
    855,
    855,
  ],
  ['a fraction', [['PERCENT_DEC', 1000]], 333, 299, 299],
  ['an addition', [['ADD_ABS', 500]], 77, 577, 80],
  [
    'both',
    [
      ['ADD_ABS', 2000],
      ['PERCENT_DEC', 5000],
    ],
    100,
    1050,
    60,
  ],
  [
    'an unknown operation',
    [
      ['DOUBLE', 3],
      ['ADD_ABS', 500],
    ],
    77,
    577,
    80,
  ],
] as const)('a value after the skills: %s', (_, effects, value, chained, scaled) => {
  useEffects('COLOR_TASK_BUFF', ...(effects as unknown as [string, number][]));
  expect(getTotalPercentSkillEffect('COLOR_TASK_BUFF', value)).toBe(chained);
  expect(getTotalAbsSkillEffect('COLOR_TASK_BUFF', value)).toBe(scaled);
  // No skill is listed for this other buff, so the value is merely rounded down.
  expect(getTotalPercentSkillEffect('CLEAN_BUFF', value)).toBe(Math.floor(value));
});

test('the next skills to unlock are those within the star count, or else the next goal', () => {
  useTables({ 'skill/unlock': { 101: 0, 102: 0, 201: 30, 202: 30, 301: 80 } });
  expect(getUnlockSkillList()).toEqual([
    { unlockStar: 0, skillList: [101, 102] },
    { unlockStar: 30, skillList: [201, 202] },
    { unlockStar: 80, skillList: [301] },
  ]);
  const next = (stars: number) => Object.values(getNextUnlockSkillData(stars));
  has([101, 1], [102, 1], [201, 0, false]);
  // With 35 stars, 201 and 202 are within reach. With 5, nothing within reach is still locked, so
  // the next goal is given, which is the same row.
  expect([next(35), next(5)]).toEqual([
    [30, [201, 202]],
    [30, [201, 202]],
  ]);
  has([201, 1], [202, 1]);
  expect(next(35)).toEqual([80, [301]]);
  has([301, 1, false]);
  // Skill 301 has a level but isn't unlocked: 80 remains the goal, yet the list is empty.
  expect(next(35)).toEqual([80, []]);
  has([301, 1]);
  // With everything unlocked there is no goal, which is given as -1.
  expect(next(100)).toEqual([-1, []]);
});

test('the player unlocks skills with stars and upgrades them with points', () => {
  const heard = recordNotifications('UPDATE_SKILL_VIEW', 'UNLOCKED_SKILL', 'UPGRADE_SKILL', 'SHOW_TIPS');
  const until = (name: string) => {
    game.until(() => heard.at(-1)?.[0] === name);
    game.advance(600);
  };
  notify('REQ_GET_PLAYER_SKILL_DATA');
  until('UPDATE_SKILL_VIEW');
  me().bag.updateStar(12);
  // The board's control bar unlocks the first skills.
  game.until(() => me().skills.getSkillUnlocked(102));
  game.advance(600);
  expect([checkRedPoint(), checkAutoUnlockDefault()]).toEqual([true, false]);
  for (const level of [1, 2]) {
    notify('REQ_UPGRADE_SKILL', { skillId: 101 });
    game.until(() => me().skills.getSkillLevel(101) === level);
    game.advance(600);
  }
  // The two upgrades have used up all 3 points, which also clears the red point.
  expect([me().bag.getItemAmount(T.SKILL_POINT), checkRedPoint()]).toEqual([0, false]);
  heard.length = 0;
  // No points are left, so the upgrade is refused, and so is unlocking 201. Each shows a tip, and
  // the server's record has just the first 2 skills.
  notify('REQ_UPGRADE_SKILL', { skillId: 101 });
  notify('REQ_UNLOCK_SKILL', { skillList: [201] });
  game.until(() => heard.length === 2);
  expect([heard.map(([name]) => name), game.player.skills.length]).toEqual([['SHOW_TIPS', 'SHOW_TIPS'], 2]);
});

test.each([0, 2])('the first skills take one request, of which %i losses pass in silence', async (lost) => {
  game = await testGame({ star: 9 });
  let requests = 0;
  // The `&&` makes the counter rise for unlock requests only. With 2 losses the first two requests
  // vanish and the third arrives, so `requests` ends at 3.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'unlock_skill' && ++requests <= lost ? { kind: 'loseRequest' } : undefined;
  const tips = recordNotifications('SHOW_TIPS');
  game.player.star = 10;
  toLogin();
  enterScene(game);
  game.advance(30_000);
  const isUnlocked = me().skills.getSkillUnlocked(102);
  expect({ isUnlocked, requests, tips }).toEqual({ isUnlocked: true, requests: lost + 1, tips: [] });
});
