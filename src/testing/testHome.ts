import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { HomeScene } from '#home/scene/HomeScene';
import { buildUpTo } from '#server/home/building/buildUpTo';
import type { PlayerState } from '#server/State';
import { dismissStarNotice } from './starNotice';
import type { TestGame } from './testConnection';
import { enterScene, testGame } from './testGame';

/** Starts the game in the player's home, built until `nextStep` is the one to do next, with the stars for that. */
export async function testHome(
  nextStep: number | 'finished' = 1010101,
  state: Partial<PlayerState> = {},
): Promise<TestGame> {
  const game = await testGame(state);
  const stars = buildUpTo({ server: game.server!, player: game.player }, Number(nextStep));
  game.player.star = state.star ?? stars;
  enterHome(game);
  dismissStarNotice();
  return game;
}

/** Goes to a player's home, by default the own one, and waits until it is usable. */
export function enterHome(game: TestGame, playerId = game.userId): HomeScene {
  notify('REQ_GET_HOME_INFO', { playerId });
  enterScene(game);
  return homeScene();
}

export const homeScene = (): HomeScene => getRunningScene() as HomeScene;
