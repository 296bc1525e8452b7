import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { NO_SUCH_DOG } from '#config/TextId';
import {
  dogWorth,
  isAdult,
  isSameDog,
  kindCapacity,
  salePrice,
  totalWorth,
  traitWorth,
  whoMakesRoom,
} from '#dogs/model/rules';
import type { DogKey, PetBreedInfo, Trait } from '#dogs/model/wire';
import { text, whole } from '#server/check';
import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { isNeighbour } from '#server/neighbours/rivals';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { grow, newAdult, worthTables } from './breeding';

export { newAdult, newAdultOfPurity, newPuppy, worthTables } from './breeding';

declare module '#server/State' {
  interface PlayerState {
    /** Puppies and adults, the oldest first. */
    dogs: PetBreedInfo[];
    /** The index given last, by kind. Indexes are never reused. */
    dog_indexes: Record<number, number>;
  }
}

declare module '#server/Feature' {
  interface Feature {
    /** The worth that this feature adds to an adult, for example for its clothes. Call `appraise` when it changes. */
    readonly dogWorthBonus?: (owner: Actor, dog: PetBreedInfo) => number;
    /** Runs when a player gets an adult: as a gift, or because a puppy has grown up. */
    readonly adultAdded?: (owner: Actor, dog: PetBreedInfo) => void;
    /** Runs when a player gets an adult (`before` is 0), or when one of theirs rises from the grade `before`. */
    readonly gradeReached?: (owner: Actor, dog: PetBreedInfo, before: number) => void;
  }
}

export interface Arrival {
  dog: PetBreedInfo;
  /** What one of its kind was sold for, if there was no free place. That may be the new one itself. */
  replace_reward: ItemAmount[];
}

export interface Origin {
  /** Whether the player has chosen, won or summoned the dog, so that it stays. One that came by chance may be sold at once. */
  isChosen: boolean;
}

/** The dog that a request names. Refuses the request if the player has no such dog. */
export function dogOf(player: PlayerState, { type, index }: DogKey): PetBreedInfo {
  const key = { type: text(type), index: whole(index) };
  const dog = player.dogs.find((dog) => isSameDog(dog, key));
  if (!dog) throw new Refused(textReason(NO_SUCH_DOG));
  return dog;
}

export function adultsOf(player: PlayerState, kind?: string): PetBreedInfo[] {
  return player.dogs.filter((dog) => isAdult(dog) && (kind === undefined || dog.type === kind));
}

export function puppiesOf(player: PlayerState): PetBreedInfo[] {
  return player.dogs.filter((dog) => !isAdult(dog));
}

/** The worth of all adults. */
export function kennelWorth(player: PlayerState): number {
  return totalWorth(adultsOf(player));
}

/** How many adults of each kind a player may keep. */
export function placesPerKind({ server, player }: Actor): number {
  return kindCapacity(server.table('breed_pet/pet_num'), starsReached(player));
}

/** Whether one more adult of a kind costs the player none of their dogs. */
export function hasRoom(owner: Actor, kind: string): boolean {
  return adultsOf(owner.player, kind).length < placesPerKind(owner);
}

/** Gives a player a new puppy or adult. If an adult finds no free place, one of its kind is sold. */
export function addDog(owner: Actor, newDog: PetBreedInfo, origin: Origin): Arrival {
  const { dogs, dog_indexes } = owner.player;
  const kind = Number(newDog.type);
  dog_indexes[kind] = (dog_indexes[kind] ?? 0) + 1;
  dogs.push({ ...newDog, index: dog_indexes[kind] });
  return settle(owner, dogs.at(-1)!, origin);
}

/** Gives a player a new adult of a kind and a grade. */
export function grantDog(owner: Actor, kind: string, grade: number, origin: Origin): Arrival {
  return addDog(owner, newAdult(owner.server, kind, grade), origin);
}

/** Raises a puppy once, free of charge and without a wait. */
export function raiseDog(owner: Actor, dog: PetBreedInfo): Arrival & { trait: Trait } {
  const trait = grow(owner.server, dog);
  return { ...settle(owner, dog, { isChosen: false }), trait };
}

/** Raises an adult by one grade, and its purity to the least of that grade. */
export function promoteDog(owner: Actor, dog: PetBreedInfo): void {
  const before = dog.evaluate++;
  const { iMinPurity } = worthTables(owner.server).grades[dog.evaluate]!;
  dog.race_ratio = Math.max(dog.race_ratio, iMinPurity);
  appraise(owner, dog);
  for (const { gradeReached } of owner.server.features) gradeReached?.(owner, dog, before);
}

/** Takes a dog and its stars away. */
export function removeDog({ player }: Actor, dog: PetBreedInfo): void {
  player.dogs = player.dogs.filter((other) => !isSameDog(other, dog));
  player.star = Math.max(0, player.star - dog.star);
}

/** Removes a dog and pays its price, which is returned. */
export function sellDog(owner: Actor, dog: PetBreedInfo): ItemAmount[] {
  removeDog(owner, dog);
  return payPrice(owner, dog);
}

/** Pays what a dog of this grade is sold for. */
export function payPrice({ server, player }: Actor, dog: Pick<PetBreedInfo, 'evaluate'>): ItemAmount[] {
  const { coin, food } = salePrice(server.table('breed_pet/char_evaluate'), dog);
  const price = [
    { type: T.COIN, amount: coin },
    { type: T.DOG_FOOD, amount: food },
  ];
  return give(
    server,
    player,
    price.filter(({ amount }) => amount > 0),
  );
}

/** Brings a dog's worth and stars, and its owner's stars, up to date after its grade, level or bonuses changed. */
export function appraise(owner: Actor, dog: PetBreedInfo): void {
  const { server, player } = owner;
  const tables = worthTables(server);
  const { PET_LEVEL_PRICE_UP_EVERY_LEVEL, PET_LEVELS_PER_STAR } = server.table('pet_level/args');
  const level = dog.level ?? 0;
  const levelBonus = level * PET_LEVEL_PRICE_UP_EVERY_LEVEL;
  const bonus = server.features.reduce(
    (sum, { dogWorthBonus }) => sum + (dogWorthBonus?.(owner, dog) ?? 0),
    levelBonus,
  );
  const star = (tables.grades[dog.evaluate]?.iStar ?? 0) + Math.floor(level / PET_LEVELS_PER_STAR);
  for (const trait of dog.char) trait.value = traitWorth(tables, trait);
  dog.price = dogWorth(tables, dog, isAdult(dog) ? bonus : 0);
  give(server, player, [{ type: T.STAR, amount: star - dog.star }]);
  dog.star = star;
}

/** Appraises a new or raised dog, and makes room for it if it is an adult. */
function settle(owner: Actor, dog: PetBreedInfo, { isChosen }: Origin): Arrival {
  const { server, player } = owner;
  appraise(owner, dog);
  if (!isAdult(dog)) return { dog, replace_reward: [] };
  for (const { adultAdded, gradeReached } of server.features) {
    adultAdded?.(owner, dog);
    gradeReached?.(owner, dog, 0);
  }
  const others = adultsOf(player, dog.type).filter((other) => !isSameDog(other, dog));
  const sold = whoMakesRoom(others, placesPerKind(owner), isChosen ? undefined : dog);
  if (!sold) return { dog, replace_reward: [] };
  const replace_reward = sellDog(owner, sold);
  if (!isNeighbour(server, player))
    pushOrKeep(server, player, 'breed_pet/made_room', { pet_info: sold, reward: replace_reward });
  return { dog, replace_reward };
}
