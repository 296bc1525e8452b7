/*
 * Exercises how ConfProxy loads tables from storage and evicts them from memory. Before each test,
 * three small tables are stored under a new proxy, so a read through getGeneralConfig first loads
 * a table and later finds it in memory. Moving the clock past 5000 ms runs the proxy's sweep;
 * other evictions happen during reads or on request. The channel is shared by the tests, and its
 * type decides whether tables may be evicted.
 */
import { beforeEach, expect, test } from 'vitest';
import { setFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { useTables } from '#testing/testTables';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { ConfProxy } from './ConfProxy';
import { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import { getGeneralConfig } from './getGeneralConfig';
import type { TableName } from './Tables';

const channel = new TestChannel();
let collections = 0;
channel.triggerGC = () => collections++;

/** Reads `count` other tables, each of which has a stored copy. */
function readOthers(conf: ConfProxy, count: number): void {
  for (let i = 0; i < count; i++) {
    LocalStorageMgr.setJSON(`other/${i}`, { i });
    conf.getGeneralConfig(`other/${i}` as TableName);
  }
}

let conf: ConfProxy;
beforeEach(() => {
  useHost({ storage: memoryStore() });
  // One test switches the shared channel to another type, so the type is set back here.
  channel.confType = GAME_CONF_TYPE.SERVER_CONF_SAVE;
  setSdkPlatform(channel);
  conf = useTables({});
  for (const name of ['home/task', 'global/args', 'breed_pet/pet']) LocalStorageMgr.setJSON(name, { name });
});

function held(): string[] {
  // The map's keys come in insertion order, so a table that was evicted and reloaded is listed
  // last.
  return [...conf.getConfigTable().keys()].filter((name) => !name.startsWith('other/'));
}

test('evicts unused tables unless the scene needs them, and reloads them on read', () => {
  setFromScene(SceneEnum.LOGIN, SceneEnum.HOME_SCENE);
  for (const name of ['home/task', 'global/args', 'breed_pet/pet'] as const) getGeneralConfig(name);
  readOthers(conf, 20);
  collections = 0;
  clock.advance(5001);
  expect([held(), collections]).toEqual([['home/task', 'global/args'], 1]);
  setFromScene(SceneEnum.HOME_SCENE, SceneEnum.GAME_SCENE);
  clock.advance(5001);
  expect([held(), collections]).toEqual([['global/args'], 2]);
  expect(getGeneralConfig('home/task')).toEqual({ name: 'home/task' });
  clock.advance(5001);
  expect(held()).toEqual(['global/args', 'home/task']);
});

test('never evicts a table that has no stored copy', () => {
  channel.confType = GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  getGeneralConfig('breed_pet/pet');
  readOthers(conf, 30);
  clock.advance(10_000);
  // Two sweep intervals pass, yet the one table and the 30 others all remain: 1 + 30 = 31.
  expect(conf.getConfigCnt()).toBe(31);
});

test('a native app keeps the most recently used tables', () => {
  device.native = true;
  getGeneralConfig('breed_pet/pet');
  getGeneralConfig('home/task');
  readOthers(conf, 12);
  getGeneralConfig('breed_pet/pet');
  // This rereads tables 0 to 11 and adds 12 to 23, which makes 2 + 24 = 26 tables. One must go
  // without any sweep: home/task, since breed_pet/pet was read again in between.
  readOthers(conf, 24);
  device.native = false;
  expect([conf.getConfigCnt(), held()]).toEqual([25, ['breed_pet/pet']]);
});

test('before the page layouts are unpacked, only texts and positions stay', () => {
  LocalStorageMgr.setJSON('home/all_pos', { 1: ['pos_101_sofa'] });
  for (const name of ['home/all_pos', 'global/args'] as const) getGeneralConfig(name);
  // The method doesn't check minConfigCnt itself, so it evicts even with only two tables in
  // memory.
  conf.minConfigTable();
  expect(held()).toEqual(['home/all_pos']);
});

test('a damaged packed table counts as absent', () => {
  LocalStorageMgr.setJSON('global/args', 'H4sIAAAA');
  expect(getGeneralConfig('global/args')).toBeUndefined();
});

// The directives fail the type check if an expected error disappears; at run time both reads
// simply give undefined.
test('rejects unknown tables and columns at compile time', () => {
  // @ts-expect-error there is no such table
  expect(getGeneralConfig('home/taks')).toBeUndefined();
  // @ts-expect-error a task has no such column
  expect(getGeneralConfig('home/task')?.[1]?.cNmae).toBeUndefined();
});
