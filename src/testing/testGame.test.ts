import { expect, test } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { testGame } from './testGame';

test('each player goes from the login to his own first scene', async () => {
  const game = await testGame({ star: 60, bag: { 7: 3 } });
  expect(getRunningScene()!.sceneType).toBe(SceneEnum.GAME_SCENE);
  expect([PlayerProxy.getCurPlayerProxy().star, game.player.star]).toEqual([60, 60]);
  expect(game.ask('bag/get_bag', {})).toEqual({ item_list: [{ type: 7, amount: 3 }] });

  const other = await testGame({ star: 49 });
  expect(getRunningScene()).toMatchObject({ sceneType: SceneEnum.HOME_SCENE, home: { isOwnHouse: true } });
  expect([PlayerProxy.getCurPlayerProxy().userId, PlayerProxy.getCurPlayerProxy().star]).toEqual([
    other.userId,
    49,
  ]);
});
