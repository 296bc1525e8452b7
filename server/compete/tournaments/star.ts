/*
 * Runs the star tournament, in which players and neighbours are ranked by stars. After each
 * request, newly reached stars are added as points, and the handlers compute ranking, gift and
 * countdown from those points on demand. When the phase ends, settle mails unclaimed gifts and
 * keeps a result for each player with a score, which the final reward handler then pays out. The
 * season from the turns module ties these parts together: points, gifts, results and the last told
 * rank all belong to one season.
 */
import { STAR_TOURNAMENT, type StarCompetitor } from '#compete/tournaments/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NOTHING_TO_CLAIM, STAR_TOURNAMENT_NAME } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { claimResult, keepResult, resultOf } from '#server/neighbours/results';
import { addPoints, isNeighbour, pointsOf, type Ranked, ranked, rivalScore } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { toSeconds } from '#server/time/days';
import { type Season, seasonNow } from '#server/time/seasons';
import { claimGift, type Gifts, giftOf, hasGift, mailGifts } from './gifts';
import { claimUntil, isTurnOf, requireTurn, seasonOf } from './turns';

declare module '#server/State' {
  interface PlayerState {
    /** The rank that the player was last told in a star tournament. */
    star_rank_seen: { season: number; rank: number };
  }
}

/**
 * How hard the neighbours play: half of them earn fewer than 57 stars, and the best about 150. An ordinary player earns 50 to
 * 110, and so comes in between places 12 and 34.
 */
const PAR = 120;
/** Nobody can have more stars. */
const ALL_STARS = 480;

/** Players compete by the stars that they earn from Monday to Wednesday. */
export const starTournament: Feature = {
  newPlayer: () => ({ star_rank_seen: { season: 0, rank: -1 }, tournament_gifts: {} }),

  gates: { star_tournament: (actor) => isTurnOf(actor, STAR_TOURNAMENT) },

  badges: {
    // The badge shows for a gift that is ready during the tournament as well as for a kept result
    // that is not yet claimed after it.
    [STAR_TOURNAMENT]: (actor) =>
      isTurnOf(actor, STAR_TOURNAMENT) &&
      (hasGift(actor, giftsOf(actor)) || finalState(actor) === CLAIM_STATE.READY),
  },

  catchUp: ({ player }) => {
    // Without this, the stars that a player already has would look newly earned in the next
    // request, since the highest count would still be 0.
    if (player.highest_star === 0) player.highest_star = player.star;
  },

  /** Only new stars above the first ones count, or newcomers would always win. */
  afterRequest: ({ server, player }) => {
    const { star, highest_star } = player;
    // Stars that were lost and regained bring nothing, because only a count above the highest one
    // so far goes on.
    if (star <= highest_star) return;
    // The highest count rises even when no tournament is running, so stars from the time between
    // tournaments are not credited later.
    player.highest_star = star;
    // If the tournament opened at 30 stars, going from 25 to 34 would earn 4, and then from 34 to
    // 36 another 2. A result of 0 or less means that the player is still at or below the
    // threshold.
    const earned = star - Math.max(highest_star, LADDER.star_tournament);
    if (earned > 0 && isRunning(server)) addPoints(server, player, STAR_TOURNAMENT, earned);
  },

  handlers: {
    'star_tournament/get_competitor_digest': (_, session) => {
      requireTurn(session, STAR_TOURNAMENT);
      const { end } = seasonOf(session.server, STAR_TOURNAMENT);
      const end_time = isRunning(session.server) ? toSeconds(end) : 0;
      const rank = rankOf(session);
      // Without renewing, this stores the rank only if none was told in this tournament. The older
      // rank stays available for get_rank_info to compare with.
      rememberRank(session, rank, false);
      return { rank, count_down: secondsLeft(session.server), end_time };
    },

    'star_tournament/get_competitor_list': (_, session) => {
      requireTurn(session, STAR_TOURNAMENT);
      session.player.guide.guide_star_tournament = 1;
      // The index is needed only for claiming on the server, so it is taken out of the reply.
      const { index, ...gift } = giftOf(session, giftsOf(session));
      return {
        ...gift,
        count_down: secondsLeft(session.server),
        tournament_reward_state: finalState(session),
        competitor_list: ranking(session).map((entry) => competitor(session.server, entry)),
      };
    },

    'star_tournament/get_target_reward': (_, session) => {
      requireTurn(session, STAR_TOURNAMENT);
      const reward_list = claimGift(session, giftsOf(session));
      return { reward_list, target_reward_state: CLAIM_STATE.CLAIMED };
    },

    'star_tournament/get_final_reward': (_, session) => {
      // There is no requireTurn here, unlike in the other handlers: whether something can be
      // claimed is left to claimResult, and a missing list becomes a refusal.
      const reward_list = claimResult(session, STAR_TOURNAMENT);
      if (!reward_list) throw new Refused(textReason(NOTHING_TO_CLAIM));
      return { reward_list };
    },

    'star_tournament/get_rank_info': (_, session) => {
      requireTurn(session, STAR_TOURNAMENT);
      const rank = rankOf(session);
      // The previous rank is returned and replaced in one step, so a second call without changes
      // in the ranking reports the same rank twice.
      return { prev_rank: rememberRank(session, rank, true), rank };
    },
  },

  phaseEnds: { star_tournament: settle },
};

const isRunning = (server: GameServer): boolean => seasonOf(server, STAR_TOURNAMENT).phase === 'RUNNING';

function secondsLeft(server: GameServer): number {
  // Part of a second counts as a whole one, so 1,500 milliseconds give 2. After the end the result
  // stays at 0 instead of going negative.
  return Math.max(0, Math.ceil((seasonOf(server, STAR_TOURNAMENT).end - seasonNow(server)) / 1000));
}

function scoreOf(server: GameServer, player: PlayerState, season: Season): number {
  const points = pointsOf(player, season);
  if (!isNeighbour(server, player)) return points;
  // A neighbour's simulated score may not exceed the stars still open to them: with 450 stars, at
  // most 30 can be added. Real players get just their points.
  const possible = Math.max(0, ALL_STARS - player.star);
  return points + Math.min(rivalScore(player, season, seasonNow(server), PAR), possible);
}

/** Everybody who takes part: the neighbours, and the players with enough stars. */
function rankingFor(server: GameServer, season: Season): Ranked<PlayerState>[] {
  // Players below the threshold are left out completely, while neighbours are listed whatever
  // their stars.
  const competitors = [...server.state.allPlayers()].filter(
    (player) => isNeighbour(server, player) || starsReached(player) >= LADDER.star_tournament,
  );
  return ranked(competitors, (player) => scoreOf(server, player, season));
}

const ranking = ({ server }: Actor) => rankingFor(server, seasonOf(server, STAR_TOURNAMENT));

function rankOf(actor: Actor): number {
  // Counts from 0, and is -1 for a player who is not in the ranking because they have too few
  // stars.
  return ranking(actor).findIndex(({ one }) => one === actor.player);
}

/** Returns the rank that the player was last told in this tournament. With `renew`, or without one, it becomes the given one. */
function rememberRank({ server, player }: Actor, rank: number, renew: boolean): number {
  const { number } = seasonOf(server, STAR_TOURNAMENT);
  const { season, rank: last } = player.star_rank_seen;
  // In a new tournament the stored rank belongs to an earlier one, so the given rank is returned
  // and stored, and no change shows. Later, with 20 stored and 14 given, the result is 20, and 14
  // is stored only with renew.
  const isNew = season !== number;
  if (isNew || renew) player.star_rank_seen = { season: number, rank };
  return isNew ? rank : last;
}

function competitor(server: GameServer, entry: Ranked<PlayerState>): StarCompetitor {
  const { player_id, name, gender, icon, month_card_lv } = cardOf({ server, player: entry.one });
  return {
    reward_id: rewardFor(server, entry),
    rank_data: { type: T.STAR, number: entry.score, rank: entry.place - 1 },
    meta_data: { player_id, name, gender, icon, month_card_lv },
  };
}

/**
 * The reward id of a place, or 0. A player without a star earns none, but the neighbours' places show what can be won before
 * anybody has a star.
 */
function rewardFor(server: GameServer, { one, place, score }: Ranked<PlayerState>): number {
  // Neighbours pass even with a score of 0, so their places show a reward id from the start.
  if (score === 0 && !isNeighbour(server, one)) return 0;
  // The first row that reaches the place wins, which needs the rows in ascending order. Places
  // beyond the last row get 0.
  return server.table('tournament/star_reward').find(({ iPlace }) => place <= iPlace[1])?.iReward ?? 0;
}

function giftsOf({ server, player }: Actor, season = seasonOf(server, STAR_TOURNAMENT)): Gifts {
  const { STAR_TARGET, STAR_TARGET_REWARD } = server.table('tournament/args');
  // There is a single step here, so the gift shown stays the same after it is claimed.
  const steps = [{ needed: STAR_TARGET, reward: STAR_TARGET_REWARD }];
  const score = pointsOf(player, season);
  return { season, steps, score, earned: score };
}

/** A player who has earned nothing has nothing left to claim. */
function finalState({ server, player }: Actor): CLAIM_STATE {
  // While the tournament runs, places can still change, so there is no final reward yet.
  if (isRunning(server)) return CLAIM_STATE.NOT_REACHED;
  const result = resultOf(player, STAR_TOURNAMENT);
  // A result kept from an earlier season does not count as this one's. It ends up as claimed
  // below, just like no result at all.
  const isOwn = result?.season === seasonOf(server, STAR_TOURNAMENT).number;
  return isOwn && !result.claimed ? CLAIM_STATE.READY : CLAIM_STATE.CLAIMED;
}

function settle(server: GameServer, season: Season<typeof STAR_TOURNAMENT>): void {
  // The neighbours remain in the ranking, so a player's place counts them too, although they are
  // skipped when rewards are handed out.
  for (const entry of rankingFor(server, season)) {
    const { one: player, place, score } = entry;
    if (score === 0 || isNeighbour(server, player)) continue;
    const actor = { server, player };
    // The season being settled is passed on so that the gifts belong to it. Its phase matters as
    // well: once it is OVER, trackOf treats each reached gift as claimed, and nothing would be
    // left to mail.
    mailGifts(actor, giftsOf(actor, season));
    keepResult(actor, season, {
      place,
      score,
      reward_list: rewardItems(server, rewardFor(server, entry)),
      claim_until: claimUntil(season),
      title: STAR_TOURNAMENT_NAME,
    });
  }
}
