/*
 * Answers the notification for the exchange stalls by opening their view and then asking for the
 * offers.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { CuteHouseView } from './CuteHouseView';
import { sendGetStallInfo } from './requests';

const names = ['SHOW_CUTE_HOUSE_VIEW'] as const;

/** Opens the exchange stalls. */
export class CuteHouseCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_cute_house_view(): void {
    // The view keeps its main box hidden until stalls arrive, so the request follows once it has
    // opened.
    openView(CuteHouseView, { layer: UI_ZORDER_POPUP, opened: () => sendGetStallInfo(true) });
  }
}
