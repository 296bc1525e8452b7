/*
 * Starts a tour game with dogs and opens the yard through the breed button, as a player would.
 * Each wait lets simulated time pass until the next step is possible.
 */
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { PlayerState } from '#server/State';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { skipClothesNews, YARD_PLAYER, yardHub } from '#testing/yard';
import { type TourGame, tourGame } from './tourGame';

export { yardHub } from '#testing/yard';

/** `testYard` for a stop. */
export async function tourYard(
  dogs: readonly DogSketch[] = [{ type: '1001', evaluate: 3 }],
  state: Partial<PlayerState> = {},
): Promise<TourGame> {
  // Fields in `state` win over those of `YARD_PLAYER`.
  const game = await tourGame({ ...YARD_PLAYER, ...state });
  skipClothesNews();
  giveDogs(game, ...dogs);
  await game.until(() => controlBar().btn_breed.visible);
  tap(controlBar().btn_breed);
  // `yardHub()` may give nothing at first, which counts as not yet visible.
  await game.until(() => yardHub()?.boxCenter.visible);
  await game.advance(1500);
  return game;
}
