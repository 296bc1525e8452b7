/*
 * Plays through the leaderboard page against a test server with two players' dogs, then closes it
 * while a reply is pending.
 */
import { afterEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { giveDogs } from '#testing/giveDogs';
import { testYard, yardHub } from '#testing/testYard';
import { PetRankView } from './PetRankView';

afterEach(() => stage.destroyChildren());

test('each player’s best dog of a kind is ranked in both scopes, and a late reply leaves a closed page closed', async () => {
  const game = await testYard(
    [
      { type: '1001', evaluate: 3 },
      { type: '1001', evaluate: 6 },
      { type: '1010', evaluate: 4 },
    ],
    { star: 150 },
  );
  giveDogs({ server: game.server, player: game.as('bob').player }, { type: '1001', evaluate: 8 });
  const gradesAfter = (control: Parameters<typeof tap>[0]) => {
    tap(control);
    game.advance(1000);
    return (findView(PetRankView)!.list_rank.array as { evaluate: number }[]).map(({ evaluate }) => evaluate);
  };
  expect(gradesAfter(yardHub().boxRank)).toEqual([8, 6]);
  const view = findView(PetRankView)!;
  // The order of taps matters. Left from 1001, the first kind, wraps to 1010, the last; right
  // wraps back, and the next kind has no dogs.
  expect([view.imgLeft, view.btnAllServer, view.imgRight, view.imgRight].map(gradesAfter)).toEqual([
    [4],
    [4],
    [8, 6],
    [],
  ]);

  // The next kind isn't loaded yet, so the tap sends a request whose reply comes after the page
  // has closed.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1000 });
  tap(view.imgRight);
  tap(view.btnClose);
  game.advance(2500);
  expect(findView(PetRankView)).toBeNull();
});
