/*
 * Starts two games in one process and checks that the client then shows the second player and that
 * player's stars.
 */
import { expect, test } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { testGame } from './testGame';

test('each new game signs in its own player and enters the first scene', async () => {
  const game = await testGame({ star: 60, bag: { 7: 3 } });
  expect([PlayerProxy.getCurPlayerProxy().star, game.player.star]).toEqual([60, 60]);
  expect(game.ask('bag/get_bag', {})).toEqual({ item_list: [{ type: 7, amount: 3 }] });

  // This start finds the client already running, so `openLogin` switches back to the login scene
  // instead of installing the features again.
  const { userId } = await testGame({ star: 70 });
  const { star, userId: shown } = PlayerProxy.getCurPlayerProxy();
  expect([getRunningScene()!.sceneType, shown, star]).toEqual([SceneEnum.NEW_CROWN_SCENE, userId, 70]);
});
