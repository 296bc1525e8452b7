import { YARD_NOT_OPEN } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { dogAdventureCommand } from './dogAdventureCommand';

/** The dogs' search for food and treasure, and their fights against the boss. */
export const dogAdventureFeature: Feature = {
  commands: [dogAdventureCommand],
  registerHooks() {
    littleActivities.dog_adventure = { show: () => notify('SHOW_DOG_ADVENTURE_VIEW'), mayEnter };
  },
};

/** The dogs come from the yard. */
function mayEnter(): boolean {
  const hasYard = PlayerProxy.getCurPlayerProxy().views.viewShouldShow('pet_backyard');
  if (!hasYard) tip(YARD_NOT_OPEN, 'dog_adventure');
  return hasYard;
}
