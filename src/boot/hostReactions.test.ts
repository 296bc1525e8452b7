/*
 * Runs a game against a test server and checks how it recovers from unreadable replies, failed
 * host logins and a lost connection. Each test gets a fresh game from beforeEach and drives time
 * through game.advance and game.until. The faults are injected through the server's misbehave hook
 * or by calling the connection directly.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { enterScene, type TestGame, testGame } from '#testing/testGame';
import { TipLoading } from '#ui/waiting/TipLoading';
import { connectionReactions } from './connectionReactions';

let game: TestGame;
beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  game = await testGame({}, { log: () => {} });
});
afterAll(() => vi.restoreAllMocks());

const kind = () => getRunningScene()!.sceneType;
const prompt = () => getRunningScene()!.getChildByName('__onSocketDataCryptError');
/** Returns to the login scene, so that the fault hits a new sign-in. */
const toLogin = () => {
  game.connection.disconnect('stop');
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
};

// Each row names the command whose reply is garbled and the action that makes the client send it.
// A reconnect and a return to the login send the sign-in command again.
it.each([
  ['in play', 'get_bag', () => game.connection.sendRequest('bag', 'get_bag')],
  ['while reconnecting', 'do_auth_wx', () => game.connection.disconnect()],
  ['at the login', 'do_auth_wx', toLogin],
  ['between two scenes', 'get_buffs', toLogin],
])('an unreadable reply makes the player sign in again: %s', (_, garbledCommand, begin) => {
  let isDone = false;
  game.server!.misbehave = ({ sub_cmd }) => {
    // Only the first matching reply is garbled; otherwise the new sign-in at the end of the test
    // would fail as well.
    if (isDone || sub_cmd !== garbledCommand) return undefined;
    isDone = true;
    return { kind: 'garbleReply' };
  };
  begin();
  game.until(() => isDone);
  // Leaves time for a scene switch under way to finish. A prompt closed by the switch is shown
  // again when the next scene is entered, so it is looked up in the scene running by then.
  game.advance(20_000);
  tap(getChildEx(prompt(), 'btnConfirm')!);
  game.until(() => kind() === SceneEnum.LOGIN);
  enterScene(game);
  expect([kind(), game.connection.authFinished]).toEqual([SceneEnum.NEW_CROWN_SCENE, true]);
});

it.each([
  ['while the player is signed in', () => {}],
  ['after the connection was lost', () => game.connection.disconnect()],
])('a host’s login that fails %s keeps nobody out of the game', (_, begin) => {
  begin();
  connectionReactions.onSdkLoginFailed();
  game.advance(5000);
  expect(game.connection.authFinished).toBe(true);
});

it('shows that the connection is lost also in a scene that is entered meanwhile', () => {
  const isShown = () => getRunningScene()!.views.some((view) => view instanceof TipLoading);
  // With connecting stubbed out, the game stays offline throughout the scene switch, and the
  // waiting view has to appear in the new scene too. The stub is removed before the real reconnect
  // below.
  const attempt = vi.spyOn(game.connection, 'startConnect').mockReturnValue();
  game.connection.disconnect('close');
  game.advance(100);
  expect(isShown()).toBe(true);
  notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.GAME_SCENE });
  game.advance(5000);
  expect(isShown()).toBe(true);
  attempt.mockRestore();
  game.connection.startConnect();
  game.until(() => game.connection.authFinished);
  expect(isShown()).toBe(false);
});
