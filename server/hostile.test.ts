/*
 * Checks how the server copes with requests that a normal client wouldn't send. `attack` calls the
 * features' handlers directly, inside transactions that it rolls back, and collects what went
 * wrong as text. The other tests send requests and look at the outcome. Each test starts with a
 * new game, in which bob and eve own the same goods and dogs.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testConnection } from '#testing/testConnection';
import type { Feature } from './Feature';
import { Controlled, Refused } from './refusals';
import { Session } from './Session';

type Args = Record<string, unknown>;

/**
 * Among these, `{ toString: null }` throws when it is turned into a string, `__proto__` finds an
 * inherited object when used as a key, and 1e300 is whole but beyond the safe integers.
 */
const HOSTILE: readonly unknown[] = [
  undefined,
  null,
  {},
  [null],
  { toString: null },
  '__proto__',
  'x'.repeat(1e6),
  -1,
  0.5,
  1e300,
];

/** What gets past the first checks, by the argument's name. All others are 1. */
const PLAUSIBLE: Args = {
  ...{ player_id: 'eve', family_id: '1001', name: 'Kennel', announcement: '', contact_statement: '' },
  ...{ join_condition: { star: 0, filter: 0 }, type: '1001', pet_type: '1001', index: 0, pet_index: 1 },
  ...{ item_list: [{ type: T.KEY, amount: 1 }], team_list: [[{ type: '1001', index: 1 }]] },
  ...{ msg_type: 1, msg_meta: { text: 'woof' }, points: [1, 2, 3, 4], path: [[1, 1]], post: 2 },
};

let game: TestGame;
let bob: TestPlayer;
let eve: TestPlayer;

beforeEach(async () => {
  game = await testConnection({}, { neighbours: true, seed: 1 });
  const bag = Object.fromEntries(Object.values(T).map((type) => [type, 50]));
  // Each player gets a clone, as they would otherwise share one bag.
  [bob, eve] = ['bob', 'eve'].map((name) =>
    game.as(name, structuredClone({ star: 300, coin: 1e7, diamond_cnt: 1e5, inspiration: 100, bag })),
  ) as [TestPlayer, TestPlayer];
  for (const one of [bob, eve])
    giveDogs(one, ...[1, 2, 3, 4].map((kind) => ({ type: `100${kind}`, evaluate: 9 })));
});

/** The names of the arguments that a handler reads. */
function argumentsOf(run: (args: Args) => void): string[] {
  const names = new Set<string>();
  // The proxy answers every read with undefined and notes the name. A handler that destructures
  // its arguments reads them before its body runs, so their names are known even if the run then
  // fails.
  const get = (_: object, name: string | symbol) => void (typeof name === 'string' && names.add(name));
  run(new Proxy({}, { get }));
  return [...names];
}

/** Sends a player's requests with every argument in turn replaced by each hostile value. Everything is undone. */
function attack({ server, player }: TestPlayer, features: readonly Feature[]): string[] {
  const session = new Session(server, { address: '', send: () => {}, close: () => {} });
  session.signIn(player);
  session.frame = { cmd: '', sub_cmd: '', args: {}, session_id: 1 };
  const failures = new Set<string>();
  for (const [name, handler] of features.flatMap(({ handlers = {} }) => Object.entries(handlers))) {
    const run = (args: Args) => {
      try {
        server.state.transact(() => {
          (handler as (args: Args, session: Session) => unknown)(args, session);
          const amounts = [player.coin, player.diamond_cnt, player.star, ...Object.values(player.bag)];
          // This also catches NaN and fractions. It runs before the rollback, while the handler's
          // changes are still there.
          if (!amounts.every((amount) => Number.isSafeInteger(amount) && amount >= 0))
            failures.add(`${name}: wrong amounts`);
          // Throwing is what makes `transact` undo a run that succeeded. The catch below takes it
          // for an ordinary refusal.
          throw new Refused('undo');
        });
      } catch (error) {
        if (!(error instanceof Refused || error instanceof Controlled)) failures.add(`${name}: ${error}`);
      }
    };
    const names = argumentsOf(run);
    const plausible = Object.fromEntries(names.map((name) => [name, PLAUSIBLE[name] ?? 1]));
    run(plausible);
    // Only one argument is hostile at a time, so that the others can still pass the first checks.
    // A handler with three arguments gets 30 of these runs, after one to learn its names and one
    // with plausible values.
    for (const name of names) for (const value of HOSTILE) run({ ...plausible, [name]: value });
  }
  return [...failures];
}

test('no arguments make a handler fail, whether the player is free or their family fights', {
  timeout: 120_000,
}, () => {
  const { features } = game.server!;
  const found = attack(bob, features);
  bob.request('family/create_family', PLAUSIBLE as never);
  eve.request('family/join_family', { family_id: bob.player.family_id });
  game.skip(DAY + HOUR);
  // Makes sure that the fight is on, or the second attack wouldn't test what the title says.
  expect(bob.request('family_pk/pk_member_list', {})).toHaveProperty('member_list');
  expect([...found, ...attack(bob, features)]).toEqual([]);
});

test('a client that plays without joining is not welcomed back', () => {
  const session = new Session(game.server!, { address: '', send: () => {}, close: () => {} });
  session.signIn(bob.player);
  bob.leave();
  // One message a day keeps the player active for eight days, though he doesn't join again until
  // the end.
  for (let day = 0; day < 8; day++) {
    game.skip(DAY);
    const frame = { cmd: 'session', sub_cmd: 'keep_alive', args: {}, session_id: day };
    session.receive(JSON.stringify(frame));
  }
  expect(game.as('bob').request('back_flow_play/get_back_flow_reward', {})).toHaveProperty('reason');
});

test('what a player has collected can’t be thrown away, to be rewarded as new again', () => {
  const type = 30_009;
  bob.player.bag[type] = 1;
  bob.request('item/discard_item', { user_id: 'bob', item_list: [{ type, amount: 1 }] });
  // Whatever the request was answered with, the item has to be there still.
  expect(bob.player.bag[type]).toBe(1);
});
