/*
 * Registers the adoption's command, and lets the activity framework open the adoption by sending
 * the notification that this command handles.
 */
import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { kingDogAdoptCommand } from './kingDogAdoptCommand';

/** The adoption of champions on a prize wheel. */
export const adoption: Feature = {
  commands: [kingDogAdoptCommand],
  registerHooks() {
    littleActivities.king_dog_adopt = { show: () => notify('SHOW_KING_DOG_ADOPT_VIEW') };
  },
};
