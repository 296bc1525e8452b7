/*
 * Tests the player's requests against a test server whose replies can be delayed, lost or
 * repeated. Each test starts with a new game, sends requests directly or through notifications,
 * and moves the time on by hand. Writing to `game.player` changes the server's record, whereas
 * `me()` reads what the client has taken from replies, so the two can differ until a request
 * brings them together. The commands are registered once for all tests.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { inTurn } from '#server/faults';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testConnection } from '#testing/testConnection';
import { sendGetProp } from '../buffs/requests';
import { UserBuffCommand } from '../buffs/UserBuffCommand';
import { UserBuffMgr } from '../buffs/UserBuffMgr';
import { PlayerCommand } from '../PlayerCommand';
import { PlayerProxy } from '../PlayerProxy';
import { GameTimeLoopCommand } from '../time/GameTimeLoopCommand';
import { sendReqDesktopGuideReward, sendReqGetAddAppReward, sendReqGetOfflineProfit } from './claims';
import { sendReqUseItems, sendUseSingleItem, sendUseSuperRegbag } from './items';
import { requestFresh } from './requestFresh';

GameTimeLoopCommand.register();
PlayerCommand.register();
UserBuffCommand.register();

/**
 * Each key brings 100 coins, so the coin total shows how many uses the server really carried out.
 */
const itemUses = { [T.KEY]: () => ({ reward: [{ type: T.COIN, amount: 100 }] }) };

const HOUR = 3600;
let game: TestGame;
beforeEach(async () => {
  game = await testConnection(
    { star: 12, coin: 0, bag: { [T.KEY]: 3, [T.AD_COIN]: 1 } },
    { features: [{ itemUses }] },
  );
});
const me = () => PlayerProxy.getCurPlayerProxy();

test('an item is used exactly once despite connection failures', () => {
  const heard = recordNotifications('RESPONSE_USE_ITEM');
  for (const kind of ['cutAfter', 'loseReply', 'repeatRequest'] as const) {
    const fault = inTurn({ kind });
    game.server!.misbehave = (frame) => (frame.sub_cmd === 'use_item' ? fault(frame) : undefined);
    sendReqUseItems([{ type: T.KEY, amount: 1 }]);
    game.until(() => heard.length > 0);
    // The extra second gives a second response time to arrive. It would make `heard` longer than
    // the single entry expected next.
    game.advance(1000);
    expect(heard.splice(0)).toMatchObject([
      ['RESPONSE_USE_ITEM', { reward: [{ type: T.COIN, amount: 100 }] }],
    ]);
  }
  // Three rounds with one key each take the bag from 3 keys to 0 and bring 3 × 100 coins. These
  // are the server's own numbers, so they would also reveal a repeated use that the client never
  // heard of.
  expect([game.player.bag[T.KEY], game.player.coin]).toEqual([0, 300]);
});

test('a failed use is reported to its listeners', () => {
  const heard = recordNotifications(
    ...(['RESPONSE_USE_ITEM', 'RESPONSE_USE_WRONG_ITEM', 'RESPONSE_USE_SINGLE_ITEM'] as const),
    ...(['USE_SUPER_RED_BAG_ITEM_RET', 'SHOW_TIPS', 'REQ_SYNC_PROP'] as const),
  );
  // The bag holds only 3 keys, so this is refused. A key is no event coin, hence no notification
  // for it in the expected list.
  sendReqUseItems([{ type: T.KEY, amount: 9 }]);
  // The bag has an AD_COIN but no SHARE_COIN, and the list is refused as a whole.
  sendReqUseItems([
    { type: T.AD_COIN, amount: 1 },
    { type: T.SHARE_COIN, amount: 1 },
  ]);
  sendUseSingleItem(T.GROUP_RED_BAG);
  sendUseSuperRegbag();
  notify('DISCARD_ITEM', [{ type: T.KEY, amount: 2 }]);
  // The first discard leaves 1 key, so this one is refused. It adds neither a tip nor a sync: the
  // one SHOW_TIPS below belongs to the super red bag.
  notify('DISCARD_ITEM', [{ type: T.KEY, amount: 2 }]);
  game.advance(200);
  expect(heard).toMatchObject([
    ['RESPONSE_USE_WRONG_ITEM', { item_list: [{ type: T.AD_COIN }, { type: T.SHARE_COIN }] }],
    ['RESPONSE_USE_SINGLE_ITEM', { type: T.GROUP_RED_BAG }],
    ['USE_SUPER_RED_BAG_ITEM_RET'],
    ['SHOW_TIPS', {}],
    ['REQ_SYNC_PROP', [T.KEY]],
  ]);
  expect(game.player.bag[T.KEY]).toBe(1);
});

test('a late response never replaces a newer one', () => {
  const fault = inTurn({ kind: 'delayReply', ms: 2000 });
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'get_bag' ? fault(frame) : undefined);
  const keys: unknown[] = [];
  const load = () =>
    requestFresh('bag/get_bag', {}, ({ item_list }) =>
      keys.push(item_list.find(({ type }) => type === T.KEY)?.amount),
    );
  load();
  game.advance(500);
  game.player.bag[T.KEY] = 4;
  load();
  game.advance(3000);
  // The second request is answered first, with 4 keys. The delayed reply to the first then has a
  // lower number than the latest one answered, so it is dropped and the data requested anew, which
  // delivers 4 again. The old amount of 3 never appears.
  expect(keys).toEqual([4, 4]);
});

test('a late response never takes back an amount that another request has brought', () => {
  const fault = inTurn({ kind: 'delayReply', ms: 1000 });
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'get_bag' ? fault(frame) : undefined);
  notify('REQ_GET_BAG');
  game.advance(300);
  game.player.bag[T.KEY] = 4;
  notify('REQ_SYNC_PROP', [T.KEY]);
  game.advance(1000);
  // The bag was requested while the server had 3 keys, but its reply comes after that of the sync.
  // Both requests tell amounts and are numbered under one topic, so the older reply is dropped
  // although it answers a different request.
  expect(me().bag.getItemAmount(T.KEY)).toBe(4);
});

test('data that keeps changing while it loads is requested at growing intervals, and delivered once', () => {
  const [asked, taken] = [vi.fn(), vi.fn()];
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd !== 'get_buffs') return undefined;
    asked();
    return { kind: 'delayReply', ms: 500 };
  };
  requestFresh('user/get_buffs', {}, taken);
  for (let i = 0; i < 200; i++) {
    // A change every 100 ms makes each reply, 500 ms late, out of date by the time it arrives.
    GameMessageMgr.ask('user/edit_gender', { gender: 1 });
    game.advance(100);
  }
  const before = [asked.mock.calls.length, taken.mock.calls.length];
  game.advance(30_000);
  // The requests go out at roughly 0, 0.5, 5 and 13.5 seconds: the first retry is immediate, the
  // next ones wait 4 and 8 seconds. That makes 4 within the 20 seconds of changes, with nothing
  // delivered. The fifth follows a pause of 16 seconds, when the changes have ended, and its reply
  // is the one taken.
  expect([before, taken.mock.calls.length]).toEqual([[4, 0], 1]);
});

test('strength regenerates point by point, and the countdown stops with the last', () => {
  game.player.strength = 28;
  const { bag } = me();
  const heard = recordNotifications('UPDATE_OR_START_STRENGTH_LOOP', 'STOP_STRENGTH_LOOP');
  notify('USER_STRENGTH_INFO');
  const seen = [28, 29, 30].map((strength) => {
    game.until(() => bag.strength === strength);
    // After 299 seconds the next point hasn't come yet, so each value is seen unchanged.
    game.advance(299_000);
    return [bag.strength, heard.length];
  });
  expect(seen).toEqual([
    [28, 1],
    [29, 2],
    [30, 3],
  ]);
  game.advance(600_000);
  expect([game.player.strength, heard.length, heard.at(-1)]).toEqual([30, 3, ['STOP_STRENGTH_LOOP']]);
});

test('steps of entering the home end, whatever their reward', () => {
  const heard = recordNotifications('SHOW_OFFLINE_PROFIT', 'SHOW_MSG', 'COMMON_GET_AWARD');
  const ended: string[] = [];
  const enter = () => {
    sendReqGetOfflineProfit(() => ended.push('offline'));
    sendReqGetAddAppReward(() => ended.push('app'));
    sendReqDesktopGuideReward(() => ended.push('desktop'));
    game.advance(200);
  };
  game.player.offline_coin = 700;
  enter();
  // Of the three steps only 'app' has ended. The others have a reward to show, and their callbacks
  // haven't been called by now.
  expect([heard.map(([name]) => name), ended.splice(0)]).toEqual([
    ...[['SHOW_OFFLINE_PROFIT', 'SHOW_MSG', 'COMMON_GET_AWARD'], ['app']],
  ]);
  expect(heard[0]![1]).toMatchObject({ coin: 700, petName: '' });
  const before = game.player.coin;
  notify('REQ_CLAIM_OFFLINE_PROFIT', { video: 1 });
  // Claiming with `video: 1` pays double: 2 × 700 coins.
  game.until(() => me().bag.coin === before + 1400);
  enter();
  // On the second entry no reward is left, so `heard` stays at 3 and all three steps end.
  expect([heard.length, ended]).toEqual([3, ['offline', 'app', 'desktop']]);
});

test('buffs apply until they expire, and change the values that the server returns', () => {
  // Buffs expire at a time in seconds, while `Now()` counts milliseconds.
  const now = Math.floor(Now() / 1000);
  game.player.timed_buffs = [
    { sub_id: 11010301, expire_date: now + 10 },
    { sub_id: 11010303, expire_date: now + HOUR },
  ];
  const heard = recordNotifications('UPDATE_ROTARY_CROWN_GAIN');
  const has = () => ['11010301', '11010302', '11010303'].map((id) => UserBuffMgr.getInstance().has_buff(id));
  const gain = () => {
    notify('GET_USER_BUFF_DATA');
    sendGetProp('rotary_crown_gain');
    game.until(() => heard.length > 0);
    return (heard.splice(0)[0]![1] as { prop_val: number }).prop_val;
  };
  // `gain()` must come first, since it loads the buffs that `has()` looks at.
  expect([gain(), has()]).toEqual([10, [true, false, true]]);
  game.advance(10_000);
  // Here `has()` comes first, before anything is loaded again: the client itself must notice that
  // the buff of 10 seconds has expired.
  expect([has(), gain()]).toEqual([[false, false, true], 3]);
});

test('a high leaderboard rank gives perks, refreshed every hour', () => {
  // Two rivals have 50 stars and eight have 1. With 40 stars the player stands behind the two, and
  // with 99 ahead of them all.
  for (let i = 0; i < 10; i++) game.server!.state.addPlayer({ user_id: `rival${i}`, star: i < 2 ? 50 : 1 });
  game.player.star = 40;
  const heard = recordNotifications('SHOW_RANK_BUFF_VIEW');
  notify('QUERY_RANK_BUFF');
  game.advance(11_000);
  const none = { oidx: -1, nidx: -1 };
  expect(heard.splice(0)).toEqual([
    ['SHOW_RANK_BUFF_VIEW', { world_rank: { oidx: -1, nidx: 1 }, world_pet_rank: none }],
  ]);
  expect(UserBuffMgr.getInstance().has_buff('11010302')).toBe(true);
  game.player.star = 99;
  game.advance((HOUR + 311) * 1000);
  // The first change hasn't been seen: no scene is open.
  expect(heard).toEqual([
    ['SHOW_RANK_BUFF_VIEW', { world_rank: { oidx: -1, nidx: 0 }, world_pet_rank: none }],
  ]);
});

test('more stars can improve the rank', () => {
  game.server!.state.addPlayer({ user_id: 'rival', star: 20 });
  const heard = recordNotifications('SHOW_RANK_CHANGED_MSG');
  const { bag } = me();
  // Only the step from 13 to 21 passes the rival's 20 stars, so four syncs give one notification.
  for (const star of [12, 13, 21, 22]) {
    game.player.star = star;
    notify('REQ_SYNC_BASIC_INFO');
    game.until(() => bag.star === star);
    game.advance(200);
  }
  expect(heard).toEqual([['SHOW_RANK_CHANGED_MSG', { type: 'world_rank', rise: 1 }]]);
  notify('REQ_GET_RANK', { type: 'world_rank', begin: 0, end: 2 });
  game.until(() => me().ranks.rankData.world_rank !== undefined);
  expect(me().ranks.rankData.world_rank!.list[0]!.player_id).toBe(game.userId);
});

test('dogs earn for time away, not for time spent idle in the game', () => {
  // Four rounds of five idle minutes must earn nothing, while the single hour skipped later must
  // earn at least 300.
  for (let minute = 0; minute < 20; minute += 5) {
    game.skip(5 * 60_000);
    game.advance(16_000);
  }
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(200);
  expect(game.player.offline_coin).toBe(0);
  game.skip(HOUR * 1000);
  game.advance(16_000);
  expect(game.player.offline_coin).toBeGreaterThanOrEqual(300);
});
