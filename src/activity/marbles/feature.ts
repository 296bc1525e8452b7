import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { marblesHandbookCommand } from './marblesHandbookCommand';

/** Donuts in capsules, which the player merges and sells. */
export const marblesFeature: Feature = {
  commands: [marblesHandbookCommand],
  registerHooks() {
    littleActivities.marbles_handbook = { show: () => notify('SHOW_MARBLES_HANDBOOK_VIEW') };
  },
};
