/*
 * Answers the donut notifications: two open pages on the pop-up layer, and two pass a drawing or a
 * choice on to the requests. Senders therefore need to know only a notification and its payload,
 * not the views or the server calls. Both pages get their data in the opened callback, once they
 * exist.
 */
import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { DonutCollectionView } from './DonutCollectionView';
import { DonutRewardView } from './DonutRewardView';
import { sendReqMakeDonut, sendReqPickDonut } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** The kind to show first, if there is one. */
    SHOW_DONUT_COLLECTION_VIEW: number | undefined;
    SHOW_DONUT_REWARD_VIEW: ItemAmount;
    /** The points of a drawing. */
    REQ_MAKE_DONUT: number[];
    REQ_PICK_DONUT: { donutType: number; pick: 0 | 1 };
  }
}

const names = [
  'SHOW_DONUT_COLLECTION_VIEW',
  'SHOW_DONUT_REWARD_VIEW',
  'REQ_MAKE_DONUT',
  'REQ_PICK_DONUT',
] as const;

/** Opens the donut pages that lie over any scene, and sends what the bakery's pages ask for. */
export class DonutCollectionCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_donut_collection_view(type?: number): void {
    openView(DonutCollectionView, {
      layer: UI_ZORDER_POPUP,
      // Compared with undefined rather than tested for truth, so that a kind numbered 0 would be
      // scrolled to as well.
      opened: (page) => type !== undefined && page.scrollTo(type),
    });
  }

  _do_show_donut_reward_view(donut: ItemAmount): void {
    openView(DonutRewardView, {
      layer: UI_ZORDER_POPUP,
      hidden: true,
      opened: (page) => page.updateFeedbackRendering(donut),
    });
  }

  _do_req_make_donut(points: number[]): void {
    sendReqMakeDonut(points);
  }

  /**
   * A notification carries one value, so the two arguments travel as an object and are taken apart
   * here.
   */
  _do_req_pick_donut({ donutType, pick }: { donutType: number; pick: 0 | 1 }): void {
    sendReqPickDonut(donutType, pick);
  }
}
