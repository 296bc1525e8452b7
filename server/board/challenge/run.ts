import { type ChallengeCommitted, ChallengeResult, RANK_TYPE } from '#board/crown/wire';
import type { KnifeHitRecord } from '#board/turn/KnifeHitInfo';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import { leaderboard } from '#server/player/ranks';
import { dealDonut } from '../rotary/deal';
import { crownsOf } from '../rotary/hits';
import type { Dealt } from '../rotary/pace';
import { recordLevel, weekBest } from './records';

declare module '#server/State' {
  interface PlayerState {
    /** The running challenge's turn. */
    challenge: ChallengeRun | null;
    /** How many challenge turns have been dealt. It is the version of the last one. */
    challenge_turns: number;
    /** The reply to the last finished turn, for a repeated commit. */
    challenge_result: { version: string; reply: ChallengeCommitted } | null;
  }
}

export interface ChallengeRun extends Dealt {
  level: number;
  hard: number;
  type: number;
  rule: string;
  angle_list: readonly number[];
  knife: number;
  /** The knives saved before this turn. */
  saved: number;
  knife_list: readonly KnifeHitRecord[];
}

const MOST_OVERTAKEN = 4;

export function dealLevel({ server, player }: Actor, level: number, saved: number): ChallengeRun {
  const { iHard: hard, iSpareKnife } = server
    .table('crown/hard_config')
    .findLast(({ iFromLevel }) => iFromLevel <= level)!;
  const donuts = Object.entries(server.table('donut/info')).filter(
    ([, donut]) => donut!.iHard === hard && !donut!.iHandmade,
  );
  const [id, donut] = server.random.pick(donuts);
  const type = Number(id);
  const angle_list = [...crownsOf(server, dealDonut(server.random, type, donut!))];
  const rule = server.random.pick(donut!.cRotateType.split(','));
  player.challenge_turns++;
  player.challenge = {
    level,
    hard,
    type,
    rule,
    angle_list,
    knife: angle_list.length + iSpareKnife,
    saved,
    knife_list: [],
    dealt_at: server.time.now(),
  };
  return player.challenge;
}

/** Saves the knives that are left, and deals the next level. */
export function passLevel(
  actor: Actor,
  { level, knife, saved, knife_list }: ChallengeRun,
): ChallengeCommitted {
  const { server, player } = actor;
  const before = leaderboard(server, RANK_TYPE).indexOf(player);
  recordLevel(actor, level);
  const limit = constant(server, 'KNIFE_CHALLENG_MAX_SAVE_KNIFE', 0);
  dealLevel(actor, level + 1, Math.min(limit, knife + saved - knife_list.length));
  const players = leaderboard(server, RANK_TYPE);
  const rank_place = players.indexOf(player);
  const overtaken = players.slice(rank_place + 1, before < 0 ? undefined : before + 1);
  const surpass_list = overtaken.slice(0, MOST_OVERTAKEN).map(({ icon }) => ({ surpass_icon: icon }));
  return { ret: ChallengeResult.GOES_ON, surpass_list, rank_up: overtaken.length, rank_place };
}

export function endChallenge({ server, player }: Actor, { level }: ChallengeRun): ChallengeCommitted {
  player.challenge = null;
  const beaten = leaderboard(server, RANK_TYPE).find(
    (other) => weekBest({ server, player: other }) < level - 1,
  );
  return {
    ret: ChallengeResult.OVER,
    level,
    surpass_name: beaten?.name ?? '',
    suprpass_icon: beaten?.icon ?? '',
  };
}
