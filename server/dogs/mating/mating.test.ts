/*
 * Plays matings, loans and one-click raises through a test connection and compares the answers
 * with the shared mating rules or with the expected refusals. `kennel` sets up a player with
 * plenty of dog food and the sketched dogs, and returns helpers that build dog keys and send
 * `mate_pets`. Time moves only where a test skips it, and the dog food left at the end shows which
 * requests were paid for.
 */
import { expect, test } from 'vitest';
import { offspringKinds, offspringPurity } from '#dogs/mating/rules';
import type { OwnedDog, PetBreedInfo } from '#dogs/model/wire';
import { textReason } from '#server/refusals';
import { DAY, HOUR } from '#server/time/days';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { testConnection } from '#testing/testConnection';
import { grantLoan } from './loans';

/**
 * The answer to a refused request, so that a test can tell by its text which check stopped it.
 */
const refusal = (...args: Parameters<typeof textReason>) => ({ reason: textReason(...args) });

async function kennel(...sketches: DogSketch[]) {
  const game = await testConnection({ dogfood_cnt: 100_000 });
  const dogs = giveDogs(game, ...sketches) as [PetBreedInfo, PetBreedInfo];
  const me = game.player.user_id;
  // The owner is the player unless another id is given, as for a borrowed dog.
  const key = ({ type, index }: PetBreedInfo, ownerId = me) => ({ ownerId, type, index });
  const mate = (...pets: ReturnType<typeof key>[]) =>
    game.ask('breed_pet/mate_pets', { pets }) as { new_pet?: OwnedDog };
  return { game, dogs, key, mate };
}

// Each row describes the second parent; the first is a 1001 of grade 9 throughout. `000` stands
// for the surprise.
test.each([
  ['pure dogs of one kind', 9, '1001', ['1001']],
  ['pure dogs of two kinds', 9, '1002', ['1001', '000']],
  ['a pure dog and a mixed one of another kind', 4, '1002', ['1001', '1002', '000']],
])('%s have the puppies that the page previews', async (_, evaluate, type, preview) => {
  const { game, dogs, key, mate } = await kennel({ type: '1001', evaluate: 9 }, { type, evaluate });
  const [min, max] = offspringPurity(game.server!.table('breed_pet/char_evaluate'), dogs);
  const puppies = Array.from({ length: 40 }, () => {
    // Each round starts from rested copies of the parents alone. Otherwise their rest, and soon
    // the puppies in the beds, would stop the next mating.
    game.player.dogs = dogs.map((dog) => ({ ...dog, last_mate_time: 0 }));
    return mate(key(dogs[0]), key(dogs[1])).new_pet!.breedInfo;
  });
  expect(offspringKinds(dogs)).toEqual(preview);
  expect(puppies.every(({ race_ratio }) => min <= race_ratio && race_ratio <= max)).toBe(true);
  // The parents account for two kinds at most, so a third among the 40 puppies can only come from
  // the surprise.
  expect(new Set(puppies.map((dog) => dog.type)).size > 2).toBe(preview.includes('000'));
});

test('a pure borrowed dog passes on its kind, as the page previews when it is in the first place', async () => {
  const { game, dogs, key, mate } = await kennel({ type: '1001', evaluate: 9 });
  const [server, bob] = [game.server!, game.as('bob').player];
  const [lent] = giveDogs({ server, player: bob }, { type: '1009', evaluate: 9 });
  const [previewed] = offspringKinds([lent!, dogs[0]]);
  const weighted = server.random.weighted.bind(server.random);
  // Takes the previewed kind whenever it is on offer, which makes the outcome certain. If it were
  // missing from the kinds, the draw would fall back to the real one.
  server.random.weighted = (options, weight) =>
    options.find((option) => option === previewed) ?? weighted(options, weight);
  server.random.pick = (options) => options.at(-1)!;
  grantLoan({ server, player: game.player }, bob.user_id, lent!);
  expect(mate(key(dogs[0]), key(lent!, bob.user_id)).new_pet!.breedInfo.type).toBe('1009');
});

test('mating needs two different rested adults and a free bed', async () => {
  const { game, dogs, key, mate } = await kennel(
    { type: '1001', evaluate: 5 },
    { type: '1002', evaluate: 1 },
  );
  // Three puppies leave one bed free, which the only successful mating fills.
  const [puppy] = giveDogs(game, { type: '1003' }, { type: '1003' }, { type: '1003' });
  const [a, b] = [key(dogs[0]), key(dogs[1])];
  expect(mate(a, a)).toEqual(refusal(100258));
  expect(mate(a, key(puppy!))).toEqual(refusal(61200014));
  // The dog hasn't mated yet, so there is no rest to skip.
  expect(game.ask('breed_pet/skip_mate_cd', { ...a, cost_type: 0 })).toEqual(refusal(101138));
  expect(mate(a, b).new_pet).toBeDefined();
  game.skip(HOUR / 2);
  expect(mate(b, a)).toEqual(refusal(100266));
  // A full hour after mating both parents are rested, so the refusal is now about the beds.
  game.skip(HOUR / 2);
  expect(mate(b, a)).toEqual(refusal(100388));
  // One mating was paid for, at 40; the refused ones cost nothing.
  expect(game.player.dogfood_cnt).toBe(100_000 - 40);
});

test('a loan allows one mating within a day, and a refused one doesn’t use it up', async () => {
  const { game, dogs, key, mate } = await kennel({ type: '1001', evaluate: 1 });
  const bob = game.as('bob');
  const [lent] = giveDogs({ server: game.server, player: bob.player }, { type: '1001', evaluate: 6 });
  const [own, borrowed] = [key(dogs[0]), key(lent!, bob.player.user_id)];
  const lend = () => grantLoan({ server: game.server!, player: game.player }, borrowed.ownerId, borrowed);
  expect(mate(own, borrowed)).toEqual(refusal(61310003));
  lend();
  // A loan that is exactly a day old has already run out.
  game.skip(DAY);
  expect(mate(own, borrowed)).toEqual(refusal(61310003));
  lend();
  // Refused for the order of the dogs, before the loan is looked at.
  expect(mate(borrowed, own)).toEqual(refusal(100261));
  // Without dog food the mating fails at the payment, after the loan has been taken. The next
  // mating succeeds only if the loan is still there.
  game.player.dogfood_cnt = 0;
  expect(mate(own, borrowed).new_pet).toBeUndefined();
  game.player.dogfood_cnt = 500;
  expect(mate(own, borrowed).new_pet).toBeDefined();
  game.skip(HOUR);
  // The loan is used up, and Bob's dog still has a mating time of 0 because borrowing doesn't tire
  // it.
  expect([mate(own, borrowed), bob.player.dogs[0]!.last_mate_time]).toEqual([refusal(61310003), 0]);
});

test('three one-click raises are allowed, and any number for a VIP', async () => {
  const { game, dogs } = await kennel(...['1001', '1002', '1003', '1004'].map((type) => ({ type })));
  const raise = ({ type, index }: PetBreedInfo) => game.ask('breed_pet/one_cultivation', { type, index });
  // The fourth puppy is refused, since the first three have used up the free raises.
  expect(dogs.map(raise).at(-1)).toEqual(refusal(101169));
  game.player.breed_vip_end_time = 9e9;
  expect(raise(dogs.at(-1)!)).toMatchObject({ pet_info: { upgrade_times: 5 } });
  // Four puppies raised at 100 each make 400. Trying a grown dog again costs nothing.
  expect([raise(dogs[0]), game.player.dogfood_cnt]).toEqual([refusal(61200012), 100_000 - 400]);
});
