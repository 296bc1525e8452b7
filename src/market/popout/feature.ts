/*
 * Registers the gift popup's command, button and server push, and asks for the pages again when
 * the player is resynced.
 */
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import { PopoutCommand, popoutEntry } from './PopoutCommand';
import { sendGetPopoutMarketInfo, updatePopoutMarket } from './pages';

export const popout: Feature = {
  commands: [PopoutCommand],
  entries: { new_gift: popoutEntry },
  pushes: { 'popout_market/opened': (ok, pages) => ok && updatePopoutMarket(pages) },
  registerHooks: () => listen(popout, { RESYNC_PLAYER: sendGetPopoutMarketInfo }),
};
