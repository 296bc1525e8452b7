/*
 * Tests strength regeneration, payments and reward tracks directly on a server whose clock is
 * moved by hand. Each test starts with a new server and player, so spending in one doesn't reach
 * the next. Time moves only through `strengthAfter`, which also reads the strength and thereby
 * regenerates it, so successive calls add up.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tablesFrom } from '../configuration/Tables';
import { features } from '../features';
import { GameServer } from '../GameServer';
import type { Session } from '../Session';
import type { PlayerState } from '../State';
import { amountOf, give, pay } from './inventory';
import { claimStep, trackStates } from './rewardTrack';

const MINUTE = 60_000;
let now: number;
let server: GameServer;
let player: PlayerState;
beforeEach(() => {
  now = 1_000_000 * MINUTE;
  const tables = tablesFrom({ 'buff/vip_ap_rate_buff': { 2: { iPercent: 25 } } });
  // `after` does nothing, so scheduled work can't interfere with the moved clock.
  server = new GameServer({ features, tables, time: { now: () => now, after: () => {} } });
  player = server.state.addPlayer({ user_id: 'rex', strength: 40, diamond_cnt: 5, coin: 10 });
});
const strengthAfter = (minutes: number) => {
  now += minutes * MINUTE;
  return amountOf(server, player, T.STRENGTH);
};

test('strength regenerates up to its limit, counted from when it is spent', () => {
  expect(strengthAfter(600)).toBe(40);
  pay(server, player, [{ type: T.STRENGTH, amount: 12 }]);
  // A point takes 5 minutes: 4 give nothing, the fifth makes 29, and 600 more stop at the limit of
  // 30.
  expect([strengthAfter(4), strengthAfter(1), strengthAfter(600)]).toEqual([28, 29, 30]);
  pay(server, player, [{ type: T.STRENGTH, amount: 10 }]);
  Object.assign(player, { vip_end_time: now / 1000 + 3600, month_card_lv: 2 });
  // At 25 percent more, a point takes 300 * 100 / 125 = 240 seconds, so 4 minutes are now enough.
  expect([strengthAfter(4), strengthAfter(4)]).toEqual([21, 22]);
});

test('a payment is refused as a whole when the total of a currency is short', () => {
  const cost =
    (...costs: [type: number, amount: number][]) =>
    () =>
      pay(
        server,
        player,
        costs.map(([type, amount]) => ({ type, amount })),
      );
  expect(cost([T.COIN, 11])).toThrow('100029');
  expect(cost([T.COIN, 5], [T.KEY, 1])).toThrow();
  // All diamond types share `diamond_cnt`, so 3 + 3 exceeds the 5 there, though each cost alone is
  // affordable.
  expect(cost([T.DIAMOND_ITEM_TYPE, 3], [T.FREE_DIAMOND_ITEM_TYPE, 3])).toThrow();
  expect([player.coin, player.diamond_cnt]).toEqual([10, 5]);
  give(server, player, [{ type: T.KEY, amount: 1 }]);
  cost([T.COIN, 5], [T.KEY, 1], [T.PAID_DIAMOND_ITEM_TYPE, 5])();
  expect([player.coin, player.diamond_cnt, player.bag[T.KEY]]).toEqual([5, 0, 0]);
});

test('a step of a reward track is claimed once, when it is reached', () => {
  const track = {
    steps: [10, 20, 30].map((needed) => ({ needed, reward: [{ type: T.COIN, amount: needed }] })),
    count: 20,
    claimed: [],
  };
  const claim = (step: number) => () => claimStep({ server, player } as Session, track, step);
  expect(claim(1)()).toEqual([{ type: T.COIN, amount: 20 }]);
  // Step 1 is already claimed, step 2 needs 30 while the count is 20, and index 3 is past the last
  // step.
  for (const step of [1, 2, 3]) expect(claim(step)).toThrow();
  expect({ states: trackStates(track), coins: player.coin }).toEqual({ states: [1, 2, 0], coins: 30 });
});
