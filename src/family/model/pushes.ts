/*
 * Handles what the server sends about families unasked. Each handler acts only if the push is
 * `ok`. Applications go to the store, chat messages to the chat module and invitations out as a
 * notification, while changes to the family pass through `respond`, which treats expulsion and
 * joining apart from updates to a family already held.
 */
import { EXPELLED_FROM_FAMILY, YOU_LEAD_NOW } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import type { PushHandlers } from '#net/pushes';
import { showInTurn } from '#scene/view/PopUpQueue';
import { FamilyOptionType, FamilyPost } from '../enums';
import type { FamilyUpdate } from '../wire';
import { leaveFamilyPages } from './askFamily';
import { queryFamilyChatMessages, responseFamilyMsg } from './chat';
import { FamilyProxy } from './FamilyProxy';
import { arriveInFamily } from './membership';

/** What reaches a member, or someone who has applied, without a request. */
export const familyPushes: PushHandlers = {
  'family/sync_family': (ok, update) => ok && respond(update),
  'family/candidates_change': (ok, { candidates }) =>
    ok && FamilyProxy.getInstance().changeApplicants(candidates),
  'family/new_msg': (ok, { new_msg }) => ok && responseFamilyMsg(new_msg),
  'family/invite': (ok, invitation) => ok && notify('DYN_FAMILY_INVITE', invitation),
};

const tellExpelled = () => tip(EXPELLED_FROM_FAMILY);

function respond({ option_type, family_data }: FamilyUpdate): void {
  const store = FamilyProxy.getInstance();
  // The pushed `family_data` isn't stored in this case.
  if (option_type === FamilyOptionType.REMOVE) {
    leaveFamilyPages();
    showInTurn(tellExpelled);
    return notify('PULL_RED_POINT_DATA', RedPointType.HomeFamily);
  }
  if (option_type === FamilyOptionType.JOIN) {
    arriveInFamily(family_data);
    return queryFamilyChatMessages();
  }
  // Read before `setFamilyData` replaces the family, or the old and new posts couldn't be
  // compared.
  const before = store.playerMemberData?.post;
  store.setFamilyData(family_data);
  if (option_type !== FamilyOptionType.POST) return;
  // Without an earlier post there is no promotion to report. MEMBER followed by LEADER shows the
  // tip, LEADER followed by LEADER doesn't.
  const isNewLeader = before !== undefined && before !== FamilyPost.LEADER;
  if (isNewLeader && store.playerMemberData?.post === FamilyPost.LEADER) tip(YOU_LEAD_NOW);
}
