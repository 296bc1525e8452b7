import { GameMain } from '#boot/GameMain';
import { gameFeatures } from '#boot/gameFeatures';
import { startFeatures } from '#boot/startFeatures';
import { ConfProxy } from '#config/ConfProxy';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device, release, stage } from '#engine';
import type { LoginScene } from '#login/LoginScene';
import { installFeatures } from '#scene/Feature';
import type { ServerOptions } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { prepareGame, SERVER_URL, type TestGame, useServerTables } from './testConnection';
import { type FindFile, useContent } from './testScene';

export type { TestGame } from './testConnection';

/**
 * Starts the whole client and its server in one process, signs in a player with the given state, and ends in his first
 * scene. The client has the game's tables and pages already, as in a later login of one run.
 */
export async function testGame(state?: Partial<PlayerState>, options?: ServerOptions): Promise<TestGame> {
  const game = await prepareGame(state, options);
  openLogin(game);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  enterScene(game);
  return game;
}

/** Brings up the login scene of a client that has the game's pages: with a reason, when the player was sent back to it. */
export function openLogin(game: TestGame, reason?: unknown, files?: FindFile): LoginScene {
  useContent(files);
  gameConfig.addr_list = [SERVER_URL, SERVER_URL, SERVER_URL];
  // Scenes are entered at once where everything is on the device.
  device.pc = true;
  const isFirst = !getRunningScene();
  GameMain.getInstance();
  if (isFirst) {
    game.until(() => getRunningScene() !== null);
    installFeatures(gameFeatures);
  } else {
    // Tests put their own commands in place of the game's.
    for (const { commands = [] } of [...startFeatures, ...gameFeatures]) {
      for (const command of commands) command.register();
    }
    notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN, data: reason });
  }
  return getRunningScene() as LoginScene;
}

/** Waits until the player can see his first scene. */
export function enterScene(game: TestGame): void {
  const ear = {};
  let entered = false;
  stage.once('SCENE_ENTERED', ear, () => {
    entered = true;
  });
  game.until(() => entered);
  release(ear);
}
