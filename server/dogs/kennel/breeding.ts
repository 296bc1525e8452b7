import {
  FULL_PURITY,
  gradeOf,
  originWorth,
  RAISES,
  sortTraits,
  traitWorth,
  type WorthTables,
} from '#dogs/model/rules';
import type { PetBreedInfo, Trait } from '#dogs/model/wire';
import type { GameServer } from '#server/GameServer';

/** From this purity on, a dog has four traits instead of three. */
const FOUR_TRAITS = 4500;
/** Even the rarest grade turns up about once in twenty tries, so this many only fail with broken tables. */
const MOST_TRIES = 2000;

export function worthTables(server: GameServer): WorthTables {
  return {
    args: server.table('breed_pet/args'),
    traits: server.table('breed_pet/pet_char'),
    traitLevels: server.table('breed_pet/char_level'),
    grades: server.table('breed_pet/char_evaluate'),
  };
}

/** A puppy with random traits: the purer, the better. It belongs to nobody until `addDog`. */
export function newPuppy(server: GameServer, type: string, race_ratio: number): PetBreedInfo {
  const char = rollTraits(server, race_ratio);
  return {
    type,
    index: 0,
    // The client shows the kind's name in its language.
    name: JSON.stringify({ text_id: 61200000 + Number(type), meta: {} }),
    char,
    special_char: [],
    tag: String(char[0]!.type),
    race_ratio,
    evaluate: 0,
    price: 0,
    star: 0,
    upgrade_times: 0,
    last_upgrade_time: 0,
    last_mate_time: 0,
    accept_mate: 1,
    level: 0,
  };
}

/** An adult of the given purity, with whatever grade its traits reach. */
export function newAdultOfPurity(server: GameServer, type: string, purity: number): PetBreedInfo {
  const dog = newPuppy(server, type, purity);
  while (dog.upgrade_times < RAISES) grow(server, dog);
  return dog;
}

/** An adult of the given grade, whose purity and traits really earn it. */
export function newAdult(server: GameServer, type: string, grade: number): PetBreedInfo {
  const { iMinPurity, iMaxPurity } = server.table('breed_pet/char_evaluate')[grade]!;
  for (let tries = 0; tries < MOST_TRIES; tries++) {
    const dog = newAdultOfPurity(server, type, server.random.int(iMinPurity, iMaxPurity));
    if (dog.evaluate === grade) return dog;
  }
  throw new Error(`the tables allow no dog of grade ${grade}`);
}

/** Raises a random trait by one level and returns it. The last raise decides the label trait and the grade. */
export function grow(server: GameServer, dog: PetBreedInfo): Trait {
  const tables = worthTables(server);
  const trait = server.random.pick(dog.char);
  trait.level++;
  dog.upgrade_times++;
  if (dog.upgrade_times === RAISES) {
    const best = dog.char.reduce((a, b) => (traitWorth(tables, b) > traitWorth(tables, a) ? b : a));
    dog.tag = String(best.type);
    dog.evaluate = gradeOf(tables, originWorth(tables, dog));
  }
  return trait;
}

function rollTraits(server: GameServer, purity: number): Trait[] {
  const tables = worthTables(server);
  const pure = purity / FULL_PURITY;
  const weights = [2.5 * (1 - pure) ** 2, 2.5 - 2 * pure, 4 * pure ** 2];
  const traits: Trait[] = [];
  while (traits.length < (purity < FOUR_TRAITS ? 3 : 4)) {
    const free = Object.keys(tables.traits).filter((type) => traits.every((trait) => trait.type !== type));
    traits.push({
      type: server.random.weighted(free, (type) => weights[tables.traits[type]!.iCharDevi]!),
      level: 1,
    });
  }
  return sortTraits(tables, traits);
}
