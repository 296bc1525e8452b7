import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { dogAdventureCommand } from './dogAdventureCommand';

/** The dogs' search for food and treasure, and their fights against the boss. */
export const dogAdventureFeature: Feature = {
  commands: [dogAdventureCommand],
  registerHooks() {
    littleActivities.dog_adventure = { show: () => notify('SHOW_DOG_ADVENTURE_VIEW') };
  },
};
