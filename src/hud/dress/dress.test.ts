/*
 * Checks how long AvatarMgr waits before it asks for the avatar frame again, and that a new
 * player's first frame arrives. The table's columns are the title, the seconds the frame still
 * lasts, the scene and the expected delay in seconds.
 */
import { expect, it, vi } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { UIScene } from '#scene/UIScene';
import { testConnection } from '#testing/testConnection';
import { AvatarMgr } from './AvatarMgr';

class Scene extends UIScene {
  constructor(override readonly sceneType: SceneEnum) {
    super();
  }
}

const { HOME_SCENE, LOGIN } = SceneEnum;

it.each([
  ['no frame is looked for at the next full hour', 0, HOME_SCENE, 30],
  ['one that has run out as well', -5, HOME_SCENE, 30],
  ['one that holds is looked at shortly before it runs out', 600, HOME_SCENE, 300],
  ['at once when that is now', 300, HOME_SCENE, 0],
  ['and then when it runs out', 120, HOME_SCENE, 120],
  ['but not while the player logs in', 120, LOGIN, undefined],
])('%s', (_, lasts, scene, delay) => {
  // Half a minute before eleven, hence the 30 seconds to the next full hour. A frame with 600
  // seconds left is due 300 seconds before its end, so after 300.
  const now = Date.UTC(2026, 0, 5, 10, 59, 30) / 1000;
  clock.wallTime = () => now * 1000;
  setRunningScene(new Scene(scene));
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  // 0 stands for having no frame at all.
  player.updateAvatar(lasts ? '70002' : '', 0, now + lasts);
  const frames = new AvatarMgr();
  // Installed after the constructor, which already sends a request, so that only the direct call
  // below is observed.
  const wait = vi.spyOn(frames, 'create_timer');
  frames.queryAvatarResponse();
  expect(wait.mock.calls[0]?.[0]).toBe(delay);
});

it('a new player wears their first frame as soon as the server sends it', async () => {
  const game = await testConnection();
  const player = PlayerProxy.getCurPlayerProxy();
  expect(player.avatar()).toBe('');
  AvatarMgr.getInstance();
  game.until(() => player.avatar() === '70001');
});
