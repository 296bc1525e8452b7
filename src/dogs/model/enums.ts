/** The grade of an adult dog. */
export enum PetQualificationScoreType {
  D = 1,
  C,
  B,
  A,
  S,
  SS,
  SSS,
  SSSS,
  SSSSS,
  SSSSSS,
}

export enum PetLifeStage {
  /** There is no dog. */
  INCUBATION,
  INFANCY,
  ADULTHOOD,
}

/** Income accumulators hold coins and dog food multiplied by these. */
export const PET_ATTR_SCALE = { COIN_SCALE: 10_000, DOG_FOOD_SCALE: 10_000 } as const;
