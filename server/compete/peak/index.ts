/*
 * Connects the championship to the server: the requests of its pages, its badges, late entry, and
 * what happens when a stage ends. endStage drives the season: groups are dealt, later settled and
 * turned into a bracket, whose winners move on until the final crowns the best. The handlers
 * mostly read what these steps left in the world's state. Players influence their matches through
 * the teams they save, which are read when a match is played.
 */
import { PeakArenaState as Stage } from '#compete/peak/enums';
import { BRACKET_PLACES } from '#compete/peak/rules';
import { type BracketPlace, type GroupRow, PEAK_TEAMS } from '#compete/peak/wire';
import { RedPointType } from '#hud/badges/enums';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { playerNamed } from '#server/social/players/profiles';
import { toSeconds } from '#server/time/days';
import { betSlotOf, isNews } from '../bets/state';
import { fightPlayer, playerHead } from '../players';
import { strongestTeam } from '../team/strongestTeam';
import { BONUS_VERSION, choosableDogs, dogsOf, readDraft, readTeams } from '../team/teams';
import { fillBracket, opponentOf, playStage } from './bracket';
import { canCompete, isOpenTo, MOST_DOGS, teamsOf } from './competitors';
import { crownBest } from './glory';
import { dealGroups, groupOf, joinLate, settleGroups } from './groups';
import { replayOf, restoreTeams } from './matches';
import { defenseOf, groupRecords, matchNamed, recordOf } from './records';
import {
  currentSeason,
  DIVISION,
  digestOf,
  hasJustPlayed,
  isStillIn,
  type PeakSeason,
  stageOf,
} from './season';

/** A weekly championship: groups, then a bracket from the last 64 to the final. Each player brings three teams. */
export const peak: Feature = {
  // While no teams are saved, teamsOf deals some from the player's dogs, so nobody has to set them
  // up to take part.
  newPlayer: () => ({ peak: { season: -1, teams: [], group_matches: [], seen: 0 } }),
  // A new season replaces the groups, the bracket and peak_matches. It leaves glory and peak_teams
  // alone, so the last best and the teams last fought with outlive the season.
  newWorld: () => ({
    peak: { season: -1, groups: [], bracket: [], glory: [] },
    peak_matches: {},
    peak_teams: {},
  }),

  repair: restoreTeams,

  catchUp: ({ server, player }) => {
    if (!isOpenTo(player)) return;
    const { phase, number } = currentSeason(server);
    // Both dealGroups and joinLate set the player's season, so a repeated call doesn't add anyone
    // twice. After the group stage it is too late to join, as the matches of the groups are over.
    if (phase === 'GROUP' && player.peak.season !== number && canCompete(server, player))
      joinLate(server, player, number);
  },

  phaseEnds: { peak_championship: endStage },

  badges: {
    /** A new stage, the outcome of the last one, or that of a bet. Between two seasons, nobody can look at them. */
    [RedPointType.PEAK_ARENA]: (actor) => {
      const { peak, bets } = actor.player;
      const season = currentSeason(actor.server);
      const isNewStage = peak.seen < season.phaseStart && (isStillIn(actor) || hasJustPlayed(actor));
      return stageOf(season) !== Stage.NONE && (isNewStage || bets.placed.some(isNews));
    },
    [RedPointType.PEAK_ARENA_DEFENSE]: (actor, seen) => {
      const { player } = actor;
      const dogs = Math.min(MOST_DOGS, choosableDogs(player).length);
      // Counts the saved dogs that the player still has. With six dogs to choose from and six
      // saved ones, of which one was sold, 5 < 6 asks for new teams.
      const isWeak = dogsOf(player, player.peak.teams.flat()).length < dogs;
      return isWeak && hasMatch(actor) && seen < currentSeason(actor.server).phaseStart;
    },
  },

  handlers: {
    'peak_arena/query_digest': (_, session) => digestOf(session),

    'peak_arena/get_basic_info': ({ division_id = DIVISION }, { server, player }) => {
      player.peak.seen = server.time.now();
      const { glory } = server.state.world.peak;
      return {
        division_id: whole(division_id, 1, DIVISION),
        max_division_id: DIVISION,
        glory_peak: glory.flatMap((id) => contestant(server, id) ?? []),
        top_map: bracketPlaces(server),
        quiz_slot_info: betSlotOf(player, DIVISION),
      };
    },

    'peak_arena/get_opponent_info': ({ division_id = DIVISION }, { server, player }) => {
      const season = currentSeason(server);
      const opponent = opponentOf(server, player, stageOf(season));
      return {
        division_id: whole(division_id, 1, DIVISION),
        ...(opponent && { opponent_info: fightPlayer({ server, player: opponent }) }),
        group_rank: groupRows({ server, player }),
        state_end_time: toSeconds(season.phaseEnd),
      };
    },

    'peak_arena/query_team': (_, { server, player }) => ({
      team_list: teamsOf(server, player),
      pet_info_list: choosableDogs(player),
      version: BONUS_VERSION,
    }),

    'peak_arena/set_team': ({ team_list }, { player }) => {
      // Changes count until the running stage ends, since its matches read the teams only then.
      player.peak.teams = readTeams(player, team_list, PEAK_TEAMS);
      return {};
    },

    'peak_arena/auto_set_one_team': ({ team_list, team_idx }, { server, player }) => {
      const teams = readDraft(team_list, PEAK_TEAMS);
      const chosen = whole(team_idx, 0, PEAK_TEAMS - 1);
      // The chosen team is left out of the taken dogs, so its own ones may be picked again, but
      // none from the other teams. The proposal isn't saved: it counts once the client sends it
      // with set_team.
      teams[chosen] = strongestTeam(server, player, teams.toSpliced(chosen, 1).flat());
      return { team_list: teams };
    },

    'peak_arena/get_group_record_list': (_, session) => ({ record_list: groupRecords(session) }),

    'peak_arena/see_record': ({ record_id }, session) =>
      replayOf(session.server, matchNamed(session, text(record_id))),

    'peak_arena/get_peak_defense_info': ({ player_id }, session) =>
      defenseOf(session.server, playerNamed(session, player_id)),
  },
};

/** Whether the player's teams fight at the end of the running stage. */
function hasMatch(actor: Actor): boolean {
  const stage = stageOf(currentSeason(actor.server));
  return stage === Stage.GROUP
    ? isStillIn(actor)
    : opponentOf(actor.server, actor.player, stage) !== undefined;
}

/** Each stage's end decides its matches. */
function endStage(server: GameServer, season: PeakSeason): void {
  // The order matters: fillBracket reads the scores and promotions that settleGroups writes, and
  // crownBest needs the champion on place 0, where playStage puts the winner of places 1 and 2.
  const stage = stageOf(season);
  if (stage === Stage.INIT) dealGroups(server, season.number);
  if (stage === Stage.GROUP) {
    settleGroups(server);
    fillBracket(server);
  }
  playStage(server, stage);
  if (stage === Stage.TOP2) crownBest(server, season);
}

function bracketPlaces(server: GameServer): BracketPlace[] {
  const { bracket } = server.state.world.peak;
  // A winner stands on one place for each stage they reached, so their info is built once here and
  // shared by these places.
  const players = new Map([...new Set(bracket)].map((id) => [id, contestant(server, id)]));
  // The list has its full length even before the bracket is filled, because the index of an entry
  // is its place.
  return Array.from({ length: BRACKET_PLACES }, (_, place) => ({
    ...players.get(bracket[place] ?? ''),
    record_id: recordOf(server, place),
  }));
}

function groupRows({ server, player }: Actor): GroupRow[] {
  // Until the groups are settled, win is 0 for everyone. Members without a player in the save are
  // left out.
  return groupOf(server, player).flatMap(({ id, score, isPromoted }) => {
    const member = server.state.player(id);
    if (!member) return [];
    return { ...playerHead({ server, player: member }), lsid: member.lsid, score, win: isPromoted ? 1 : 0 };
  });
}

function contestant(server: GameServer, id: string) {
  const player = server.state.player(id);
  return player && fightPlayer({ server, player });
}
