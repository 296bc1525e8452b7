/*
 * Defines the questions that can be asked about a pet, small value classes for the answers, and a
 * property that answers without a dog. PetProperty asks another property once, while it is built,
 * and keeps the answers, so it doesn't follow a dog whose record is replaced afterwards. Its grade
 * comes from the qualification passed in, never from the other property.
 */
import { PetLifeStage, PetQualificationScoreType } from './enums';
import type { Trait } from './wire';

export const FEMALE = 1;

export class PetAttribute {
  static readonly ZERO = new PetAttribute();

  constructor(
    readonly STR = 0,
    readonly INT = 0,
    readonly CHAR = 0,
  ) {}

  /**
   * Fields left out arrive as undefined, so the constructor's defaults fill them: { STR: 3 } gives
   * 3, 0, 0.
   */
  static register({ STR, INT, CHAR }: Partial<PetAttribute>): PetAttribute {
    return new PetAttribute(STR, INT, CHAR);
  }
}

export class PetQualification {
  /**
   * Its value of 1 exceeds no grade limit, so a property without a given qualification scores D.
   */
  static readonly ZERO = new PetQualification(1);

  constructor(readonly value: number) {}
}

/** For a kennel dog, its own lineage is its purity. */
export class PetLineage {
  static readonly ZERO = new PetLineage(1);

  constructor(readonly value: number) {}
}

export class PetCareer {
  static readonly NONE = new PetCareer();

  constructor(
    public type = 0,
    public level = 0,
  ) {}

  changeCareer(type: number): boolean {
    this.type = type;
    return true;
  }

  changeLevel(level: number): boolean {
    this.level = level;
    return true;
  }
}

/** What can be asked about a pet. */
export interface PetQuestions {
  getInnateAttribute(): PetAttribute;
  getAcquiredAttribute(): PetAttribute;
  getGrowthValue(): number | undefined;
  getSelfLineage(): PetLineage;
  getOtherLineage(): PetLineage;
  getCareer(): PetCareer;
  getGender(): number;
  getLifeStage(): PetLifeStage;
  getScore(): PetQualificationScoreType;
  getSpecialChar(): readonly number[] | undefined;
  getCharList(): readonly Trait[] | undefined;
  getName(): string | undefined;
  canUpgrade(): boolean;
  getUpgradeTimes(): number;
  getTag(): string;
  getPrice(): number;
  getLevel(): number | undefined;
}

/** The same questions about a pet that may be missing. */
export type PetAnswers = { [Q in keyof PetQuestions]: () => ReturnType<PetQuestions[Q]> | undefined };

/** The highest qualification of the grades D to A. */
const GRADE_LIMITS = [3, 5, 7, 9];

/** A property without a dog behind it: a copy of another's basic values, or the defaults. */
export class PetProperty implements PetQuestions {
  /**
   * Built while the class itself is evaluated, so the value classes must stand above it with their
   * own defaults ready.
   */
  static readonly ZERO = new PetProperty();

  private readonly values;

  constructor(
    other?: PetAnswers,
    private readonly qualification = PetQualification.ZERO,
  ) {
    // A proxy whose dog is gone still counts as `other` but answers undefined: growth and level
    // then stay undefined, while the other values get their defaults. Growth 1 and level 0 apply
    // only without any `other`. Gender uses ||, so a 0 becomes FEMALE too.
    this.values = {
      innate: other?.getInnateAttribute() ?? PetAttribute.ZERO,
      acquired: other?.getAcquiredAttribute() ?? PetAttribute.ZERO,
      selfLineage: other?.getSelfLineage() ?? PetLineage.ZERO,
      otherLineage: other?.getOtherLineage() ?? PetLineage.ZERO,
      career: other?.getCareer() ?? PetCareer.NONE,
      gender: other?.getGender() || FEMALE,
      lifeStage: other?.getLifeStage() ?? PetLifeStage.INCUBATION,
      growth: other ? other.getGrowthValue() : 1,
      level: other ? other.getLevel() : 0,
    };
  }

  getInnateAttribute = () => this.values.innate;
  getAcquiredAttribute = () => this.values.acquired;
  getGrowthValue = () => this.values.growth;
  getSelfLineage = () => this.values.selfLineage;
  getOtherLineage = () => this.values.otherLineage;
  getCareer = () => this.values.career;
  getGender = () => this.values.gender;
  getLifeStage = () => this.values.lifeStage;
  getLevel = () => this.values.level;
  getQualification = () => this.qualification;
  getSpecialChar = () => undefined;
  getCharList = () => undefined;
  getName = () => undefined;
  canUpgrade = () => false;
  getUpgradeTimes = () => 0;
  getTag = () => '0';
  getPrice = () => 0;

  /**
   * Counts the limits that the value exceeds; a value equal to a limit stays in the lower grade. 7
   * exceeds 3 and 5, which gives 1 + 2 = 3, a B. 10 exceeds all four and gives 5, an S, the
   * highest grade reachable here.
   */
  getScore(): PetQualificationScoreType {
    return (
      PetQualificationScoreType.D + GRADE_LIMITS.filter((limit) => this.qualification.value > limit).length
    );
  }
}
