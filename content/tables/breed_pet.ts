import type { PetCharLevelRow, PetCharRow, PetGradeRow } from '#config/breeding';
import type { BreedPetRow } from '#config/items';
import { breeds, DOG_KINDS, dogPictures, GRADES } from '../art/dogs/breeds';
import type { Written } from '../Words';

/** Paths in tables are relative to the `game/` folder. */
const path = (picture: string) => picture.replace('game/', '');

/** Weaknesses, plain traits and strengths. */
const TRAITS: [cn: string, en: string][][] = [
  [
    ['贪吃', 'Greedy'],
    ['爱叫', 'Noisy'],
    ['胆小', 'Shy'],
  ],
  [
    ['活泼', 'Lively'],
    ['忠诚', 'Loyal'],
    ['聪明', 'Clever'],
  ],
  [
    ['神速', 'Swift'],
    ['幸运', 'Lucky'],
    ['王者', 'Royal'],
  ],
];

const trait = (kind: number, i: number): Written<PetCharRow> => {
  const [cn, en] = TRAITS[kind]![i]!;
  return { cName: { cn, en }, iCharDevi: kind as 0 | 1 | 2 };
};

const labels: PetCharLevelRow = {
  cNegLabelBgSrc: 'commonDog/trait/icon_trait_7.png',
  cMidLabelBgSrc: 'commonDog/trait/icon_label_1.png',
  cHighLabelBgSrc: 'commonDog/trait/icon_label_4.png',
};

export default {
  'breed_pet/pet_char': Object.fromEntries(
    TRAITS.flatMap((traits, kind) => traits.map((_, i) => [kind * traits.length + i + 1, trait(kind, i)])),
  ),
  'breed_pet/char_level': Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level, labels])),
  'breed_pet/char_evaluate': Object.fromEntries(
    GRADES.map((grade, i): [number, PetGradeRow] => [i + 1, { cLevelSrc: `commonDog/fen_${grade}.png` }]),
  ),
  'breed_pet/pet': Object.fromEntries(
    DOG_KINDS.map((kind): [string, Written<BreedPetRow>] => [
      kind,
      {
        cName: { cn: breeds[kind].cn, en: breeds[kind].en },
        cPuppySrc: path(dogPictures.sit(kind, 'puppy')),
        cAdultSrc: path(dogPictures.head(kind)),
        cAdultFullSrc: path(dogPictures.sit(kind, 'adult')),
      },
    ]),
  ),
  'breed_pet/mate_cd_skip': [
    { cCDLeft: [0, 9], iDogfood: 10, iGem: 2 },
    { cCDLeft: [10, 59], iDogfood: 30, iGem: 5 },
    { cCDLeft: [60, 239], iDogfood: 80, iGem: 12 },
    { cCDLeft: [240, 1440], iDogfood: 200, iGem: 30 },
  ],
};
