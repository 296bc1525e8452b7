import { expect, test } from 'vitest';
import { IdToPos, Move, Walk } from '#activity/walkingPuzzle/rules';
import { Random } from '#server/Random';
import { type TestGame, testGame } from '#testing/testGame';
import { dotsOf, isSolved } from './index';
import { dotsAt, makeWalk } from './makeWalk';

const cells = (path: readonly number[]) => path.map((id) => IdToPos(id).map((at) => at + 1));

function solve(game: TestGame) {
  game.ask('walkingdog/question', {});
  return game.ask('walkingdog/commit', { path: cells(game.player.walking_dog.solution) as never });
}

/** Whether a walker who always takes any open way reaches the end. */
function isSolvedByLuck(path: readonly number[], random: Random): boolean {
  const walk = new Walk();
  walk.startGame(dotsOf(path));
  for (;;) {
    const before = walk.curPointsArr.length;
    const last = walk.curPointsArr.at(-1)!;
    for (const [dx, dy] of random.sample([
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const)) {
      const { status } = walk.addPointAuto(dx, dy);
      if (status === Move.SOLVED) return true;
      if (status === Move.ENTERED) break;
      if (status === Move.BACK) walk.addPoint(last);
    }
    if (walk.curPointsArr.length <= before) return false;
  }
}

test('1,000 puzzles can be solved, and luck helps less at each stage', () => {
  const random = new Random(7);
  const luck = [1, 5, 9, 14, 19].map((level) => {
    const puzzles = Array.from({ length: 200 }, () => makeWalk(dotsAt(level), random));
    expect(puzzles.filter((path) => !isSolved(path, path))).toEqual([]);
    return puzzles.filter((path) => Array.from({ length: 20 }).some(() => isSolvedByLuck(path, random)))
      .length;
  });
  expect(luck).toEqual([...luck].sort((a, b) => b - a));
  expect(luck[0]! - luck.at(-1)!).toBeGreaterThan(100);
});

test('a day brings a new puzzle with each walk, and pays each only once', async () => {
  const game = await testGame({ coin: 0 });
  const [first, second] = [solve(game), solve(game)];
  expect([first, second]).toMatchObject([{ day_cnt: 1, user_level: 1 }, { day_cnt: 2 }]);
  expect(game.player.coin).toBe(820);
  for (let i = 2; i < 60; i++) solve(game);
  const { seen, day_cnt } = game.player.walking_dog;
  expect({ day_cnt, different: new Set(seen).size }).toEqual({ day_cnt: 60, different: 60 });
  expect(game.player.coin).toBeLessThan(12_000);
});

test('gifts are claimed and doubled once; what is left at midnight goes out by mail', async () => {
  const game = await testGame({ coin: 0 });
  for (let i = 0; i < 10; i++) solve(game);
  const before = game.player.coin;
  const ask = (reward_id: string, double_reward: 0 | 1) => {
    try {
      game.ask('walkingdog/get_reward', { reward_id, double_reward });
    } catch {}
    return game.player.coin - before;
  };
  expect([ask('5', 1), ask('5', 0), ask('5', 0), ask('5', 1), ask('5', 1), ask('15', 0)]).toEqual([
    0, 500, 500, 1000, 1000, 1000,
  ]);
  game.skip(24 * 3_600_000);
  expect(game.ask('walkingdog/hint_cnt', {})).toMatchObject({ hint_cnt: 3 });
  expect(game.player.mails.at(-1)!.reward_list).toHaveLength(2);
  expect(game.player.walking_dog).toMatchObject({ day_cnt: 0, claimed: [] });
});
