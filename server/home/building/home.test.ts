/*
 * Checks the home requests from the outside: a player's home is built up to a chosen step,
 * requests are sent, and the replies are compared with the player's state. `buildUpTo` takes the
 * place of playing through the earlier steps. The clock is skipped forward where a reward or a
 * countdown depends on the day.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ArgsOf, RequestName } from '#net/Requests';
import { neighboursOf } from '#server/neighbours/index';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { testConnection } from '#testing/testConnection';
import { buildUpTo } from './buildUpTo';
import { damageFurniture } from './damage';

/**
 * Returns a player for whom `nextStep` is the next one to do; undefined builds the home to the
 * very end. The round million of coins makes prices easy to read from the balance, and `state` can
 * override it.
 */
async function playerAt(nextStep: number | undefined, state: Partial<PlayerState> = {}) {
  const game = await testConnection();
  const bob = game.as('bob', { coin: 1_000_000, ...state });
  buildUpTo(bob, nextStep);
  return { game, bob };
}

/**
 * Matches a reply with a reason that isn't empty, whatever its wording.
 */
const refused = { reason: expect.stringMatching(/./) };
/**
 * Checks the arguments of each row against its own request name, which a bare array would not do.
 */
const request = <N extends RequestName>(name: N, args: ArgsOf<N>) => [name, args] as const;

// `__proto__` and `constructor` are names that plain objects inherit, so a careless lookup would
// find something under them. They must be refused like any unknown position.
it.each([
  request('home/do_task', { sub_task_id: 1020201, op_args: [] }),
  request('home/do_task', { sub_task_id: 4010101, op_args: [] }),
  request('home/get_task_reward', { task_id: 10101 }),
  request('home/get_task_reward', { task_id: 10205 }),
  request('home/choose_area', { area_id: 103 }),
  request('home/unlock_house', { house_id: 1 }),
  request('home/unlock_house', { house_id: 2 }),
  request('home/mark_last_house', { house_id: 2 }),
  request('home/get_day_reward', { house_id: 1 }),
  request('home/set_pos_color', { pos_id: '__proto__', color: 1, mask: 0, ul_type: 1 }),
  request('home/repair_pos', { pos_id: 'constructor' }),
  request('home/mark_mansion_open', {}),
  request('home/choose_mansion_area', { area_id: 401 }),
])('refuses %s %j to a player who has not got that far', async (name, args) => {
  const { bob } = await playerAt(1020101, { star: 500 });
  // A refusal must not leave half a change behind, so the home and the coins are compared as JSON
  // before and after.
  const before = JSON.stringify([bob.player.home, bob.player.coin]);
  expect(bob.request(name, args as never)).toMatchObject(refused);
  expect(JSON.stringify([bob.player.home, bob.player.coin])).toBe(before);
});

it('takes the way and price of a colour from the tables, and names the ticket that is short', async () => {
  const { game, bob } = await playerAt(undefined, { bag: { [T.FURNITURE_TICKET]: 5 } });
  const prefixes = Object.keys(game.server!.table('home/color_pos'));
  const [byCoins, inMansion] = [prefixes[0]!, prefixes.at(-1)!];
  // The expected object is evaluated after the request, so `gold` is compared with what was really
  // taken from the balance. The next check rules out a price of zero.
  expect(bob.request('home/set_pos_color', { pos_id: byCoins, color: 1, mask: 0, ul_type: 2 })).toMatchObject(
    { gold: 1_000_000 - bob.player.coin },
  );
  expect(bob.player.coin).toBeLessThan(1_000_000);

  const buy = () => bob.request('home/set_pos_color', { pos_id: inMansion, color: 1, mask: 0, ul_type: 1 });
  // Five furniture tickets don't help here: the mansion's piece needs the other kind. Once the
  // player has one, the same request succeeds, and colour 1 joins the first colour 0 that
  // `buildUpTo` counted as paid.
  expect(buy()).toMatchObject({ ...refused, ul_type: 2, ret_code: 16 });
  bob.player.bag[T.MANSION_TICKET] = 1;
  expect(buy()).toMatchObject({
    gold: 0,
    [T.FURNITURE_TICKET]: 5,
    [T.MANSION_TICKET]: 1,
    paid_color: [0, 1],
  });
  // The two colours bring 2 and 20 stars. Those of the steps are missing from the sum because
  // `buildUpTo` only returns them.
  expect(bob.player.star).toBe(2 + 20);
});

it('pays the profit of a finished house once a day, and the first ticket once', async () => {
  // The next step is the first of house 3, so houses 1 and 2 are finished and pay a profit.
  const { game, bob } = await playerAt(3010101);
  const due = () => bob.request('home/query_day_reward', {});
  expect(due()).toEqual({ house_list: ['1', '2'] });
  expect([1, 1].map((house_id) => bob.request('home/get_day_reward', { house_id }))).toMatchObject([
    { reward_list: { length: 2 } },
    refused,
  ]);
  // Claiming for house 1 leaves house 2 due. A day later both are due again.
  expect(due()).toEqual({ house_list: ['2'] });
  game.skip(DAY);
  expect(due()).toEqual({ house_list: ['1', '2'] });
  expect([1, 2].map(() => bob.request('home/get_first_furniture_ticket', {}))).toMatchObject([
    { reward: [{ amount: 1 }] },
    refused,
  ]);
});

it('sends the invitation once, and opens the mansion after its countdown', async () => {
  const { game, bob } = await playerAt(2090203);
  const letter = () => bob.request('home/show_mansion_letter', {});
  expect(letter()).toMatchObject({ mansion_letter: 1, invitation_icon_visible: 0 });
  bob.request('home/do_task', { sub_task_id: 2090203, op_args: [] });
  // Only the first call after the step answers 0; that call itself uses up the invitation, so the
  // order of the two matters.
  expect([letter(), letter()]).toMatchObject([
    { mansion_letter: 0 },
    { mansion_letter: 1, invitation_icon_visible: 1 },
  ]);

  const open = () => bob.request('home/mark_mansion_open', {});
  expect(open()).toMatchObject(refused);
  game.skip(10 * DAY);
  expect([open(), open()]).toMatchObject([{ mansion_open_info: { mansion_id: 4, task_id: 40101 } }, refused]);
  expect(bob.request('home/query_mansion_area', { mansion_id: 4 })).toMatchObject({ options: [] });
  // Sets the tickets to zero, so that the mansion's first step is certain to fail for want of one.
  bob.player.bag[T.MANSION_TICKET] = 0;
  expect(bob.request('home/do_task', { sub_task_id: 4010101, op_args: [] })).toMatchObject({ ret_code: 12 });
});

it('damages each piece once, and charges each repair once', async () => {
  const { game, bob } = await playerAt(1010103);
  const trick = () => damageFurniture(game.server!, bob.player, game.player);
  const pos_id = trick()!;
  // Only one piece can be damaged this early. The second trick finds it damaged already, returns
  // undefined and pushes nothing.
  expect([trick(), bob.pushes('home/update_pos_info').length]).toEqual([undefined, 1]);
  expect([1, 2].map(() => bob.request('home/repair_pos', { pos_id }))).toMatchObject([
    { damaged: 0 },
    refused,
  ]);
  // The repair costs half of 260, so 130 coins are gone after both requests, not 260.
  expect(bob.player.coin).toBe(1_000_000 - 260 / 2);
});

it("builds the neighbours' homes in keeping with their stars", async () => {
  const game = await testConnection({}, { neighbours: true });
  const steps = neighboursOf(game.server!).map(({ home }) => home.steps.length);
  // `toSorted` returns a copy, so this compares the neighbours' own order with the sorted one.
  // Without the comparator, numbers would be sorted as text.
  expect(steps).toEqual(steps.toSorted((a, b) => a - b));
  expect([steps[0], steps.at(-1)]).toEqual([1, 145]);
});
