import type { Rows, Tables } from '#config/Tables';
import { LAST_OF_KIND, type TextId, TWO_ADULTS_NEEDED } from '#config/TextId';
import type { DogKey, Kind, PetBreedInfo, Trait } from './wire';

/** The item type of an adult is this plus its kind. */
export const DOG_ITEM_OFFSET = 49100;
/** How often a puppy is raised before it is an adult. */
export const RAISES = 5;
/** The wait between two raises, in seconds. */
export const RAISE_INTERVAL = 8 * 3600;
/** A purity of 100 %. */
export const FULL_PURITY = 10_000;
/** Worths are shown in multiples of this. */
const WORTH_STEP = 1000;
/** A sold dog brings this many coins for each dog food that its grade brings. */
const COINS_PER_FOOD = 100;

/** The tables that decide a dog's worth. */
export interface WorthTables {
  args: Tables['breed_pet/args'];
  traits: Tables['breed_pet/pet_char'];
  traitLevels: Tables['breed_pet/char_level'];
  grades: Tables['breed_pet/char_evaluate'];
}

export function isAdult({ evaluate, upgrade_times }: PetBreedInfo): boolean {
  return evaluate > 0 && upgrade_times >= RAISES;
}

export function isSameKind(a: Kind, b: Kind): boolean {
  return String(a) === String(b);
}

/** Whether two keys name the same dog of one owner. */
export function isSameDog(a?: DogKey | null, b?: DogKey | null): boolean {
  return !!a && !!b && isSameKind(a.type, b.type) && a.index === b.index;
}

/** What a dog is sold for, whatever it wears. A puppy brings the coins of the lowest grade, and no dog food. */
export function salePrice(
  grades: WorthTables['grades'],
  { evaluate }: Pick<PetBreedInfo, 'evaluate'>,
): { coin: number; food: number } {
  const food = grades[evaluate]?.iDogFoodPrice ?? 0;
  return { coin: COINS_PER_FOOD * (food || (grades[1]?.iDogFoodPrice ?? 0)), food };
}

/** Why a player can't sell one of their dogs. A sale must leave an adult of each kind, and two dogs to breed with. */
export function saleRefusal(dogs: readonly PetBreedInfo[], dog: PetBreedInfo): TextId | undefined {
  const adults = dogs.filter(isAdult);
  if (!isAdult(dog)) return adults.length < 2 ? TWO_ADULTS_NEEDED : undefined;
  return adults.filter(({ type }) => type === dog.type).length < 2 ? LAST_OF_KIND : undefined;
}

export function totalWorth(dogs: readonly PetBreedInfo[]): number {
  return dogs.reduce((sum, { price }) => sum + price, 0);
}

/** Whether a puppy may be raised at `now`, in seconds. */
export function canRaise({ upgrade_times, last_upgrade_time }: PetBreedInfo, now: number): boolean {
  return upgrade_times < RAISES && now - last_upgrade_time > RAISE_INTERVAL;
}

/** The dog food that a raise costs with a discount in percent. */
export function discounted(cost: number, percent: number): number {
  return Math.floor(cost - (cost * Math.max(0, percent)) / 100);
}

/** The seconds for which an adult must still rest after mating; 0 if it is ready. */
export function restLeft({ grades }: WorthTables, dog: PetBreedInfo, now: number): number {
  if (!dog.last_mate_time) return 0;
  const rest = 60 * (grades[dog.evaluate]?.iBreedCDMinute ?? 0);
  return Math.max(0, Math.min(dog.last_mate_time, now) + rest - now);
}

/** How many adults of one kind a player may keep who has reached these stars. */
export function kindCapacity(places: Rows<{ iNum: number }>, star: number): number {
  return Object.entries(places).findLast(([from]) => Number(from) <= star)?.[1]?.iNum ?? 0;
}

export const isDear = ({ is_dear }: PetBreedInfo): boolean => is_dear === 1;

/**
 * The adult that is sold when another of its kind comes: none while there is a free place, otherwise the cheapest, and one that
 * is dear to the player only if all are. A newcomer that came by chance may be the one; any other stays.
 */
export function whoMakesRoom(
  adults: readonly PetBreedInfo[],
  capacity: number,
  byChance?: PetBreedInfo,
): PetBreedInfo | undefined {
  if (adults.length < capacity) return undefined;
  const candidates = byChance ? [...adults, byChance] : adults;
  // If all are dear, the newcomer stays if it is worth more than one of them.
  const sellable = adults.every(isDear) ? candidates : candidates.filter((dog) => !isDear(dog));
  return sellable.reduce((a, b) => (b.price <= a.price ? b : a));
}

export function roundWorth(worth: number): number {
  return Math.floor(worth / WORTH_STEP) * WORTH_STEP;
}

/** The worth of a trait at a multiplier of 1. Negative for a weakness. */
export function traitBaseWorth({ args, traits }: WorthTables, type: Trait['type']): number {
  return args.BASE_QUALITY_VALUE * (traits[type]?.cValueCoef ?? 0);
}

export function traitWorth(tables: WorthTables, { type, level }: Trait): number {
  return Math.floor(traitBaseWorth(tables, type) * (tables.traitLevels[level]?.iVal ?? 0));
}

/** From 0.5 at no purity to 5 at full purity, with two decimals. The last few percent count the most. */
export function purityMultiplier(purity: number): number {
  return Math.round(50 + 450 * (purity / FULL_PURITY) ** 3) / 100;
}

/** The worth before grading: the traits times the purity multiplier. */
export function originWorth(tables: WorthTables, dog: Pick<PetBreedInfo, 'char' | 'race_ratio'>): number {
  const traits = dog.char.reduce((sum, trait) => sum + traitWorth(tables, trait), 0);
  return traits * purityMultiplier(dog.race_ratio);
}

/** The grade that a worth before grading reaches; at least 1. */
export function gradeOf({ grades }: WorthTables, origin: number): number {
  return Number(Object.entries(grades).findLast(([, row]) => row!.iThreshold <= origin)?.[0] ?? 1);
}

export function gradeMultiplier({ grades }: WorthTables, grade: number): number {
  return grades[grade]?.cLevelValueCoef ?? 1;
}

/** A dog's worth: traits x purity x grade, plus the `bonus` that its level, clothes and accessories add. */
export function dogWorth(tables: WorthTables, dog: PetBreedInfo, bonus = 0): number {
  const graded = originWorth(tables, dog) * gradeMultiplier(tables, dog.evaluate);
  return Math.max(WORTH_STEP, roundWorth(graded)) + bonus;
}

/** Sorts traits in place, the most valuable type first. Levels don't count, so a raise never moves a trait. */
export function sortTraits(tables: WorthTables, traits: Trait[]): Trait[] {
  const worth = ({ type }: Trait) => traitBaseWorth(tables, type);
  return traits.sort((a, b) => worth(b) - worth(a) || Number(a.type) - Number(b.type));
}

/** The grade of a dog that is offered as a reward with a range of purities; 0 if the range names none. */
export function getDogEvaluateInReward(attr?: {
  breed_purity?: readonly [low: number, high: number];
}): number {
  if (!attr?.breed_purity) return 0;
  const [low, high] = attr.breed_purity;
  const within = (from: number, to: number) => from <= low && low <= high && high <= to;
  if (within(7000, 8000)) return 6;
  if (within(8300, 9300)) return 7;
  if (within(9500, 9900)) return 8;
  return low >= FULL_PURITY ? 9 : 0;
}
