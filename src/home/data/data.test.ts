/*
 * Tests which house and area the home model picks, how a new task moves it and how progress is
 * counted, on small tables whose ids follow the two-digit rule. homeOf passes one task entry
 * through setData, which looks up the tables at once, so they have to be in place before a home is
 * built.
 */
import { beforeEach, expect, it } from 'vitest';
import { useTables } from '#testing/testTables';
import { PlayerHomeData } from './PlayerHomeData';
import { getAreaProgress, getPointProgress, getUpgradeMinCoin } from './progress';
import { areaOfTask, houseOfTask } from './rules';
import type { HomeInfo, TaskEntry } from './wire';

/** Steps and gift of each task. Area 101 has the milestones 0, 5, 0, 12. */
const TASKS = {
  10101: [2, 0],
  10102: [3, 1],
  10103: [4, 0],
  10104: [3, 1],
  10201: [1, 0],
  30101: [1, 0],
  40101: [1, 0],
};
/**
 * The cast only satisfies the type: an id outside TASKS gets no steps. The fourth step of 10103 is
 * 10103 * 100 + 4 = 1010304.
 */
const stepsOf = (taskId: number) =>
  Array.from({ length: TASKS[taskId as 10101]?.[0] ?? 0 }, (_, i) => taskId * 100 + i + 1);
const byTask = <R>(row: (id: number) => R) =>
  Object.fromEntries(Object.keys(TASKS).map((id) => [id, row(Number(id))]));

beforeEach(() => {
  useTables({
    'home/house': { 4: { cAreaOrder: [401] } },
    'home/home': {
      1: { 101: [10101, 10102, 10103, 10104], 102: [10201] },
      3: { 301: [30101] },
      4: { 401: [40101] },
    },
    'home/task': byTask((id) => ({ arrSubTask: stepsOf(id), iReward: TASKS[id as 10101][1], iBigReward: 0 })),
    'home/task_to_area': byTask((id) => ({ iHouse: houseOfTask(id), iArea: areaOfTask(id) })),
    'home/sub_task': {
      1010304: { cNeed: '10001:700', cReward: '', iPostPos: '', iPrePos: '', iLogicPos: '' },
    },
  } as never);
});

/**
 * The first `done` steps count as finished, while the task's own flags stay 0.
 */
function task(task_id: number, done = 0): TaskEntry {
  const sub_task = stepsOf(task_id).map((sub_task_id, i) => ({ sub_task_id, finished: Number(i < done) }));
  return {
    task_id,
    sub_task,
    reward_state: 0,
    big_reward_state: 0,
    finished: 0,
    area_finished: 0,
    house_finished: 0,
  };
}

/**
 * `info` is spread last, so a case can replace even the task entry.
 */
function homeOf(current: TaskEntry, info: Partial<HomeInfo> = {}): PlayerHomeData {
  const home = new PlayerHomeData();
  const empty = { player_id: 'bob', pos_info: [], area_info: {}, house_open_info: [1], mansion_data: {} };
  home.setData({ ...empty, task_id: current.task_id, task_info: [current], ...info });
  return home;
}

// In the second row house 1 is shown, but the task entry still loads the tasks of area 301 in
// house 3. The mansion row sends no entry, because one for 30101 would move the area back from 401
// to 301.
it.each([
  ['that of the task', {}, { houseId: 3, areaId: 301 }],
  ['the one looked at last', { last_house_id: 1 }, { houseId: 1, areaId: 301, areaAlltasks: [30101] }],
  [
    'a mansion without an area',
    { mansion_data: { 4: { mansion_id: 4, task_id: 0 } }, task_info: [] },
    { houseId: 4, areaId: 401 },
  ],
])('chooses the house to show: %s', (_, info, expected) => {
  expect(homeOf(task(30101), info)).toMatchObject({ taskId: 30101, ...expected });
});

// A mansion task moves the area but leaves taskId alone. An id without a table row changes
// nothing.
it.each([
  ['another area', 10201, [true, false], { taskId: 10201, areaId: 102 }],
  ['a mansion', 40101, [true, true], { taskId: 10101, areaId: 401 }],
  ['no table', 99901, [false, false], { taskId: 10101, areaId: 101 }],
])('keeps the shown and the highest house for a task of %s', (_, taskId, move, expected) => {
  const home = homeOf(task(10101), { house_open_info: [1, 2, 3] });
  expect(Object.values(home.updateCurTaskInfo(task(taskId)))).toEqual(move);
  expect(home).toMatchObject({ houseId: 1, maxHouseId: 3, ...expected });
});

// In the third row 5 steps lie before the task and 3 are done. Less the milestone at 5 that makes
// 3, out of 12 - 5 = 7. The gift is 1 because no area is open; with both open, the last row gives
// 2.
it.each([
  [task(10101, 1), {}, [1, 5, 0], 0],
  [task(10102, 3), {}, [5, 5, 0], 1],
  [task(10103, 3), {}, [3, 7, 1], 1],
  [task(10104, 3), { 101: { open: 1 }, 102: { open: 1 } }, [7, 7, 2], 2],
])('measures the way to the next gift (%#)', (current, area_info, bar, reached) => {
  const home = homeOf(current, { area_info });
  expect(Object.values(getAreaProgress(home))).toEqual(bar);
  expect(getPointProgress(home)).toEqual({ curCount: reached, maxCount: 2 });
});

it('knows the price of the cheapest open step', () => {
  // With three steps done only 1010304 is open, at 700. With all four done nothing is open, and
  // the fallback price remains.
  expect([3, 4].map((done) => getUpgradeMinCoin(homeOf(task(10103, done))))).toEqual([700, 10_000_000_000]);
});
