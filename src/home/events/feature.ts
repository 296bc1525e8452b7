/*
 * Registers the pet event command and the foster entry, and gives each new home map its own
 * `EventPets` through `onMap`.
 */
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { EventPets } from './EventPets';
import { fosterEntry } from './fosterEntry';
import { PetEventCommand } from './PetEventCommand';

export const events: Feature = {
  commands: [PetEventCommand],
  entries: { pet_event: fosterEntry },
  registerHooks() {
    homeParts.onMap.push((map) => new EventPets(map));
  },
};
