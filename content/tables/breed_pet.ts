/*
 * Builds the tables about dogs: their pictures, traits, trait levels and grades, and the costs and
 * earnings around them. Lists from the art folder supply the kinds, traits and grade letters, and
 * the numbers are added here. Most lists go through `numbered`, so a row's place in its list is
 * its key, and inserting a row in the middle renumbers those after it. Pictures from `dogPictures`
 * pass through `path`, whereas the paths written out here are already relative.
 */
import type { TableName, Tables } from '#config/Tables';
import type { PetCharLevelRow } from '#dogs/model/breeding';
import { breeds, DOG_KINDS, dogPictures, GRADES, TRAIT_LEVELS, TRAITS } from '../art/dogs/breeds';
import type { Written } from '../Words';

/** Paths in tables are relative to the `game/` folder. */
const path = (picture: string) => picture.replace('game/', '');

/** Rows keyed from 1. */
const numbered = <T, R>(list: readonly T[], row: (value: T, key: number) => R) =>
  Object.fromEntries(list.map((value, i) => [i + 1, row(value, i + 1)]));

/**
 * One multiplier for each trait level, starting with level 1. A seventh level in `TRAIT_LEVELS`
 * would need a seventh number here, or its `iVal` would be undefined.
 */
const LEVEL_MULTIPLIERS = [1, 2, 3, 4, 6, 8];

/**
 * `numbered` passes the value and then the key, and this takes only the value. The entries of
 * `TRAIT_LEVELS` must therefore be the level numbers themselves, as they pick both the multiplier
 * and the pictures.
 */
function traitLevel(level: number): PetCharLevelRow {
  const image = (name: string) => `commonDog/trait/${name}.png`;
  // Just the three level pictures depend on the level: level 3 has `icon_level_0_3`,
  // `icon_level_1_3` and `icon_level_2_3`. The backgrounds and labels are shared by all levels.
  return {
    iVal: LEVEL_MULTIPLIERS[level - 1]!,
    cNegBgSrc: image('icon_trait_0'),
    cMidBgSrc: image('icon_trait_1'),
    cHighBgSrc: image('icon_trait_2'),
    cNegLevelBgSrc: image(`icon_level_0_${level}`),
    cMidLevelBgSrc: image(`icon_level_1_${level}`),
    cHighLevelBgSrc: image(`icon_level_2_${level}`),
    cNegLabelBgSrc: image('icon_label_0'),
    cMidLabelBgSrc: image('icon_label_1'),
    cHighLabelBgSrc: image('icon_label_2'),
  };
}

// biome-ignore format: a table reads best in columns
const GRADE_VALUES = [
  // threshold, coefficient, stars, sale food, first diamonds, purity from and to, mating food, rest minutes
  [  2_000, 1,    0,   5,   0,  1000,  2500,  10,  10],
  [ 12_000, 1,    0,  10,   0,  2500,  3800,  15,  15],
  [ 21_000, 1,    0,  15,   0,  3500,  4500,  20,  20],
  [ 30_000, 1,    1,  25,  10,  4500,  5500,  20,  30],
  [ 65_000, 1.1,  1,  40,  20,  5500,  6800,  30,  60],
  [120_000, 1.2,  2,  60,  30,  7000,  8000,  45, 120],
  [200_000, 1.4,  3,  90,  50,  8300,  9300,  60, 240],
  [270_000, 1.5,  4, 140,  80,  9500,  9900,  90, 360],
  [330_000, 1.65, 6, 200, 120, 10000, 10000, 120, 480],
  [400_000, 1.75, 8, 300, 200, 10000, 10000, 160, 720],
] as const;

/** The worth of all adults, in 10,000s, that each bank level needs for the next. */
const BANK_STEPS = [2, 15, 40, 90, 180, 320, 550, 900, 1500];

/**
 * Two tables here are derived. A bank level's region starts where the one before ended, so the
 * first is [0, 2], the second [2, 15] and the last [900, 1500]; `BANK_STEPS` must therefore keep
 * rising. In `breed_pet/pet_earn` a day's 1440 minutes divide the price: 100,000 gives 69 coins a
 * minute and 0.007 dog food. The food is rounded to thousandths, because whole numbers would turn
 * these small amounts into 0.
 */
export default {
  'breed_pet/args': {
    BASE_QUALITY_VALUE: 1000,
    HIGHEST_DOG_VALUE: 700_000,
    HIGHEST_DOG_ORI_VALUE: 420_000,
    GUIDE_DOG_BREED_TIME: 2,
    MAX_INFAINT_NUM: 4,
    CLIENT_DISPLAY_PLAN: 'DEFAULT',
    AUTH_DOG_FOOD_RED_POCKET: 20,
    ONE_MATE_AUTH_VALID_TIME: 24,
    ONE_CULTIVATION_FREE_CNT: 3,
    SHARE_DOG_FOOD_MAX_CNT: 5,
    COLLECT_TIPS_OCCUR_INTERVAL: 10,
    BREED_COIN_EARN_MAX_STORAGE: 8,
    BREED_FOOD_EARN_MAX_STORAGE: 8,
    BANK_IDLE_TIME_MAX: 12,
    VIP_EX_BANK_IDLE_TIME: 12,
    MAX_BANK_IDLE_TIME_BUY_CNT: 3,
  },
  'breed_pet/pet': Object.fromEntries(
    DOG_KINDS.map((kind) => [
      kind,
      {
        cName: { cn: breeds[kind].cn, en: breeds[kind].en },
        cPuppySrc: path(dogPictures.puppyHead(kind)),
        cAdultSrc: path(dogPictures.head(kind)),
        cAdultDarkSrc: path(dogPictures.darkHead(kind)),
        cAdultFullSrc: path(dogPictures.sit(kind, 'adult')),
        cGAdultFullDarkSrc: path(dogPictures.dark(kind)),
        cAdultFullBookBgSrc: path(dogPictures.uncollected(kind)),
        cUpgradeEffect: path(dogPictures.sit(kind, 'adult')),
        iIsOpen: 1,
        cNewPetEndTime: 0,
      },
    ]),
  ),
  'breed_pet/pet_char': numbered(TRAITS, ({ cn, en, family, worth }) => ({
    cName: { cn, en },
    iCharDevi: family,
    cValueCoef: worth,
  })),
  'breed_pet/char_level': numbered(TRAIT_LEVELS, traitLevel),
  'breed_pet/char_evaluate': numbered(GRADE_VALUES, (values, grade) => {
    // The values are taken by position, in the order of the columns of `GRADE_VALUES`. A new
    // column must go into the same place in both.
    const [
      iThreshold,
      cLevelValueCoef,
      iStar,
      iDogFoodPrice,
      iFirstRaiseGem,
      from,
      to,
      iBreedCost,
      iBreedCDMinute,
    ] = values;
    // The purity of offspring may exceed the grade's own range, by 1500 up to grade 4 and by 700
    // from grade 5, but stops at 10,000. Grade 4 reaches 5500 + 1500 = 7000, grade 5 reaches 6800
    // + 700 = 7500, and grade 8 is cut from 10,600 to 10,000. The lower bound is held at 9500, so
    // grades 9 and 10, whose own range is just 10,000, still leave room for a spread. The gold
    // plate starts at grade 7.
    return {
      cLevel: GRADES[grade - 1]!.toUpperCase(),
      cLevelSrc: `dogGrades/grade_${grade}.png`,
      iThreshold,
      cLevelValueCoef,
      iStar,
      iDogFoodPrice,
      iFirstRaiseGem,
      iMinPurity: from,
      iMaxPurity: to,
      iBreedCost,
      iBreedCDMinute,
      iMinOffspringPurity: Math.min(from, 9500),
      iMaxOffspringPurity: Math.min(to + (grade < 5 ? 1500 : 700), 10_000),
      cRankSrc: `common/${grade < 7 ? 'plate' : 'plate_gold'}.png`,
      cRankColor: '#55301f',
    };
  }),
  'breed_pet/pet_num': { 0: { iNum: 3 }, 50: { iNum: 4 }, 120: { iNum: 5 }, 220: { iNum: 6 } },
  'breed_pet/upgrade_cost': numbered([10, 15, 20, 25, 30], (iCost) => ({ iCost })),
  'breed_pet/mate_cd_skip': [
    { cCDLeft: [0, 9], iDogfood: 10, iGem: 2 },
    { cCDLeft: [10, 59], iDogfood: 30, iGem: 5 },
    { cCDLeft: [60, 239], iDogfood: 80, iGem: 12 },
    { cCDLeft: [240, 1440], iDogfood: 200, iGem: 30 },
  ],
  'breed_pet/pet_earn': numbered([10_000, 100_000, 500_000, 2_000_000], (iPrice) => ({
    iPrice,
    fCoinGainPerMin: Math.round(iPrice / 1440),
    fDogFoodGainPerMin: Math.round(iPrice / 14_400) / 1000,
  })),
  'breed_pet/pet_bank_level': BANK_STEPS.map((to, i) => ({
    iBankLevel: i + 1,
    iEvaluateRegion: [BANK_STEPS[i - 1] ?? 0, to],
    iCoinPerDay: 2 + i,
    iDogfoodPerDay: 400 + 120 * i,
  })),
  'breed_pet/pet_bank_buy': [
    { iBuyRegion: [1, 1], iDiamond: 10 },
    { iBuyRegion: [2, 3], iDiamond: 20 },
  ],
  'breed_pet/unlock_condition': [
    { iTimeOfUnlock: 5, iPlayDays: 2, iPetPrice: 30 },
    { iTimeOfUnlock: 6, iPlayDays: 4, iPetPrice: 80 },
    { iTimeOfUnlock: 7, iPlayDays: 7, iPetPrice: 180 },
    { iTimeOfUnlock: 8, iPlayDays: 10, iPetPrice: 320 },
    { iTimeOfUnlock: 9, iPlayDays: 14, iPetPrice: 550 },
    { iTimeOfUnlock: 10, iPlayDays: 21, iPetPrice: 900 },
  ],
} satisfies { [N in TableName]?: Written<Tables[N]> };
