/*
 * Opens the dialog for gift codes with a code filled in, as a stop on the tour.
 */
import { notify } from '#core/GameFacade';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { ExchangeAppView } from './ExchangeAppView';

export default {
  'activity/giftCode': async () => {
    const game = await tourGame();
    notify('SHOW_EXCHANGE_APP_VIEW');
    const view = await game.opened(ExchangeAppView);
    view.inputNum.text = 'PAWS4U';
    // Runs the view's own input handler, which groups the code and enables the button.
    view.inputNum.event('input');
    await game.advance(1000);
  },
} satisfies TourStops;
