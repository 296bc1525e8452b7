import { commands } from '#boot/features';
import { GameMain } from '#boot/GameMain';
import { ConfProxy } from '#config/ConfProxy';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device, release, stage } from '#engine';
import type { ServerOptions } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { LINE, prepareGame, type TestGame, useServerTables } from './testLine';
import { useContent } from './testScene';

export type { TestGame } from './testLine';

/**
 * Starts the whole client and its server in one process, signs in a player with the given state, and ends in his first
 * scene: the board from 50 stars on, else the home. The client has the game's tables and pages, as in a later login of
 * one run.
 */
export async function testGame(state?: Partial<PlayerState>, options?: ServerOptions): Promise<TestGame> {
  const game = await prepareGame(state, options);
  useContent();
  gameConfig.addr_list = [LINE, LINE, LINE];
  // Scenes are entered at once where everything is on the device.
  device.pc = true;
  toLogin(game);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  let entered = false;
  const ear = {};
  stage.once('SCENE_ENTERED', ear, () => {
    entered = true;
  });
  game.until(() => entered);
  release(ear);
  return game;
}

/** The first game of a test file starts the application; for the next ones it goes back to the login. */
function toLogin(game: TestGame): void {
  const isFirst = !getRunningScene();
  GameMain.getInstance();
  if (isFirst) return game.until(() => getRunningScene() !== null);
  // Tests put their own commands in place of the game's.
  for (const command of commands) command.register();
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
}
