/*
 * Takes the classic board's scene through entry, departure and return in a test game. The order of
 * notifications shows how far the entry queue got, since a check that withholds its end callback
 * holds up the tutorial. Leaving must send SYNC_INFO once and destroy the scene.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { entryChecks } from '#scene/entryChecks';
import { recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { GameUIStatus } from '../turn/enums';
import type { GameScene } from './GameScene';

it('greets the player, starts the game, and saves the turn on leaving', async () => {
  // The first game installs the features, whose checks this one replaces.
  (await testGame()).advance(3000);
  const greeted: (() => void)[] = [];
  // Keeps the end callback without calling it, so START_TRIGGER_GUIDE can't follow until the test
  // calls greeted[0]. The music starts anyway, because runEntryChecks returns while the queue
  // waits.
  entryChecks.board.GUIDE_JOIN_FAMILY = (end) => greeted.push(end);
  const heard = recordNotifications(
    'STOP_TRIGGER_GUIDE',
    'START_TRIGGER_GUIDE',
    'GET_PUZZLE_INFO',
    'PLAY_DONUT_SCENE_MUSIC',
  );
  const game = await testGame({ star: 60 }, { board: 'classic' });
  const scene = getRunningScene() as GameScene;
  game.until(() => scene.board?.status === GameUIStatus.IDLE);
  expect(heard.map(([name]) => name)).toEqual([
    'GET_PUZZLE_INFO',
    'STOP_TRIGGER_GUIDE',
    'PLAY_DONUT_SCENE_MUSIC',
  ]);
  greeted[0]!();
  expect([heard.at(-1), PlayerProxy.getCurPlayerProxy().firstCheck]).toEqual([
    ['START_TRIGGER_GUIDE'],
    false,
  ]);

  const left = recordNotifications('SYNC_INFO');
  notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
  expect(left.map(([name]) => name)).toEqual(['SYNC_INFO']);
  expect([getRunningScene()?.sceneType, scene.destroyed]).toEqual([SceneEnum.HOME_SCENE, true]);

  // The mail is not shown again on returning from home.
  heard.length = 0;
  notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
  game.until(() => heard.length > 0);
  // The wait ends at the first notification, but the scene sends all three in one synchronous run.
  expect(heard.map(([name]) => name)).toEqual([
    'GET_PUZZLE_INFO',
    'STOP_TRIGGER_GUIDE',
    'PLAY_DONUT_SCENE_MUSIC',
  ]);
});
