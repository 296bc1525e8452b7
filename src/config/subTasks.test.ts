/*
 * Checks sub-task lookups against tables installed by each test, with an in-memory host storage
 * shared by the whole file. The first test covers parsing of one row, the second the per-house
 * parts that replace the full table, and the third the recovery when the table is absent. Digests
 * written to storage decide whether parts count as current, so they are set before the lookups.
 */
import { expect, test, vi } from 'vitest';
import { useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { GameLogger } from '#log/GameLogger';
import { intercept } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { ConfProxy } from './ConfProxy';
import { GameConfMgr } from './GameConfMgr';
import {
  clear_home_house_sub_task_conf,
  getPosIdBySubTaskId,
  getSubTaskInfo,
  reqSubTaskStar,
  splitHouseSubTasks,
} from './subTasks';

useHost({ storage: memoryStore() });

const step = {
  cType: 'build',
  iPostPos: 'p_1,q_1',
  iPrePos: '',
  iLogicPos: 'p',
  cNeed: '10001:500,10004:2',
  cReward: '10003:1',
  iTips: 5,
  cBuff: '',
  cBack: '',
};

test('parses a sub-task', () => {
  useTables({ 'home/sub_task': { 1010101: step, 1010102: { ...step, iLogicPos: '' } } });
  expect(getSubTaskInfo(1010101)).toMatchObject({
    postPosId: ['p_1', 'q_1'],
    prePosId: [''],
    need: [
      { type: 10001, amount: 500 },
      { type: 10004, amount: 2 },
    ],
    reward: { type: 10003, amount: 1 },
  });
  // Unlike the parsed lists, which keep `['']` for an empty string, this lookup drops empty
  // places. Id 1 has no row and gives null.
  expect([getPosIdBySubTaskId(1010101), getPosIdBySubTaskId(1010102), reqSubTaskStar(1)]).toEqual([
    ['p'],
    [],
    null,
  ]);
});

test('a low-end device loads the sub-tasks of one house at a time, from parts that match the stored table', () => {
  const start = () => {
    ConfProxy.PerformanceLevelLow = true;
    const conf = useTables({ 'home/sub_task': { 1010101: step, 2010101: step } });
    ConfProxy.PerformanceLevelLow = undefined;
    return conf;
  };
  // No digest is noted for the parts yet, so they don't match the table until the split copies
  // this one.
  LocalStorageMgr.setItem('home/sub_task@md5', 'new');
  expect(start().new_big_conf).toBe(true);
  splitHouseSubTasks();
  expect(LocalStorageMgr.getJSON('house_2_sub_task_conf')).toMatch(/^H4sI/);
  expect(start().new_big_conf).toBe(false);
  clear_home_house_sub_task_conf();
  // House 2 is floor(2010101 / 1,000,000). Asking for house 1 next replaces the loaded part, as
  // only one is held.
  expect([reqSubTaskStar(2010101), reqSubTaskStar(1010101)]).toEqual(['10003:1', '10003:1']);
});

test('a missing sub-task table triggers a new download and leaves other stored data intact', () => {
  const scenes = intercept('SWITCH_SCENE');
  vi.spyOn(GameLogger, 'LogError').mockReturnValue();
  useTables({});
  GameConfMgr.confGlobalMd5 = { 'home/sub_task': { md5: 'm' }, 'home/task': { md5: 'm' } };
  LocalStorageMgr.setItem('home/task@md5', 'm');
  LocalStorageMgr.setItem('qxpush_switch', 'true');
  expect(getSubTaskInfo(1010101)).toBeNull();
  // Every table in the server's list loses its digest, not just the missing one; a key outside the
  // list stays.
  expect([LocalStorageMgr.getItem('home/task@md5'), LocalStorageMgr.getItem('qxpush_switch')]).toEqual([
    null,
    'true',
  ]);
  expect(scenes).toEqual([['SWITCH_SCENE', { from: 0, to: 1 }]]);
});
