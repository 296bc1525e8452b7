import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { spendDiamonds } from '#market/orders/diamonds';
import { type AskOptions, GameMessageMgr, quietly, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal, ReplyOf } from '#net/Requests';
import { tournamentMgr } from './TournamentMgr';
import type { FamilyTask, StarCompetitorList, TaskDoneReply } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the star tournament, or updates it. */
    SHOW_TOURNAMENT_VIEW: StarCompetitorList;
    /** A family task has been finished. */
    SHOW_TASK_DONE: TaskDoneReply;
  }
}

export function sendReqStarTournaCompeteDigest(): void {
  const take = (digest: ReplyOf<'star_tournament/get_competitor_digest'>) =>
    tournamentMgr().showStarTournaDigest(digest);
  GameMessageMgr.ask('star_tournament/get_competitor_digest', {}, take, readQuietly);
}

export function sendReqFamilyTournaCompetDigest(): void {
  const take = (digest: ReplyOf<'family_tournament/get_digest'>) =>
    tournamentMgr().showFamilyTournaDigest(digest);
  GameMessageMgr.ask('family_tournament/get_digest', {}, take, readQuietly);
}

/** Shows how the player's rank has changed since it was last requested. */
export function sendReqStarTournaRankInfo(): void {
  const take = (ranks: ReplyOf<'star_tournament/get_rank_info'>) =>
    tournamentMgr().doRiseViewRankNumber(ranks);
  GameMessageMgr.ask('star_tournament/get_rank_info', {}, take, quietly);
}

export function sendReqStarTournaCompetitorList(options?: AskOptions): void {
  const show = (list: StarCompetitorList) => notify('SHOW_TOURNAMENT_VIEW', list);
  GameMessageMgr.ask('star_tournament/get_competitor_list', {}, show, options);
}

/** Claims the gift for the stars that the player has earned. */
export function sendReqStarTournaGetTargetReward(hold: Hold, claimed: () => void): void {
  const show = ({ reward_list }: ReplyOf<'star_tournament/get_target_reward'>) => {
    notify('COMMON_GET_AWARD', { data: reward_list });
    claimed();
  };
  GameMessageMgr.ask('star_tournament/get_target_reward', {}, show, { hold, needReSend: true });
}

/** Claims the reward for the player's final rank. What only the best get is shown by itself. */
export function sendReqStarTournaGetFinalReward(hold: Hold, claimed: () => void): void {
  const show = ({ reward_list }: ReplyOf<'star_tournament/get_final_reward'>) => {
    notify('COMMON_GET_AWARD', { data: reward_list.slice(0, 2) });
    if (reward_list.length > 2) notify('COMMON_GET_AWARD', { data: reward_list.slice(2) });
    claimed();
  };
  GameMessageMgr.ask('star_tournament/get_final_reward', {}, show, { hold, needReSend: true });
}

/** Claims a finished task. */
export function sendReqFamilyTournaDoneTask({ task_id }: FamilyTask, failed: () => void): void {
  const options = { onRefused: refused(failed), needReSend: true };
  GameMessageMgr.ask('family_tournament/done_task', { task_id }, taskDone, options);
}

/** Finishes a task without its work. `give_up_cnt` is the number of times for which the price was shown. */
export function sendReqFamilyTournaImediateDoTask(
  { task_id }: FamilyTask,
  give_up_cnt: number,
  failed: () => void,
): void {
  spendDiamonds('family_tournament/immediate_do_task', { task_id, give_up_cnt }, taskDone, refused(failed));
}

/** Claims the gift for the family's score. */
export function sendReqFamilyTournaGetTargetReward(hold: Hold, claimed: () => void): void {
  const show = ({ reward_list }: ReplyOf<'family_tournament/get_target_reward'>) => {
    notify('COMMON_GET_AWARD', { data: reward_list });
    claimed();
  };
  GameMessageMgr.ask('family_tournament/get_target_reward', {}, show, { hold, needReSend: true });
}

/** Claims the player's share, which the letter about the tournament has shown. */
export function sendReqFamilyTournaReward(): void {
  const paid = () => {
    notify('REQ_SYNC_BASIC_INFO');
    notify('PULL_RED_POINT_DATA', RedPointType.FAMILY_TOURNAMENT);
    sendReqFamilyTournaCompetDigest();
  };
  GameMessageMgr.ask('family_tournament/get_reward', {}, paid, { needReSend: true });
}

function taskDone(reply: TaskDoneReply): void {
  tournamentMgr().setTask(reply.task_info_list[0]);
  notify('PULL_RED_POINT_DATA', RedPointType.FAMILY_TOURNAMENT);
  notify('SHOW_TASK_DONE', reply);
}

const refused = (failed: () => void) => (refusal: Refusal) => {
  showReason(refusal);
  failed();
};
