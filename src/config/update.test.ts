/*
 * Runs configuration updates against a simulated server and checks which tables are requested,
 * what can be read afterwards and what is left in storage. `beforeEach` sets up an empty store, a
 * game and a first `ConfProxy`; `injectFaults` scripts the replies to come and empties `asked`,
 * and `update` drives the game until the update reports its end. Outcomes arrive as notifications,
 * which `Listener` records in `received`. `newRun` stands for a restart of the game, as it
 * replaces the proxy but keeps the store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { GameFacade, notify } from '#core/GameFacade';
import { clock, type Handler, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { memoryStore } from '#engine/host/plain';
import { ConfCommand } from '#net/ConfCommand';
import { sdkPlatform } from '#platform/sdkPlatform';
import { tablesFrom } from '#server/configuration/Tables';
import type { Fault } from '#server/faults';
import type { TestChannel } from '#testing/testChannel';
import { type TestGame, testConnection } from '#testing/testConnection';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { buildBatches, bySize } from './batches';
import { ConfProxy } from './ConfProxy';
import { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import { GameLanguage } from './GameLanguage';
import { getGeneralConfig } from './getGeneralConfig';

const contents = {
  'global/args': { FAMILY_MAX_NUM: 9 },
  'home/task_to_area': { 10101: { iHouse: 1, iArea: 101 } },
  'text/text_cn': { 100: '狗' },
  'text/text_eng': { 100: 'Dog' },
  'text/text_tracn': { 100: '狗' },
};

/**
 * Kept outside `Listener`, because each notification is handled by a new instance, which couldn't
 * count by itself.
 */
const received = { finished: 0, messages: [] as (() => void)[] };
class Listener extends FeatureCommand {
  static override readonly commands = ['PRE_CONF_FINISHED', 'SHOW_MSG'] as const;
  _do_pre_conf_finished(): void {
    received.finished++;
  }
  _do_show_msg({ text, onConfirm }: { text: string; onConfirm: Handler }): void {
    expect(text).toBe('拉取配置失败，请重试');
    received.messages.push(() => onConfirm.run());
  }
}

let game: TestGame;
/**
 * Replaced before each test. The rows of `test.each` are built earlier than that, so their
 * callbacks must read this variable only when they are called.
 */
let store: ReturnType<typeof memoryStore>;
const asked: string[][] = [];

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  store = memoryStore();
  useHost({ storage: store, storeLater: undefined });
  game = await testConnection({}, { tables: tablesFrom(contents) });
  GameLanguage.init();
  ConfCommand.register();
  Listener.register();
  injectFaults();
  newRun();
  Object.assign(received, { finished: 0, messages: [] });
});

function newRun(): ConfProxy {
  const conf = new ConfProxy();
  GameFacade.getInstance().registerProxy(conf);
  return conf;
}

/** Applies the faults to successive table requests, and records which tables were requested. */
function injectFaults(...faults: Fault[]): void {
  asked.length = 0;
  game.server!.misbehave = ({ cmd, sub_cmd, args }) => {
    // Other requests pass without using up a fault. Each `conf` request takes the next one, and
    // once the list is empty `shift` returns undefined, so the server answers normally.
    if (cmd !== 'conf') return undefined;
    if (sub_cmd === 'get_batch_conf') asked.push((args as { file_names: string[] }).file_names);
    return faults.shift();
  };
}

function update(): void {
  // Cleared first, or the count of an earlier update would end the wait at once.
  received.finished = 0;
  notify('PRE_GAME_CONF');
  game.until(() => received.finished > 0);
}

test("downloads changed tables in the player's language and stores them for the next run", () => {
  update();
  expect(asked.flat().sort()).toEqual(['global/args', 'home/task_to_area', 'text/text_cn']);
  expect(getGeneralConfig('text/text')?.[100]).toBe('狗');

  newRun();
  expect(getGeneralConfig('global/args')?.FAMILY_MAX_NUM).toBe(9);
  game.server!.loadTables(tablesFrom({ ...contents, 'global/args': { FAMILY_MAX_NUM: 12 } }));
  injectFaults();
  update();
  expect(asked).toEqual([['global/args']]);
  expect(getGeneralConfig('global/args')?.FAMILY_MAX_NUM).toBe(12);
  // `asked` isn't cleared before this update, so a length of 1 means that it requested nothing.
  update();
  expect(asked.length).toBe(1);
});

test('a slow storage gets the tables over several frames', () => {
  const { wallTime } = clock;
  const frames = new Set<number>();
  let delay = 0;
  clock.wallTime = () => wallTime() + delay;
  const setItem = store.setItem.bind(store);
  store.setItem = (key, value) => {
    // Counts the frames in which tables are written, leaving out other keys such as digests. Each
    // write puts the clock 10 ms ahead, and the three tables end up in three frames.
    if (key in contents) frames.add(clock.frame);
    delay += 10;
    setItem(key, value);
  };
  update();
  expect([frames.size, received.finished]).toEqual([3, 1]);
});

// The request for the digests takes the first fault. To lose the tables instead, a row spends that
// fault on a delay of 1 ms and loses the second reply.
test.each<[string, Fault[]]>([
  ['the list of digests is lost', [{ kind: 'loseReply' }]],
  ['the tables are lost', [{ kind: 'delayReply', ms: 1 }, { kind: 'loseReply' }]],
  ['the line drops twice', [{ kind: 'cutAfter' }, { kind: 'cutBefore' }]],
  ['the server refuses', [{ kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } }]],
])('an update still finishes when %s', (_, faults) => {
  injectFaults(...faults);
  update();
  expect([getGeneralConfig('global/args')?.FAMILY_MAX_NUM, received]).toEqual([
    9,
    { finished: 1, messages: [] },
  ]);
});

test('offers a retry button when the server never responds', () => {
  const start = clock.now;
  game.server!.misbehave = ({ cmd }) => (cmd === 'conf' ? { kind: 'loseReply' } : undefined);
  notify('PRE_GAME_CONF');
  game.until(() => received.messages.length > 0);
  expect(clock.now - start).toBeLessThan(40_000);
  injectFaults();
  received.finished = 0;
  received.messages.pop()!();
  game.until(() => received.finished > 0);
});

// Table and digest are needed together: a table that is intact but has no digest is fetched again
// too.
test.each([
  ['lost', () => store.removeItem('global/args')],
  ['half written', () => store.setItem('global/args', '{"FAMILY_MAX_')],
  ['emptied', () => store.setItem('global/args', '{}')],
  ['without its digest', () => store.removeItem('global/args@md5')],
])('a stored table that is %s is fetched again, and nothing else', (_, damage) => {
  update();
  damage();
  newRun();
  injectFaults();
  update();
  expect([asked, getGeneralConfig('global/args')?.FAMILY_MAX_NUM]).toEqual([[['global/args']], 9]);
});

test('downloads a table again that is lost while the game runs', () => {
  update();
  store.removeItem('global/args');
  expect(getGeneralConfig('global/args')).toBeUndefined();
  game.advance(100);
  expect(getGeneralConfig('global/args')?.FAMILY_MAX_NUM).toBe(9);
});

test('a full storage only causes another download', () => {
  update();
  game.server!.loadTables(tablesFrom({ ...contents, 'global/args': { FAMILY_MAX_NUM: 12 } }));
  const setItem = store.setItem;
  store.setItem = (key, value) => {
    // Storing fails for this table alone, and goes on failing in the next run. The new value 12
    // can still be read in this run, but the next one has to request the table once more.
    if (key === 'global/args') throw new Error('full');
    setItem(key, value);
  };
  update();
  ConfProxy.getCurConfProxy()!.minConfigTable();
  expect(getGeneralConfig('global/args')?.FAMILY_MAX_NUM).toBe(12);

  newRun();
  injectFaults();
  update();
  expect(asked).toEqual([['global/args']]);
});

test('channels that store nothing fetch everything once a run', () => {
  channel().confType = GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  // The digests use up the delay and the first reply with tables is lost, hence 2 requests. The
  // second update adds none, and after `reset` a single batch makes it 3.
  injectFaults({ kind: 'delayReply', ms: 1 }, { kind: 'loseReply' });
  update();
  const requests = asked.length;
  update();
  expect([requests, asked.length]).toEqual([2, 2]);
  ConfProxy.getCurConfProxy()!.reset();
  update();
  expect(asked.length).toBe(3);
});

test('keeps CDN tables in memory, and prompts the player when loading fails', () => {
  channel().confType = GAME_CONF_TYPE.CDN_CONF;
  const files = Object.fromEntries(
    Object.entries(contents).map(([name, table]) => [`confs/${name}.json`, JSON.stringify(table)]),
  );
  // The host reads this flag at each load, so setting it to true is enough for the retry to
  // succeed.
  let online = false;
  useHost(headlessFiles((url) => (online ? files[url.replace(/^\//, '')] : undefined)));
  notify('PRE_GAME_CONF');
  game.until(() => received.messages.length > 0);
  online = true;
  received.finished = 0;
  received.messages.pop()!();
  game.until(() => received.finished > 0);
  ConfProxy.getCurConfProxy()!.minConfigTable();
  expect([getGeneralConfig('global/args')?.FAMILY_MAX_NUM, store.getItem('global/args')]).toEqual([9, null]);
});

test('a low-end device downloads one table at a time, largest first, and stores it compressed', () => {
  ConfProxy.PerformanceLevelLow = true;
  // The flag is set only while the proxy is created, and the later update still works in low-end
  // mode. Clearing it keeps it from the proxies of other tests.
  newRun();
  ConfProxy.PerformanceLevelLow = undefined;
  update();
  expect(asked).toEqual([['home/task_to_area'], ['global/args'], ['text/text_cn']]);
  expect(LocalStorageMgr.getJSON('global/args')).toMatch(/^H4sI/);
  expect(getGeneralConfig('global/args')?.FAMILY_MAX_NUM).toBe(9);
});

// `b`, `c` and `f` add up to 465,000; with `e` they would reach 505,000, so `e` goes with `d`. `a`
// has 600,000 and stays alone.
test('fills each batch with the largest and the smallest files', () => {
  const sizes = { a: 600_000, b: 300_000, c: 160_000, d: 100_000, e: 40_000, f: 5000, g: 500_000, h: 0 };
  const list = Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, { md5: name, size }]));
  expect(buildBatches(bySize(['a', 'b', 'c', 'd', 'e', 'f'], list))).toEqual([
    ['a'],
    ['b', 'c', 'f'],
    ['d', 'e'],
  ]);
  // A size of 0 doesn't make `h` a filler for `g`, and it comes ahead of `e` with its 40,000.
  expect(buildBatches(bySize(['g', 'h', 'e'], list))).toEqual([['g'], ['h', 'e']]);
});

function channel(): TestChannel {
  return sdkPlatform() as TestChannel;
}
