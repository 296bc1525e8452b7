/*
 * Registers the lucky bag's command and entry, and asks for its data again after a resync, a new
 * day or a change in a claw amount.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock } from '#engine';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import type { Feature } from '#scene/Feature';
import { LuckyBag } from './LuckyBag';
import { LuckyBagCommand, luckyBagEntry } from './LuckyBagCommand';

/** Changes that are close together share one request. */
const RELOAD_MS = 1000;

export const luckyBag: Feature = {
  commands: [LuckyBagCommand],
  entries: { claw: luckyBagEntry },
  registerHooks: () =>
    listen(luckyBag, {
      RESYNC_PLAYER: reloadSoon,
      NEW_DAY: reloadSoon,
      [EVENT_UPDATE_PLAYER_PROP(T.CAT_CLAW)]: reloadSoon,
      [EVENT_UPDATE_PLAYER_PROP(T.DOG_CLAW)]: reloadSoon,
      [EVENT_UPDATE_PLAYER_PROP(T.PIG_CLAW)]: reloadSoon,
    }),
};

/** Keeps the entry's badge right while the board stays open. */
function reloadSoon(): void {
  clock.once(RELOAD_MS, luckyBag, reload);
}

/**
 * Does nothing before the first data has come. A reply that corrects an amount leads back here
 * once more, and the next reply, with equal amounts, ends the round.
 */
function reload(): void {
  if (LuckyBag.getInstance().fudaiData) notify('REQ_GET_FUDAI_INFO', false);
}
