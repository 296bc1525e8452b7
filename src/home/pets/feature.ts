import { entries } from '#scene/entries';
import type { Feature } from '#scene/Feature';
import { EventPets } from '../events/EventPets';
import { fosterEntry } from '../events/fosterEntry';
import { PetEventCommand } from '../events/PetEventCommand';
import { homeParts } from '../homeParts';
import { clothesTaskEntry } from './clothesTaskEntry';
import { HomePetCommand } from './HomePetCommand';
import { OwnPets } from './map/OwnPets';
import { PetTravelCommand } from './PetTravelCommand';
import { catEntry, petEntry } from './petEntries';
import { findMissedDog } from './story/DogStory';

export const homePetsFeature = {
  commands: [HomePetCommand, PetTravelCommand, PetEventCommand],

  registerHooks() {
    entries.travel = petEntry;
    entries.cat = catEntry;
    entries.pet_clothes = clothesTaskEntry;
    entries.pet_event = fosterEntry;
    homeParts.onMap.push(
      (map) => new OwnPets(map),
      (map) => new EventPets(map),
      findMissedDog,
    );
  },
} satisfies Feature;
