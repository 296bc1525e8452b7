/*
 * Plays both bone requests through a test connection, with a new game before each test. The player
 * starts with 25 yellow and 9 gold bones, and the fixed seed keeps the random choice of a kind
 * repeatable. Refusals arrive as replies with a reason, so the tests look for that property
 * instead of catching errors.
 */
import { beforeEach, expect, test } from 'vitest';
import { GOLD_SUMMON_ACHIEVE } from '#compete/summons/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { PetBreedInfo } from '#dogs/model/wire';
import { giveDogs } from '#testing/giveDogs';
import { type TestGame, testConnection } from '#testing/testConnection';

let game: TestGame;

beforeEach(async () => {
  game = await testConnection(
    { star: 100, bag: { [T.YELLOW_BONE_SSS]: 25, [T.GOLD_BONE_SSSSS]: 9 } },
    { seed: 1 },
  );
});

const summon = (bone_type: number) => game.ask('crown_tournament/exchange_tournament_reward', { bone_type });
const advance = ({ type: pet_type, index: pet_index }: PetBreedInfo, summon_type: number) =>
  game.ask('breed_pet/pet_advanced', { summon_type, pet_type, pet_index });

test('ten bones bring a dog of their grade, of a kind that has room', () => {
  const full = ['1001', '1002', '1003'].flatMap((type) =>
    [8, 8, 8, 8].map((evaluate) => ({ type, evaluate })),
  );
  giveDogs(game, ...full);
  // At ten bones each, 25 pay for two dogs; the third request finds only 5 left and takes none.
  expect([1, 2, 3].map(() => summon(T.YELLOW_BONE_SSS))).toMatchObject([
    { state: 0, reward: [{ amount: 1, attr: { evaluate: 7 } }] },
    { state: 0 },
    { state: 1, reward: [] },
  ]);
  expect(game.player.bag[T.YELLOW_BONE_SSS]).toBe(5);
  expect(game.player.dogs.filter(({ evaluate }) => evaluate === 8)).toHaveLength(full.length);
  expect(game.player.dogs).toHaveLength(full.length + 2);
  // Nine gold bones are one short of a summon, while coins are refused outright.
  expect([summon(T.GOLD_BONE_SSSSS), summon(T.COIN)]).toMatchObject([{ state: 1 }, { reason: /./ }]);
});

test('a trained dog advances by one grade, with all that its grade brings', () => {
  const [ready, young, low] = giveDogs(
    game,
    { type: '1001', evaluate: 8, level: 30 },
    { type: '1001', evaluate: 8, level: 29 },
    { type: '1002', evaluate: 7, level: 45 },
  ) as [PetBreedInfo, PetBreedInfo, PetBreedInfo];
  const { price } = ready;
  // The young dog is one level short, and the low one is two grades below 9. The ready dog can
  // neither skip to 10 nor ask for the grade it has. The last pair is a single step up, but is
  // refused all the same.
  for (const [dog, grade] of [
    [young, 9],
    [low, 9],
    [ready, 10],
    [ready, 8],
    [low, 8],
  ] as const) {
    expect(advance(dog, grade)).toHaveProperty('reason');
  }
  // This one advance costs three of the nine gold bones; the six left also show that the refusals
  // above cost nothing.
  expect(advance(ready, 9)).toMatchObject({ ret_code: 0, new_pet_info: { evaluate: 9, level: 30 } });
  const after = game.player.dogs[0]!;
  expect({
    richer: after.price > price,
    stars: after.star,
    bones: game.player.bag[T.GOLD_BONE_SSSSS],
  }).toEqual({
    richer: true,
    stars: 9,
    bones: 6,
  });
  expect(game.player.handbook[9]).toHaveProperty('1001');
  expect(game.player.achieves).toContain(GOLD_SUMMON_ACHIEVE);
});
