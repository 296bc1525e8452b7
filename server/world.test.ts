/*
 * Tests what the server guarantees to all features together: gates, hooks, saved state, pushes,
 * the clock and random draws. Most tests start a game with small features made for the purpose,
 * send requests through it, and then compare the server's state with what the client received.
 * Restarts and repeated logins stand between the steps where something has to survive them. Errors
 * that the server reports are collected by `takeErrors`, which a test calls beforehand to drop
 * earlier ones.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { Now } from '#core/serverTime';
import type { PetBreedInfo } from '#dogs/model/wire';
import { takeErrors } from '#engine/host/headless.setup';
import { PlayerProxy } from '#player/PlayerProxy';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { testConnection } from '#testing/testConnection';
import { testGame } from '#testing/testGame';
import type { Actor, Feature } from './Feature';
import type { GameServer } from './GameServer';
import { viewOf } from './gates';
import { neighboursOf } from './neighbours';
import { actAs } from './neighbours/actAs';
import { give } from './player/inventory';
import { Random } from './Random';
import type { PlayerState } from './State';
import { pushOrKeep } from './streams/pushOrKeep';
import { DAY, dayOf, startOfDay, startOfWeek, weekOf } from './time/days';

test('a flag needs a feature that declares it, its stars and every condition', async () => {
  const { player } = await testConnection();
  const view = (star: number, ...features: Feature[]) =>
    viewOf({ server: { features } as unknown as GameServer, player: { ...player, star } });
  const built: Feature = { gates: { pet_backyard: true, summon_dog: true, cute_house: true } };

  expect(view(999)).toMatchObject({ pet_backyard: { visible: 0 }, cute_house: { visible: 0 } });
  // This flag opens at 13 stars, so 12 and 13 test both sides of the limit.
  expect([12, 13].map((star) => view(star, built).pet_backyard?.visible)).toEqual([0, 1]);
  // Two features declare the flag here, and a single condition that returns false is enough to
  // keep it hidden.
  expect(view(13, built, { gates: { pet_backyard: () => false } }).pet_backyard).toEqual({ visible: 0 });
  // The client has its own rule for this one.
  expect([199, 200].map((star) => view(star, built).cute_house)).toEqual([
    { visible: 0, star: 200 },
    undefined,
  ]);
});

test('changed flags and guide steps reach the client during play, and only when they change', async () => {
  const game = await testGame({ star: 2 });
  const { views, guides } = PlayerProxy.getCurPlayerProxy();
  expect(views.viewShouldHide('rotary')).toBe(true);

  const updates = recordNotifications('UPDATE_VIEW_DATA');
  // The third star is the one that opens `rotary`. The star and the guide step are both changed on
  // the server without a request, so the client learns of them only with the next one.
  give(game.server!, game.player, [{ type: T.STAR, amount: 1 }]);
  game.player.guide_task[1] = { status: 1 };
  game.ask('session/keep_alive', {});
  // Nothing has changed since the previous request, so this one must not cause a second update.
  game.ask('session/keep_alive', {});
  expect([views.viewShouldShow('rotary'), guides.guideTaskData[1], updates.length]).toEqual([
    true,
    { status: 1 },
    1,
  ]);
});

test('neighbours are seeded once, and a feature added later fills in its share of a saved world', async () => {
  const game = await testConnection({}, { neighbours: true });
  const before = neighboursOf(game.server!).map(({ name, icon, star }) => ({ name, icon, star }));
  expect(new Set(before.map(({ name }) => name)).size).toBe(60);
  expect([before[0]!.star < 10, before.at(-1)!.star > 400]).toEqual([true, true]);

  // The hook counts its own runs in a saved field. After two restarts the count must still be 1
  // for each neighbour, with names, icons and stars as before.
  const later: Feature = { neighbours: { test: ({ player }) => void player.refuse_ad_cnt++ } };
  game.options.features = [later];
  for (let restarts = 0; restarts < 2; restarts++) {
    game.stopServer();
    game.startServer();
  }
  expect(neighboursOf(game.server!)).toMatchObject(
    before.map((neighbour) => ({ ...neighbour, refuse_ad_cnt: 1 })),
  );
});

test('a neighbour acts under the same rules as a player, also from a catch-up hook', async () => {
  const claim = (server: GameServer) =>
    actAs(server, neighboursOf(server)[0]!, 'common_reward/get_add_app_reward', {});
  // The neighbour's claim is made from inside a hook that itself runs for a request, so one action
  // is nested in another.
  const features: Feature[] = [{ catchUp: ({ server }) => void claim(server) }];
  const game = await testConnection({}, { neighbours: true, features });
  const server = game.server!;
  game.ask('session/keep_alive', {});
  const { add_app_claimed, coin } = neighboursOf(server)[0]!;
  // The entries are evaluated from left to right, so the last one reads the coins after another
  // claim. An equal balance shows that the reward wasn't paid twice.
  expect([add_app_claimed, claim(server), neighboursOf(server)[0]!.coin]).toEqual([true, undefined, coin]);
});

test('a save with broken entries is completed at the start, also if a repair fails', async () => {
  const logged: string[] = [];
  const failing: Feature = {
    repair: () => {
      throw new Error('no such family');
    },
  };
  const game = await testConnection({}, { features: [failing], log: (text) => logged.push(text) });
  // The first dog lacks its name and price, which the repair must fill in. The null can't be
  // completed and must be dropped.
  const edited = [{ type: '1003', index: 1, evaluate: 5, upgrade_times: 5 }, null] as PetBreedInfo[];
  game.player.dogs = edited;
  game.stopServer();
  // Whatever the first start and the stop reported is cleared, so that the checks below see only
  // the second start.
  takeErrors();
  logged.length = 0;
  game.startServer();
  const { user_id: player_id, dogs } = game.player;
  // Matching against an array also compares its length, so this proves that the null is gone.
  expect(dogs).toMatchObject([{ name: expect.stringContaining('text_id'), price: expect.any(Number) }]);
  expect(logged).toEqual([
    expect.stringContaining('dogs.1 is null'),
    expect.stringContaining('no such family'),
  ]);
  expect(takeErrors()).toHaveLength(1);
  const args = { player_id, type: '', index: 0 };
  expect(game.as(player_id).request('breed_pet/query_pet_info', args)).toHaveProperty('pet_list');
});

test.each(['joined', 'catchUp', 'afterRequest'] as const)(
  'a feature that fails at %s is undone and reported; the others stand, and the player plays on',
  async (hook) => {
    const steps: ((player: PlayerState) => void)[] = [
      (player) => void player.star++,
      (player) => {
        // The food is added before the throw, so the unchanged 7 below shows that a partial change
        // is taken back.
        player.dogfood_cnt += 100;
        throw new Error('no such dog');
      },
      (player) => {
        // A player who was saved like this would be left out at the next start.
        player.diamond_cnt += Number.NaN;
      },
    ];
    // Each step gets a feature of its own, because a failure is undone for one feature at a time.
    // The first step's star must outlast the failures of the other two.
    const features = steps.map((step): Feature => ({ [hook]: ({ player }: Actor) => step(player) }));
    const game = await testConnection({}, { features });
    const { player } = game.as('ann', { star: 0, coin: 0, dogfood_cnt: 7, diamond_cnt: 7 });
    // The stars are read after Ann has signed in, since a `joined` hook may already have added one
    // by then.
    const { star } = player;
    takeErrors();
    // A `joined` hook doesn't run for an ordinary request, so Ann has to leave and sign in again.
    if (hook === 'joined') game.as('ann').leave();
    expect(game.as('ann').request('common_reward/get_add_app_reward', {})).not.toHaveProperty('reason');
    expect(player).toMatchObject({ star: star + 1, dogfood_cnt: 7, diamond_cnt: 7 });
    // Ann started with no coins, so her balance must equal what her daily tasks counted as earned.
    expect(player.daily_tasks.counts.earned).toBe(player.coin);
    // One error comes from the throw and one from the NaN, which is refused although nothing was
    // thrown.
    expect(takeErrors()).toHaveLength(2);
    game.connection.disconnect('stop');
  },
);

test('a second player gets replies and pushes, and at the next login those that may have been lost', async () => {
  const game = await testConnection();
  const bob = game.as('bob', { star: 7, dogfood_cnt: 50 });
  const push = (id: number) =>
    pushOrKeep(game.server!, bob.player, 'achieve/dyn_achieve', { achieve_list: [id] });
  const received = () =>
    game
      .as('bob')
      .pushes('achieve/dyn_achieve')
      .flatMap(({ achieve_list }) => achieve_list);
  expect(bob.request('user/sync_basic_info', {})).toMatchObject({ star: 7 });
  expect(bob.request('user/get_user_info', { user_id: game.userId })).toHaveProperty('reason');

  push(1);
  expect(received()).toEqual([1]);
  // A later request on the same connection proves that push 1 arrived, so it is no longer kept.
  bob.request('session/keep_alive', {});
  // Bob's connection is dead, but the server doesn't know yet.
  push(2);
  // Bob sends nothing after push 2, so it is still kept when he leaves. Push 3 finds him offline,
  // and both come in their old order at the next login.
  bob.leave();
  push(3);
  expect(received()).toEqual([2, 3]);
  game.as('bob').leave();
  expect(received()).toEqual([]);

  // What a request pushes may be lost together with its reply.
  const puppy = { type: '1001', upgrade_times: 4 };
  const [dog] = giveDogs(game.as('bob'), puppy, ...Array(3).fill({ type: '1001', evaluate: 5 }));
  // The push made during this request carries the request's own number. Only a later request would
  // clear it, and Bob leaves without sending one, so the next login must repeat it.
  game.as('bob').request('breed_pet/upgrade_pet', dog!);
  game.as('bob').leave();
  expect(game.as('bob').pushes('breed_pet/made_room')).toHaveLength(1);
});

test('skipped time reaches catch-up hooks and the client, and survives a restart', async () => {
  let caughtUpTo = 0;
  const feature: Feature = {
    catchUp: ({ server }) => {
      caughtUpTo = dayOf(server.time.now());
    },
  };
  const game = await testConnection({}, { features: [feature] });
  const today = dayOf(game.server!.time.now());
  game.skip(2 * DAY);
  expect([caughtUpTo, dayOf(Now())]).toEqual([today + 2, today + 2]);

  const { signature: token } = game.options.testLogin!;
  const skip = (duration: string) =>
    game.ask('qacmd/main', {
      operator: token,
      token,
      cmd: '',
      sub_cmd: 'skip',
      args: [game.userId, duration],
    });
  // The duration pattern has no place for a minus sign, so the clock can't be turned back this
  // way.
  expect(skip('-1d')).toHaveProperty('reason');
  skip('3d');
  game.stopServer();
  game.startServer();
  // The 2 days from `game.skip` and the 3 from the command add up to 5, and the sum is part of the
  // saved world.
  expect(dayOf(game.server!.time.now())).toBe(today + 5);
});

test('days and weeks begin at midnight in UTC+8, weeks on Monday', () => {
  const monday = Date.parse('2026-01-05T00:00:00+08:00');
  // The last millisecond of Monday still leads back to Monday's midnight, and the one before
  // Monday leads to Sunday's.
  expect([startOfDay(dayOf(monday + DAY - 1)), startOfDay(dayOf(monday - 1))]).toEqual([
    monday,
    monday - DAY,
  ]);
  expect([startOfWeek(weekOf(monday + 7 * DAY - 1)), startOfWeek(weekOf(monday - 1))]).toEqual([
    monday,
    monday - 7 * DAY,
  ]);
});

test('random draws repeat for a seed, follow their weights and sample without repeats', () => {
  // Each item serves as its own weight, so 0 can never be drawn, and 3 should make up 3 / (0 + 1 +
  // 3) = 0.75 of the draws.
  const draws = (random: Random) =>
    Array.from({ length: 2000 }, () => random.weighted([0, 1, 3], (weight) => weight));
  const drawn = draws(new Random(7));
  expect(draws(new Random(7))).toEqual(drawn);
  expect(drawn).not.toContain(0);
  // One digit of precision allows a deviation of less than 0.05.
  expect(drawn.filter((weight) => weight === 3).length / drawn.length).toBeCloseTo(0.75, 1);
  // Asking for five out of three gives each item once. The result is sorted because its order is
  // random.
  expect(new Random(7).sample([1, 2, 3], 5).sort()).toEqual([1, 2, 3]);
});
