/*
 * Opens the ad market on the popup layer when `SHOW_AD_MARKET_VIEW` is sent. The notification
 * carries no data, because the page's mediator requests the boxes from the server itself.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { AdMarketView } from './AdMarketView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the boxes with rewards for watching ads. */
    SHOW_AD_MARKET_VIEW: void;
  }
}

export class AdMarketCommand extends FeatureCommand implements Handles<'SHOW_AD_MARKET_VIEW'> {
  static override readonly commands = ['SHOW_AD_MARKET_VIEW'] as const;

  _do_show_ad_market_view(): void {
    openView(AdMarketView, { layer: UI_ZORDER_POPUP });
  }
}
