/*
 * Plays through one week in which a player sells a dog that carries most of their stars. What was
 * open before the sale is compared with what is open after it, as the clock moves from Monday to
 * Thursday.
 */
import { expect, test } from 'vitest';
import { PeakArenaPlayerState as Part, PeakArenaState as Stage } from '#compete/peak/enums';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import { placesPerKind } from '#server/dogs/kennel/dogs';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { testConnection } from '#testing/testConnection';

test('a dog that is sold takes its stars along, but nothing that they have opened', async () => {
  const game = await testConnection({ star: 165 }, { neighbours: true, seed: 1 });
  const { server, player } = game;
  const ask = <N extends RequestName>(name: N, args: ArgsOf<N>) => game.ask(name, args) as ReplyOf<N>;
  const monday = startOfWeek(weekOf(server!.time.now()) + 1);
  // Times count from the start of next week, not from the present, so successive calls must go
  // forward.
  const goTo = (time: number) => game.skip(monday + time - server!.time.now());
  const activities = () =>
    ask('little_activity/activity_digest', {}).activity_list.map(({ activity_id }) => activity_id);

  // On Monday morning the star tournament runs, and the championship is about to deal its groups.
  goTo(5 * HOUR);
  const dogs = ['1001', '1001', '1002', '1003'].map((type) => ({ type, evaluate: 9, price: 5_000_000 }));
  const [dog] = giveDogs(game, { ...dogs[0]!, star: 150 }, ...dogs.slice(1));
  player.star += 35;
  // Recorded before the sale, as the list to compare with afterwards.
  const opened = activities();
  expect(ask('breed_pet/sell_pet', dog!)).toHaveProperty('reward');
  // 165 stars at the start and 35 added make 200; the dog takes 150 of them, which leaves 50. The
  // activities and places still follow the higher count.
  expect([player.star, opened.length, placesPerKind({ server: server!, player })]).toEqual([50, 4, 5]);
  expect(ask('star_tournament/get_rank_info', {}).rank).toBe(0);

  goTo(12 * HOUR);
  expect(activities()).toEqual(opened);
  expect(ask('peak_arena/query_digest', {})).toMatchObject({
    state: Stage.GROUP,
    player_state: Part.PARTICIPANT,
  });
  goTo(DAY + 12 * HOUR);
  expect(ask('arena_quiz/get_quiz_digest', {}).open).toBe(1);

  goTo(3 * DAY);
  expect(ask('star_tournament/get_final_reward', {}).reward_list).not.toEqual([]);
});
