import { listen } from '#core/listen';
import type { Node } from '#engine';
import { sendQueryDayFinishedHouseReward } from '../building/houses';
import { homeData } from '../data/homeData';

/** Keeps up to date which finished houses have a profit waiting, for as long as the map of the player's own home lives. */
export function keepProfits(map: Node): void {
  if (!homeData().isOwnHouse) return;
  listen(map, {
    DO_TASK_RET: () => homeData().houseFinished && sendQueryDayFinishedHouseReward(),
    NEW_DAY: sendQueryDayFinishedHouseReward,
    RESYNC_PLAYER: sendQueryDayFinishedHouseReward,
  });
  sendQueryDayFinishedHouseReward();
}
