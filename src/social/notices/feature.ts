/*
 * Registers the fame command and binds two scene notifications to the functions that show the star
 * and rank notices.
 */
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { FameCommand } from './FameCommand';
import { showRankRise, showStarBonus } from './StarMessageView';

export const notices: Feature = {
  commands: [FameCommand],
  registerHooks() {
    sceneViews.SHOW_STAR_BUFF_MSG = showStarBonus;
    sceneViews.SHOW_RANK_CHANGED_MSG = showRankRise;
  },
};
