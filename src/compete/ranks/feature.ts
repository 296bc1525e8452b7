import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { showNextChange } from './perks/showPerkChanges';
import { RankCommand } from './RankCommand';
import { rankEntry } from './WorldPlaces';

/** The world leaderboards, the hall of fame, and the perks of their best places. */
export const worldRanks: Feature = {
  commands: [RankCommand],
  entries: { rank: rankEntry },
  registerHooks() {
    stage.on('SCENE_ENTERED', worldRanks, ({ sceneType }) => {
      if (sceneType === SceneEnum.HOME_SCENE) showNextChange();
    });
  },
};
