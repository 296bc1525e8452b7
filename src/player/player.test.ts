/*
 * Runs the player feature against a test server: the tests send notifications or call the records
 * directly, move the clock, and check the records and the notifications heard. Each test starts
 * with a new connection for a player with 12 stars, 300 coins and two keys. Order matters:
 * recording must begin before the action that notifies, and a fault must be set before the request
 * that it should hit.
 */
import { beforeEach, expect, test } from 'vitest';
import { BUFF } from '#config/BUFF';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock, Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk } from '#platform/sdkPlatform';
import { installFeatures } from '#scene/Feature';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { type Fault, inTurn } from '#server/faults';
import { give } from '#server/player/inventory';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testConnection } from '#testing/testConnection';
import { playerFeature } from './feature';
import { PlayerProxy } from './PlayerProxy';

installFeatures([playerFeature]);

const DAY = 86_400;
/**
 * Looked up on each call, because changing the player changes the result. A test that keeps the
 * result in a variable keeps the earlier player's data.
 */
const me = () => PlayerProxy.getCurPlayerProxy();
const seconds = () => Now() / 1000;

let game: TestGame;
beforeEach(async () => {
  game = await testConnection({ name: 'Ann', star: 12, coin: 300, bag: { [T.KEY]: 2 } });
});

test('a login loads the record, the bag, the pets and the achievements', () => {
  const heard = recordNotifications(
    ...([
      'LOGIN_GET_USER_INFO_RET',
      'UPDATE_BAG_DATA',
      'PET_DATA_CHANGE_NOTIFY',
      'UPDATE_ACHIEVE_DATA',
    ] as const),
  );
  notify('FIRST_GET_USER_INFO');
  notify('REQ_GET_BAG');
  notify('REQ_GET_PET');
  notify('REQ_GET_ACHIEVE');
  game.until(() => heard.length === 4);
  const { nickname, star, bag } = me();
  expect([nickname, star, bag.coin, bag.getItemAmount(T.KEY)]).toEqual(['Ann', 12, 300, 2]);
});

test('a new player inherits no data, timers or late responses from the previous one', async () => {
  const ann = me();
  ann.vip.updateVipData(seconds() + 60, 2);
  ann.messages.doPushMsg('sys', { type: 'home_task_chat' });
  ann.updateBlockUsers('eve', true);
  ann.throwCost.strengthCostTimes = 2;
  // Leaves a request under way when the player changes. Its response must not give Bob Ann's 300
  // coins.
  notify('REQ_SYNC_BASIC_INFO');
  setPlayer('bob');
  const heard = recordNotifications('UPDATE_COIN', 'UPDATE_VIP_INFO', 'PUSH_MESSAGE_COME');
  // Two minutes also outlast Ann's 60-second card, so a leftover expiry timer would be heard.
  game.advance(120_000);
  const { vip, bag, throwCost } = me();
  expect([heard, me().isUserBlock('eve'), vip.monthVIPLevel, bag.coin]).toEqual([[], false, 0, 0]);
  // The device remembers what each player's throws cost.
  expect(throwCost.strengthCostTimes).toBe(1);
  setPlayer(game.userId);
  expect(me().throwCost.strengthCostTimes).toBe(2);
});

test('a card expires, even months later', () => {
  const heard = recordNotifications('UPDATE_VIP_INFO', 'UPDATE_BREED_VIP_INFO');
  const { vip } = me();
  vip.updateVipData(seconds() + 5, 1);
  // Replaces the end date 5 seconds away. The first date must not end the card any more.
  vip.updateVipData(seconds() + 60 * DAY, 3);
  vip.buffs = [{ buff: BUFF.BUFF_VIP_AD_FREE, expire_date: seconds() + 60 * DAY }];
  vip.updateBreedVipData(seconds() + 30 * DAY);
  vip.updateBreedVipData(seconds() + 31 * DAY);
  const breeder = (toVip: boolean) => ['UPDATE_BREED_VIP_INFO', { toVip, userId: game.userId }];
  // The first breeder card reports true, and its extension from 30 to 31 days reports false.
  expect(heard.splice(0)).toEqual([breeder(true), breeder(false)]);

  // The device sleeps: one frame, many days. Its timers may have stood still meanwhile.
  game.skip(40 * DAY * 1000);
  // Day 40 is past the breeder card's 31 days but not the monthly card's 60, so just one of them
  // ends.
  clock.tick(1000);
  expect([heard.splice(0), me().hasBuff(BUFF.BUFF_VIP_AD_FREE), me().monthVIPLevel]).toEqual([
    ...[[breeder(false)], true, 3],
  ]);
  // Now it is day 61, and the monthly card and its ad-free buff have ended as well.
  clock.tick(21 * DAY * 1000);
  expect([heard, me().hasBuff(BUFF.BUFF_VIP_AD_FREE), me().monthVIPLevel]).toEqual([
    [['UPDATE_VIP_INFO', game.userId]],
    ...[false, 0],
  ]);
});

test('amounts settle on the server’s figures despite connection failures', () => {
  const { bag } = me();
  const kinds = ['loseReply', 'cutAfter', 'cutBefore', 'loseRequest', 'garbleReply'] as const;
  for (const kind of kinds) {
    const fault = inTurn({ kind });
    game.server!.misbehave = (frame) => {
      const failure = frame.sub_cmd === 'sync_prop' ? fault(frame) : undefined;
      // By the next attempt, the first response is out of date.
      if (failure) clock.once(50, {}, () => give(game.server!, game.player, [{ type: T.COIN, amount: 50 }]));
      return failure;
    };
    notify('REQ_SYNC_PROP', [T.COIN, T.KEY]);
    notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE]);
    game.advance(100);
    game.until(() => bag.coin === game.player.coin && bag.getItemAmount(T.KEY) === 2);
    game.advance(1000);
  }
  // Each of the five kinds fails once and adds 50 coins: 300 + 5 × 50 = 550.
  expect(bag.coin).toBe(550);
});

test('amounts whose sync is refused are loaded in another way', () => {
  const { bag } = me();
  // The server's handler reads this variable for each request, so assigning it later moves the
  // refusal to another command.
  let refused = 'sync_basic_info';
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === refused ? { kind: 'refuse' } : undefined);
  give(
    game.server!,
    game.player,
    [T.COIN, T.KEY].map((type) => ({ type, amount: 1 })),
  );
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(1000);
  expect(bag.coin).toBe(301);
  refused = 'sync_prop';
  notify('REQ_SYNC_PROP', [T.KEY]);
  game.advance(1000);
  expect(bag.getItemAmount(T.KEY)).toBe(3);
});

test('data requested during a disconnect is loaded after reconnecting', () => {
  const { bag } = me();
  notify('REQ_SYNC_PROP', [T.COIN, T.KEY]);
  game.until(() => bag.coin === 300);
  game.connection.disconnect();
  give(
    game.server!,
    game.player,
    [T.COIN, T.KEY].map((type) => ({ type, amount: 1 })),
  );
  // The test sends no request of its own after the disconnect, so the new amounts must arrive
  // without one.
  game.until(() => bag.coin === 301 && bag.getItemAmount(T.KEY) === 3);
});

test.each([
  ['its response is lost', { kind: 'loseReply' }, false],
  ['the connection breaks', { kind: 'cutAfter' }, false],
  ['its page has closed', undefined, true],
] as const)('the amounts are reloaded after a request when %s', (_, fault, closes) => {
  const { bag } = me();
  // The server's new bag has no keys. Starting with two shows that an item missing from a reload
  // drops to zero.
  bag.syncProp([{ type: T.KEY, amount: 2 }]);
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd !== 'get_block_users') return undefined;
    // The amounts change while the server handles the request, so the player's copy is out of date
    // even though the request itself asked for something else.
    Object.assign(game.player, { coin: 40, star: 13, inspiration: 7, bag: { [T.FURNITURE_TICKET]: 1 } });
    return fault;
  };
  const page = new Node();
  GameMessageMgr.ask('social/get_block_users', {}, undefined, { page, needReSend: false });
  if (closes) page.destroy();
  game.advance(13_000);
  expect([bag.coin, bag.star, bag.furnitureTicket, bag.getItemAmount(T.KEY)]).toEqual([40, 13, 1, 0]);
  expect(bag.inspiration).toBe(7);
});

test.each<[string, Fault, number]>([
  // Retried once.
  ['denied', { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } }, 2],
  // One request, retried after 2, 4, 8, 16 and 32 seconds.
  ['never answered', { kind: 'loseReply' }, 6],
])('a reload that is %s does not start further reloads', (_, fault, attempts) => {
  let asked = 0;
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd !== 'get_bag') return undefined;
    asked++;
    return fault;
  };
  notify('RESULT_MISSED');
  // The five waits add up to 62 seconds, which leaves time for a further reload to show up in the
  // count.
  game.advance(120_000);
  expect(asked).toBe(attempts);
});

test('the same amounts are requested at most once in half a second', () => {
  const asked: unknown[] = [];
  // `void` makes the handler return undefined, so requests are recorded without causing a fault.
  game.server!.misbehave = ({ sub_cmd, args }) => void (sub_cmd === 'sync_prop' && asked.push(args));
  const ask = (after: number, ...types: number[]) => {
    game.advance(after);
    notify('REQ_SYNC_PROP', types);
  };
  ask(600, T.COIN);
  // Dropped, as the same list was requested 300 ms ago.
  ask(300, T.COIN);
  ask(0, T.COIN, T.STAR);
  // Sent, because the same types in another order count as a different list.
  ask(0, T.STAR, T.COIN);
  // Sent, because 600 ms have passed since the first request for coins alone. The dropped one did
  // not restart the wait.
  ask(300, T.COIN);
  game.advance(100);
  expect(asked).toEqual(
    [[T.COIN], [T.COIN, T.STAR], [T.STAR, T.COIN], [T.COIN]].map((prop_type) => ({ prop_type })),
  );
});

test('the server shows and hides entries; some channels have none of them', () => {
  const { views } = me();
  views.updateViewData({ [VIEW_TYPE.ADDAPP]: { visible: 1 }, [VIEW_TYPE.CAT]: { visible: 0 } });
  const seen = () =>
    [VIEW_TYPE.ADDAPP, VIEW_TYPE.CAT, VIEW_TYPE.RANK].map((view) => [
      views.viewShouldShow(view),
      views.viewShouldHide(view),
    ]);
  // The server said nothing about the last entry, so it is neither forced to show nor forced to
  // hide.
  expect(seen()).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
  set_cur_sdk(SDK_TYPE.SDK_FACEBOOK);
  expect(seen()[0]).toEqual([false, false]);
  // The channel is shared by the whole program, so it is put back for the tests that follow.
  set_cur_sdk(SDK_TYPE.SDK_NULL);
});

test('an avatar frame is valid until it expires', () => {
  const player = me();
  player.updateAvatar('501', 3, seconds() + 10);
  expect([player.avatar(), player.avatarExtParam()]).toEqual(['501', 3]);
  // One millisecond past the end, `avatar` is empty while `realAvatar` still gives the stored
  // frame.
  clock.tick(10_001);
  expect([player.avatar(), player.realAvatar()]).toEqual(['', '501']);
});

test('a completed achievement turns on the badges that listen for it', () => {
  notify('REGISTER_STREAM');
  const { badges } = me();
  // Only `cat` listens for achievement 7. `dog` has no list of listeners, which must cause neither
  // an error nor a badge.
  Object.assign(badges.redPointsData, { cat: { status: 0, achieve_listener: [7] }, dog: { status: 0 } });
  const heard = recordNotifications('SHOW_COMMON_RED_POINT', 'FINISHED_ONE_ACHIEVE');
  // The push is sent only once the server has the player on the `common` stream. Registering takes
  // time, so the test waits for it.
  game.until(() => game.server!.sessionsOf(game.userId)[0]?.streams.has('common') === true);
  game.server!.push(game.userId, 'achieve/dyn_achieve', { achieve_list: [7] });
  game.until(() => heard.length === 2);
  expect(heard).toEqual([
    ['SHOW_COMMON_RED_POINT', 'cat'],
    ['FINISHED_ONE_ACHIEVE', { achieve_id: 7 }],
  ]);
  expect([badges.redPointsData.cat?.status, badges.finishedAchieveData]).toEqual([1, [7]]);
});
