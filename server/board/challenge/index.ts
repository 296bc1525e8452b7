import { ChallengeResult, type ChallengeTurn, RANK_TYPE } from '#board/crown/wire';
import { CROWN_LOCKED } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { neighboursOf } from '#server/neighbours/index';
import { leaderboard } from '#server/player/ranks';
import { Refused, textReason } from '#server/refusals';
import { checkHits, takenBy } from '../rotary/hits';
import { checkPace } from '../rotary/pace';
import { saveHits } from '../rotary/play';
import { awardLevel, expireRecords, noRecords, recordLevel, weekBest } from './records';
import { type ChallengeRun, dealLevel, endChallenge, passLevel } from './run';

/** A neighbour passes up to one level for every so many of their stars. */
const STARS_PER_LEVEL = 20;

/** The crown challenge: a free run of ever harder wheels, which ends at the first one that isn't cleared. */
export const challenge: Feature = {
  newPlayer: () => ({
    challenge: null,
    challenge_turns: 0,
    challenge_result: null,
    challenge_best: noRecords(),
  }),

  gates: { challenge: true },

  catchUp: expireRecords,

  leaderboards: { [RANK_TYPE]: (player, server) => weekBest({ server, player }) },
  rankFields: {
    [RANK_TYPE]: (actor) => ({
      week_challenge_level: weekBest(actor),
      month_card_lv: actor.player.month_card_lv,
    }),
  },

  handlers: {
    'knife_challenge/query_box': (_, session) => {
      const run = session.player.challenge;
      if (!run) throw new Refused('no challenge is running');
      return toTurn(session, run);
    },

    'knife_challenge/open_box': (_, session) => {
      if (!isOpen(session, 'challenge')) throw new Refused(textReason(CROWN_LOCKED));
      return toTurn(session, session.player.challenge ?? dealLevel(session, 1, 0));
    },

    'knife_challenge/commit_box': ({ knife_list, version }, session) => {
      const { player } = session;
      const { challenge: run, challenge_result: last } = player;
      if (last && last.version === version) return last.reply;
      if (!run || version !== String(player.challenge_turns))
        return { ret: ChallengeResult.REFUSED, reason: 'this turn is over' };
      const knives = run.knife + run.saved;
      saveHits(run, checkHits(run.angle_list, knives, knife_list));
      const isCleared = takenBy(run.knife_list).length === run.angle_list.length;
      if (!isCleared && run.knife_list.length < knives) return { ret: ChallengeResult.GOES_ON };
      checkPace(session.server, run, run.knife_list.length);
      const reply = isCleared ? passLevel(session, run) : endChallenge(session, run);
      player.challenge_result = { version, reply };
      return reply;
    },
  },
};

function toTurn(actor: Actor, { saved, dealt_at, ...run }: ChallengeRun): ChallengeTurn {
  const { server, player } = actor;
  const { ever, today } = player.challenge_best;
  letNeighboursPlay(server);
  return {
    ...run,
    save_knife: saved - Math.max(0, run.knife_list.length - run.knife),
    high_level: ever,
    day_high: today,
    rank_place: leaderboard(server, RANK_TYPE).indexOf(player),
    version: String(player.challenge_turns),
    high_reward: Number(today >= awardLevel(actor)),
    award_level: awardLevel(actor),
  };
}

/** Each neighbour who has unlocked the challenge plays it once a week. */
function letNeighboursPlay(server: GameServer): void {
  for (const player of neighboursOf(server)) {
    const neighbour = { server, player };
    if (weekBest(neighbour) > 0 || !isOpen(neighbour, 'challenge')) continue;
    expireRecords(neighbour);
    const passed = server.random.int(1, Math.ceil(player.star / STARS_PER_LEVEL));
    for (let level = 1; level <= passed; level++) recordLevel(neighbour, level);
  }
}
