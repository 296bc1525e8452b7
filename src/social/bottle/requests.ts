/*
 * Sends bottles and keeps the time of the last accepted one, from which the cooldown is measured.
 * The view reads the cooldown for its button, and sendBottle checks it again before asking the
 * server.
 */
import { ConstVal } from '#config/ConstVal';
import { BOTTLE_SENT, BOTTLE_TOO_SOON } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import type { Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Bottle } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    CLOSE_BOTTLE_VIEW: void;
  }
}

const bottles = perPlayer(() => ({ lastSendTime: 0 }));

/** The seconds until the next bottle may be sent. */
export function cooldownLeft(): number {
  // The clock counts milliseconds, the limit seconds: with a limit of 60, a bottle sent 20,000 ms
  // ago leaves 40.
  return Math.max(0, ConstVal('BOTTLE_MSG_FREQUENCY_LIMIT', 0) - (Now() - bottles().lastSendTime) / 1000);
}

/** The cooldown starts only when the server has accepted the bottle. */
export function sendBottle(bottle: Bottle, hold: Node): void {
  if (cooldownLeft() > 0) return tip(BOTTLE_TOO_SOON, 'bottle cooldown');
  const sent = () => {
    bottles().lastSendTime = Now();
    tip(BOTTLE_SENT);
    // The view imports this module, so it is closed by notification rather than by an import back.
    notify('CLOSE_BOTTLE_VIEW');
  };
  notify('PLAY_EFFECT', 'ui_game_share_close');
  GameMessageMgr.ask('msg/send_bottle_msg', bottle, sent, { hold });
}
