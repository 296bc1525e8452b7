import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { type AskOptions, GameMessageMgr, quietly, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { ArgsOf, ReplyOf } from '#net/Requests';
import { FamilyMgr } from '../model/FamilyMgr';
import type {
  FamilyPkFamilyData,
  FamilyPkMemberInfo,
  S2CFamilyBattleProgress,
  S2CFamilyPeakUserRankList,
  S2CFamilyPeakUserRankReward,
  S2CFamilyPkAttack,
  S2CFamilyPkFightPets,
  S2CFamilyPkFightResult,
  S2CFamilyPkPreFight,
} from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player's family as battles show it. */
    UPDATE_BATTLE_MY_FAMILY: FamilyPkFamilyData;
    UPDATE_BATTLE_PROGRESS: S2CFamilyBattleProgress;
    /** A floor of the rival's house has changed. */
    UPDATE_BATTLE_MEMBER: FamilyPkMemberInfo;
    /** What the battle tab shows may be out of date. */
    REFRESH_BATTLE: void;
    UPDATE_PEAK_PK_USER_RANK_REWARD: S2CFamilyPeakUserRankReward;
    UPDATE_PEAK_PK_USER_RANK_LIST: S2CFamilyPeakUserRankList;
    /** How the fight that the player has just left went. */
    SHOW_FAMILY_FIGHT_RESULT: S2CFamilyPkFightResult;
  }
}

// What several pages of the battles ask for. The battle tab loads the rest by itself.

export function sendReqPkFamilyBase(): void {
  const show = ({ family_data }: { family_data: FamilyPkFamilyData }) =>
    notify('UPDATE_BATTLE_MY_FAMILY', family_data);
  GameMessageMgr.ask('family_pk/family_base', {}, show, readQuietly);
}

export function sendReqFamilyPkMode(): void {
  const store = ({ mode }: ReplyOf<'family_pk/pk_mode'>) => {
    FamilyMgr.getInstance().family_pk_mode = mode;
  };
  GameMessageMgr.ask('family_pk/pk_mode', {}, store, readQuietly);
}

export function sendQueryBattleProgress(): void {
  const show = (progress: S2CFamilyBattleProgress) => notify('UPDATE_BATTLE_PROGRESS', progress);
  GameMessageMgr.ask('family_pk/query_pk_progress', {}, show, readQuietly);
}

/** Claims a step on the way to beating the rival. */
export function sendGetBattleProgressReward(reward_id: number, hold: Hold): void {
  const claimed = ({ reward_list, ...progress }: ReplyOf<'family_pk/get_pk_progress_reward'>) => {
    notify('COMMON_GET_AWARD', { data: reward_list });
    notify('UPDATE_BATTLE_PROGRESS', progress);
  };
  GameMessageMgr.ask('family_pk/get_pk_progress_reward', { reward_id }, claimed, { hold, needReSend: true });
}

export function sendReqPkMemberInfo(player_id: string): void {
  GameMessageMgr.ask(
    'family_pk/pk_member_info',
    { player_id },
    ({ member_info }) => notify('UPDATE_BATTLE_MEMBER', member_info),
    refreshing('PkMemberInfo'),
  );
}

export function sendReqQueryPeakPkUserRankReward(): void {
  const show = (standing: S2CFamilyPeakUserRankReward) => notify('UPDATE_PEAK_PK_USER_RANK_REWARD', standing);
  const options = { key: 'QueryPeakPkUserRankReward', isReadOnly: true };
  GameMessageMgr.ask('family_peak_pk/user_rank_reward', {}, show, options);
}

export function sendReqQueryPeakPkUserRankList(): void {
  const show = (list: S2CFamilyPeakUserRankList) => notify('UPDATE_PEAK_PK_USER_RANK_LIST', list);
  GameMessageMgr.ask('family_peak_pk/user_rank_list', {}, show, { key: 'QueryPeakPkUserRankList' });
}

type Target = ArgsOf<'family_pk/pk_pre_fight'>;

/** Opens the fight against a member's dogs of one kind, if the player is still on the tab by then. */
export function sendReqPkPreFight(
  target: Target,
  tab: Node & { readonly isShown: boolean },
  hold: Hold,
): void {
  const show = (fight: S2CFamilyPkPreFight) => tab.isShown && notify('SHOW_FAMILY_PREFIGHT', fight);
  GameMessageMgr.ask('family_pk/pk_pre_fight', target, show, { ...refreshing(), page: tab, hold });
}

interface AttackAnswers {
  onHit(reply: S2CFamilyPkAttack): void;
  /** The attack was refused: these are the dogs as they are now. */
  onRefresh(pets: S2CFamilyPkFightPets): void;
  /** Neither could be loaded. */
  onLost(): void;
}

export function sendReqPkFightAttack(
  args: ArgsOf<'family_pk/pk_attack'>,
  { onHit, onRefresh, onLost }: AttackAnswers,
): void {
  const hit = (reply: S2CFamilyPkAttack) => {
    // The tickets and whatever the blow has won.
    notify('REQ_SYNC_PROP', [T.FAMILY_PK_TICKET]);
    onHit(reply);
  };
  GameMessageMgr.ask('family_pk/pk_attack', args, hit, {
    needReSend: true,
    onRefused: (refusal) => {
      showReason(refusal, 'pet fight attack');
      const { player_id, pet_type: type } = args;
      GameMessageMgr.ask('family_pk/get_fight_pets', { player_id, type }, onRefresh, { onRefused: onLost });
    },
  });
}

/** What the tab shows once the player has left a fight. */
export function reloadAfterFight(target: Target, hasHit: boolean): void {
  sendQueryBattleProgress();
  if (hasHit) {
    const { player_id } = target;
    GameMessageMgr.ask('family_pk/notify_member_info', { player_id }, undefined, quietly);
    const show = (result: S2CFamilyPkFightResult) => notify('SHOW_FAMILY_FIGHT_RESULT', result);
    GameMessageMgr.ask('family_pk/pk_fight_result', target, show, refreshing());
  }
  sendReqQueryPeakPkUserRankReward();
  notify('REQ_SYNC_BASIC_INFO');
}

function refreshing(key?: string): AskOptions {
  return {
    onRefused: (refusal) => {
      showReason(refusal, key);
      notify('REFRESH_BATTLE');
    },
  };
}
