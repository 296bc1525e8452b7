/*
 * Serves the lists and rankings of the activities that features declare in `littleActivities`, and
 * pays rewards when their rounds end. A request names an activity, `activityOf` looks it up among
 * those open to the player, and its ranking is worked out afresh from the scores of all players.
 * At the end of a phase, `settleRound` goes through the same kind of ranking and turns it into
 * mails. Places are lowered by one in the answers to clients, whereas mails give them unchanged.
 */
import type { ActivityRankRow, Little_Activity_Id } from '#activity/framework/wire';
import { ACTIVITY_CLOSED, ACTIVITY_PLACE_MAIL, ACTIVITY_SCORE_MAIL } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { parseShopGoods } from '#market/rules';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isNeighbour, type Ranked } from '#server/neighbours/rivals';
import { unclaimedItems } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { postMail } from '#server/social/mail';
import { cardOf } from '#server/social/players/profiles';
import { toSeconds } from '#server/time/days';
import type { Season } from '#server/time/seasons';
import {
  allActivities,
  type OpenActivity,
  openActivities,
  rankingOf,
  rewardFor,
  roundOf,
} from './LittleActivity';
import { scoreTrack } from './tiers';

declare module '#server/State' {
  interface PlayerState {
    /** The last round in which the player entered each activity. */
    activity_visits: Record<string, number>;
  }
}

/**
 * Caps only the shared list. The player's own row is sent beside it, so someone in place 200 still
 * sees their rank.
 */
const LONGEST_LIST = 50;

/** What the little activities share: which ones run, their rankings, and the rewards at the end of a round. */
export const activityFramework: Feature = {
  // `scoreTrack` reads and writes inside `activity_tiers` without creating it, so the empty record
  // must exist from the start.
  newPlayer: () => ({ activity_visits: {}, activity_tiers: {} }),

  gates: { little_activities: true },

  badges: {
    [RedPointType.LITTLE_ACTIVITIES]: (actor) =>
      openActivities(actor).some((activity) => hasNews(actor, activity)),
  },

  handlers: {
    'little_activity/activity_digest': (_, session) => ({
      activity_list: openActivities(session).map((activity) => {
        const round = roundOf(session.server, activity);
        const end_time = toSeconds(round.end);
        return {
          activity_id: activity.id,
          start_time: toSeconds(round.start),
          end_time,
          expire_time: end_time,
          has_red: hasNews(session, activity),
        };
      }),
    }),

    'little_activity/activity_user_info': ({ activity_id, need_cancel_red }, session) => {
      const { server, player } = session;
      const activity = activityOf(session, activity_id);
      // Stores the round's number rather than a flag, so the badge comes back by itself in the
      // next round. Activities with their own `badge` rule ignore this record.
      if (whole(need_cancel_red, 0, 1) === 1)
        player.activity_visits[activity.id] = roundOf(server, activity).number;
      return { activity_id: activity.id, zone_rank: placeOf(rankingOf(server, activity), player).place - 1 };
    },

    // There is only one server, so the list of its players is also that of all.
    'little_activity/activity_rank_info': ({ activity_id }, session) => {
      const { server, player } = session;
      const activity = activityOf(session, activity_id);
      // One ranking serves both the list and the player's own row, so the two can't disagree
      // within an answer.
      const ranking = rankingOf(server, activity);
      return {
        rank_list: ranking.slice(0, LONGEST_LIST).map((entry) => rowOf(server, activity.id, entry)),
        rank_me: rowOf(server, activity.id, placeOf(ranking, player)),
      };
    },
  },

  runningActivities: (actor) => openActivities(actor).map(({ id }) => id),

  offers: (server) =>
    Object.values(server.table('activity_market/market_layout')).flatMap((shop) =>
      parseShopGoods(shop!.cShopGoodsID),
    ),

  phaseEnds: {
    cat_adventure: settleRound,
    adoption: settleRound,
    family_photo: settleRound,
    marbles: settleRound,
    dog_adventure: settleRound,
  },
};

/** Whether an activity has a badge in the list. */
function hasNews(actor: Actor, activity: OpenActivity): boolean {
  const { server, player } = actor;
  // An activity's own answer stands even when it is false, because `??` falls through only if
  // there is no rule. Otherwise a player who last entered in round 7 has a badge in round 8, and
  // one who has never entered has it too, as undefined equals no number.
  return activity.badge?.(actor) ?? player.activity_visits[activity.id] !== roundOf(server, activity).number;
}

/**
 * An unknown id and an activity for which the player has too few stars get the same refusal.
 */
function activityOf(actor: Actor, activityId: unknown) {
  const id = text(activityId);
  const activity = openActivities(actor).find((one) => one.id === id);
  if (!activity) throw new Refused(textReason(ACTIVITY_CLOSED));
  return activity;
}

/**
 * The ranking is built from all of the server's players, so the one who asks must be among them
 * for the result to exist.
 */
function placeOf(ranking: readonly Ranked<PlayerState>[], player: PlayerState): Ranked<PlayerState> {
  return ranking.find(({ one }) => one.user_id === player.user_id)!;
}

function rowOf(server: GameServer, id: Little_Activity_Id, entry: Ranked<PlayerState>): ActivityRankRow {
  const { one: player, place, score } = entry;
  return {
    rank: place - 1,
    player_info: cardOf({ server, player }),
    score,
    reward_id: rewardFor(server, id, entry),
  };
}

/** Sends the players the rewards of their places in a round that ends, and those for their score that they left unclaimed. */
function settleRound(server: GameServer, { name }: Season): void {
  // Several activities may share a season, and each is settled on its own. No star requirement
  // applies here.
  for (const activity of allActivities(server).filter(({ season }) => season === name)) {
    // The ranking and the score track take their round from the server's current season, not from
    // the one passed in, so this has to run while the ending round still counts as current.
    for (const entry of rankingOf(server, activity)) {
      const { one: player, place } = entry;
      // Neighbours are skipped only after the places are given out: one in second place leaves the
      // player behind them third, and nobody moves up.
      if (isNeighbour(server, player)) continue;
      const actor = { server, player };
      const title = textReason(activity.title);
      const reward_id = rewardFor(server, activity.id, entry);
      if (reward_id)
        postMail(actor, { title, content: textReason(ACTIVITY_PLACE_MAIL, { place }), reward_id });
      // Checked apart from the place reward, so a player whose place wins nothing can still get
      // this mail, and another may get both.
      const reward_list = unclaimedItems(server, scoreTrack(actor, activity));
      if (reward_list.length > 0)
        postMail(actor, { title, content: textReason(ACTIVITY_SCORE_MAIL), reward_list });
    }
  }
}
