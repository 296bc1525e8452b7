import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { getChildEx } from '#core/scene/lookup';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { enterScene, type TestGame, testGame } from '#testing/testGame';

let game: TestGame;
beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  game = await testGame({}, { log: () => {} });
});
afterAll(() => vi.restoreAllMocks());

const question = () => getRunningScene()!.getChildByName('__onSocketDataCryptError');
const kind = () => getRunningScene()!.sceneType;

it.each([
  ['in play', () => game.connection.sendRequest('bag', 'get_bag')],
  ['while the player waits for a new line', () => game.connection.disconnect()],
  ['at the login', () => notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN })],
])('an answer that can’t be read has the player sign in again: %s', (_, ask) => {
  let spoilt = false;
  game.server!.misbehave = ({ sub_cmd }) => {
    if (spoilt || sub_cmd === 'pre_do_auth') return undefined;
    spoilt = true;
    return { kind: 'garbleReply' };
  };
  ask();
  game.until(() => question() !== null);
  game.advance(400);
  tap(getChildEx(question()!, 'btnConfirm')!);
  game.until(() => kind() === SceneEnum.LOGIN);
  enterScene(game);
  expect([kind(), game.connection.authFinished]).toEqual([SceneEnum.GAME_SCENE, true]);
});
