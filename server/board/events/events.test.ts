/*
 * Plays the turn events through a test connection, mostly by sending the requests a client would
 * send. The first two tests call `withEvent` thousands of times to check its rates and limits. The
 * others set up a few players, use an event item, answer the choice it offers, and compare the
 * replies and the stored state.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemUse } from '#player/requests/items';
import { adoptPet, PET_NAMES } from '#server/home/pets/pets';
import { give } from '#server/player/inventory';
import { testConnection } from '#testing/testConnection';
import { withEvent } from './deal';
import { helpWithRedBag } from './redBag';

const use = (type: number) => ({ user_id: '', item_list: [{ type, amount: 1 }] });
const refused = { reason: expect.any(String) };

test.each([
  { star: 5, neighbours: true, has: [], lacks: [T.GIFT_ITEM, T.STRENGTH], perWheel: 0 },
  {
    star: 10,
    neighbours: true,
    has: [T.GIFT_ITEM, T.GUESS_ITEM],
    lacks: [T.DAMAGE_ITEM, T.CAT_CLAW],
    perWheel: 1 / 6,
  },
  {
    star: 60,
    neighbours: false,
    has: [T.AD_COIN, T.PIG_CLAW, T.PUZZLE_FRAG_9],
    lacks: [T.GIFT_ITEM],
    perWheel: 1 / 6,
  },
])(
  'at $star stars, wheels deal the events that are open',
  async ({ star, neighbours, has, lacks, perWheel }) => {
    const { server, player } = await testConnection({ star }, { neighbours });
    // The wheel's own reward is empty, so whatever comes back was dealt by an event. Nothing is
    // put in the bag, so the limits on held items don't build up here.
    const dealt = Array.from({ length: 3000 }, () => withEvent(server!, player, [])).flat();
    const types = new Set(dealt.map(({ type }) => type));
    expect([has.filter((type) => !types.has(type)), lacks.filter((type) => types.has(type))]).toEqual([
      [],
      [],
    ]);
    // A rate of 1/6 is about 500 items in 3000 wheels. The tolerance of 0.01 allows fewer than 30
    // items either way.
    expect(Math.abs(dealt.length / 3000 - perWheel)).toBeLessThan(0.01);
  },
);

test('unused event items and shields don’t pile up', async () => {
  const { server, player } = await testConnection({ star: 60 }, { neighbours: true });
  // Unlike the test above, each dealt item is given to the player, so the limits in `canDeal` see
  // a growing stock and begin to close rows.
  for (let i = 0; i < 3000; i++) give(server!, player, withEvent(server!, player, []));
  expect([player.bag[T.GIFT_ITEM], player.bag[T.AD_COIN], player.shield_cnt]).toEqual([1, 1200, 3]);
});

test('a gift goes only to a listed player, once per item, and both see the score', async () => {
  const game = await testConnection({
    coin: 0,
    bag: { [T.GIFT_ITEM]: 2 },
    timed_buffs: [{ sub_id: 11020302, expire_date: 2e9 }],
  });
  const bob = game.as('bob', { bag: { [T.GIFT_ITEM]: 1 } });
  // Eve blocks the player, which must keep her off the list of candidates.
  game.as('eve', { blocked: [game.userId] });
  const gift = (player_id: string) => game.ask('social/share_gift', { player_id });
  // The gift item is in the bag, but it hasn't been used yet, so no offer is stored and even bob
  // is refused.
  expect(gift('bob')).toMatchObject(refused);
  game.ask('item/use_item', use(T.GIFT_ITEM));
  // The first gift to bob uses up the offer. The second is refused although one gift item is left,
  // because that item has to be used first.
  expect([gift('eve'), gift(game.userId), gift('bob'), gift('bob')]).toMatchObject([
    refused,
    refused,
    { self_gold: 3000 },
    refused,
  ]);
  // The refused attempts cost nothing: of two items one is left.
  expect([game.player.coin, game.player.bag[T.GIFT_ITEM]]).toEqual([3000, 1]);
  const { share_list } = bob.request('item/use_item', use(T.GIFT_ITEM)) as ItemUse;
  // From bob's side, `cnt` is what the listed player gave him and `to_cnt` is what he gave them.
  expect(share_list!.find(({ player_id }) => player_id === game.userId)).toMatchObject({ cnt: 1, to_cnt: 0 });
});

test('a candidate’s avatar frame is left out once it has expired', async () => {
  const game = await testConnection({ bag: { [T.GIFT_ITEM]: 1 } });
  // An `expire_date` of 1 is long past and 4e9 is still to come, so only eve keeps her frame.
  game.as('bob', { avatar: '70002', expire_date: 1 });
  game.as('eve', { avatar: '70002', expire_date: 4e9 });
  const { share_list } = game.ask('item/use_item', use(T.GIFT_ITEM)) as ItemUse;
  const frames = Object.fromEntries(share_list!.map(({ player_id, avatar }) => [player_id, avatar]));
  expect(frames).toEqual({ bob: '', eve: '70002' });
});

test('a trick on an empty home takes no more coins than the victim has', async () => {
  const game = await testConnection({ bag: { [T.DAMAGE_ITEM]: 1 } });
  game.as('bob', { coin: 120 });
  // Bob has neither shields nor furniture, so the single blow falls through to his coins, where
  // his 120 cap the loss.
  game.ask('item/use_item', use(T.DAMAGE_ITEM));
  expect(game.ask('social/damage_other', { player_id: 'bob' })).toMatchObject({
    damage_furnish_cnt: 0,
    damage_lose_gold: 120,
  });
  expect(game.server!.state.player('bob')!.coin).toBe(0);
});

test.each([
  ['Rex', 'Rex', 1],
  [PET_NAMES[0]!, 'Bean', 1],
  [PET_NAMES[0]!, 'Mochi', 0],
])('the guess is about a player with a home dog: %s guessed as %s', async (name, dog_name, right) => {
  const game = await testConnection({ bag: { [T.GUESS_ITEM]: 1 } });
  game.as('bob');
  // Bob has no dog yet, so there is nobody to guess about. The same use works after the adoption.
  expect(game.ask('item/use_item', use(T.GUESS_ITEM))).toMatchObject(refused);
  adoptPet(game.server!.state.player('bob')!, undefined, name);
  expect((game.ask('item/use_item', use(T.GUESS_ITEM)) as ItemUse).dog_names).toContain(name);
  expect(game.ask('social/guess_dog', { player_id: 'bob', dog_name })).toMatchObject({ right });
});

test('each friend helps once with a shared red bag', async () => {
  const game = await testConnection({ coin: 0, bag: { [T.SUPER_RED_BAG]: 1 } });
  const server = game.server!;
  game.as('bob');
  game.ask('item/use_item', use(T.SUPER_RED_BAG));
  const help = (id: string, box: number) =>
    helpWithRedBag({ server, player: server.state.player(id)! }, game.player, box) !== undefined;
  // In order: the owner can't help themselves, box 2 isn't the shared one, bob's first help
  // counts, and his second doesn't.
  expect([help(game.userId, 1), help('bob', 2), help('bob', 1), help('bob', 1)]).toEqual([
    false,
    false,
    true,
    false,
  ]);
  // Covers the reward for sharing and the one help that counted.
  expect(game.player.coin).toBe(16_000);
});
