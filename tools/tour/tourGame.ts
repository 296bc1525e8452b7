import './node/buffer';
import { GameMain } from '#boot/GameMain';
import { gameFeatures } from '#boot/gameFeatures';
import { ConfProxy } from '#config/ConfProxy';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { stage } from '#engine';
import { installFeatures } from '#scene/Feature';
import type { PlayerState } from '#server/State';
import {
  type GameOptions,
  prepareGame,
  SERVER_URL,
  type TestGame,
  useServerTables,
} from '#testing/testConnection';
import { advance, until } from './time';
import { opened, startWithContent } from './tourScene';

/** Long enough for the first scene to finish appearing. */
const ENTERING_MS = 2000;

/** A browser loads files asynchronously, so whatever lets time pass must be awaited. */
const waits = { advance, until, opened };

export type TourGame = Omit<TestGame, keyof typeof waits> & typeof waits;

/** `testGame` for a stop: runs the client and its server, neighbours included, in the page. Returns in the first scene. */
export async function tourGame(state?: Partial<PlayerState>, options?: GameOptions): Promise<TourGame> {
  const game = await prepareGame(state, { neighbours: true, log: console.error, ...options });
  await startWithContent();
  gameConfig.addr_list = [SERVER_URL, SERVER_URL, SERVER_URL];
  GameMain.getInstance();
  await until(getRunningScene);
  installFeatures(gameFeatures);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  await enterScene();
  return withWaits(game);
}

async function enterScene(): Promise<void> {
  let hasEnteredScene = false;
  stage.once('SCENE_ENTERED', stage, () => {
    hasEnteredScene = true;
  });
  await until(() => hasEnteredScene);
  await advance(ENTERING_MS);
}

/** Methods stay bound to the game itself, since `ask` and its like rely on the synchronous `until`. */
function withWaits(game: TestGame): TourGame {
  const get = (_: TestGame, key: string) => {
    const member = Reflect.get(key in waits ? waits : game, key);
    return typeof member === 'function' ? member.bind(game) : member;
  };
  return new Proxy(game, { get }) as unknown as TourGame;
}
