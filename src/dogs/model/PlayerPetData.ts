/*
 * Wraps a kennel record with its owner's id and answers the pet questions from it. Only the
 * constructor changes the record; the getters read its fields on each call, so a later change to
 * the record shows at once.
 */
import { Now } from '#core/serverTime';
import { PetLifeStage } from './enums';
import { FEMALE, PetAttribute, PetCareer, PetLineage, type PetQuestions } from './PetProperty';
import { canRaise, isAdult, sortTraits } from './rules';
import { worthTables } from './tables';
import { renderName } from './texts';
import type { OwnedDog, PetBreedInfo, Trait } from './wire';

/** A dog with its owner. The record is shared, never copied; its name is rendered and its traits sorted in place. */
export class PlayerPetData implements OwnedDog, PetQuestions {
  constructor(
    readonly ownerId: string,
    readonly breedInfo: PetBreedInfo,
  ) {
    renderName(breedInfo);
    // Where two worths are equal, or NaN because a table is missing, the difference is falsy and
    // the type number decides, so the order stays definite.
    sortTraits(worthTables(), breedInfo.char);
  }

  getOwnerId(): string {
    return this.ownerId;
  }
  getBreedInfo(): PetBreedInfo {
    return this.breedInfo;
  }
  getPetType(): string {
    return this.breedInfo.type;
  }
  getIndex(): number {
    return this.breedInfo.index;
  }
  getName(): string {
    return this.breedInfo.name;
  }
  getCharList(): readonly Trait[] {
    return this.breedInfo.char;
  }
  getSpecialChar(): readonly number[] {
    return this.breedInfo.special_char;
  }
  getTag(): string {
    return this.breedInfo.tag;
  }
  getPrice(): number {
    return this.breedInfo.price;
  }
  getUpgradeTimes(): number {
    return this.breedInfo.upgrade_times;
  }
  getScore(): number {
    return this.breedInfo.evaluate;
  }
  getLevel(): number {
    return this.breedInfo.level ?? 0;
  }
  getSelfLineage(): PetLineage {
    return new PetLineage(this.breedInfo.race_ratio);
  }
  /**
   * Five raises alone don't make an adult: while the grade is 0 the dog stays in INFANCY, although
   * canUpgrade is already false for it.
   */
  getLifeStage(): PetLifeStage {
    return isAdult(this.breedInfo) ? PetLifeStage.ADULTHOOD : PetLifeStage.INFANCY;
  }
  /**
   * Now() counts milliseconds but the record holds seconds. Exactly 28,800 seconds after the last
   * raise the answer is still false.
   */
  canUpgrade(): boolean {
    return canRaise(this.breedInfo, Now() / 1000);
  }

  // Properties that kennel dogs don't have.

  getOtherLineage(): PetLineage {
    // Not PetLineage.ZERO, which holds 1.
    return new PetLineage(0);
  }
  getInnateAttribute(): PetAttribute {
    return PetAttribute.ZERO;
  }
  getAcquiredAttribute(): PetAttribute {
    return PetAttribute.ZERO;
  }
  getGrowthValue(): number {
    return 0;
  }
  getCareer(): PetCareer {
    return PetCareer.NONE;
  }
  getGender(): number {
    return FEMALE;
  }
}
