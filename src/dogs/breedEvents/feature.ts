/*
 * Connects the breed events to the game: their command, a button for each, and a check that loads
 * both on entering the yard.
 */
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { BreedEventCommand } from './BreedEventCommand';
import { eventEntry, loadEvents } from './eventEntries';
import { BreedEventType } from './wire';

export const breedEvents: Feature = {
  commands: [BreedEventCommand],
  entries: {
    super_breed: eventEntry(BreedEventType.SUPER),
    final_breed: eventEntry(BreedEventType.FINAL),
  },
  checks: { yard: { CHECK_SUPER_BREED_INFO: atOnce(loadEvents) } },
};
