/*
 * Bundles the player's commands and proxy with the handlers for two server pushes. Each handler
 * looks up the current player's proxy when a push arrives, so data goes to whoever is playing at
 * that moment, and a push that isn't ok changes nothing.
 */
import type { Feature } from '#scene/Feature';
import { UserBuffCommand } from './buffs/UserBuffCommand';
import { PlayerCommand } from './PlayerCommand';
import { PlayerProxy } from './PlayerProxy';
import { SkillCommand } from './skills/SkillCommand';

/** The player's data, which every area uses. */
export const playerFeature: Feature = {
  commands: [PlayerCommand, SkillCommand, UserBuffCommand],
  proxies: [PlayerProxy],
  pushes: {
    'user/sync_view': (ok, details) => {
      if (!ok) return;
      const { views, guides } = PlayerProxy.getCurPlayerProxy();
      views.updateViewData(details.view);
      guides.updateGuideTaskData(details.guide_task);
    },
    'achieve/dyn_achieve': (ok, details) => {
      const { badges } = PlayerProxy.getCurPlayerProxy();
      if (ok) for (const id of details.achieve_list) badges.finishOneAchieve(id);
    },
  },
};
