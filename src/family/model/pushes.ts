import {
  EXPELLED_FROM_FAMILY,
  JOINED_FAMILY_AFTER,
  JOINED_FAMILY_BEFORE,
  YOU_LEAD_NOW,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import type { PushHandlers } from '#net/pushes';
import { showInTurn } from '#scene/view/PopUpQueue';
import { FamilyOptionType, FamilyPost } from '../enums';
import type { FamilyUpdate } from '../wire';
import { leaveFamilyPages } from './askFamily';
import { responseFamilyMsg } from './chat';
import { FamilyProxy } from './FamilyProxy';
import { enterFamily } from './membership';

/** What reaches a member, or someone who has applied, without a request. */
export const familyPushes: PushHandlers = {
  'family/sync_family': (ok, update) => ok && respond(update),
  'family/candidates_change': (ok, { candidates }) =>
    ok && FamilyProxy.getInstance().changeApplicants(candidates),
  'family/new_msg': (ok, { new_msg }) => ok && responseFamilyMsg(new_msg),
  'family/invite': (ok, invitation) => ok && notify('DYN_FAMILY_INVITE', invitation),
};

const openFamily = () => notify('SHOW_FAMILY_MAIN_UI');

function respond({ option_type, family_data }: FamilyUpdate): void {
  const store = FamilyProxy.getInstance();
  if (option_type === FamilyOptionType.REMOVE) {
    leaveFamilyPages();
    tip(EXPELLED_FROM_FAMILY);
    return notify('PULL_RED_POINT_DATA', RedPointType.HomeFamily);
  }
  if (option_type === FamilyOptionType.JOIN) {
    enterFamily(family_data);
    showInTurn(openFamily);
    const name = family_data.curfamily?.name ?? '';
    const text = getTextById(JOINED_FAMILY_BEFORE) + name + getTextById(JOINED_FAMILY_AFTER);
    return notify('SHOW_TIPS', { text });
  }
  const before = store.playerMemberData?.post;
  store.setFamilyData(family_data);
  if (option_type !== FamilyOptionType.POST) return;
  const isNewLeader = before !== undefined && before !== FamilyPost.LEADER;
  if (isNewLeader && store.playerMemberData?.post === FamilyPost.LEADER) tip(YOU_LEAD_NOW);
}
