/*
 * Turns notifications about little activities into requests to the server and into pages. Entering
 * takes two steps: the question for the player's state goes out with show_ui set, and once the
 * reply is in, the list sends the notification that opens the activity under its bar. Ranks, shop
 * and sale open over the activity as part of the visit and close with it. The ids travel in the
 * notifications, so the command keeps no state of its own.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { openView } from '#scene/view/openView';
import { littleActivities } from './activities';
import {
  Activity_COMP_ORDER,
  Activity_ENTRY_ORDER,
  closeActivityById,
  openOverActivity,
  showActivityById,
} from './frame';
import { ActivityEntryView } from './list/ActivityEntryView';
import { ActivityRankView } from './ranks/ActivityRankView';
import { sendReqGetActivityDigest, sendReqGetActivityRank, sendReqGetActivityUserInfo } from './requests';
import { ActivityPopFlashSaleView } from './shop/ActivityPopFlashSaleView';
import { ActivityShopView } from './shop/ActivityShopView';
import {
  type ActivityDigest,
  ActivityRankType,
  type ActivityUserInfo,
  type Little_Activity_Id,
} from './wire';

interface UserInfoQuestion {
  activity_id: Little_Activity_Id;
  /** Whether the player is entering the activity. */
  show_ui: boolean;
}

interface PopSale {
  activity_id: Little_Activity_Id;
  goodsId: number | string;
}

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_LITTLE_ACTIVITY_ENTRY: void;
    /** Opens an activity under its control bar. */
    SHOW_LITTLE_ACTIVITY_VIEW: Little_Activity_Id;
    /** Closes an activity and its control bar. Any other activity stays open. */
    HIDE_LITTLE_ACTIVITY_VIEW: Little_Activity_Id;
    SHOW_LITTLE_ACTIVITY_RANK: Little_Activity_Id;
    SHOW_LITTLE_ACTIVITY_DESCRIPTION: Little_Activity_Id;
    /** Without a page of messages, this opens nothing. */
    SHOW_LITTLE_ACTIVITY_MSGS: Little_Activity_Id;
    /**
     * The id may also come wrapped in an array of one, which the handler unwraps.
     */
    SHOW_LITTLE_ACTIVITY_SHOP: Little_Activity_Id | readonly [Little_Activity_Id];
    SHOW_LITTLE_ACTIVITY_POP_SALE: PopSale;

    GET_LITTLE_ACTIVITY_DIGEST_RET: ActivityDigest;
    GET_LITTLE_ACTIVITY_USERINFO: UserInfoQuestion;
    GET_LITTLE_ACTIVITY_USERINFO_RET: ActivityUserInfo & { show_ui: boolean };
    GET_LITTLE_ACTIVITY_RANK: Little_Activity_Id;
    /**
     * Carries no data, so a listener has to fetch the ranks from where they are kept.
     */
    GET_LITTLE_ACTIVITY_RANK_RET: void;
  }
}

/** Opens the pages that all activities share, and asks the server what they show. */
export class littleActivityCommand
  extends FeatureCommand
  implements
    Handles<
      | 'SHOW_LITTLE_ACTIVITY_ENTRY'
      | 'GET_LITTLE_ACTIVITY_DIGEST'
      | 'GET_LITTLE_ACTIVITY_USERINFO'
      | 'GET_LITTLE_ACTIVITY_RANK'
      | 'SHOW_LITTLE_ACTIVITY_VIEW'
      | 'HIDE_LITTLE_ACTIVITY_VIEW'
      | 'SHOW_LITTLE_ACTIVITY_RANK'
      | 'SHOW_LITTLE_ACTIVITY_SHOP'
      | 'SHOW_LITTLE_ACTIVITY_DESCRIPTION'
      | 'SHOW_LITTLE_ACTIVITY_POP_SALE'
    >
{
  /**
   * A handler is named _do_ and the notification in lower case. A new notification needs its name
   * here and in Handles above, and a method to match.
   */
  static override readonly commands = [
    'SHOW_LITTLE_ACTIVITY_ENTRY',
    'GET_LITTLE_ACTIVITY_DIGEST',
    'GET_LITTLE_ACTIVITY_USERINFO',
    'GET_LITTLE_ACTIVITY_RANK',
    'SHOW_LITTLE_ACTIVITY_VIEW',
    'HIDE_LITTLE_ACTIVITY_VIEW',
    'SHOW_LITTLE_ACTIVITY_RANK',
    'SHOW_LITTLE_ACTIVITY_SHOP',
    'SHOW_LITTLE_ACTIVITY_DESCRIPTION',
    'SHOW_LITTLE_ACTIVITY_POP_SALE',
  ] as const;

  _do_get_little_activity_digest(): void {
    sendReqGetActivityDigest();
  }

  _do_get_little_activity_userinfo({ activity_id, show_ui }: UserInfoQuestion): void {
    // Only a plain false refuses. An activity without mayEnter, or one that isn't registered, goes
    // on to the server.
    if (littleActivities[activity_id]?.mayEnter?.() === false) return;
    sendReqGetActivityUserInfo(activity_id, show_ui);
  }

  _do_get_little_activity_rank(id: Little_Activity_Id): void {
    // Two separate requests, so the ranks of the zone and of the world arrive independently.
    sendReqGetActivityRank(id, ActivityRankType.ZONE);
    sendReqGetActivityRank(id, ActivityRankType.WORLD);
  }

  _do_show_little_activity_entry(): void {
    // Opened outside any visit, so the list doesn't close when an activity ends.
    openView(ActivityEntryView, { layer: Activity_ENTRY_ORDER });
  }

  _do_show_little_activity_view(id: Little_Activity_Id): void {
    showActivityById(id);
  }

  _do_hide_little_activity_view(id: Little_Activity_Id): void {
    closeActivityById(id);
  }

  _do_show_little_activity_rank(id: Little_Activity_Id): void {
    // The id is handed over in opened because the view has to exist before it can show anything.
    openOverActivity(ActivityRankView, { opened: (view) => view.showActivity(id) });
  }

  _do_show_little_activity_description(id: Little_Activity_Id): void {
    // With no entry for the activity, the id of the rules falls back to 0, and nothing opens
    // unless the table has rules under it.
    const { cName: cHeading = '', iExplainID = 0 } = getGeneralConfig('activity/activity_info')?.[id] ?? {};
    const rules = getGeneralConfig('activity/activity_explain')?.[iExplainID];
    if (rules)
      notify('SHOW_COMMON_RULE_DESC_VIEW', {
        description: { cHeading, ...rules },
        zOrder: Activity_COMP_ORDER,
      });
  }

  _do_show_little_activity_shop(id: Little_Activity_Id | readonly [Little_Activity_Id]): void {
    const activity = typeof id === 'string' ? id : id[0];
    openOverActivity(ActivityShopView, { opened: (view) => view.showActivity(activity) });
  }

  _do_show_little_activity_pop_sale({ activity_id, goodsId }: PopSale): void {
    // The goods' id may arrive as text, and the view is given a number: '12' becomes 12.
    const opened = (view: ActivityPopFlashSaleView) => view.showGoods(activity_id, Number(goodsId));
    // One below Activity_COMP_ORDER is UI_ZORDER_POPUP, which puts the sale above the page and its
    // bar but under the shop and the ranks. It takes effect because openOverActivity spreads the
    // options over its own default layer.
    openOverActivity(ActivityPopFlashSaleView, { layer: Activity_COMP_ORDER - 1, opened });
  }
}
