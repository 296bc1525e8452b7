import { notify } from '#core/GameFacade';
import { restoreSceneMusic } from '#res/sound/sceneMusic';

/** Closes the replay if the page that shows its result, and would close it, can't open. */
export function leaveReplay(): void {
  notify('HIDE_BATTLE_PLAYER');
  restoreSceneMusic();
}
