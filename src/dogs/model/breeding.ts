import type { Rows } from '#config/Tables';

/** A dog kind and its images. */
export interface BreedPetRow {
  cName: string;
  /** Heads: of the puppy, of the adult, and the adult's as a silhouette. */
  cPuppySrc: string;
  cAdultSrc: string;
  cAdultDarkSrc: string;
  /** The whole adult, and its silhouette. */
  cAdultFullSrc: string;
  cGAdultFullDarkSrc: string;
  /** What the handbook shows until the kind is collected. */
  cAdultFullBookBgSrc: string;
  /** The light that lies on it while it evolves. */
  cUpgradeEffect: string;
  iIsOpen: 0 | 1;
  /** Until this time, in seconds, the kind is newly released: it is a gift and can't be chosen. */
  cNewPetEndTime: number;
}

/** A dog trait: negative, neutral or positive (`iCharDevi` 0, 1 and 2). */
export interface PetCharRow {
  cName: string;
  iCharDevi: 0 | 1 | 2;
  cValueCoef: number;
}

/** A trait level: its worth multiplier, and the tile, level plate and name plate of each class of trait. */
export type PetCharLevelRow = { iVal: number } & Record<
  `c${'Neg' | 'Mid' | 'High'}${'' | 'Level' | 'Label'}BgSrc`,
  string
>;

/** A grade of dogs, from 1 to 10. */
export interface PetGradeRow {
  /** Its letters, and their emblem. */
  cLevel: string;
  cLevelSrc: string;
  /** The worth before grading from which a dog has this grade. */
  iThreshold: number;
  cLevelValueCoef: number;
  iStar: number;
  /** The dog food that a sale brings, beside the dog's worth in coins. */
  iDogFoodPrice: number;
  /** Diamonds for the first puppy that a player raises to this grade. */
  iFirstRaiseGem: number;
  /** The purity of a dog that is created with this grade. */
  iMinPurity: number;
  iMaxPurity: number;
  /** As a parent: the dog food that a mating costs, the rest after it, and the puppy's purity. */
  iBreedCost: number;
  iBreedCDMinute: number;
  iMinOffspringPurity: number;
  iMaxOffspringPurity: number;
  /** The badge of a ranked dog, and the colour of its number. */
  cRankSrc: string;
  cRankColor: string;
}

declare module '#config/Tables' {
  interface Tables {
    'breed_pet/pet': Rows<BreedPetRow>;
    'breed_pet/pet_char': Rows<PetCharRow>;
    'breed_pet/char_level': Rows<PetCharLevelRow>;
    'breed_pet/char_evaluate': Rows<PetGradeRow>;
  }
}
