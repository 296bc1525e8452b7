/*
 * Plays the weekly level race through its requests, with neighbours as rivals and a clock that
 * `skip` moves. Levels are passed by raising `levels.main` directly, and the score is what has
 * been added since the season's start level was noted. That start has to be noted in the running
 * season before a test adds levels, or they would become part of it and count for nothing.
 */
import { expect, test } from 'vitest';
import { type GoldTournamentStanding, type LastSeason, LastSeasonState } from '#compete/goldTournament/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DAY, WEEK } from '#server/time/days';
import { testConnection } from '#testing/testConnection';

async function start() {
  const game = await testConnection({}, { neighbours: true });
  const bob = game.as('bob', { star: 200, levels: { main: 90, sub: 1, skipped: 0 } });
  const standing = () => bob.request('crown_tournament/query_tournament_info', {}) as GoldTournamentStanding;
  const last = () => bob.request('crown_tournament/query_tournament_reward_info', {}) as LastSeason;
  return { game, bob, standing, last };
}

test('only levels of the running season count, and the share of players ahead decides the reward', async () => {
  const { game, bob, standing } = await start();
  const pass = (levels: number) => {
    bob.player.levels.main += levels;
    const { user_main_level, cur_reward_level } = standing();
    return [user_main_level, cur_reward_level];
  };
  // These run before the clock moves, and their levels add up to 0, 1, 30 and 330. The last
  // `pass(0)` runs after the skip, in a new season, where the 330 no longer count.
  const steps = [pass(0), pass(1), pass(29), pass(300)];
  game.skip(2 * DAY);
  // A score of 0 gets the number after the reward table's last row, so 9 stands for a table of 8
  // rows.
  expect([...steps, pass(0)]).toEqual([
    [0, 9],
    [1, 8],
    [30, 7],
    [330, 1],
    [0, 9],
  ]);
});

test('an ordinary player comes in among the first 20 %', async () => {
  const { game, bob, standing } = await start();
  game.skip(2 * DAY);
  standing();
  // Six days on it is still the same season, so the levels added next count from the start noted
  // above.
  game.skip(WEEK - DAY);
  // Just above the 110 levels that `PAR` sets for an ordinary rival.
  bob.player.levels.main += 112;
  const { user_top_percentage, cur_reward_level } = standing();
  expect({ cur_reward_level, share: user_top_percentage < 0.2 }).toEqual({
    cur_reward_level: 4,
    share: true,
  });
});

test('a result waits for a season and then goes out by mail; without a passed level there is none', async () => {
  const { game, bob, standing, last } = await start();
  standing();
  // The season that ends here brought bob no level, so `settle` stores no result for him but still
  // counts the round. That makes the next one round 2.
  game.skip(2 * DAY);
  expect(last().state).toBe(LastSeasonState.NONE);
  bob.player.levels.main += 50;
  game.skip(WEEK);
  const { state, round_count, reward_level, tournament_reward } = last();
  expect({ state, round_count }).toEqual({ state: LastSeasonState.UNCLAIMED, round_count: 2 });
  expect(reward_level).toBeGreaterThan(3);
  // Bob doesn't claim the reward himself: a week later it counts as claimed because the mail has
  // brought it, and his own claim is refused.
  game.skip(WEEK);
  expect(last().state).toBe(LastSeasonState.CLAIMED);
  expect(bob.request('crown_tournament/request_give_tournament_reward', {})).toHaveProperty('reason');
  expect(bob.player.mails.map(({ reward_list }) => reward_list)).toContainEqual(tournament_reward);
  expect(tournament_reward.map(({ type }) => type)).toContain(T.WHITE_BONE_SS);
});
