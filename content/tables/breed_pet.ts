import type { BreedPetRow } from '#config/items';
import { breeds, DOG_KINDS, dogPictures } from '../art/dogs/breeds';
import type { Written } from '../Words';

/** Paths in tables start below the folder of all game pictures. */
const path = (picture: string) => picture.replace('game/', '');

export default {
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
