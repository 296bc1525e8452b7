/*
 * Stages the board for a tour. Each stop starts a new classic game through play, throws some
 * knives and then advances the game by a fixed time, which decides the moment of the effect at
 * which it ends.
 */
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { getMediator } from '#scene/VexaMediator';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import type { MainInfoMediator } from '../hud/MainInfoMediator';
import { GameUIStatus } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import type { GameScene } from './GameScene';

const board = () => (getRunningScene() as GameScene).board;

/** Starts the game and throws knives at the first donut, with a pause after each. */
async function play(knives: number, pause = 250): Promise<TourGame> {
  const game = await tourGame(
    { coin: 12_400, dogfood_cnt: 860, star: 126, strength: 25 },
    { board: 'classic' },
  );
  // Waits for a knife to be ready; the board may not exist yet, hence the optional access.
  await game.until(() => board()?.status === GameUIStatus.IDLE);
  for (let i = 0; i < knives; i++) {
    tap(board()!);
    await game.advance(pause);
  }
  return game;
}

export default {
  'board/rest': async () => {
    const game = await play(2);
    await game.advance(1400);
  },
  'board/throw': () => play(1, 70),
  'board/hits': async () => {
    const game = await play(3, 200);
    // Sent by hand, so that the combo shown doesn't depend on what the three knives hit.
    notify('EVENT_UPDATE_COMBO', 12);
    await game.advance(120);
  },
  'board/burst': async () => {
    const game = await play(0);
    const { knife } = turntableData();
    // The pause comes before the tap, so the 430 ms below count from the last throw.
    for (let i = 0; i < knife; i++) {
      await game.advance(250);
      tap(board()!);
    }
    await game.advance(430);
  },
  'board/strength': async () => {
    const game = await play(0);
    getMediator<MainInfoMediator>('MainInfoMediator')!.showTimeBox();
    await game.advance(300);
  },
} satisfies TourStops;
