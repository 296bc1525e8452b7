import { perPlayer, playerId } from '#core/playerChange';
import { Kennel } from './Kennel';
import { PetModel } from './PetModel';
import type { PlayerPetData } from './PlayerPetData';
import { isAdult, isSameDog } from './rules';
import { breedArgs, gradeRow } from './tables';
import type { Kind, OwnedDog, PetBreedInfo } from './wire';

/** Whether two records stand for the same dog. */
export function isEqualPet(a?: OwnedDog | null, b?: OwnedDog | null): boolean {
  return a?.ownerId === b?.ownerId && isSameDog(a?.breedInfo, b?.breedInfo);
}

/** The player's adults of one kind, or all, in kennel order. */
export function adultRecords(kind?: Kind): PetBreedInfo[] {
  return PetManager.getInstance()
    .getAdults(kind)
    .map(({ breedInfo }) => breedInfo);
}

/** The loaded kennel, with its lists, sums and best dogs. Every list is in kennel order. */
export class PetManager extends Kennel {
  static readonly getInstance = perPlayer(() => new PetManager());

  getPetBreedModel(kind: Kind, index: number): PetModel | null {
    return this.modelOf(this.getPlayerPetData(kind, index));
  }

  /** The adults of one kind, or of all. */
  getAdults(kind?: Kind): PlayerPetData[] {
    return this.getPetListInProxy(kind).filter(({ breedInfo }) => isAdult(breedInfo));
  }

  getPuppies(): PlayerPetData[] {
    return this.getPetListInProxy().filter(({ breedInfo }) => !isAdult(breedInfo));
  }

  getPuppyModelList(): [kind: string, index: number][] {
    return this.getPuppies().map((dog) => [dog.getPetType(), dog.getIndex()]);
  }

  /** The indexes of the adults, by kind. A kind without adults is left out. */
  getAdultDogList(): Record<string, number[]> {
    const indexes: Record<string, number[]> = {};
    for (const { breedInfo } of this.getAdults()) {
      indexes[breedInfo.type] = [...(indexes[breedInfo.type] ?? []), breedInfo.index];
    }
    return indexes;
  }

  /** The worth of all adults. */
  getAllPetPrice(): number {
    return sum(this.getAdults(), (dog) => dog.getPrice());
  }

  getTypePetSumPrice(kind: Kind): number {
    return sum(this.getAdults(kind), (dog) => dog.getPrice());
  }

  /** The adult with the highest worth or grade; the first of equals. */
  getBestTypeDog(kind?: Kind, measure: 'price' | 'score' = 'price'): PetModel | null {
    const value = (dog: PlayerPetData) => (measure === 'price' ? dog.getPrice() : dog.getScore());
    const candidates = this.getAdults(kind).filter((dog) => value(dog) > 0);
    return this.modelOf(candidates.sort((a, b) => value(b) - value(a))[0]);
  }

  /** The adult with the lowest worth; the last of equals. */
  getWorstTypeDog(kind: Kind): PetModel | null {
    const bestFirst = this.getAdults(kind).sort((a, b) => b.getPrice() - a.getPrice());
    return this.modelOf(bestFirst.at(-1));
  }

  /** The stars of a kind's adults according to their grades. */
  getStarByPetType(kind: Kind): number {
    return sum(this.getAdults(kind), (dog) => gradeRow(dog.getScore())?.iStar ?? 0);
  }

  /** The stars of a kind's dogs according to the server. */
  getStarByPetTypeInProxy(kind: Kind): number {
    return sum(this.getPetListInProxy(kind), ({ breedInfo }) => breedInfo.star ?? 0);
  }

  /** Whether the kennel has no dog of this one's kind yet. */
  isNewTypePet({ breedInfo }: OwnedDog): boolean {
    return this.getPetListInProxy(breedInfo.type).length === 0;
  }

  isPuppyCntLimit(): boolean {
    return this.getPuppies().length >= breedArgs().MAX_INFAINT_NUM;
  }

  /** The player's own dogs of a grade, or of that grade and better. */
  getDogListWithEvaluate(evaluate: number, include_better = false): PlayerPetData[] {
    if (this.getOwnerId() !== playerId()) return [];
    return this.getPetListInProxy().filter((dog) =>
      include_better ? dog.getScore() >= evaluate : dog.getScore() === evaluate,
    );
  }

  isHasDog(count: number, evaluate: number, include_better = false): boolean {
    return count >= 0 && this.getDogListWithEvaluate(evaluate, include_better).length >= count;
  }

  private modelOf(dog?: PlayerPetData): PetModel | null {
    return dog ? new PetModel(dog.getPetType(), dog.getIndex(), this) : null;
  }
}

function sum(dogs: readonly PlayerPetData[], value: (dog: PlayerPetData) => number): number {
  return dogs.reduce((total, dog) => total + value(dog), 0);
}
