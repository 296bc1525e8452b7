/*
 * Opens the strength pages on request: one for a player who has run out, and two reward panels on
 * the popup layer. The fourth command opens no page; it plays the ad through `watchStrengthAd`,
 * which then claims the strength from the server.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { AD_POS } from '#platform/AD_POS';
import { WatchADType } from '#platform/share/watchAdLog';
import { openView } from '#scene/view/openView';
import { GeneralReward2View } from '#ui/reward/panels/GeneralReward2View';
import { GeneralReward3View } from '#ui/reward/panels/GeneralReward3View';
import { NoStrengthView } from './NoStrengthView';
import { watchStrengthAd } from './watchStrengthAd';

declare module '#core/Notifications' {
  interface Notifications {
    /** Offers strength for watching an ad. */
    SHOW_STRENTH_WATCHAD: void;
  }
}

/** Just above the bars and HUDs of both boards. */
const BOARD_PAGE_LAYER = 35;

/**
 * `as const` keeps the literal names, so `Handles` receives their union instead of `string`. A
 * handler is named in lower case: `SHOW_STRENTH_SHARE` goes with `_do_show_strenth_share`.
 */
const names = [
  'SHOW_NO_STRENGTH_VIEW',
  'SHOW_STRENTH_SHARE',
  'SHOW_STRENTH_WATCHAD',
  'WATCH_STRENGTH_AD_TV',
] as const;

/** Opens the pages that offer more strength. */
export class StrengthCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_no_strength_view(): void {
    openView(NoStrengthView, { layer: BOARD_PAGE_LAYER });
  }

  _do_show_strenth_share(): void {
    openView(GeneralReward2View, { layer: UI_ZORDER_POPUP });
  }

  _do_show_strenth_watchad(): void {
    openView(GeneralReward3View, { layer: UI_ZORDER_POPUP });
  }

  _do_watch_strength_ad_tv(): void {
    // Without an `ended` callback, nothing here hears whether the server accepted the ad.
    watchStrengthAd({
      pos: AD_POS.NORMAL_STRENGTH_AD,
      page: 'GeneralReward3View',
      type: WatchADType.NORMAL_STRENGTH_AD,
      hold: [],
    });
  }
}
