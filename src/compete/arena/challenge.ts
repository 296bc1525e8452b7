import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { ArgsOf, Refusal, ReplyOf } from '#net/Requests';
import { findView } from '#scene/view/openView';
import { BattleMode } from '../battle/enums';
import type { BattleInput } from '../battle/input';
import { ArenaMainRankView } from './ArenaMainRankView';
import { arenaMgr } from './ArenaMgr';
import { queryMainRank } from './requests';
import { type ArenaFight, NOT_ENOUGH, type Opponent } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows how a fight ended. `callback` runs when the player has seen it; `interrupted` if they leave the scene before. */
    SHOW_RANK_RESULT: { result: ArenaFight; callback?: () => void; interrupted?: () => void };
  }
}

/** Opens the page before a challenge, unless the player has chosen another opponent meanwhile. */
export function queryPreChallenge({ player_id, rank }: Opponent, hold: Hold): void {
  const arena = arenaMgr();
  arena.selected_player_id = player_id;
  const show = (reply: ReplyOf<'pet_arena/query_pre_challenge'>) => {
    if (reply.defense_info.player_id === arena.selected_player_id)
      notify('SHOW_PRE_CHALLENGE_VIEW', { ...reply, rank });
  };
  const onRefused = (refusal: Refusal & { ret_code?: number }) => {
    showReason(refusal, 'QueryPreChallenge');
    if (refusal.ret_code === NOT_ENOUGH) notify('SHOW_ARENA_PK_SHOP');
  };
  GameMessageMgr.ask('pet_arena/query_pre_challenge', { player_id }, show, { hold, onRefused });
}

/**
 * Fights an opponent, and shows the fight, its result and then the reward, even if the player leaves the scene.
 * `settled` runs once this challenge can't be repeated.
 */
export function challengePlayer(args: ArgsOf<'pet_arena/challenge'>, settled: () => void, hold: Hold): void {
  const fought = (result: ReplyOf<'pet_arena/challenge'>) => {
    settled();
    notify('REQ_SYNC_PROP', [T.ARENA_PK_TICKET]);
    const showReward = () => notify('COMMON_GET_AWARD', { data: result.reward_list });
    const leave = () => {
      queryMainRank({ page: findView(ArenaMainRankView) ?? undefined });
      notify('HIDE_ARENA_SELECT_RANK');
      showReward();
    };
    notify('PLAY_BATTLE', {
      ...inputOf(result, 'challenge_player'),
      callback: () => notify('SHOW_RANK_RESULT', { result, callback: leave, interrupted: showReward }),
      interrupted: showReward,
    });
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    // An empty team can be filled; otherwise the opponent's team may have changed.
    if (!refusal.lost && args.team_list[0]?.length) settled();
  };
  GameMessageMgr.ask('pet_arena/challenge', args, fought, { hold, onRefused, needReSend: true });
}

/** Replays a stored fight. */
export function seeRecord(record_id: string, hold: Hold): void {
  const replay = (result: ArenaFight) =>
    notify('PLAY_BATTLE', {
      ...inputOf(result, `see_record_${BattleMode.NORMAL}`),
      callback: () => notify('SHOW_RANK_RESULT', { result }),
    });
  GameMessageMgr.ask('pet_arena/see_record', { record_id }, replay, { hold });
}

function inputOf(result: ArenaFight, src: BattleInput['src']): BattleInput {
  const { attack_player_info, defense_player_info, process_list } = result;
  return { src, attack_player_info, defense_player_info, video_data: process_list[0]! };
}
