/*
 * Follows badges from a notification through the request and the server's reply or push to the
 * stored record that `isBadgeOn` reads. All tests share one game, so coins, records and the clock
 * carry over from one to the next. The badges in `feature` are made up for the tests, which steer
 * them by coins and time.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { reqSubTaskCoin } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import { device, Node } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#server/Feature';
import { DAY, dayOf } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { bindBadge, isBadgeOn } from './bindBadge';
import { familyBadge } from './familyBadge';
import { homeBadge } from './homeBadge';
import { storeBadge } from './requests';

const feature: Feature = {
  badges: {
    rich: ({ player }) => player.coin > 5000,
    never: () => false,
    // On when the badge was last seen on an earlier day than the server's today.
    daily: ({ server }, seen) => dayOf(seen) < dayOf(server.time.now()),
    timed: () => ({ status: 0, recheck_time: 30 }),
  },
};

let game: TestGame;
let requested: string[][] = [];

beforeAll(async () => {
  game = await testGame({ star: 60, coin: 200 }, { features: [feature] });
  game.advance(2000);
  // Only listens: returning undefined leaves the server's behaviour as it is.
  game.server!.misbehave = ({ sub_cmd, args }) => {
    if (sub_cmd === 'multi_get_red_point') requested.push((args as { type_list: string[] }).type_list);
    return undefined;
  };
});
// Also restores the device flag if a test fails while it is set.
afterEach(() => {
  requested = [];
  device.isPerformanceLevelLow = false;
});

test('the badges of one frame are requested together, and a node follows what the server pushes later', () => {
  const dot = new Node();
  bindBadge(dot, 'never', 'rich', 'unknown');
  // `never` is already waiting from `bindBadge`; the set keeps it once and in its first place.
  notify('PULL_RED_POINT_DATA', 'never');
  game.advance(300);
  expect([requested, dot.visible]).toEqual([[['never', 'rich', 'unknown']], false]);

  game.player.coin = 9000;
  // An unrelated request, which gives the server occasion to push `rich`. The count of badge
  // requests stays at 1, so the new status didn't come from a reply.
  game.ask('ad/get_refuse_cnt', {});
  game.advance(300);
  expect([requested.length, dot.visible]).toEqual([1, true]);
  dot.destroy();
});

test('a badge that was seen is off until its rule turns it on again, but low-end devices report nothing', () => {
  const after = (name: 'CHECK_COMMON_RED_POINT' | 'CANCEL_RED_POINT' | 'PULL_RED_POINT_DATA') => {
    notify(name, 'daily');
    game.advance(300);
    return isBadgeOn('daily');
  };
  expect([after('CHECK_COMMON_RED_POINT'), after('CANCEL_RED_POINT')]).toEqual([true, false]);
  game.skip(DAY);
  expect(after('PULL_RED_POINT_DATA')).toBe(true);
  device.isPerformanceLevelLow = true;
  // The flag is set only around this call. The server never hears that the badge was seen, so the
  // next pull still finds it on.
  notify('CANCEL_RED_POINT', 'daily');
  device.isPerformanceLevelLow = false;
  expect(after('PULL_RED_POINT_DATA')).toBe(true);
});

test('every check restarts the full time until a badge is requested again', () => {
  const requestsAfter = (ms: number) => {
    game.advance(ms);
    return requested.flat().filter((key) => key === 'timed').length;
  };
  notify('CHECK_COMMON_RED_POINT', 'timed');
  game.advance(20_000);
  notify('CHECK_COMMON_RED_POINT', 'timed');
  // The check after 20 seconds starts the 30 seconds anew. At 49 seconds there is only the first
  // request, and at 51 the recheck has added the second. Without the restart it would have come at
  // about 30.
  expect([requestsAfter(29_000), requestsAfter(2000)]).toEqual([1, 2]);
});

test("the client's check replaces the status of the family badge", () => {
  storeBadge('home_family', { status: 0, cur_data: { can_family_pk: true } });
  // The stored status was 0; the client's check has turned it into 1, because the family is
  // fighting and the tab hasn't been opened.
  expect(isBadgeOn('home_family')).toBe(true);
  familyBadge().has_gone_to_family_pk = true;
  notify('CHECK_COMMON_RED_POINT', 'home_family');
  expect(isBadgeOn('home_family')).toBe(false);
});

test('messages are counted only once the counter has been set', () => {
  const shown = recordNotifications('SHOW_MSG_RED');
  // An empty string counts as unset and stays as it is, while '0' is a non-empty string and so
  // rises to '1'.
  const counts = ['', '0'].map((count) => {
    LocalStorageMgr.setUserItem('unreadMsgNum', count);
    notify('UPDATE_MSG_RED');
    return LocalStorageMgr.getUserItem('unreadMsgNum') || '';
  });
  expect([counts, shown.length]).toEqual([['', '1'], 1]);
});

test('the home button has a badge when the coins exceed the cheapest open step, or no step is open', () => {
  const [cheap, dear] = ['1010101', '1010102'];
  const cost = Number(reqSubTaskCoin(cheap)!.split(':')[1]);
  const badgeWith = (coin: number, steps: Record<string, number>) => {
    // Changes the coins in the client's bag, which `updateHomeRed` reads, and not those on the
    // server.
    PlayerProxy.getCurPlayerProxy().bag.updateCoin(coin);
    const entries = Object.entries(steps).map(([id, finished]) => [id, { finished }]);
    notify('UPDATE_HOME_RED', { sub_task_info: Object.fromEntries(entries) });
    return homeBadge().isOn;
  };
  // Coins equal to the cost aren't enough, as the comparison is strict. With the only step
  // finished the badge is on even without coins. A step without a cost gets the price NaN, which
  // no amount exceeds.
  expect([
    badgeWith(cost, { [dear]: 0, [cheap]: 0 }),
    badgeWith(cost + 1, { [dear]: 0, [cheap]: 0 }),
    badgeWith(0, { [cheap]: 1 }),
    badgeWith(1e9, { withoutCost: 0 }),
  ]).toEqual([false, true, true, false]);
});

test('badges catch up after a reconnect', () => {
  game.player.coin = 9000;
  notify('PULL_RED_POINT_DATA', 'rich');
  game.until(() => isBadgeOn('rich'));
  game.player.coin = 0;
  // The client still holds `rich` as on; reconnecting makes it request all known badges again.
  GameConnection.getInstance().reconnect(0, 'test');
  game.advance(5000);
  expect(isBadgeOn('rich')).toBe(false);
});

test('a late reply takes back no badge that has been pushed meanwhile', () => {
  game.player.coin = 9000;
  // Replaces the hook from `beforeAll`, so `requested` is no longer filled from here on.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'multi_get_red_point' ? { kind: 'delayReply', ms: 1500 } : undefined;
  notify('PULL_RED_POINT_DATA', 'rich');
  game.advance(500);
  game.player.coin = 0;
  game.ask('ad/get_refuse_cnt', {});
  // The push comes about 500 ms after the request and the reply about 1500 ms after it. The push
  // is later than `sentAt`, so the reply's record for `rich` is dropped.
  game.advance(3000);
  expect(isBadgeOn('rich')).toBe(false);
});
