/*
 * Passes the server's draw counts to `GambleAuthMgr`, whether they come as a push or as a
 * notification, and lets `GambleAuthLabal` read its text from there. A push that isn't ok is
 * ignored.
 */
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import { GambleAuthLabal } from '#ui/components/GambleAuthLabal';
import { GambleAuthMgr } from './GambleAuthMgr';
import type { GambleCounts } from './wire';

const update = (counts: GambleCounts) => GambleAuthMgr.getInstance().update(counts);

/** The daily limits of the lotteries. */
export const drawLimits: Feature = {
  pushes: { 'gamble_auth/counts': (ok, counts) => ok && update(counts) },

  registerHooks() {
    GambleAuthLabal.countOf = (kind) => GambleAuthMgr.getInstance().concatGambleCountShowString(kind);
    listen(drawLimits, {
      GAMBLE_AUTH_COUNTS: update,
      GLOBAL_EVENT_CROSS_DAY: () => GambleAuthMgr.getInstance().checkDay(),
    });
  },
};
