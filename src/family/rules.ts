import { SocialMessageType as Type } from '#social/model/enums';
import type { FamilyMessageBody } from './wire';

/** Whether the social hub shows a message. The family's own page shows every one. */
export function showsInHub({ msg_type }: FamilyMessageBody): boolean {
  return msg_type === Type.TEXT || msg_type === Type.FAMILY_LIVENESS_REWARD_SHOWOFF;
}

/** Whether a message of another member counts as unread. What the hub doesn't show would never be found there. */
export function countsAsUnread(message: FamilyMessageBody): boolean {
  return showsInHub(message) && !('is_remark' in message.msg_meta);
}
