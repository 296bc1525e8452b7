import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { type HomeProgress, SCENES_WITH_HOME_BUTTON } from '#hud/badges/homeBadge';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    /** The steps of the task that the player is on. */
    'home/query_task_progress': { args: NoArgs; reply: HomeProgress };
  }
}

/** Keeps the home button's badge up to date in a scene away from home, where only the coins can change. */
export function reportProgress(): void {
  const scene = getRunningScene();
  if (!scene || !SCENES_WITH_HOME_BUTTON.includes(scene.sceneType)) return;
  const loaded = (progress: HomeProgress) => {
    const update = () => notify('UPDATE_HOME_RED', progress);
    listen(scene, { UPDATE_COIN: update });
    update();
  };
  GameMessageMgr.ask('home/query_task_progress', {}, loaded, { ...quietly, page: scene });
}
