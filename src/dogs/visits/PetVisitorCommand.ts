/*
 * Turns the notifications about yard visits into pages and requests. Opening a page sets its layer
 * and fills it as soon as it is open; the other notifications go on to the message handler, which
 * talks to the server. The command keeps no state of its own, so the notifications can come in any
 * order.
 */
import { NOT_YOUR_OWN_YARD } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_NORMAL, UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import type { Hold } from '#net/Request';
import { UI_LAYOUT } from '#scene/placement';
import { openView } from '#scene/view/openView';
import { PetVisitorCenterView } from './center/PetVisitorCenterView';
import { PetVisitorView } from './controls/PetVisitorView';
import { PetVisitorEntryView } from './entry/PetVisitorEntryView';
import { PetVisitorFlyTipView } from './likes/PetVisitorFlyTipView';
import { PetVisitorMessageHandler as Requests } from './PetVisitorMessageHandler';
import { PetVisitorRecordView } from './records/PetVisitorRecordView';
import type { Owner } from './wire';

/**
 * Each name is handled by the method called `_do_` plus the name in lower case. `as const` keeps
 * the exact names, from which `Handles` derives the methods that the class must have, so a name
 * added here without its method doesn't compile.
 */
const names = [
  'SHOW_PET_VISITOR_ENTRY_VIEW',
  'SHOW_PET_VISITOR_CENTER_VIEW',
  'SHOW_PET_VISITOR_VIEW',
  'SHOW_PET_VISITOR_RECORD_VIEW',
  'SHOW_PET_VISITOR_FLY_TIP_VIEW',
  'REQ_PULL_BACKYARD_SHOW_DATA',
  'REQ_FIND_NEXT_VISIT_BACKYARD',
  'REQ_UNREAD_RECORD_CHECK',
  'REQ_SYNC_ALARM_BELL',
  'REQ_PULL_VISIT_RECORD',
  'REQ_PULL_CANDIDATE',
  'REQ_QUERY_STEAL_FOOD',
  'REQ_ABANDON_STEAL_FOOD',
  'REQ_QUERY_LIKE',
] as const;

/** Opens the pages of yard visits, and sends their requests. */
export class PetVisitorCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_pet_visitor_entry_view(): void {
    // The pages of a visit stack by their offsets from the pop-up layer: the entry at -5, the
    // centre at -4, its controls at -3 and the records at -1. A change to one offset can hide a
    // page behind another.
    openView(PetVisitorEntryView, { layer: UI_ZORDER_POPUP - 5 });
  }
  _do_show_pet_visitor_center_view(): void {
    openView(PetVisitorCenterView, {
      layer: UI_ZORDER_POPUP - 4,
      // Its controls are a page of their own above it.
      keepsPlace: true,
      opened: (view) => view.updateView(),
    });
  }
  _do_show_pet_visitor_view(): void {
    // Lies one layer above the centre, and isn't modal because the two are used together.
    openView(PetVisitorView, {
      layer: UI_ZORDER_POPUP - 3,
      layout: UI_LAYOUT.RELATIVE_POS,
      modal: false,
      opened: (view) => view.updateView(),
    });
  }
  _do_show_pet_visitor_record_view(body: Notifications['SHOW_PET_VISITOR_RECORD_VIEW']): void {
    openView(PetVisitorRecordView, {
      layer: UI_ZORDER_POPUP - 1,
      opened: (view) => {
        // Without a body the page opens on the records. The tab is set before the requests go out,
        // and both lists are fetched whichever tab is shown, so changing tabs needs no request
        // from here.
        view.changeTab(body?.tabKey ?? 'record');
        notify('REQ_PULL_VISIT_RECORD');
        notify('REQ_PULL_CANDIDATE');
      },
    });
  }
  _do_show_pet_visitor_fly_tip_view({ visitRecords }: Notifications['SHOW_PET_VISITOR_FLY_TIP_VIEW']): void {
    openView(PetVisitorFlyTipView, {
      layer: UI_ZORDER_NORMAL + 1,
      modal: false,
      opened: (view) => view.handleVisitRecord(visitRecords),
    });
  }
  _do_req_pull_backyard_show_data({ player_id }: Owner): void {
    // Visiting oneself is answered here with a tip, and no request is sent.
    if (player_id === playerId()) tip(NOT_YOUR_OWN_YARD, 'petvisitorCenter');
    else Requests.sendPullBackyardShowData(player_id);
  }
  /**
   * The caller's hold, if there is one, is handed on to the request.
   */
  _do_req_find_next_visit_backyard(hold?: Hold): void {
    Requests.sendFindNextVisitBackyard(hold);
  }
  _do_req_unread_record_check(): void {
    Requests.sendUnreadRecordCheck();
  }
  _do_req_sync_alarm_bell(): void {
    Requests.sendReqUpdateAlarmBell();
  }
  _do_req_pull_visit_record(): void {
    Requests.sendPullVisitRecord();
  }
  _do_req_pull_candidate(): void {
    Requests.sendPullCandidate();
  }
  /**
   * This and the two methods below take the owner of the yard, not the visitor, and pass on just
   * the id.
   */
  _do_req_query_steal_food({ player_id }: Owner): void {
    Requests.sendReqStealFood(player_id);
  }
  _do_req_abandon_steal_food({ player_id }: Owner): void {
    Requests.sendAbandonStealFood(player_id);
  }
  _do_req_query_like({ player_id }: Owner): void {
    Requests.sendReqLike(player_id);
  }
}
