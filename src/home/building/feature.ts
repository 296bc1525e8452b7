/*
 * Connects the home's commands, pushes and hooks. The positions of the player's own home arrive by
 * a push or by the reload that `RESYNC_PLAYER` starts, and both ways end in `updatePositions`,
 * which changes the model before it tells the views.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { stage } from '#engine';
import { readQuietly } from '#net/GameMessageMgr';
import type { Feature } from '#scene/Feature';
import { homeData } from '../data/homeData';
import type { PosEntry } from '../data/wire';
import { askOwnHome } from './askOwnHome';
import { HomeCommand } from './HomeCommand';
import { reportProgress } from './reportProgress';

export const building: Feature = {
  commands: [HomeCommand],
  pushes: { 'home/update_pos_info': (ok, details) => ok && updatePositions(details) },
  registerHooks() {
    stage.on('SCENE_ENTERED', building, reportProgress);
    listen(building, { RESYNC_PLAYER: reloadPositions });
  },
};

/** Shows what a neighbour has damaged. */
function updatePositions({ pos_info }: { pos_info: PosEntry[] }): void {
  // A push can arrive while another player's home is shown, and must not be written into that
  // home's model.
  if (!homeData().isOwnHouse) return;
  homeData().updatePosInfo(pos_info);
  notify('UPDATE_HOME_POS_INFO');
}

function reloadPositions(): void {
  const { isOwnHouse, houseUserId: player_id } = homeData();
  if (isOwnHouse) askOwnHome('home/get_home_info', { player_id }, updatePositions, readQuietly);
}
