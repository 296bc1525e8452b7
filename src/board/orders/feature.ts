/*
 * Registers the order command and entry, and reloads the order in the background on RESYNC_PLAYER,
 * provided that `show_order_entry()` holds.
 */
import { listen } from '#core/listen';
import { show_order_entry } from '#hud/entries/predicates';
import type { Feature } from '#scene/Feature';
import { OrderCommand, orderEntry } from './OrderCommand';
import { OrderMgr } from './OrderMgr';

export const orders: Feature = {
  commands: [OrderCommand],
  entries: { order: orderEntry },
  registerHooks: () =>
    listen(orders, {
      RESYNC_PLAYER: () => show_order_entry() && OrderMgr.getInstance().queryOrderInfo(false),
    }),
};
