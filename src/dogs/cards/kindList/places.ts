import { getGeneralConfig } from '#config/getGeneralConfig';
import { getPetLevelArgsConf } from '../../levels/levels';
import { isAdult, kindCapacity } from '../../model/rules';
import type { OwnedDog } from '../../model/wire';

/** A dog, a free place (0), or the stars that unlock a place. */
export type Place = OwnedDog | number;

/** The adults among some dogs, the best first. What their levels add to their worth doesn't count. */
export function bestAdultsFirst(dogs: readonly OwnedDog[]): OwnedDog[] {
  const perLevel = getPetLevelArgsConf().PET_LEVEL_PRICE_UP_EVERY_LEVEL;
  const worth = ({ breedInfo }: OwnedDog) => breedInfo.price - perLevel * (breedInfo.level ?? 0);
  return dogs.filter(({ breedInfo }) => isAdult(breedInfo)).sort((a, b) => worth(b) - worth(a));
}

/** The adults of a kind, followed by the places that are free with these stars and those that more stars unlock. */
export function placesOf(adults: readonly OwnedDog[], star: number): { places: Place[]; capacity: number } {
  const table = getGeneralConfig('breed_pet/pet_num') ?? {};
  const capacity = kindCapacity(table, star);
  const places: Place[] = [...adults];
  while (places.length < capacity) places.push(0);
  for (const [from, row] of Object.entries(table)) {
    while (Number(from) > star && places.length < row!.iNum) places.push(Number(from));
  }
  return { places, capacity };
}
