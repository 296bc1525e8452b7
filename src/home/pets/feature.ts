import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { clothesTaskEntry } from './clothesTaskEntry';
import { HomePetCommand } from './HomePetCommand';
import { OwnPets } from './map/OwnPets';
import { introduceCat } from './map/WaitingCat';
import { PetTravelCommand } from './PetTravelCommand';
import { catEntry, petEntry } from './petEntries';
import { findMissedDog } from './story/DogStory';

export const pets: Feature = {
  commands: [HomePetCommand, PetTravelCommand],
  entries: { travel: petEntry, cat: catEntry, pet_clothes: clothesTaskEntry },
  checks: { home: { GUIDE_EXCHANGE_CAT: introduceCat } },
  registerHooks() {
    homeParts.onMap.push((map) => new OwnPets(map), findMissedDog);
  },
};
