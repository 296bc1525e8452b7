import type { Kennel } from './Kennel';
import type { PetAnswers } from './PetProperty';
import type { PlayerPetData } from './PlayerPetData';

/** Stands for one place in the kennel. It holds no data, so it always speaks for the record stored there last. */
export class PetModel {
  constructor(
    readonly type: string,
    readonly index: number,
    private readonly kennel?: Kennel,
  ) {}

  /** The dog, unless it has left the kennel. */
  get dog(): PlayerPetData | undefined {
    return this.kennel?.getPlayerPetData(this.type, this.index);
  }

  getProperty(): PetProxyProperty | undefined {
    return this.kennel && new PetProxyProperty(this);
  }
}

/** Forwards each question to the model's dog. Every answer is undefined once the dog is gone. */
export class PetProxyProperty implements PetAnswers {
  constructor(private readonly model: PetModel) {}

  getInnateAttribute = () => this.model.dog?.getInnateAttribute();
  getAcquiredAttribute = () => this.model.dog?.getAcquiredAttribute();
  getGrowthValue = () => this.model.dog?.getGrowthValue();
  getSelfLineage = () => this.model.dog?.getSelfLineage();
  getOtherLineage = () => this.model.dog?.getOtherLineage();
  getCareer = () => this.model.dog?.getCareer();
  getGender = () => this.model.dog?.getGender();
  getLifeStage = () => this.model.dog?.getLifeStage();
  getScore = () => this.model.dog?.getScore();
  getSpecialChar = () => this.model.dog?.getSpecialChar();
  getCharList = () => this.model.dog?.getCharList();
  getName = () => this.model.dog?.getName();
  canUpgrade = () => this.model.dog?.canUpgrade();
  getUpgradeTimes = () => this.model.dog?.getUpgradeTimes();
  getTag = () => this.model.dog?.getTag();
  getPrice = () => this.model.dog?.getPrice();
  getLevel = () => this.model.dog?.getLevel();
}
