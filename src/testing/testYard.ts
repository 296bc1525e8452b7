import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { PlayerState } from '#server/State';
import { type DogSketch, giveDogs } from './giveDogs';
import type { GameOptions, TestGame } from './testConnection';
import { testGame } from './testGame';
import { skipClothesNews, YARD_PLAYER, yardHub } from './yard';

export { isPuppyCardOpen, kindBox, yardHub, yardScene } from './yard';

/** Starts the game with these dogs, taps the board's button to the yard, and waits for its entry checks. */
export async function testYard(
  dogs: readonly DogSketch[] = [{ type: '1001', evaluate: 3 }],
  state: Partial<PlayerState> = {},
  options?: GameOptions,
): Promise<TestGame> {
  const game = await testGame({ ...YARD_PLAYER, ...state }, options);
  skipClothesNews();
  giveDogs(game, ...dogs);
  game.until(() => controlBar().btn_breed.visible);
  tap(controlBar().btn_breed);
  game.until(() => yardHub()?.boxCenter.visible);
  game.advance(1000);
  return game;
}
