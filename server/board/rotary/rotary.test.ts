/*
 * Plays the wheel through its requests and checks what strength it costs, what it pays and when a
 * commit is refused. Each test starts from a new game with 3 strength and no coins. A query has to
 * come first, since it provides the box that the helpers read; then time is skipped, and a commit
 * reports the knives thrown so far. A wheel is finished by a commit that holds as many knives as
 * the box asks for.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Box, Committed } from '#board/requests/wire';
import { KnifeHitType } from '#board/turn/enums';
import type { KnifeHitRecord } from '#board/turn/KnifeHitInfo';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { dayOf, SECOND } from '#server/time/days';
import { type TestGame, testConnection } from '#testing/testConnection';
import { crownsOf } from './hits';

let game: TestGame;
beforeEach(async () => {
  game = await testConnection({ strength: 3, coin: 0 });
});

const query = () => game.ask('rotary/query_box', { user_id: '' }) as Box;
const commit = (knife_list: KnifeHitRecord[], cost_times = 1) =>
  game.ask('rotary/commit_box', { user_id: 'somebody', knife_list, cost_times }) as Committed;
/**
 * Needs a current box, so call it after a query. It reads the box anew on each call, so the places
 * belong to whichever wheel is current then.
 */
const places = () => crownsOf(game.server!, game.player.box!);
const plain = (count: number): KnifeHitRecord[] =>
  Array.from({ length: count }, (_, i) => ({ hit_type: KnifeHitType.NORMAL, hit_pos: [i] }));
const crowns = (): KnifeHitRecord[] =>
  places().map((place) => ({ hit_type: KnifeHitType.AWARD, hit_pos: [place] }));

test('a wheel is charged once and rewarded once', () => {
  const box = query();
  expect([box.use_tili, box.cost_times, box.itemtype_list.length]).toEqual([0, 0, places().length]);
  expect(commit([])).toMatchObject({ state: 0, use_tili: 0 });
  expect(commit(plain(2), 2)).toMatchObject({ state: 0, use_tili: 2, reward: [] });
  // A shorter list than the one before is accepted, but neither charges again nor replaces it: the
  // next query still shows two knives.
  expect(commit(plain(1))).toMatchObject({ state: 0, use_tili: 2 });
  expect(query()).toMatchObject({ type: box.type, knife_list: plain(2), use_tili: 2, cost_times: 2 });

  // Without this pause the full list would come too soon and be refused, as the next test shows.
  game.skip(2 * SECOND);
  const { reward } = commit(plain(box.knife));
  expect(reward).toEqual([{ type: T.COIN, amount: game.player.coin }]);
  // Repeating the finishing commit returns the same reward with state 1, and the coins checked
  // below show that it was paid once.
  expect(commit(plain(box.knife))).toEqual({ state: 1, reward, use_tili: 2 });
  expect(commit(plain(2))).toMatchObject({ state: 2 });
  expect([game.player.strength, game.player.coin]).toEqual([1, reward[0]!.amount]);
  expect(query()).toMatchObject({ knife_list: [], use_tili: 0 });
  // The first wheel took 2 of the 3 strength, so the 1 left can't pay for a wheel at 2.
  expect(commit(plain(1), 2)).toMatchObject({ state: 5 });
});

test('a wheel can’t be finished faster than its knives can be thrown', () => {
  const { knife } = query();
  // The array is filled in order, so the strength is read after the refused commit and shows that
  // it cost nothing.
  const [tooSoon, strength] = [commit(plain(knife)), game.player.strength];
  game.skip(knife * 100);
  expect({ tooSoon, strength, later: commit(plain(knife)) }).toMatchObject({
    tooSoon: { reason: expect.any(String) },
    strength: 3,
    later: { state: 0, use_tili: 1 },
  });
});

test('a cleared wheel refunds its strength, and only its own crowns count', () => {
  const { knife } = query();
  const cleared = [...crowns(), ...plain(knife - places().length)];
  const twice = [...crowns(), crowns()[0]!, ...plain(knife - places().length - 1)];
  const elsewhere = [{ hit_type: KnifeHitType.AWARD, hit_pos: [359] }];
  for (const list of [twice, elsewhere, plain(knife + 1)]) expect(commit(list)).toHaveProperty('reason');
  expect(game.player.strength).toBe(3);
  game.skip(2 * SECOND);
  expect(commit(cleared).reward).toContainEqual({ type: T.STRENGTH, amount: 1 });
  expect(game.player.strength).toBe(3);
});

test('cleared wheels refund only so much strength a day', () => {
  const refundAfter = (strength: number) => {
    // Sets what has been refunded today, so that each call starts just below or at the limit.
    game.player.refunded = { day: dayOf(game.server!.time.now()), strength };
    const { knife } = query();
    game.skip(2 * SECOND);
    const { reward } = commit([...crowns(), ...plain(knife - places().length)], 2);
    return reward.find(({ type }) => type === T.STRENGTH)?.amount;
  };
  game.player.strength = 10;
  // Each wheel costs 2, and 1000 is the most refunded in a day: 998 leaves room for 2, 999 for 1,
  // and 1000 for none, so the reward has no strength entry.
  expect([998, 999, 1000].map(refundAfter)).toEqual([2, 1, undefined]);
  // The full count now belongs to yesterday, so it no longer holds back today's refund.
  game.player.refunded.day--;
  const { knife } = query();
  game.skip(2 * SECOND);
  expect(commit([...crowns(), ...plain(knife - places().length)]).reward).toContainEqual({
    type: T.STRENGTH,
    amount: 1,
  });
});

test('a wheel is replaced only if its donut was removed from the tables', () => {
  query();
  game.player.box!.type = 7;
  expect(query()).toHaveProperty('reason');
  const next = game.ask('rotary/open_box', {}) as Box;
  expect(next.itemtype_list.length).toBe(places().length);
  expect([query(), game.ask('rotary/open_box', {})]).toEqual([next, next]);
});
