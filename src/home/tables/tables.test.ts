/*
 * Checks the lookups of the home tables: fallbacks between furniture variants, set positions,
 * reward step counts, missing rows and colour prices. Each test supplies small tables through
 * `useTables` and compares whole results, so the order of returned ids counts too. Error logging
 * is replaced by a list, which lets a test check the messages.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameLogger } from '#log/GameLogger';
import { useTables } from '#testing/testTables';
import { getColorCostWay, getColorPrice } from './colors';
import { getSetPosIdByPrefix, isSetPos } from './furnitureSets';
import { getHouseAreaInfo, getHouseFirstArea, getShowLogicServerId } from './houses';
import { getHouseIdByPosPrefix, getPosIdByPrefixLevelColor, getPosMaxLevelByPrefix } from './positions';
import { getTaskInfo, reqAreaTaskList } from './tasks';

let errors: string[] = [];

beforeEach(() => {
  errors = [];
  vi.spyOn(GameLogger, 'LogError').mockImplementation((text) => void errors.push(text));
});

/**
 * Rows can be empty objects because the position and set lookups tested with them just check that
 * an id is present.
 */
const places = (...ids: string[]) => Object.fromEntries(ids.map((id) => [id, {}]));

test('furniture falls back from level and colour to the plain variant, then to the place itself', () => {
  useTables({ 'home/task_pos': places('p', 'p_0', 'p_1', 'p_1_a', 'p_2_b', 'q', 'r_3_c') });
  const at = (level?: number, color?: number, addSelf?: boolean) =>
    getPosIdByPrefixLevelColor('p', level, color, addSelf);
  // Colour 1 has the suffix `_a`, so `p_1_a` is found at once. Colour 2 would be `p_1_b`, which is
  // missing, so `p_1` is used; level 5 has neither and ends at `p`.
  expect([at(1, 1), at(1, 2), at(5, 0)]).toEqual([['p_1_a'], ['p_1'], ['p']]);
  expect(at()).toEqual(['p', 'p_0', 'p_1', 'p_1_a', 'p_2_b']);
  // `addSelf` drops the colourless `p_1` but keeps the place `p` itself.
  expect([at(1, undefined, true), at(1), getPosIdByPrefixLevelColor('x', 1, 1)]).toEqual([
    ['p', 'p_1_a'],
    ['p', 'p_1', 'p_1_a'],
    [],
  ]);
  // The level is read from the last id found: `p_2_b` gives 2 and `r_3_c` gives 3, though `r` has
  // no plain variant. `q` has no level in its id, and `x` has no id.
  expect(['p', 'q', 'r', 'x'].map(getPosMaxLevelByPrefix)).toEqual([2, 0, 3, 0]);
});

test('furniture sets have positions of their own', () => {
  useTables({ 'home/task_pos': places('p', 'p_s', 'q') });
  // `p_s` has a position, but without the `home/set` table the result is empty.
  expect(getSetPosIdByPrefix('p', 'share')).toEqual([]);
  useTables({ 'home/task_pos': places('p', 'p_s', 'q'), 'home/set': places('p_s') });
  // `q` has no `q_s`, so it falls back to itself unless the third argument forbids that. A set
  // without a known suffix gives nothing.
  expect([
    getSetPosIdByPrefix('p', 'share'),
    getSetPosIdByPrefix('q', 'share'),
    getSetPosIdByPrefix('q', 'share', false),
    getSetPosIdByPrefix('p', 'other'),
    getSetPosIdByPrefix('p', ''),
    getSetPosIdByPrefix('p'),
  ]).toEqual([['p_s'], ['q'], [], [], [], ['p_s']]);
  expect([isSetPos('p'), isSetPos('q')]).toEqual([true, false]);
});

test("counts an area's sub-tasks up to each reward, or up to the last task if there is none", () => {
  const task = (steps: number, iReward = 0) => ({ arrSubTask: Array(steps).fill(1), iReward, iBigReward: 0 });
  useTables({
    'home/home': { 1: { 101: [10103, 10101, 10102], 102: [10201, 10202], 103: [] } },
    'home/task': { 10101: task(3), 10102: task(2, 7), 10103: task(4), 10201: task(1), 10202: task(2) },
  });
  // The tasks come back in ascending order. The reward at 10102 counts 3 + 2 = 5 steps, and the 4
  // steps of 10103 after it are not reported.
  expect(reqAreaTaskList(1, 101)).toMatchObject({ alltasks: [10101, 10102, 10103], taskRewards: [0, 5, 0] });
  // Neither task has a reward, so the last one carries 1 + 2 = 3.
  expect(reqAreaTaskList(1, 102).taskRewards).toEqual([0, 3]);
  expect(reqAreaTaskList(1, 103)).toEqual({ alltasks: [], taskRewards: [], allsubtasks: [] });
});

test('logs missing rows and returns empty values', () => {
  useTables({ 'home/house': { 1: { cAreaOrder: [103, 101] } }, 'home/all_pos': { 2: ['pos_201_sofa'] } });
  expect([getHouseFirstArea(1), getHouseFirstArea(9), getTaskInfo(5)]).toEqual([103, 0, null]);
  expect(getHouseAreaInfo(7)).toEqual({ x: 0, y: 0, maskPos: '', areaName: '', showSeq: 0 });
  expect([getHouseIdByPosPrefix('pos_201_sofa'), getHouseIdByPosPrefix('pos_x')]).toEqual([2, 0]);
  // The messages stand in the order of the failed calls; lookups that succeed add none.
  expect(errors).toEqual([
    'getHouseFirstArea not exist 9 in houseConfig',
    'getTaskInfo: not exist 5 in houseTaskConfig',
    'getHouseAreaInfo: not exist 7 in areaConfig',
    'getHouseIdByPosPrefix not exist pos_x in homeAllPosPrefixHouseIdMap',
  ]);
  // With no `divide/args` row the offset is 1, so 12 becomes 13.
  expect([getShowLogicServerId(12), getShowLogicServerId(null)]).toEqual([13, null]);
});

test('a colour costs coins, or the tickets that its place requires', () => {
  // The outer index is the colour, so colour 1 takes the second entry. Its amount of 0 is expected
  // as null below.
  const price = [{}, { 10033: 4, 10057: 2, 10058: 0 }];
  useTables({
    'home/color_pos': { p: { iPrice: 500 } },
    'home/color_unlock_need': { p: { iULType: 2, arrPrice: price }, q: { iULType: 1, arrPrice: price } },
  });
  const tickets = { ul_type: 2, cost: 4, mansion_ticket: 2, adv_mansion_ticket: null };
  // `q` has the same price list, but its unlock type is not the ticket one, so the list is
  // ignored.
  expect([getColorCostWay('p', 1), getColorCostWay('q', 1)]).toEqual([tickets, { ul_type: -1, cost: 0 }]);
  expect([getColorPrice('p'), getColorPrice('q')]).toEqual([500, -1]);
});
