/*
 * Tests drawing and composing dog clothes through player requests. Each test sets the starting
 * state directly on a player, sends requests, and checks the reply or the state that is left.
 */
import { expect, test } from 'vitest';
import type { DrawChannel } from '#dogs/clothes/wire';
import { testGame } from '#testing/testGame';
import { grantDog } from '../kennel/dogs';

const DRAW = 'backyard_pet_clothes/backyard_pet_clothes_draw_lottery';
const owning = (wardrobe: number[], draw_ids = {}) => ({
  clothes: { wardrobe, round: 0, draw_count: 0, draw_ids },
});

test.each<[string, object, DrawChannel, number]>([
  ['too few stars', { star: 100 }, 0, 1001],
  ['a locked kind', {}, 0, 1010],
  ['a price that is not due', {}, 2, 1001],
  ['a full wardrobe', owning(Array(40).fill(65101)), 0, 1001],
])('a draw is refused for %s', async (_, state, channel, pet_type) => {
  // `state` is spread last, so a row can replace the 130 stars that the other cases rely on.
  const bob = (await testGame()).as('bob', { star: 130, diamond_cnt: 500, ...state });
  bob.request(DRAW, { channel, pet_type });
  // Both values must be untouched, which shows that the refusal comes before the draw is counted
  // or paid.
  expect([bob.player.clothes.draw_count, bob.player.diamond_cnt]).toEqual([0, 500]);
});

test('odds beyond their table are certain, and start over once their prize is won', async () => {
  const bob = (await testGame()).as('bob', { star: 130, ...owning([], { 1001: [999, 999] }) });
  // At step 999 the dog is certain: its step returns to 1, while the one for clothes moves on from
  // 999 to 1000.
  expect(bob.request(DRAW, { channel: 0, pet_type: 1001 })).toMatchObject({ next_draw_id: [1, 1000] });
  // Now the dog's step is only 1, so the clothes win and start over while the dog's step becomes
  // 2.
  expect(bob.request(DRAW, { channel: 1, pet_type: 1001 })).toMatchObject({ next_draw_id: [2, 1] });
  expect(bob.player.dogs).toMatchObject([{ type: '1001', evaluate: 7, clothes_id: 65101 }]);
});

test('only pairs below the top level are composed, and a new dog wears the best of its kind', async () => {
  const game = await testGame();
  const wardrobe = [65101, 65103, 65205, 65205];
  const bob = game.as('bob', { star: 130, ...owning([...wardrobe]) });
  // Covers a single piece, a pair at the top level, a piece that is not owned, and an id that is
  // no clothing.
  for (const clothes_id of [65101, 65205, 65301, 7])
    bob.request('backyard_pet_clothes/compose_clothes', { clothes_id });
  // None of the four requests may use up or add a piece.
  expect(bob.player.clothes.wardrobe).toEqual(wardrobe);
  expect(
    grantDog({ server: game.server!, player: bob.player }, '1001', 3, { isChosen: true }).dog.clothes_id,
  ).toBe(65103);
});
