/*
 * Sends the requests to leave the family or change a member's post, after a question where one is
 * needed. Both exported functions pick the wording and hand ask a callback, so nothing is sent
 * until the player agrees.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  CONFIRM_DISSOLVING,
  CONFIRM_HANDING_OVER,
  CONFIRM_LEAVING,
  CONFIRM_LEAVING_AS_LEADER,
  CONFIRM_REMOVING,
  HAND_OVER,
  LEAVE_FAMILY,
  REMOVE_MEMBER,
  type TextId,
} from '#config/TextId';
import { Handler, type Node } from '#engine';
import { ShowMsg } from '#ui/message/ShowMsg';
import { FamilyPost } from '../../enums';
import { FamilyProxy } from '../../model/FamilyProxy';
import { sendReqLeaveFamily, sendReqPostMember } from '../../model/membership';
import type { FamilyMemberInfo } from '../../wire';

// What can't be undone is asked about first.

function ask(question: TextId, name: string, confirm: TextId, agreed: () => void): void {
  const text = GameLanguage.getFormatTextByTextID(question, { name });
  ShowMsg(text, [GameLanguage.getTextById(confirm)], Handler.once(null, agreed), null, 'family', 1);
}

export function leaveFamily(hold: Node): void {
  const { family, playerMemberData } = FamilyProxy.getInstance();
  if (!family) return;
  // Only the LEADER post counts, so a vice leader gets the plain question about leaving.
  const isLeader = playerMemberData?.post === FamilyPost.LEADER;
  const question = isLeader ? CONFIRM_LEAVING_AS_LEADER : CONFIRM_LEAVING;
  // The last member is asked about dissolving, whatever their post. The request is the same in all
  // three cases.
  ask(family.member_list.length > 1 ? question : CONFIRM_DISSOLVING, family.name, LEAVE_FAMILY, () =>
    sendReqLeaveFamily({ hold }),
  );
}

/** Appoints or expels a member. */
export function postMember({ player_id, name }: FamilyMemberInfo, post: FamilyPost, hold: Node): void {
  const send = () => sendReqPostMember(player_id, post, { hold });
  // Making someone a vice leader or plain member is sent at once, since the leader can set the
  // post back from the same menu.
  if (post === FamilyPost.REMOVE) ask(CONFIRM_REMOVING, name, REMOVE_MEMBER, send);
  else if (post === FamilyPost.LEADER) ask(CONFIRM_HANDING_OVER, name, HAND_OVER, send);
  else send();
}
