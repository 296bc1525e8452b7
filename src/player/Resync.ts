import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { PlayerProxy } from './PlayerProxy';
import { responseSyncBasicInfo } from './requests/amounts';

declare module '#core/Notifications' {
  interface Notifications {
    /** A result was missed, and the amounts are being reloaded. Features reload the data that they keep between pages. */
    RESYNC_PLAYER: void;
  }
}

/** Longer than the second over which requests are resent after a reconnect, so that their effects are included. */
const DELAY_MS = 1500;
/** A request that is lost reports a missed result itself, which schedules the next attempt. */
const ONCE = { ...quietly, needReSend: false };

/** Reloads the player's amounts after results were missed. Misses that are close together share one reload. */
class Resync {
  schedule(): void {
    clock.once(DELAY_MS, this, this.reload);
  }

  private reload(): void {
    // The next sign-in reloads everything.
    if (!GameConnection.getInstance().authFinished) return;
    const player = PlayerProxy.getCurPlayerProxy();
    GameMessageMgr.ask(player, 'user/sync_basic_info', {}, responseSyncBasicInfo, ONCE);
    GameMessageMgr.ask(this, 'bag/get_bag', {}, this.correctBag, ONCE);
  }

  private correctBag({ item_list }: ReplyOf<'bag/get_bag'>): void {
    PlayerProxy.getCurPlayerProxy().bag.correctBag(item_list);
    notify('RESYNC_PLAYER');
  }
}

export const resync = perPlayer(() => new Resync());
