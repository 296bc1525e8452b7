import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { sendReqSyncBasicInfo, sendReqSyncProp } from './requests/amounts';
import { requestFresh } from './requests/requestFresh';

declare module '#core/Notifications' {
  interface Notifications {
    /** The amounts were reloaded after a missed result. Features reload their own data with requests that only read. */
    RESYNC_PLAYER: void;
  }
}

/** Longer than the second over which requests are resent after a reconnect, so that their effects are included. */
const DELAY_MS = 1500;

/** Reloads the player's amounts after results were missed. Misses that are close together share one reload. */
class Resync {
  schedule(): void {
    clock.once(DELAY_MS, this, this.reload);
  }

  private reload(): void {
    // The next sign-in reloads everything.
    if (!GameConnection.getInstance().authFinished) return;
    sendReqSyncBasicInfo();
    // The only amount that is in neither the basic info nor the bag.
    sendReqSyncProp([ITEM_PROP_TYPE.INSPIRATION]);
    requestFresh('bag/get_bag', {}, function ({ item_list }) {
      this.bag.correctBag(item_list);
      notify('RESYNC_PLAYER');
    });
  }
}

export const resync = perPlayer(() => new Resync());
