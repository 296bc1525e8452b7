/*
 * Adds the flight to the game: its command, its entry among the little activities, whose score is
 * a level shown in metres, and its guides, which are appended to the shared task list.
 */
import { notify } from '#core/GameFacade';
import { guideTaskList } from '#hud/guide/tasks/statesGuideMgr';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { metres } from './catAdventure';
import { catAdventureCommand } from './catAdventureCommand';
import { catGuides } from './guides';

/** A cat's flight from balloon to balloon. */
export const catAdventureFeature: Feature = {
  commands: [catAdventureCommand],
  registerHooks() {
    littleActivities.cat_adventure = { show: () => notify('SHOW_CAT_ADVENTURE_VIEW'), scoreText: metres };
    guideTaskList.push(...catGuides);
  },
};
