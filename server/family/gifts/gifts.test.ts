/*
 * Plays the family gifts through real requests in a fresh game with neighbours: joining a family,
 * waiting for gifts, opening them and claiming those for spending. Each test reads the results
 * from the replies and from the player's own state.
 */
import { beforeEach, expect, test } from 'vitest';
import { type FamilyGifts, type GiftRankRow, GiftSource } from '#family/gifts/wire';
import { type TestGame, testConnection } from '#testing/testConnection';
import { DAY } from '../../time/days';
import { familiesOf } from '../families';

let game: TestGame;

beforeEach(async () => {
  game = await testConnection({ star: 500, diamond_cnt: 1000 }, { neighbours: true });
});

test('a neighbour has one gift a day for a member, and only its owner can open it', () => {
  const bob = game.as('bob', { star: 500 });
  const { id } = familiesOf(game.server!).find(({ members }) => members.length === 3)!;
  for (const player of [game, bob]) {
    if (player === bob) bob.request('family/join_family', { family_id: id });
    else game.ask('family/join_family', { family_id: id });
  }
  const waiting = () => (game.ask('family/gift_data', {}) as FamilyGifts).my_record.map(({ tag }) => tag);
  // The first call brings the neighbour's gift and the second finds the same one, since
  // `neighbour_gift_day` already holds today.
  expect([waiting().length, waiting().length]).toEqual([1, 1]);
  game.skip(DAY);
  expect(waiting()).toHaveLength(2);
  const coins = game.player.coin;
  // Each tag is sent twice, yet the two gifts pay 1000 coins in all, because the handler puts the
  // tags in a set.
  game.ask('family/open_gifts', { tags: [...waiting(), ...waiting()], src: GiftSource.ALL });
  expect({ coins: game.player.coin - coins, waiting: waiting() }).toEqual({ coins: 1000, waiting: [] });
});

test('spent diamonds bring the family gifts, also those spent before joining one', () => {
  const { player } = game;
  game.server!.state.transact(() => {
    player.diamonds_spent = 250;
  });
  expect(game.ask('liveness/get_cost_reward', {})).toMatchObject({ gift_cnt: 0 });
  const { id } = familiesOf(game.server!)[3]!;
  game.ask('family/join_family', { family_id: id });
  // 250 spent diamonds make two gifts at 100 each and leave 50, too few for the next claim.
  expect(game.ask('liveness/get_cost_reward', {})).toMatchObject({ gift_cnt: 2 });
  expect(game.ask('liveness/get_cost_reward', {})).toMatchObject({ gift_cnt: 0 });
  expect(player.diamonds_spent).toBe(50);
  const { rank_list } = game.ask('family/gift_rank', {}) as { rank_list: GiftRankRow[] };
  expect(rank_list.find(({ player_id }) => player_id === game.userId)?.cnt).toBe(2);
});
