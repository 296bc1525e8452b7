/*
 * Stocks a neighbour's kennel at random, with more kinds and better grades the more stars they
 * have, and leaves it empty below the `pet_backyard` step.
 */
import type { Actor } from '#server/Feature';
import { LADDER } from '#server/gates/ladder';
import { PET_NAMES } from '../../home/pets/pets';
import { addDog, grantDog, newPuppy } from './dogs';

/** Gives a neighbour dogs in keeping with their stars, which already include those of the dogs. */
export function fillKennel(neighbour: Actor): void {
  const { server, player } = neighbour;
  const { random } = server;
  const { star } = player;
  if (star < LADDER.pet_backyard) return;
  const kinds = Object.keys(server.table('breed_pet/pet')).slice(0, 2 + Math.floor(star / 45));
  // With 90 stars there are up to 4 kinds, and the best grade is 3 + 3 = 6.
  const bestGrade = Math.min(10, 3 + Math.floor(Math.sqrt(star / 9)));
  for (const kind of kinds) {
    for (let count = random.int(1, star < 100 ? 2 : 3); count > 0; count--) {
      const { dog } = grantDog(neighbour, kind, bestGrade - random.int(0, 3), { isChosen: false });
      if (random.chance(0.6)) dog.name = random.pick(PET_NAMES);
      if (random.chance(0.2)) dog.accept_mate = 0;
    }
  }
  if (random.chance(0.5))
    addDog(neighbour, newPuppy(server, random.pick(kinds), random.int(3000, 1000 * bestGrade)), {
      isChosen: false,
    });
  // Puts back the count read at the start, so that dogs added above don't count twice.
  player.star = star;
}
