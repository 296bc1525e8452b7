import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { showNextChange } from './perks/showPerkChanges';
import { RankCommand } from './RankCommand';
import { rankEntry, WorldPlaces } from './WorldPlaces';

const isAtHome = () => getRunningScene()?.sceneType === SceneEnum.HOME_SCENE;

/** The world leaderboards, the hall of fame, and the perks of their best places. */
export const worldRanks: Feature = {
  commands: [RankCommand],
  entries: { rank: rankEntry },
  registerHooks() {
    listen(worldRanks, {
      UPDATE_STAR: () => isAtHome() && WorldPlaces.getInstance().followStars(),
      // Each query grants the perks for two hours, and one may have been missed.
      RESYNC_PLAYER: () => notify('QUERY_RANK_BUFF'),
    });
    stage.on('SCENE_ENTERED', worldRanks, ({ sceneType }) => {
      if (sceneType === SceneEnum.HOME_SCENE) showNextChange();
    });
  },
};
