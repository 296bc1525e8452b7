/*
 * Handles the notifications that load the gift pages and that ask for their popup. A request to
 * open isn't met at once: it goes through a timer, which gives up, tries again or opens the view,
 * depending on what is on screen. The entry at the end sends such a request when its button is
 * used.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { GameFacade, notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import type { Entry } from '#scene/entries';
import { findView, openView } from '#scene/view/openView';
import { isShopOpened } from '../mode';
import { newGiftEntry } from './newGift';
import { PopoutMarketView } from './PopoutMarketView';
import { livePages, sendGetPopoutMarketInfo } from './pages';
import type { PageType } from './wire';

const CHECK_MS = 1000;
/** The mediators of pages that the offers wait for. */
const GO_FIRST = [
  'CommonGetAwardMediator',
  'PetSuperBreedMediator',
  'PetFinalBreedMediator',
  'DogShopViewMediator',
  'PetBreedInfoMediator',
];
const names = ['GET_POPOUT_MARKET_INFO', 'SHOW_POPOUT_MARKET_VIEW'] as const;

/** Loads the pop-out market's pages, and opens it once the screen is free. */
export class PopoutCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_get_popout_market_info(): void {
    sendGetPopoutMarketInfo();
  }

  _do_show_popout_market_view(type: PageType | 'default'): void {
    checkLater(type);
  }
}

function checkLater(type: PageType | 'default'): void {
  // The scene is looked up anew for each wait, so a retry belongs to the scene that runs by then.
  clock.once(CHECK_MS, getRunningScene(), open_check_timer, type);
}

function open_check_timer(type: PageType | 'default'): void {
  // Checked on each pass, because the last page may end, or the view may open, during the wait.
  // The request is then dropped.
  if (findView(PopoutMarketView) || livePages().length === 0) return;
  if (GO_FIRST.some((name) => GameFacade.getInstance().hasMediator(name))) return checkLater(type);
  openView(PopoutMarketView, { layer: UI_ZORDER_POPUP + 110, opened: (view) => view.showPages(type) });
}

export const popoutEntry: Entry = {
  ...newGiftEntry,
  // Must follow the spread, which would otherwise put back the check that ignores whether the shop
  // is open.
  isShown: () => newGiftEntry.isShown!() && isShopOpened(),
  open: () => notify('SHOW_POPOUT_MARKET_VIEW', 'default'),
};
