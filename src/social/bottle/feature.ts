/*
 * Makes TRIGGER_BOTTLE open the view for writing a bottle.
 */
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showBottle } from './BottleMsgView';

export const bottle: Feature = {
  registerHooks() {
    sceneViews.TRIGGER_BOTTLE = showBottle;
  },
};
