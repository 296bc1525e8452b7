/*
 * Connects the arena to the server: its requests, badges, hourly food and the work at the end of a
 * day. A challenge goes through three requests in order: the list draws opponents, the
 * pre-challenge announces one of them, and the challenge must match that announcement before it is
 * paid for and fought. Ranks are derived from the ladder on each request, while scores grow only
 * in `endDay`, which also lets neighbours attack and picks the seeds when a season ends.
 */
import { LISTED } from '#compete/arena/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NO_SUCH_FIGHT, OPPONENT_CHANGED } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { text, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { addPoints, hash, isNeighbour } from '#server/neighbours/rivals';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf, toSeconds } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';
import { adultsOf } from '../../dogs/kennel/dogs';
import { strongestTeam } from '../team/strongestTeam';
import { BONUS_VERSION, choosableDogs, dogsOf, readTeams } from '../team/teams';
import { fightForPlace, isWonBy, recordOf, replayOf } from './fights';
import { earnedFood, earnFood } from './food';
import {
  byScore,
  defenseOf,
  defenseStrength,
  ladder,
  ladderRow,
  placeOf,
  SEEDS,
  scoreOf,
  takesPart,
} from './ladder';
import { opponentNamed, opponentsOf, preChallenge, teamHash } from './opponents';
import { newArena } from './state';
import { buyTickets, countsOf, requireChallenge, spendChallenge } from './tickets';

/** The chance that a neighbour attacks a player on a day. */
const RAID = 0.6;

/** A ladder on which players and neighbours fight for places with their dogs. */
export const arena: Feature = {
  newPlayer: () => ({ arena: newArena(), arena_fights: [] }),
  newWorld: () => ({ arena_seeds: [] }),

  gates: { dog_arena: ({ player }) => adultsOf(player).length > 0 },

  catchUp: earnFood,

  phaseEnds: { arena: endDay },

  badges: {
    [RedPointType.ARENA_RECORD]: ({ player }) => hasNewDefense(player),
    [RedPointType.ARENA_DEFENSE]: ({ server, player }, seen) => {
      // Dogs that were sold no longer count, so a defense of five with two sold has three and is
      // weak if the player has more adults to send. The badge shows on a day only until it has
      // been seen.
      const isWeak = dogsOf(player, player.arena.defense).length < Math.min(5, adultsOf(player).length);
      return isWeak && takesPart(server, player) && dayOf(seen) < dayOf(server.time.now());
    },
    // Once a season, and not before its first scores: until then there are no seeds to look at.
    [RedPointType.ARENA_SEED_USER]: ({ server, player }) =>
      server.state.world.arena_seeds.includes(player.user_id) &&
      player.arena.seeds_seen < dayOf(seasonAt('arena', seasonNow(server)).start) &&
      scoreOf(server, player) > 0,
    [RedPointType.ARENA_DAY_REWARD]: ({ server, player }) =>
      player.arena.food >= server.table('pet_arena/args').ARENA_REWARD_REDDOT,
  },

  handlers: {
    'pet_arena/get_digest': (_, { server, player }) => {
      // Between two seasons the current one is already over, so the times of the next one are
      // given.
      const season = seasonAt('arena', seasonNow(server));
      const { start, end } = season.phase === 'OVER' ? seasonAt('arena', season.next) : season;
      return {
        start_time: toSeconds(start),
        end_time: toSeconds(end),
        rank: placeOf(ladder(server), player),
        defense_fight_point: defenseStrength(server, player),
      };
    },

    'pet_arena/query_user_rank_list': (_, session) => {
      const { server, player } = session;
      const places = ladder(server);
      // The seeds shown here are the leaders by score so far, not those stored at the end of the
      // last season.
      const best = byScore(server, places);
      const seeds = new Set(best.slice(0, SEEDS));
      return {
        list: places.slice(0, LISTED).map(({ one }, rank) => ladderRow(server, one, rank, seeds.has(one))),
        me: ladderRow(server, player, placeOf(places, player), seeds.has(player)),
        show_score_rank: best.length > 0 ? 1 : 0,
        day_reward_list: earnedFood(session),
      };
    },

    'pet_arena/query_score_rank_list': (_, { server, player }) => {
      // The badge for seeds compares this day with the start of the season, so opening the list
      // turns it off until the next season.
      player.arena.seeds_seen = dayOf(server.time.now());
      const best = byScore(server, ladder(server)).slice(0, LISTED);
      return { list: best.map((one, rank) => ladderRow(server, one, rank, rank < SEEDS)), seed_cnt: SEEDS };
    },

    'pet_arena/get_arena_daily_reward': (_, session) => {
      // The list has to be made before the food is set to 0, or nothing would be paid.
      const reward_list = earnedFood(session);
      session.player.arena.food = 0;
      return { reward_list: give(session.server, session.player, reward_list) };
    },

    'pet_arena/get_challenge_list': ({ refresh }, session) => ({
      ...countsOf(session),
      list: opponentsOf(session, refresh === 1),
    }),

    'pet_arena/buy_arena_ticket': ({ buy_cnt, pay_cnt }, session) => {
      const reward_list = buyTickets(session, whole(buy_cnt, 1, 20), whole(pay_cnt));
      return { ...countsOf(session), reward_list };
    },

    'pet_arena/query_pre_challenge': ({ player_id }, session) => {
      // Refuses before anything is announced if the player has no challenge left.
      requireChallenge(session);
      return preChallenge(session, opponentNamed(session, player_id));
    },

    'pet_arena/challenge': ({ team_list, player_id, team_hash, round_id }, session) => {
      const { server, player } = session;
      const opponent = opponentNamed(session, player_id);
      const { round } = player.arena;
      // The round id and the opponent must both be those last announced. The hash then makes sure
      // that the opponent's team is still the one the player was shown.
      const isAnnounced = round.id === whole(round_id) && round.player_id === opponent.user_id;
      if (!isAnnounced || text(team_hash, 1000) !== teamHash(session, opponent))
        throw new Refused(textReason(OPPONENT_CHANGED));
      const [team] = readTeams(player, team_list, 1);
      // Paid only after the opponent and the team have been checked, so a refused request costs no
      // challenge.
      spendChallenge(session);
      // Uses up the announcement: a repeat of the request no longer finds its opponent's id here.
      round.player_id = '';
      player.arena.attack = team!;
      const fought = fightForPlace(server, player, team!, opponent);
      // An empty draw makes sure that the old opponents, whose places may have changed, can't be
      // challenged from it.
      player.arena.drawn = [];
      const { ARENA_WIN_FOOD, ARENA_LOSE_FOOD } = server.table('pet_arena/args');
      // A defeat pays food too, by its own amount in the table.
      const amount = isWonBy(fought, player) ? ARENA_WIN_FOOD : ARENA_LOSE_FOOD;
      return { ...replayOf(fought), reward_list: give(server, player, [{ type: T.DOG_FOOD, amount }]) };
    },

    'pet_arena/get_record_list': (_, { server, player }) => {
      // The time moves only if there is something new to see; this is what turns off the badge of
      // the records.
      if (hasNewDefense(player)) player.arena.fights_seen = server.time.now();
      return { list: player.arena_fights.map((stored) => recordOf(stored, player)) };
    },

    'pet_arena/see_record': ({ record_id }, { player }) => {
      const stored = player.arena_fights.find(({ id }) => String(id) === text(record_id));
      if (!stored) throw new Refused(textReason(NO_SUCH_FIGHT));
      return replayOf(stored);
    },

    'pet_arena/query_team': (_, { server, player }) => ({
      team_list: [defenseOf(server, player)],
      pet_info_list: choosableDogs(player),
      version: BONUS_VERSION,
    }),

    'pet_arena/set_team': ({ team_list }, { player }) => {
      // Exactly one team is read, and it is stored only if `readTeams` accepts it; otherwise the
      // old defense stays.
      player.arena.defense = readTeams(player, team_list, 1)[0]!;
      return {};
    },

    'pet_arena/auto_set_team': (_, { server, player }) => ({ team_list: [strongestTeam(server, player)] }),
  },
};

/** Whether someone has attacked the player since they last looked at their fights. */
function hasNewDefense({ user_id, arena, arena_fights }: PlayerState): boolean {
  // Only fights in which the player was the defender count, so their own challenges never set off
  // the badge.
  return arena_fights.some(
    ({ time, defender }) => defender.player_id === user_id && time > arena.fights_seen,
  );
}

/** Each day adds to the scores by place, and some players are attacked by the neighbour behind them. */
function endDay(server: GameServer, season: Season<'arena'>): void {
  // Taken once for the whole day end: scores and rivals follow the places before the raids, even
  // though each raid may change the ladder.
  const places = ladder(server);
  if (places.length === 0) return;
  const speeds = server.table('pet_arena/score');
  for (const { one, place } of places) {
    // Takes the last row that starts at or before the place, so the rows must be in ascending
    // order. If they began at 1, 4 and 11, place 6 would use the row of 4. Without a row, the day
    // adds 0.
    const { iScoreSpeed = 0 } = speeds.findLast(({ iRank }) => iRank <= place) ?? {};
    addPoints(server, one, 'arena', iScoreSpeed);
  }
  for (const { one, place } of places) {
    // Places count from 1 and indexes from 0, so the slice starts right behind the player: place 3
    // is index 2, and the search begins at index 3. Other players are passed over, and the last
    // one may have no rival.
    const rival = places.slice(place).find((other) => isNeighbour(server, other.one))?.one;
    // The hash depends only on the player and the day's end, so the same day always gives the same
    // answer, however late it is settled.
    const isRaided = !isNeighbour(server, one) && hash(one.user_id, 'raid', season.phaseEnd) < RAID;
    if (isRaided && rival) fightForPlace(server, rival, defenseOf(server, rival), one);
  }
  // Only the last day of a season picks the seeds, after its own points have been added above.
  if (season.phaseEnd === season.end)
    server.state.world.arena_seeds = byScore(server, places)
      .slice(0, SEEDS)
      .map(({ user_id }) => user_id);
}
