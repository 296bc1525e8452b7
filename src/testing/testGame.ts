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
import type { PlayerState } from '#server/State';
import { type GameOptions, prepareGame, SERVER_URL, type TestGame, useServerTables } from './testConnection';
import { type FindFile, useContent } from './testScene';

export type { TestGame } from './testConnection';

let isStarted = false;

/**
 * Starts the whole client and its server in one process, signs in a player with the given state, and returns in their first
 * scene. The tables and pages are already loaded, as they are after a second login.
 */
export async function testGame(state?: Partial<PlayerState>, options?: GameOptions): Promise<TestGame> {
  const game = await prepareGame(state, options);
  openLogin(game);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  enterScene(game);
  return game;
}

/** Opens the login scene with the game's pages loaded. `reason` is why the player was sent back to it. */
export function openLogin(game: TestGame, reason?: unknown, files?: FindFile): LoginScene {
  useContent(files);
  gameConfig.addr_list = [SERVER_URL, SERVER_URL, SERVER_URL];
  // On a desktop, scenes are entered without waiting for downloads.
  device.pc = true;
  GameMain.getInstance();
  if (!isStarted) {
    isStarted = true;
    game.until(() => getRunningScene()?.sceneType === SceneEnum.LOGIN);
    installFeatures(gameFeatures);
  } else {
    // Restore the commands that an earlier test has replaced.
    for (const { commands = [] } of [...startFeatures, ...gameFeatures]) {
      for (const command of commands) command.register();
    }
    notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN, data: reason });
  }
  return getRunningScene() as LoginScene;
}

/** Waits until the first scene is visible. */
export function enterScene(game: TestGame): void {
  const owner = {};
  let entered = false;
  stage.once('SCENE_ENTERED', owner, () => {
    entered = true;
  });
  game.until(() => entered);
  release(owner);
}
