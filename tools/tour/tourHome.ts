import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { HomeScene } from '#home/scene/HomeScene';
import { buildUpTo } from '#server/home/building/buildUpTo';
import type { PlayerState } from '#server/State';
import { type TourGame, tourGame } from './tourGame';

/** `testHome` for a stop. `prepare` runs just before the home is entered. */
export async function tourHome(
  nextStep?: number,
  state: Partial<PlayerState> = {},
  prepare?: (game: TourGame) => void,
): Promise<TourGame> {
  const game = await tourGame({ coin: 500_000, star: 60, ...state });
  buildUpTo({ server: game.server!, player: game.player }, nextStep);
  prepare?.(game);
  await tourToHome(game);
  return game;
}

/** Goes to a player's home, by default the own one, and waits until it is furnished. */
export async function tourToHome(game: TourGame, playerId = game.userId): Promise<void> {
  const before = getRunningScene();
  notify('REQ_GET_HOME_INFO', { playerId });
  await game.until(
    () => getRunningScene() !== before && (getRunningScene() as HomeScene).sceneLoadingFinished,
  );
  await game.advance(4000);
}
