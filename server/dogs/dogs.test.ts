/*
 * Plays through the life of dogs on a test server: growing up, being raised, sold and protected by
 * a name, unlocking kinds, and the neighbours' kennels. The tests send requests through `game.ask`
 * or call the kennel directly, then compare replies and player state. Steps within a test build on
 * each other, because time, food, stars and dog indexes carry over from one to the next.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { TWO_ADULTS_NEEDED } from '#config/TextId';
import { gradeOf, originWorth } from '#dogs/model/rules';
import { isOpen } from '#server/gates/index';
import { neighboursOf } from '#server/neighbours/index';
import { textReason } from '#server/refusals';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { testConnection } from '#testing/testConnection';
import { adultsOf, grantDog, worthTables } from './kennel/dogs';
import { unlockedKinds } from './unlock';

const refusal = (...args: Parameters<typeof textReason>) => ({ reason: textReason(...args) });

test('a dog can be created in every grade, earns it, and is worth more than those two grades below', async () => {
  const game = await testConnection();
  const grades = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  const dogs = giveDogs(game, ...grades.map((evaluate) => ({ type: String(1000 + evaluate), evaluate })));
  const tables = worthTables(game.server!);
  // The grade is worked out again from the traits, so a dog that merely carries the number in
  // `evaluate` would fail.
  expect(dogs.map((dog) => gradeOf(tables, originWorth(tables, dog)))).toEqual(grades);
  // After the slice, `i` lags by two: grade 3 is compared with grade 1, grade 4 with grade 2.
  // Neighbouring grades are not compared.
  expect(dogs.slice(2).every((dog, i) => dog.price > dogs[i]!.price)).toBe(true);
});

test('a raise costs dog food and needs eight hours; the fifth grades the dog and pays for a new grade once', async () => {
  const game = await testConnection({ dogfood_cnt: 205 });
  giveDogs(game, { type: '1002', race_ratio: 8000 }, { type: '1002', race_ratio: 8000 });
  // These are the player's own objects, not copies: `first` shows its grade once the fifth raise
  // has set it, and changes to `twin` reach the game.
  const [first, twin] = game.player.dogs;
  const raise = (index: number) => game.ask('breed_pet/upgrade_pet', { type: '1002', index });
  raise(1);
  game.skip(7 * HOUR);
  // Seven of the eight hours have passed, so one is left.
  expect(raise(1)).toEqual(refusal(61200013, { hours: 1 }));
  const replies = [2, 3, 4, 5].map(() => {
    game.skip(9 * HOUR);
    return raise(1);
  });
  const { iStar, iFirstRaiseGem } = game.server!.table('breed_pet/char_evaluate')[first!.evaluate]!;
  expect(replies.at(-1)).toMatchObject({
    evaluate_reward: [{ amount: iFirstRaiseGem }],
    pet_info: { upgrade_times: 5 },
  });
  // Five raises took 100 of the 205 dog food, so the refused one in between cost nothing. The
  // stars come from `first` alone, as `twin` is still a puppy.
  expect([game.player.dogfood_cnt, game.player.star]).toEqual([105, iStar]);
  expect(raise(1)).toEqual(refusal(61200012));

  game.player.raised_grades = [4, 5, 6, 7, 8, 9, 10];
  // With four raises already counted, a single request makes the twin an adult. Its grade is then
  // among those marked as raised, so no reward may follow.
  Object.assign(twin!, { upgrade_times: 4, char: first!.char.map((trait) => ({ ...trait, level: 2 })) });
  expect(raise(2)).toMatchObject({ evaluate_reward: [] });
});

test('a full kind sells its cheapest adult; a sale takes the stars back, and never the last adult', async () => {
  const game = await testConnection({ coin: 0 });
  const owner = { server: game.server!, player: game.player };
  for (const grade of [1, 5, 6]) grantDog(owner, '1001', grade, { isChosen: false });
  // The fourth dog finds the kind full. Grade 1 is the cheapest and goes, while the newcomer still
  // gets index 4, because indexes are not reused.
  const { dog, replace_reward } = grantDog(owner, '1001', 7, { isChosen: false });
  expect(replace_reward).toEqual([
    { type: T.COIN, amount: 500 },
    { type: T.DOG_FOOD, amount: 5 },
  ]);
  expect([dog.index, game.player.star]).toEqual([4, 6]);
  const sell = (index: number) => game.ask('breed_pet/sell_pet', { type: '1001', index });
  // The sales run from left to right: 1 has already gone, 2 and 4 are sold, and that makes 3 the
  // last adult, which must stay.
  expect([sell(1), sell(2), sell(4), sell(3)]).toMatchObject([
    refusal(61200010),
    { reward: [{}, {}] },
    { reward: [{}, {}] },
    refusal(30000049),
  ]);
  // What opened with three stars stays open.
  expect([game.player.star, isOpen(owner, 'rotary')]).toEqual([2, true]);
  const puppy = giveDogs(game, { type: '1002' })[0]!;
  expect(game.ask('breed_pet/sell_pet', puppy)).toEqual(refusal(TWO_ADULTS_NEEDED));
});

test('dogs that were named before names protected them are the last to make room after a restart', async () => {
  const game = await testConnection();
  giveDogs(
    game,
    { type: '1001', evaluate: 1, name: 'Rex' },
    ...[5, 6].map((evaluate) => ({ type: '1001', evaluate })),
  );
  game.stopServer();
  game.startServer();
  grantDog({ server: game.server!, player: game.player }, '1001', 8, { isChosen: true });
  // Rex has the lowest grade and would be the first to go without a name; grade 5 goes instead.
  expect(game.player.dogs.map(({ evaluate }) => evaluate)).toEqual([1, 6, 8]);
});

test('a further kind needs its days and its worth, and comes with a dog', async () => {
  const game = await testConnection();
  const unlock = (pet_type: number, unlock_times: number) =>
    game.ask('lock_breed_pet/unlock_breed_pet', { pet_type, unlock_times });
  giveDogs(game, { type: '1001', evaluate: 9 });
  expect(unlock(1007, 5)).toEqual(refusal(61200017));
  // Kind 1007 is refused before this day and granted after it, with the same dog in the kennel, so
  // the wait is what held it back.
  game.skip(DAY);
  expect(unlock(1002, 5)).toEqual(refusal(61200016));
  expect(unlock(1007, 5)).toMatchObject({ pet_info: { type: '1007', evaluate: 5 } });
  expect(unlock(1008, 6)).toEqual(refusal(61200017));
  expect(game.ask('lock_breed_pet/get_new_breed_pet_reward', {})).toEqual(refusal(61200016));
});

test('neighbours own dogs of kinds that they have unlocked', async () => {
  const game = await testConnection({}, { neighbours: true });
  const owners = neighboursOf(game.server!).filter(({ star }) => star >= 13);
  // Adults are counted across all kinds, so one of each of two kinds is enough.
  expect(owners.every((owner) => adultsOf(owner).length >= 2)).toBe(true);
  // This looks at puppies as well as adults.
  expect(owners.every((owner) => owner.dogs.every(({ type }) => unlockedKinds(owner).includes(type)))).toBe(
    true,
  );
});
