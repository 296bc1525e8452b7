/*
 * Checks draws, weekly gifts, open kinds and the gift shop of the dog collections. Most tests send
 * requests as a player and compare the bag, diamonds or reply; the last calls GiftSale directly,
 * with orders made by hand.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { GuideState } from '#dogs/accessories/wire';
import { WEEK } from '#server/time/days';
import { testGame } from '#testing/testGame';
import { grantDog } from '../kennel/dogs';
import { newCollection } from './collection';
import { GiftSale } from './GiftSale';

test('refused requests take nothing', async () => {
  const game = await testGame();
  const bob = game.as('bob', { star: 200, diamond_cnt: 1000, bag: { [T.ACCESSORY_TICKET]: 1 } });
  bob.request('dog_accessory/roll', { mode: 2 });
  bob.request('dog_develop/roll', { kind: 'toy', mode: 1 });
  // Zero, negative, fractional and too large counts must all leave the diamonds alone.
  for (const count of [0, -1, 1.5, 9]) bob.request('dog_accessory/purchase_ticket', { count });
  expect([bob.player.diamond_cnt, bob.player.bag]).toEqual([1000, { [T.ACCESSORY_TICKET]: 1 }]);
});

test('introductions and free tickets come once a week, and only to their owner', async () => {
  const game = await testGame();
  const [bob, eve] = [game.as('bob', { star: 200, guide: {} }), game.as('eve', { star: 200 })];
  const visit = () => {
    // Eve looks at bob's collection first, so tickets handed to the visitor, or given for her
    // visit, would show in the counts.
    eve.request('dog_accessory/get_dog_accessory_data', { userId: bob.player.user_id });
    bob.request('dog_accessory/get_dog_accessory_data', { userId: bob.player.user_id });
    return [bob.request('dog_accessory/guide_state', {}), bob.player.bag[T.ACCESSORY_TICKET]];
  };
  expect(visit()).toMatchObject([{ guide_state: GuideState.READY }, 3]);
  expect(visit()).toMatchObject([{ guide_state: GuideState.FINISH }, 3]);
  // A new week adds three tickets to the three unused ones.
  game.skip(WEEK);
  expect(visit()).toMatchObject([{ guide_state: GuideState.WEEKLY }, 6]);
  expect(eve.player.bag[T.ACCESSORY_TICKET]).toBeUndefined();
});

test('toys stay open when stars are lost', async () => {
  const game = await testGame();
  // Toys go by the highest star count, 250, and not by the present 100.
  const bob = game.as('bob', { star: 100, highest_star: 250 });
  expect(bob.request('dog_develop/open_kind', {})).toEqual({ open_kind: ['accessory', 'toy'] });
});

test('a finished collection draws only goods, and benefits a dog that arrives later', async () => {
  const game = await testGame();
  // The top level starts at 63 fragments, so 127 leave 127 - 63 = 64 on its bar, which the dog
  // below shows at quality 6.
  const fragments = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((trait) => [trait, 127]));
  const collections = { accessory: { ...newCollection(), fragments }, toy: newCollection() };
  const bob = game.as('bob', { star: 200, diamond_cnt: 1200, collections });
  const result = Array(10).fill({ item_list: expect.any(Array) });
  expect(bob.request('dog_accessory/roll', { mode: 2 })).toMatchObject({ result });
  const { dog } = grantDog({ server: game.server!, player: bob.player }, '1001', 1, { isChosen: true });
  expect(dog).toMatchObject({ accessory_quality: 6, accessory_fragment_count: 64 });
  expect(dog.price).toBeGreaterThan(192_000);
});

test('the days of a gift shop are sold in order, and once a week', async () => {
  const game = await testGame({ star: 250 });
  const { server, player } = game;
  const sale = new GiftSale('toy');
  const order = (toy: number) => ({
    server: server!,
    player,
    id: 19111,
    extra: { dog_develop_round: { toy } },
  });
  // Day 2 is refused until day 1 has been delivered, and day 1 can't be bought twice.
  expect(() => sale.check(order(2))).toThrow();
  sale.deliver(order(1));
  expect(() => sale.check(order(1))).toThrow();
  expect(() => sale.check(order(2))).not.toThrow();

  // Ordered in one week and delivered in the next, this must not use up day 1 of the new week.
  const late = { ...order(1), ordered: server!.time.now() };
  game.skip(WEEK);
  sale.deliver(late);
  expect(() => sale.check(order(1))).not.toThrow();
});
