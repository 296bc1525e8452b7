/*
 * Checks over test connections that leaderboard replies don't depend on who asks. Two players get
 * scores, dogs and a common family, then send the same requests, and `compare` matches their
 * replies board by board.
 */
import { expect, test } from 'vitest';
import { found } from '#server/family/families';
import { giveDogs } from '#testing/giveDogs';
import { testConnection } from '#testing/testConnection';

const CHARTER = {
  name: 'Pals',
  announcement: '',
  contact_statement: '',
  join_condition: { star: 0, filter: 0 },
};

test('two players see the same places on every leaderboard, also their own', async () => {
  const game = await testConnection({ star: 200, popularity: 3 }, { neighbours: true });
  const server = game.server!;
  const players = [game.as(game.userId), game.as('bob', { star: 199, popularity: 5 })] as const;
  const dogs = ['1001', '1002', '1003'].map((type) => ({ type, evaluate: 8 }));
  for (const { player } of players) giveDogs({ server, player }, ...dogs);
  found(server, CHARTER, [players[0].player, players[1].player]).area = 7;

  const shared: string[] = [];
  const compare = (board: string, views: unknown[]) => {
    const [hers, his] = views as { list: { player_id: string }[]; me: { player_id: string } }[];
    expect(hers!.list, board).toEqual(his!.list);
    const own = [hers!, his!].map(({ list, me }) => [list.find((row) => row.player_id === me.player_id), me]);
    // A player outside the requested rows has only `me`, so there is nothing to match it with.
    for (const [row, me] of own) if (row) expect(row, board).toEqual(me);
    if (own.every(([row]) => row)) shared.push(board);
  };
  // The types come from the server itself, so a newly registered leaderboard is tested too.
  for (const type of server.leaderboards.keys())
    compare(
      type,
      players.map((player) => player.request('rank/get_rank', { type, begin: 0, end: 100 })),
    );
  compare(
    'arena',
    players.map((player) => player.request('pet_arena/query_user_rank_list', {})),
  );
  // The row check above skips missing players. This makes sure that it really ran for both of them
  // on at least these boards.
  expect(shared).toEqual(
    expect.arrayContaining(['world_rank', 'world_pet_rank', 'world_popularity_rank', 'arena']),
  );

  // This reply has no `me`, so the two must be equal as a whole.
  const [hers, his] = players.map((player) => player.request('family/gift_rank', {}));
  expect(hers).toEqual(his);
  const ofBob = expect.objectContaining({ player_id: 'bob' });
  expect(hers).toEqual({ rank_list: expect.arrayContaining([ofBob]) });
});
