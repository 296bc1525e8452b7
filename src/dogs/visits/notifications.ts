import type { Hold } from '#net/Request';
import type { ReplyOf } from '#net/Requests';
import type { Owner, StealResult, VisitRecord, VisitRecords, VisitSummary } from './wire';

export type RecordTab = 'record' | 'candidate';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_PET_VISITOR_CENTER_VIEW: void;
    SHOW_PET_VISITOR_VIEW: void;
    SHOW_PET_VISITOR_RECORD_VIEW: { tabKey?: RecordTab } | undefined;
    SHOW_PET_VISITOR_FLY_TIP_VIEW: { visitRecords: readonly VisitRecord[] };
    CLOSE_PET_VISITOR_CENTER_VIEW: void;
    CLOSE_PET_VISITOR_ENTRY_VIEW: void;
    /** No visit came of the search, so the entry panel goes back to idle. */
    RESET_PET_VISITOR_ENTRY_VIEW: void;

    REQ_PULL_BACKYARD_SHOW_DATA: Owner;
    /** The body is the control that waits for the next yard. */
    REQ_FIND_NEXT_VISIT_BACKYARD: Hold | undefined;
    REQ_UNREAD_RECORD_CHECK: void;
    REQ_SYNC_ALARM_BELL: void;
    REQ_PULL_VISIT_RECORD: void;
    REQ_PULL_CANDIDATE: void;
    REQ_QUERY_STEAL_FOOD: Owner;
    REQ_ABANDON_STEAL_FOOD: Owner;
    REQ_QUERY_LIKE: Owner;

    /** The visits that the player hasn't seen yet. The yard sums them up in notices. */
    REQ_UNREAD_RECORD_CHECK_RET: { unread_visit_record?: readonly VisitSummary[] };
    REQ_PULL_VISIT_RECORD_RET: VisitRecords;
    REQ_PULL_CANDIDATE_RET: ReplyOf<'steal_food/pull_candidate_list'>;
    /** These name the owner, since the player may have moved on to another yard. */
    REQ_QUERY_STEAL_FOOD_RET: StealResult & Owner;
    REQ_QUERY_LIKE_RET: ReplyOf<'steal_food/query_like'> & Owner;
    REQ_ABANDON_STEAL_FOOD_RET: void;
    /** A spin, or giving up, was rejected or lost. */
    STEAL_FOOD_FAILED: void;
    /** A like was rejected or lost. */
    QUERY_LIKE_FAILED: void;

    UPDATE_PET_VISITOR_BACKYARD_INFO: void;
    /** The visited yard's bank has filled a little more. */
    UPDATE_PET_VISITOR_BANK: void;
  }
}
