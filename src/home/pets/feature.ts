import { entries } from '#hud/entries/entries';
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { HomePetCommand } from './HomePetCommand';
import { OwnPets } from './map/OwnPets';
import { catEntry, petEntry } from './petEntries';
import { findMissedDog } from './story/DogStory';

export const homePetsFeature = {
  commands: [HomePetCommand],

  registerHooks() {
    entries.travel = petEntry;
    entries.cat = catEntry;
    homeParts.onMap.push((map) => new OwnPets(map), findMissedDog);
  },
} satisfies Feature;
