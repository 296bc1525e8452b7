import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  ALREADY_A_MEMBER,
  APPLICANT_JOINED_ANOTHER,
  APPLICATION_EXPIRED,
  JOINED_FAMILY_AFTER,
  JOINED_FAMILY_BEFORE,
  LEADERSHIP_HANDED_OVER,
  LEFT_FAMILY,
  MEMBER_APPOINTED,
  MEMBER_REMOVED,
  OWN_FAMILY_IS_FULL,
  type TextId,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import { RedPointType } from '#hud/badges/enums';
import { showReason } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { showInTurn } from '#scene/view/PopUpQueue';
import { FamilyPost, FamilyRet } from '../enums';
import type { FamilyChanges, FamilyJoinCondition, PlayerFamilyData } from '../wire';
import { askFamily, type FamilyOptions, type FamilyRefusal, leaveFamilyPages } from './askFamily';
import { queryFamilyChatMessages } from './chat';
import { FamilyProxy } from './FamilyProxy';

// The requests that change who belongs to a family. They keep the player's family up to date, whatever page sent them.

/** Requests the player's family. With `show_ui`, its page opens, or the families to join if there is none. */
export function sendReqPlayerFamilyData(show_ui = false, familyPlayCommand?: NotificationName): void {
  const showNone = () => {
    if (show_ui) notify('SHOW_FAMILY_JOIN_UI');
  };
  const take = ({ family_data }: { family_data: PlayerFamilyData }) => {
    if (!family_data.curfamily) {
      leaveFamilyPages();
      return showNone();
    }
    const isNews = !PlayerProxy.getCurPlayerProxy().family_id;
    if (isNews && !show_ui) arriveInFamily(family_data);
    else FamilyProxy.getInstance().setFamilyData(family_data);
    if (show_ui) notify('SHOW_FAMILY_MAIN_UI', familyPlayCommand);
    queryFamilyChatMessages();
    notify('SHOW_SOCIAL_UNION_TAB');
  };
  askFamily('family/player_family', {}, take, {
    isReadOnly: true,
    onRefused: (refusal) => {
      if (refusal.ret_code === FamilyRet.SELF_NO_FAMILY) showNone();
      else showReason(refusal);
    },
  });
}

export function sendReqCreateFamily(
  name: string,
  announcement: string,
  join_condition: FamilyJoinCondition,
  contact_statement: string,
  options: FamilyOptions,
): void {
  const args = { name, announcement, join_condition, contact_statement };
  const founded = ({ family_data }: { family_data: PlayerFamilyData }) => {
    const store = FamilyProxy.getInstance();
    store.creater_first_goto_union = true;
    enterFamily(family_data);
    notify('SHOW_FAMILY_MAIN_UI');
    notify('REQ_SYNC_PROP', [T.COIN]);
  };
  askFamily('family/create_family', args, founded, options);
}

export function sendReqJoinFamily(family_id: string, options: FamilyOptions = {}): void {
  const applied = () => {
    FamilyProxy.getInstance().updateFamilyWanted(family_id);
    notify('UPDATE_FAMILY_WANTED', family_id);
  };
  askFamily(
    'family/join_family',
    { family_id },
    (reply) => {
      if (reply.join_type === 1) return applied();
      notify('UPDATE_FAMILY_WANTED', family_id);
      enterFamily(reply.family_data);
      notify('SHOW_FAMILY_MAIN_UI');
    },
    {
      ...options,
      onRefused: (refusal) => {
        showReason(refusal, 'join reason');
        if (refusal.ret_code === FamilyRet.FAMILY_ALREADY_APPLY) applied();
        else if (refusal.ret_code) sendReqPlayerFamilyData();
      },
    },
  );
}

/** Takes in a family that the player has just become a member of. */
export function enterFamily(family_data: PlayerFamilyData): void {
  const store = FamilyProxy.getInstance();
  store.setFamilyData(family_data);
  store.familyWanted = [];
  notify('HIDE_FAMILY_JOIN_UI');
  notify('SHOW_SOCIAL_UNION_TAB');
  notify('PULL_RED_POINT_DATA', RedPointType.HomeFamily);
  syncBattleTickets();
}

/** The day's free tickets come without a request. */
export const syncBattleTickets = () => notify('REQ_SYNC_PROP', [T.FAMILY_PK_TICKET]);

/** Takes in the family that the player has become a member of while they were doing something else, and opens it. */
export function arriveInFamily(family_data: PlayerFamilyData): void {
  enterFamily(family_data);
  showInTurn(welcomeToFamily);
}

function welcomeToFamily(): void {
  const { family } = FamilyProxy.getInstance();
  // The player may have left the family while its page waited for its turn.
  if (!family) return;
  notify('SHOW_FAMILY_MAIN_UI');
  const text = getTextById(JOINED_FAMILY_BEFORE) + family.name + getTextById(JOINED_FAMILY_AFTER);
  notify('SHOW_TIPS', { text });
}

export function sendReqLeaveFamily(options?: FamilyOptions): void {
  const left = () => {
    leaveFamilyPages();
    tip(LEFT_FAMILY);
    notify('PULL_RED_POINT_DATA', RedPointType.HomeFamily);
  };
  askFamily('family/leave_family', {}, left, options);
}

export function sendReqChangeFamily(changes: FamilyChanges, options?: FamilyOptions): void {
  const changed = ({ family_data }: { family_data: PlayerFamilyData }) => {
    FamilyProxy.getInstance().setFamilyData(family_data);
    notify('CHANGE_FAMILY_INFO_RET');
  };
  askFamily('family/change_family', changes, changed, options);
}

/** Why an applicant couldn't be accepted, where the leader gets a text of their own and the tip's key. */
const NOT_PERMITTED: { readonly [R in FamilyRet]?: readonly [TextId, key?: string] } = {
  [FamilyRet.FAMILY_APPLY_TIMEOUT]: [APPLICATION_EXPIRED, 'application time out'],
  [FamilyRet.FAMILY_APPLY_HAS_FAMILY]: [APPLICANT_JOINED_ANOTHER, 'application join other'],
  [FamilyRet.FAMILY_ALREADY_MEMBER]: [ALREADY_A_MEMBER],
  [FamilyRet.FAMILY_MAX_NUM]: [OWN_FAMILY_IS_FULL],
};

/** Accepts an applicant. After a refusal the family is reloaded, so that the next attempt works on current data. */
export function sendReqPermitJoin(player_id: string, options?: FamilyOptions): void {
  const report = (ret_code: number) => notify('PERMIT_APPLICATION_RET', { player_id, ret_code });
  const onRefused = (refusal: FamilyRefusal) => {
    const text = refusal.ret_code && NOT_PERMITTED[refusal.ret_code];
    if (text) tip(...text);
    else showReason(refusal);
    report(refusal.ret_code ?? FamilyRet.SYS_ERR);
    sendReqPlayerFamilyData();
  };
  const permitted = ({ family_data }: { family_data: PlayerFamilyData }) => {
    FamilyProxy.getInstance().setFamilyData(family_data);
    report(FamilyRet.OK);
  };
  askFamily('family/permit_join', { player_id }, permitted, { ...options, onRefused });
}

const POSTED: Record<FamilyPost, TextId> = {
  [FamilyPost.LEADER]: LEADERSHIP_HANDED_OVER,
  [FamilyPost.VICE_LEADER]: MEMBER_APPOINTED,
  [FamilyPost.MEMBER]: MEMBER_APPOINTED,
  [FamilyPost.REMOVE]: MEMBER_REMOVED,
};

/** Appoints a member, or expels them. */
export function sendReqPostMember(player_id: string, post: FamilyPost, options?: FamilyOptions): void {
  const posted = ({ family_data }: { family_data: PlayerFamilyData }) => {
    FamilyProxy.getInstance().setFamilyData(family_data);
    tip(POSTED[post], 'post success tips');
  };
  askFamily('family/post_member', { player_id, post }, posted, options);
}

/** Loads the applications. */
export function sendReqGetFamilyCandidates(
  options: FamilyOptions = { key: 'get familoy candidates error' },
): void {
  const take = ({ candidates }: { candidates: Parameters<FamilyProxy['setApplicants']>[0] }) =>
    FamilyProxy.getInstance().setApplicants(candidates);
  askFamily('family/get_candidates', {}, take, options);
}

/** The player has seen the applications. */
export function sendReqSetFamilyCandidatesViewd(): void {
  FamilyProxy.getInstance().candidatesChanged = false;
  notify('UPDATE_FAMILY_APPLICANTS');
  askFamily('family/view_candidates', {}, undefined, { onRefused: () => {} });
}
