/*
 * Plays the arena as one player among neighbours, mostly through requests, and reaches into the
 * server state where a place or an opponent has to be certain. Most tests that fight use
 * `announce`, which goes through the required order: draw opponents, announce one, then send back
 * the team, hash and round id that were returned. Time passes only through `game.skip`, which
 * brings about day ends, season ends and raids. Ranks in replies count from 0, so a smaller one is
 * better.
 */
import { beforeEach, expect, test } from 'vitest';
import { NOT_ENOUGH } from '#compete/arena/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { RedPointType } from '#hud/badges/enums';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import { neighboursOf } from '#server/neighbours/index';
import type { PlayerState } from '#server/State';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { type TestGame, testConnection } from '#testing/testConnection';
import { mostValuable } from '../team/teams';
import { fightForPlace } from './fights';
import { defenseStrength, ladder, placeOf } from './ladder';

let game: TestGame;

/** A request that must succeed. */
function ask<N extends RequestName>(name: N, args: ArgsOf<N>): ReplyOf<N> {
  const reply = game.ask(name, args);
  // A reply passes if it has no reason or an empty one; only a reason with at least one character
  // counts as a refusal.
  expect(reply).not.toHaveProperty('reason', expect.stringMatching(/./));
  return reply as ReplyOf<N>;
}

beforeEach(async () => {
  // The fixed seed makes the fights come out the same on each run, which the test that expects
  // both wins and defeats relies on.
  game = await testConnection({ star: 200, diamond_cnt: 1000 }, { neighbours: true, seed: 1 });
  // Six dogs are one more than a team can hold, which lets a test send a team that is too large.
  giveDogs(game, ...[1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8 })));
});

const ownRank = () => ask('pet_arena/query_user_rank_list', {}).me.rank!;

/** Announces a challenge against the best opponent, and returns what it takes to make it. */
function announce(): ArgsOf<'pet_arena/challenge'> {
  const { player_id, rank } = ask('pet_arena/get_challenge_list', { refresh: 1 }).list[0]!;
  const { team_list, team_hash, round_id } = ask('pet_arena/query_pre_challenge', { player_id });
  return { player_id, rank, team_list, team_hash, round_id };
}

test('a winner takes the place of a better opponent, and each announced challenge can be made once', () => {
  const start = ownRank();
  // Five is the number of free challenges in a day, so no ticket is needed here.
  const results = [1, 2, 3, 4, 5].map(() => {
    const challenge = announce();
    const { prev_rank, post_rank, winner_player_id } = ask('pet_arena/challenge', challenge);
    const isWon = winner_player_id === game.player.user_id;
    // The rank changes only if the player won and the opponent stood better. Winning at rank 40
    // against rank 35 gives 35; a defeat leaves 40.
    expect(post_rank).toBe(isWon && challenge.rank < prev_rank! ? challenge.rank : prev_rank);
    // The first call has used up the announcement, so the very same arguments must be refused now.
    expect(game.ask('pet_arena/challenge', challenge)).toHaveProperty('reason');
    return isWon;
  });
  expect(new Set(results)).toEqual(new Set([true, false]));
  expect(ownRank()).toBeLessThan(start);
});

test('the leader is offered those who come next', () => {
  // A held worth this high outweighs the strength of anyone's dogs and puts the player at rank 0,
  // so the opponents start at rank 1.
  game.player.arena.held = 1e9;
  const { list } = ask('pet_arena/get_challenge_list', { refresh: 1 });
  expect(list.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5]);
});

test('five challenges are free; then they cost tickets, whose price rises and which are limited', () => {
  for (let i = 0; i < 5; i++) ask('pet_arena/challenge', announce());
  const player_id = ask('pet_arena/get_challenge_list', { refresh: 0 }).list[0]!.player_id;
  // Running out of challenges is answered with a code instead of a reason, so `ask` would let it
  // through.
  expect(game.ask('pet_arena/query_pre_challenge', { player_id })).toMatchObject({ ret_code: NOT_ENOUGH });

  // `pay_cnt` is how many tickets were bought today before this purchase, so it grows by the 3
  // bought each time.
  const spent = [0, 3, 6, 9, 12, 15, 18].map((pay_cnt) => {
    const before = game.player.diamond_cnt;
    ask('pet_arena/buy_arena_ticket', { buy_cnt: 3, pay_cnt });
    return before - game.player.diamond_cnt;
  });
  // Three tickets cost 30 diamonds up to the sixth, 60 up to the twelfth and 90 up to the 21st.
  // That makes 450 in all, which the 1000 diamonds of the start cover.
  expect(spent).toEqual([30, 30, 60, 60, 90, 90, 90]);
  // 21 is the true count, so only the daily limit can refuse it; 0 no longer agrees with what was
  // bought.
  for (const pay_cnt of [21, 0])
    expect(game.ask('pet_arena/buy_arena_ticket', { buy_cnt: 3, pay_cnt })).toHaveProperty('reason');
  ask('pet_arena/challenge', announce());
  // Of the 21 tickets bought, the challenge has taken one.
  expect(game.player.bag[T.ARENA_PK_TICKET]).toBe(20);
  game.skip(DAY);
  expect(ask('pet_arena/get_challenge_list', { refresh: 0 })).toMatchObject({ free_cnt: 5, pay_cnt: 0 });
});

test('a place earns dog food every hour, up to a limit, and pays it once', () => {
  // Makes sure that the food clock is running: the first catch-up of someone who takes part only
  // sets the clock and earns nothing.
  ask('pet_arena/query_user_rank_list', {});
  const food = game.player.dogfood_cnt;
  game.skip(3 * HOUR + 1000);
  const { reward_list } = ask('pet_arena/get_arena_daily_reward', {});
  // Three full hours at a whole hourly rate give a multiple of 3, and the extra second adds
  // nothing.
  expect([reward_list[0]!.amount % 3, game.player.dogfood_cnt - food]).toEqual([0, reward_list[0]!.amount]);
  expect(ask('pet_arena/get_arena_daily_reward', {})).toEqual({ reward_list: [] });
  // Ten days would earn far more at this place, so what is left is the limit itself.
  game.skip(10 * DAY);
  expect(ask('pet_arena/query_user_rank_list', {}).day_reward_list).toEqual([
    { type: T.DOG_FOOD, amount: 300 },
  ]);
});

test('a stored fight shows the same battle, to the two who fought it', () => {
  const { process_list } = ask('pet_arena/challenge', announce());
  const { record_id, win } = ask('pet_arena/get_record_list', {}).list[0]!;
  // The battle isn't stored but fought again from the stored teams and seed, so it must match the
  // first one blow by blow.
  const again = ask('pet_arena/see_record', { record_id });
  expect([again.process_list, win]).toEqual([
    process_list,
    again.winner_player_id === game.player.user_id ? 1 : 0,
  ]);
  // A record is looked up only among the fights of the one who asks, and bob has none.
  expect(game.as('bob').request('pet_arena/see_record', { record_id })).toHaveProperty('reason');
});

test('a team has one to five dogs of the player, each once', () => {
  const [first, ...rest] = game.player.dogs.map(({ type, index }) => ({ type, index }));
  // In order: no dog, the same dog twice, too many dogs, and a dog that the player doesn't own.
  const teams = [[], [first!, first!], [first!, ...rest], [{ type: '1001', index: 99 }]];
  for (const team of teams)
    expect(game.ask('pet_arena/set_team', { team_list: [team] })).toHaveProperty('reason');
  ask('pet_arena/set_team', { team_list: [[first!]] });
  expect(ask('pet_arena/query_team', {}).team_list).toEqual([[first]]);
});

test('two players who fight for a place swap theirs', () => {
  const server = game.server!;
  const bob = game.as('bob', { star: 200 });
  giveDogs(
    { server, player: bob.player },
    ...[1, 2, 3, 4, 5].map((kind) => ({ type: `100${kind}`, evaluate: 8 })),
  );
  // Puts bob well ahead: by the formula in the last test, an ordinary player with 200 stars has
  // 230,000 + 3700 * 200 = 970,000.
  bob.player.arena.held = 3_000_000;
  const rankOf = (player: PlayerState) => placeOf(ladder(server), player)!;
  const before = { player: ownRank(), bob: rankOf(bob.player) };
  expect(before.bob).toBeLessThan(before.player);
  // Their teams are about equally strong.
  const won = Array.from({ length: 50 }).some(
    () => fightForPlace(server, game.player, mostValuable(game.player), bob.player).post_rank === before.bob,
  );
  // `some` stops at the first win, so the places are compared right after the swap and no later
  // fight can disturb them.
  expect([won, rankOf(game.player), rankOf(bob.player) > before.bob]).toEqual([true, before.bob, true]);
});

test('an attack by another player is in the records of both, who then see the same ladder', () => {
  const bob = game.as('bob', { star: 200 });
  giveDogs({ server: game.server, player: bob.player }, { type: '1001', evaluate: 8 });
  const player_id = game.userId;
  // Set by hand, because a real draw might not offer this very player to bob.
  bob.player.arena.drawn = [player_id];
  const announced = bob.request('pet_arena/query_pre_challenge', { player_id });
  const { team_list, team_hash, round_id } = announced as ReplyOf<'pet_arena/query_pre_challenge'>;
  bob.request('pet_arena/challenge', { player_id, rank: 0, team_list, team_hash, round_id });
  const [own] = ask('pet_arena/get_record_list', {}).list;
  const [bobs] = (bob.request('pet_arena/get_record_list', {}) as ReplyOf<'pet_arena/get_record_list'>).list;
  expect([own!.player_info.player_id, bobs!.player_info.player_id]).toEqual(['bob', player_id]);
  // Each player numbers their own fights, and the ids agree here only because this is the first
  // fight of both. One side's win is the other's defeat, hence `1 - win`.
  expect([own!.record_id, own!.win]).toEqual([bobs!.record_id, 1 - bobs!.win]);
  const { list } = ask('pet_arena/query_user_rank_list', {});
  expect(bob.request('pet_arena/query_user_rank_list', {})).toMatchObject({ list });
});

test('between two seasons, the next one is announced', () => {
  // From Monday evening to Thursday, half past ten.
  game.skip(3 * DAY + 2.5 * HOUR);
  const { start_time, end_time } = ask('pet_arena/get_digest', {});
  const now = game.server!.time.now() / 1000;
  // A season lasts 7 * 24 - 2 = 166 hours. The division turns milliseconds into the seconds of the
  // reply, which gives 597,600.
  expect([start_time > now, end_time - start_time]).toEqual([true, (7 * DAY - 2 * HOUR) / 1000]);
});

test('each day adds to the scores by place, and the best of a season are the next seeds', () => {
  // Long enough to pass the end of a season, which is when the seeds are chosen.
  game.skip(7 * DAY);
  const { list, seed_cnt } = ask('pet_arena/query_score_rank_list', {});
  expect([list.slice(0, seed_cnt).every(({ seed }) => seed > 0), list[seed_cnt]!.seed]).toEqual([true, 0]);
  expect(list[0]!.score).toBeGreaterThan(list.at(-1)!.score);
  expect(game.server!.state.world.arena_seeds).toHaveLength(8);
});

const badgeOf = (type: RedPointType) =>
  ask('red_point/multi_get_red_point', { type_list: [type] }).red_point_result[type]!.status;

// On Thursday the season is over but its scores still count, so the new seeds are told. By Friday
// evening the next season has no scores yet and the badge is off; by Saturday its first day has
// been scored and the badge is back.
test('a seed gets a badge once a season, when there are seeds to look at', () => {
  game.player.arena.held = 1e9;
  const isTold = () => badgeOf(RedPointType.ARENA_SEED_USER) === 1;
  const toldAfter = (ms: number) => {
    game.skip(ms);
    // Set again after each skip, since a defeat by a raiding neighbour replaces the held worth
    // with the neighbour's lower one.
    game.player.arena.held = 1e9;
    return isTold();
  };
  expect(toldAfter(7 * DAY)).toBe(false);
  // From Monday evening to Thursday, half past ten; then to Friday, Saturday and Sunday evening.
  expect([toldAfter(3 * DAY + 2.5 * HOUR), toldAfter(DAY), toldAfter(DAY)]).toEqual([true, false, true]);
  // Opening this list marks the seeds as seen today, so the badge stays off for the rest of the
  // season, on the next day too.
  ask('pet_arena/query_score_rank_list', {});
  expect([isTold(), toldAfter(DAY)]).toEqual([false, false]);
});

test('a neighbour sometimes attacks, which the badge of the records shows until they are seen', () => {
  const badge = () => badgeOf(RedPointType.ARENA_RECORD);
  expect(badge()).toBe(0);
  // With a raid chance of 0.6 a day, seven days without one would have a chance of 0.4 ** 7, about
  // 0.2 percent.
  for (let day = 0; day < 7; day++) game.skip(DAY);
  expect(badge()).toBe(1);
  // They attack when a day or the season ends, whenever the player comes back.
  const hours = ask('pet_arena/get_record_list', {}).list.map(
    ({ create_time }) => Math.floor(create_time / 3600 + 8) % 24,
  );
  // The hour is taken at UTC+8: a fight at 13:59 UTC gives 13.98 + 8, so 21. An hour below 21
  // would mean that a raid got the time of the player's return.
  expect(hours.filter((hour) => hour < 21)).toEqual([]);
  // Reading the records above has marked them as seen.
  expect(badge()).toBe(0);
});

test('the neighbours are a little weaker than an ordinary player with as many stars', () => {
  const server = game.server!;
  // As measured with the simulated player of `newPlayer`, who has 515,000 at 78 stars and 1,110,000 at 252.
  const ordinary = (star: number) => 230_000 + 3700 * star;
  const shares = neighboursOf(server)
    .filter(({ star }) => star >= 50 && star <= 300)
    .map((one) => defenseStrength(server, one) / ordinary(one.star))
    .sort((a, b) => a - b);
  // The upper middle value: index 2 of five shares, index 3 of six.
  const median = shares[shares.length >> 1]!;
  expect(median).toBeGreaterThan(0.65);
  expect(median).toBeLessThan(1.1);
});
