import {
  DOG_LEVEL_TOO_LOW,
  ENOUGH_DOGS,
  PAYMENT_ITEM_SHORT,
  type TextId,
  TOO_FEW_DOGS,
  WRONG_GRADE,
} from '#config/TextId';
import { PlayerProxy } from '#player/PlayerProxy';
import { saleRefusal } from '../model/rules';
import type { PetBreedInfo } from '../model/wire';
import type { StallPrice } from './wire';

/** The dogs that the player has chosen to pay a stall's price with. */
export class Payment {
  /** Those that fit the price come first. */
  readonly dogs: readonly PetBreedInfo[];
  private readonly chosen = new Set<PetBreedInfo>();

  constructor(
    readonly price: StallPrice,
    private readonly adults: readonly PetBreedInfo[],
  ) {
    const match = (dog: PetBreedInfo) =>
      dog.evaluate === price.evaluate ? 1 + Number(!this.misfit(dog)) : 0;
    this.dogs = [...adults].sort(
      (a, b) =>
        match(b) - match(a) ||
        b.evaluate - a.evaluate ||
        Number(a.type) - Number(b.type) ||
        (b.level ?? 0) - (a.level ?? 0),
    );
  }

  /** How much of the required item the player has. */
  get held(): number {
    return PlayerProxy.getCurPlayerProxy().bag.getItemAmount(this.price.item_list[0].type);
  }

  /** In list order. */
  getSelectedDog(): PetBreedInfo[] {
    return this.dogs.filter((dog) => this.chosen.has(dog));
  }

  /** Why a dog isn't accepted, if it isn't. */
  misfit(dog: PetBreedInfo): TextId | undefined {
    const { evaluate, level = 0 } = dog;
    if (evaluate !== this.price.evaluate) return WRONG_GRADE;
    if (level < this.price.level) return DOG_LEVEL_TOO_LOW;
    const kept = this.adults.filter((other) => other === dog || !this.chosen.has(other));
    return saleRefusal(kept, dog);
  }

  /** Chooses a dog or puts it back. Returns the reason if it can't be chosen. */
  toggle(dog: PetBreedInfo): TextId | undefined {
    if (this.chosen.delete(dog)) return undefined;
    const refusal = this.misfit(dog) ?? (this.chosen.size >= this.price.pet_cnt ? ENOUGH_DOGS : undefined);
    if (!refusal) this.chosen.add(dog);
    return refusal;
  }

  /** What is missing for the exchange, if anything. */
  shortage(): TextId | undefined {
    if (this.chosen.size < this.price.pet_cnt) return TOO_FEW_DOGS;
    return this.held < this.price.item_list[0].amount ? PAYMENT_ITEM_SHORT : undefined;
  }
}
