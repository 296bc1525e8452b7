/*
 * Registers the tiered offers with the game: their command, their two entries, and the server
 * pushes, which become notifications for the views. Updates are passed on only if `ok` is set; the
 * hide push needs no such check.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import {
  firstChargeEntry,
  monthlyGiftEntry,
  renewMonthlyDeadline,
  TieredGiftCommand,
} from './TieredGiftCommand';

export const tiered: Feature = {
  commands: [TieredGiftCommand],
  entries: { first_charge: firstChargeEntry, monthly_gift: monthlyGiftEntry },
  pushes: {
    'first_charge/update': (ok, update) => ok && notify('UPDATE_FIRST_CHARGE_VIEW', update),
    'first_charge/hide': () => notify('HIDE_FIRST_CHARGE_VIEW'),
    'monthly_gift/update': (ok, update) => ok && notify('UPDATE_MONTHLY_GIFT_VIEW', update),
  },
  registerHooks: () => listen(tiered, { NEW_DAY: renewMonthlyDeadline }),
};
