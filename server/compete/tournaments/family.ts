/*
 * Answers a player's requests during the family tournament: the schedule, the standings, their
 * task, the gifts and the final reward. Finishing a task, whether by doing it or by paying
 * diamonds, passes the same check and ends in the same function, which adds points, tries the
 * prize pool and moves on to the next task. The hooks around requests keep the task's progress
 * counted. When the phase ends, settleFamilies takes over, and the result kept for a player can
 * then be read and claimed.
 */
import { LeaderHint, FamilyTournamentStatus as Status } from '#compete/tournaments/enums';
import {
  FAMILY_TOURNAMENT,
  type FamilyTournamentResult,
  type TaskDoneReply,
} from '#compete/tournaments/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  FAMILY_TASK_NOT_DONE,
  INSTANT_FINISHES_USED_UP,
  NOTHING_TO_CLAIM,
  TASK_HAS_CHANGED,
} from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { claimResult, resultOf } from '#server/neighbours/results';
import { addPoints } from '#server/neighbours/rivals';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { cardOf } from '#server/social/players/profiles';
import { DAY, dayOf, toSeconds } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';
import { familyOf, leaderOf } from '../../family/families';
import { familyGifts } from './familyGifts';
import { claimGift, giftOf, hasGift } from './gifts';
import { membersByContribution, userRank } from './members';
import { poolOf, tryLuck } from './prizePool';
import { settleFamilies } from './settle';
import { contributors, type FamilySeason, isRunning, standing, statusOf } from './standing';
import {
  countProgress,
  isTaskDone,
  nextTask,
  noTask,
  rowOf,
  startCounting,
  taskOf,
  taskReply,
} from './tasks';
import { isTurnOf, requireTurn, seasonOf } from './turns';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which the player last saw the leader's hint. */
    leader_hint_day: number;
    /** What the letter about the last family tournament says. */
    family_letter: FamilyTournamentResult | null;
  }
}

/** Families compete by the tasks that their members finish from Thursday to Sunday. */
export const familyTournament: Feature = {
  newPlayer: () => ({ family_task: noTask(), leader_hint_day: 0, family_letter: null }),
  newWorld: () => ({ prize_pool: { season: 0, paid: 0 }, family_tournament_final: { season: 0, list: [] } }),

  gates: { family_tournament: (actor) => isTurnOf(actor, FAMILY_TOURNAMENT) },

  badges: {
    // The turn is checked first, so outside it the badge stays off and nothing else is looked up.
    [FAMILY_TOURNAMENT]: (actor) => isTurnOf(actor, FAMILY_TOURNAMENT) && hasSomethingToClaim(actor),
  },

  catchUp: startCounting,
  afterRequest: countProgress,

  handlers: {
    'family_tournament/get_digest': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      const task = taskOf(session);
      const family = familyOf(session);
      // Without a family there is no leader, and the reply leaves out leader_info altogether.
      const leader = family && session.server.state.player(leaderOf(family).user_id)!;
      return {
        ...scheduleOf(session),
        rank: ownPlace(session),
        task_info_list: task ? [task] : [],
        prosperity: family?.prosperity ?? 0,
        hint_status: hintFor(session),
        ...(leader && { leader_info: { icon: leader.icon, star: leader.star } }),
      };
    },

    'family_tournament/get_competitor_list': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      const { server, player } = session;
      // The page is open, and has shown the hint and the guide.
      player.leader_hint_day = dayOf(server.time.now());
      player.guide.guide_family_tournament = 1;
      const schedule = scheduleOf(session);
      // Other players get the schedule alone, without a list; their visit has still been recorded
      // above.
      if (schedule.status !== Status.TAKES_PART && schedule.status !== Status.TOOK_PART) return schedule;
      // The entries are copied, not changed, because the owner flag depends on who is asking.
      const competitor_list = standing(server, currentSeason(server)).map((entry) => ({
        ...entry,
        meta_data: { ...entry.meta_data, is_owner_family: entry.meta_data.id === player.family_id },
      }));
      return { ...schedule, competitor_list };
    },

    'family_tournament/get_user_rank': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      const { server, player } = session;
      const all = membersByContribution(server, currentSeason(server));
      const list = all.map((entry) => userRank(server, entry, all.length));
      const own = list.find(({ player_id }) => player_id === player.user_id);
      // A player who isn't among the ranked members still gets an entry, built with place and
      // score 0.
      return { list, me: own ?? userRank(server, { one: player, place: 0, score: 0 }, 0) };
    },

    'family_tournament/get_contribution': (_, session) => {
      const { server } = session;
      const family = familyOf(session);
      const members = family ? contributors(server, family, currentSeason(server)) : [];
      // Contributors who don't belong to the family now are left out, even if they scored for it.
      return {
        contribute_list: members
          .filter(({ one }) => one.family_id === family?.id)
          .map(({ one, score }) => {
            // The star is taken out here so that the card goes out without it.
            const { star, ...card } = cardOf({ server, player: one });
            return { ...card, contribution_score: score };
          }),
      };
    },

    'family_tournament/get_task': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      return taskReply(session);
    },

    'family_tournament/done_task': ({ task_id }, session) => {
      const task = requireTask(session, task_id);
      // Only this way of finishing needs the full count; the instant one skips the comparison and
      // costs diamonds instead.
      if (task.cnt < task.threshold) throw new Refused(textReason(FAMILY_TASK_NOT_DONE));
      return finishTask(session, false);
    },

    'family_tournament/immediate_do_task': ({ task_id, give_up_cnt }, session) => {
      const { server, player } = session;
      requireTask(session, task_id);
      const { instant } = player.family_task;
      // The price depends on this count, so a page that shows an outdated one is refused before
      // anything is paid.
      if (whole(give_up_cnt) !== instant) throw new Refused(textReason(TASK_HAS_CHANGED));
      const rows = server.table('family/rank_imme_finish');
      // Both ends of a range belong to it: a row from 3 to 5 would cover 3, 4 and 5. A count that
      // no row covers means that no instant finish is left.
      const row = rows.find(({ iRange: [first, last] }) => first <= instant && instant <= last);
      if (!row) throw new Refused(textReason(INSTANT_FINISHES_USED_UP));
      pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount: row.iDiamond }]);
      return finishTask(session, true);
    },

    'family_tournament/get_prize_pool': (_, { server }) => ({ prize_pool: poolOf(server) }),

    'family_tournament/get_target_progress': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      const gifts = familyGifts(session);
      const { index, ...gift } = giftOf(session, gifts);
      const isClaimed = gift.target_reward_state === CLAIM_STATE.CLAIMED;
      // The index counts from zero, so it equals the number of gifts before this one. At index 2
      // the count is 2 while the gift is unclaimed, and 3 once it has been claimed.
      return { ...gift, cur_reward_cnt: index + (isClaimed ? 1 : 0), max_reward_cnt: gifts.steps.length };
    },

    'family_tournament/get_target_reward': (_, session) => {
      requireTurn(session, FAMILY_TOURNAMENT);
      return { reward_list: claimGift(session, familyGifts(session)) };
    },

    'family_tournament/get_result': (_, { player }) => {
      const result = resultOf(player, FAMILY_TOURNAMENT);
      // Reading the letter claims nothing, so it can be asked for again until get_reward has paid
      // out. After that, or without a letter, the reply is empty.
      return result && !result.claimed && player.family_letter ? { result: player.family_letter } : {};
    },

    'family_tournament/get_reward': (_, session) => {
      const reward_list = claimResult(session, FAMILY_TOURNAMENT);
      if (!reward_list) throw new Refused(textReason(NOTHING_TO_CLAIM));
      return { reward_list };
    },
  },

  phaseEnds: { family_tournament: settleFamilies },
};

const currentSeason = (server: GameServer): FamilySeason => seasonOf(server, FAMILY_TOURNAMENT);

function scheduleOf(actor: Actor) {
  const season = currentSeason(actor.server);
  // While no tournament is running, the end is sent as -1, but the next start is always given.
  return {
    status: statusOf(actor),
    end_time: isRunning(season) ? toSeconds(season.end) : -1,
    next_start_time: toSeconds(season.next),
  };
}

function ownPlace({ server, player }: Actor): number {
  // Counts from zero, and is -1 for a player whose family isn't in the standings or who has none.
  return standing(server, currentSeason(server)).findIndex(
    ({ meta_data }) => meta_data.id === player.family_id,
  );
}

/** Once a day, until the player has opened the tournament. */
function hintFor(actor: Actor): LeaderHint {
  const now = seasonNow(actor.server);
  if (statusOf(actor) !== Status.TAKES_PART || actor.player.leader_hint_day === dayOf(now))
    return LeaderHint.NONE;
  // The last day begins when less than 24 hours remain; at exactly 24 hours the ordinary hint
  // still shows.
  return currentSeason(actor.server).end - now < DAY ? LeaderHint.LAST_DAY : LeaderHint.DIVISION;
}

/**
 * Returns the player's current task for both ways of finishing it. The id must match, so a request
 * for a task that has since been replaced is refused and can't finish the new one.
 */
function requireTask(actor: Actor, task_id: number) {
  requireTurn(actor, FAMILY_TOURNAMENT);
  const task = taskOf(actor);
  if (!task || task.task_id !== whole(task_id)) throw new Refused(textReason(TASK_HAS_CHANGED));
  return task;
}

function finishTask(actor: Actor, isInstant: boolean): TaskDoneReply {
  const { server, player } = actor;
  // The score has to be read before nextTask below, which moves the player on from the task that
  // earned it.
  const { iTaskScore } = rowOf(actor, player.family_task.id)!;
  addPoints(server, player, FAMILY_TOURNAMENT, iTaskScore);
  // The prize may be an empty list, which the reply reports as result 0.
  const prize = tryLuck(server);
  give(server, player, prize);
  nextTask(actor, isInstant);
  // Built last, so that it carries the next task and the pool as the draw has left it.
  return {
    ...taskReply(actor),
    current_prize_pool: poolOf(server),
    prize_pool_result: prize.length > 0 ? 1 : 0,
    prize_pool_reward_list: prize,
  };
}

function hasSomethingToClaim(actor: Actor): boolean {
  const result = resultOf(actor.player, FAMILY_TOURNAMENT);
  // An unclaimed result is enough by itself, even for a player who doesn't take part now.
  if (result && !result.claimed) return true;
  // A finished task counts only while the player takes part, whereas a waiting gift counts either
  // way.
  const isDone = statusOf(actor) === Status.TAKES_PART && isTaskDone(actor);
  return isDone || hasGift(actor, familyGifts(actor));
}
