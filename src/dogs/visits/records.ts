import type { ItemAmount } from '#config/items';

export enum VisitRecordType {
  Stolen = 1,
  AlarmBellBlocked,
  Like,
}

/** What a visitor did in the player's yard. */
export interface VisitRecord {
  user_id: string;
  type: VisitRecordType;
  msg_meta?: { reward_list?: readonly ItemAmount[] };
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The visits that the player hasn't seen yet. The yard sums them up in notices. */
    REQ_UNREAD_RECORD_CHECK_RET: { unread_visit_record?: readonly VisitRecord[] };
  }
}
