/*
 * Plays seasons on a test server with neighbours and checks what requests and badges tell a player
 * on the way. Before each test a new game starts, and monday is set to the start of its next
 * season. goTo moves the clock from there, and the stages that end in between decide their
 * matches. The dogs given at the start steer the outcome: strong ones win the title, weak ones
 * come last in their group.
 */
import { beforeEach, expect, test } from 'vitest';
import { PeakArenaPlayerState as Part, PeakArenaState as Stage } from '#compete/peak/enums';
import { placesOf } from '#compete/peak/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { RedPointType } from '#hud/badges/enums';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import { removeDog } from '#server/dogs/kennel/dogs';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { type TestGame, testConnection } from '#testing/testConnection';

let game: TestGame;
let monday: number;

/** A request that must succeed. */
function ask<N extends RequestName>(name: N, args: ArgsOf<N>): ReplyOf<N> {
  // A refusal carries a reason with text in it, so a reply without one, or with an empty one,
  // passes.
  const reply = game.ask(name, args);
  expect(reply).not.toHaveProperty('reason', expect.stringMatching(/./));
  return reply as ReplyOf<N>;
}

/** Goes to an hour of the season that begins on the next Monday. */
function goTo(day: number, hour: number): void {
  // skip takes a duration, so the current time is subtracted. The tests name their points of the
  // season in rising order.
  game.skip(monday + day * DAY + hour * HOUR - game.server!.time.now());
}

const hasBadge = (type: RedPointType) =>
  ask('red_point/multi_get_red_point', { type_list: [type] }).red_point_result[type]!.status === 1;

/**
 * Six kinds are enough for two dogs in each of the three teams.
 */
const dogs = (evaluate: number, fields: Partial<DogSketch> = {}): DogSketch[] =>
  [1, 2, 3, 4, 5, 6].map((kind) => ({ ...fields, type: `100${kind}`, evaluate }));

beforeEach(async () => {
  game = await testConnection({ star: 240 }, { neighbours: true, seed: 1 });
  // The first stage of the running week may be over already, so the tests use the next week.
  monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
});

test('a season leads the best player from the groups to the title', () => {
  giveDogs(game, ...dogs(9, { price: 50_000_000 }));
  const stages = [
    [0, 5, Stage.INIT, Part.NONE],
    [0, 12, Stage.GROUP, Part.PARTICIPANT],
    [1, 12, Stage.TOP64, Part.PARTICIPANT],
    [2, 12, Stage.TOP32, Part.PARTICIPANT],
    [3, 12, Stage.TOP16, Part.PARTICIPANT],
    [4, 12, Stage.TOP8, Part.PARTICIPANT],
    [5, 12, Stage.TOP4, Part.PARTICIPANT],
    [6, 12, Stage.TOP2, Part.PARTICIPANT],
    [6, 22.5, Stage.FINISH, Part.PARTICIPANT],
    [6, 23.5, Stage.NONE, Part.NONE],
  ] as const;
  for (const [day, hour, state, player_state] of stages) {
    goTo(day, hour);
    const digest = ask('peak_arena/query_digest', {});
    expect(digest).toMatchObject({ state, player_state });
    // A deadline in the past would make the client ask again without end.
    const now = game.server!.time.now() / 1000;
    expect(Math.min(digest.end_time, digest.next_start_time, digest.next_glory_time)).toBeGreaterThan(now);

    // In each pair the first place is taken, and from the last 32 on the second one too.
    const { top_map } = ask('peak_arena/get_basic_info', {});
    // With fewer than 64 entrants, the second place of a pair may stay empty. The player on the
    // first one moves on all the same, so later stages have no gaps.
    const empty = placesOf(state).filter((place) => !top_map[place]!.player_id);
    expect(empty.filter((place) => place % 2 === 1 || state > Stage.TOP64)).toEqual([]);
  }
  const { top_map, glory_peak } = ask('peak_arena/get_basic_info', {});
  const { user_id } = game.player;
  expect([top_map[0]!.player_id, glory_peak[0]!.player_id, glory_peak.length]).toEqual([user_id, user_id, 8]);
  expect([game.player.avatar, game.player.avatar_ext_param]).toEqual(['12011', 1]);
  // The champion has rank 0, which gives level log2(1) = 0 and so the first prize.
  const prize = { type: T.DOG_FOOD, amount: 800 };
  expect(game.player.mails).toContainEqual(expect.objectContaining({ reward_list: [prize] }));

  const final = ask('peak_arena/see_record', { record_id: top_map[0]!.record_id! });
  const wins = final.process_list.filter(({ winner_player_id }) => winner_player_id === user_id);
  expect([final.winner_player_id, wins.length]).toEqual([user_id, 2]);
  // The battles aren't saved but fought again from the teams and the seed of the match, so a
  // second look must show the same ones.
  expect(ask('peak_arena/see_record', { record_id: top_map[0]!.record_id! })).toEqual(final);

  // The runner-up has been removed from the save by hand.
  const { players } = game.server!.state.world.peak_matches[0]!;
  // replayOf relies on finding both players, so matchNamed has to refuse the match before that.
  players[players.findIndex((id) => id !== user_id)] = 'nobody';
  expect(game.ask('peak_arena/see_record', { record_id: top_map[0]!.record_id! })).toHaveProperty('reason');
});

test('whoever stays away for a whole season gets no prize', () => {
  const bob = game.as('bob', { star: 240 });
  giveDogs({ server: game.server!, player: bob.player }, ...dogs(9, { price: 50_000_000 }));
  bob.leave();
  goTo(6, 22.5);
  const { mails, avatar } = bob.player;
  // The frame shows that bob did win: crownBest hands it out before it checks who has played, and
  // skips just the mail.
  expect({ mails, avatar }).toEqual({ mails: [], avatar: '12011' });
});

test('a competitor’s teams are secret until they have fought, and the last ones stay known after a bye', () => {
  giveDogs(game, ...dogs(9, { price: 50_000_000 }));
  const { world } = game.server!.state;
  const teamsOf = (player_id: string) => ask('peak_arena/get_peak_defense_info', { player_id }).battle_list;
  const isAskedForTeams = () => hasBadge(RedPointType.PEAK_ARENA_DEFENSE);
  goTo(1, 12);
  expect(ask('peak_arena/get_opponent_info', {}).opponent_info).toBeUndefined();
  // No teams have been saved, but with a bye there is no fight to prepare for.
  expect(isAskedForTeams()).toBe(false);
  // A pair is an odd place and the one after it. If the latter is empty, the player on the former
  // has a bye.
  const idle = placesOf(Stage.TOP64).filter((place) => place % 2 === 1 && !world.peak.bracket[place + 1]);
  const other = world.peak.bracket[idle.find((place) => world.peak.bracket[place] !== game.userId)!]!;
  const shown = teamsOf(other);
  expect(shown).toHaveLength(3);
  goTo(2, 12);
  // A bye plays no match, so peak_teams still holds the teams from the group stage.
  expect(teamsOf(other)).toEqual(shown);
  expect(isAskedForTeams()).toBe(true);
  const opponent = ask('peak_arena/get_opponent_info', {}).opponent_info!.player_id;
  const before = teamsOf(opponent);
  goTo(3, 12);
  // Whole-number keys are listed in rising order, so the match of the last 32, on one of the
  // places 15 to 30, is found before one of the last 64, on 31 to 62.
  const match = Object.values(world.peak_matches).find(({ players }) => players.includes(opponent))!;
  const fought = match.teams[match.players.indexOf(opponent)];
  // Neighbours arrange their dogs anew each day, so the teams shown before the match aren't those
  // that fought in it.
  expect(before).not.toEqual(fought);
  expect(teamsOf(opponent)).toEqual(fought);
});

test('the last of a group is out, and can look at their matches', () => {
  giveDogs(game, ...dogs(1, { price: 1 }));
  goTo(1, 12);
  expect(hasBadge(RedPointType.PEAK_ARENA)).toBe(true);
  ask('peak_arena/get_basic_info', {});
  expect(hasBadge(RedPointType.PEAK_ARENA)).toBe(false);
  expect(ask('peak_arena/query_digest', {}).player_state).toBe(Part.LOSER);
  const { group_rank, opponent_info } = ask('peak_arena/get_opponent_info', {});
  expect([group_rank.at(-1)!.player_id, opponent_info]).toEqual([game.player.user_id, undefined]);
  expect(group_rank.map(({ win }) => win)).toEqual([...Array(group_rank.length - 1).fill(1), 0]);
  const { record_list } = ask('peak_arena/get_group_record_list', {});
  // Everyone in a group meets each other member once.
  expect(record_list).toHaveLength(group_rank.length - 1);
  const { record_id, player_info } = record_list[0]!;
  const match = ask('peak_arena/see_record', { record_id });
  expect(match.winner_player_id).toBe(player_info.player_id);
  // The same id leads bob to his own group matches, and he has none.
  expect(game.as('bob').request('peak_arena/see_record', { record_id })).toHaveProperty('reason');
  goTo(2, 12);
  // A stage has begun since the last look, but this player neither is still in nor has just
  // played.
  expect(hasBadge(RedPointType.PEAK_ARENA)).toBe(false);
  // Day 8 is the Tuesday of the next season, whose number no longer matches the one in the id.
  goTo(8, 12);
  expect(game.ask('peak_arena/see_record', { record_id })).toHaveProperty('reason');
});

test('whoever reaches the stars while the groups play joins the smallest one', () => {
  giveDogs(game, ...dogs(5));
  // One star short when the groups are dealt, so the player is in none of them at first.
  game.player.star = 199;
  goTo(0, 12);
  expect(ask('peak_arena/query_digest', {})).toMatchObject({ state: Stage.NOT_OPEN, start_time: 0 });
  game.player.star = 200;
  expect(ask('peak_arena/query_digest', {}).player_state).toBe(Part.PARTICIPANT);
  const sizes = game.server!.state.world.peak.groups.map((group) => group.length);
  expect(ask('peak_arena/get_opponent_info', {}).group_rank).toHaveLength(8);
  // Dealing in turn makes groups that differ by one player at most, and joining the smallest keeps
  // it so.
  expect(Math.max(...sizes) - Math.min(...sizes)).toBeLessThanOrEqual(1);
});

test('no dog fights in two teams, and a proposal leaves the others alone', () => {
  const [first, second, third, fourth] = giveDogs(game, ...dogs(5)).map(({ type, index }) => ({
    type,
    index,
  }));
  // Refused are two teams instead of three, an empty team, and a dog that is in two teams.
  for (const team_list of [
    [[first!], [second!]],
    [[first!], [second!], []],
    [[first!], [second!], [first!]],
  ])
    expect(game.ask('peak_arena/set_team', { team_list })).toHaveProperty('reason');

  const draft = [[first!], [], [second!, third!]];
  const { team_list } = ask('peak_arena/auto_set_one_team', { team_list: draft, team_idx: 1 });
  // Three of the six dogs are taken, so the empty team gets exactly the other three.
  expect([team_list[0], team_list[1]!.length, team_list[2]]).toEqual([draft[0], 3, draft[2]]);
  expect(team_list[1]).toContainEqual(fourth);
  ask('peak_arena/set_team', { team_list });
  expect(ask('peak_arena/query_team', {}).team_list).toEqual(team_list);
});

test('the teams have a badge while one of the dogs could still join them, also for one that was sold', () => {
  const [sold, ...others] = giveDogs(game, ...dogs(5));
  goTo(0, 12);
  const isBadgeOn = () => hasBadge(RedPointType.PEAK_ARENA_DEFENSE);
  expect(isBadgeOn()).toBe(true);
  const keys = [sold!, ...others].map(({ type, index }) => ({ type, index }));
  ask('peak_arena/set_team', { team_list: [keys.slice(0, 2), keys.slice(2, 4), keys.slice(4)] });
  expect(isBadgeOn()).toBe(false);
  removeDog({ server: game.server!, player: game.player }, sold!);
  // Without a new dog, five saved ones would face five to choose from, and the badge would stay
  // off. Now it is five against six.
  giveDogs(game, { type: '1007', evaluate: 5 });
  expect(isBadgeOn()).toBe(true);
});
