/*
 * Requests the player's achievements and hands the list to that player's badges, or shows the
 * reason if the server refuses.
 */
import { showReason } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import type { PlayerProxy } from '../PlayerProxy';
import { requestFresh } from './requestFresh';

declare module '#net/Requests' {
  interface Requests {
    'achieve/get_achieves': { args: NoArgs; reply: { achieve_list: number[] } };
  }
  interface Pushes {
    /** Achievements that the player has just finished. */
    'achieve/dyn_achieve': { achieve_list: number[] };
  }
}

export function sendReqGetAchieves(): void {
  requestFresh('achieve/get_achieves', {}, respQueryAllAchieve, showReason);
}

/**
 * Has to be a `function`, since an arrow function couldn't receive the player as `this` from
 * `requestFresh`.
 */
function respQueryAllAchieve(this: PlayerProxy, { achieve_list }: { achieve_list: number[] }): void {
  this.badges.updateAchieveData(achieve_list);
}
