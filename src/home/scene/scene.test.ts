/*
 * Follows the home scene through entering, visiting, changing house and leaving, with most weight
 * on timing. Several tests delay a server reply or spoil a map file, move the player on meanwhile,
 * and then check that the late result neither moves the player nor changes the wrong home. The
 * helpers drive the game's clock, so each `advance` must outlast the delay that it tests.
 */
import { expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clearRes, Node } from '#engine';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { intercept } from '#testing/notifications';
import { enterScene, testGame } from '#testing/testGame';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { useContent } from '#testing/testScene';
import { changeViewHouse } from '../building/houses';
import { sendRequestDoTask } from '../building/steps';
import { sendReqGetTaskReward } from '../building/tasks';
import { homeData } from '../data/homeData';
import { homeParts } from '../homeParts';

it('gives the owner controls and entry checks, and a visitor only their own page', async ({
  onTestFinished,
}) => {
  const game = await testHome(1010101, { star: 60 });
  const built: string[] = [];
  const page = (name: string) => () => {
    built.push(name);
    return new Node();
  };
  // `homeParts` is one object shared by the whole program, so the real parts are put back when the
  // test finishes.
  const original = { ...homeParts };
  onTestFinished(() => void Object.assign(homeParts, original));
  Object.assign(homeParts, {
    controlBar: page('bar'),
    buildingOverlay: page('overlay'),
    visitorPage: page('visitor'),
    runEntryChecks: page('checks'),
  });

  const bob = game.as('bob');
  buildUpTo(bob, 2090102);
  const visit = enterHome(game, 'bob');
  const { camera } = visit.homeMap!;
  // `splice(0)` returns the names and empties the list, so the check after the next entry sees
  // only the owner's parts.
  expect([built.splice(0), visit.isVisit, homeData().houseId]).toEqual([['visitor'], true, 2]);
  expect(camera.position).toEqual(camera.centredOn({ x: 1900, y: 2281 }));

  enterHome(game);
  // Entering again replaces the visited scene instead of reusing it.
  expect([built, visit.destroyed, homeData().houseId]).toEqual([['bar', 'overlay', 'checks'], true, 1]);
});

it('changes the house, continues once it is usable, and returns there next time', async () => {
  const game = await testHome(2010102);
  const arrived = vi.fn(() => homeScene().sceneLoadingFinished);
  changeViewHouse(2, arrived);
  // Asked for before the first change has arrived. One result is expected below, so the earlier
  // callback is dropped, and the other runs when the scene is already usable.
  changeViewHouse(1, arrived);
  enterScene(game);
  expect(arrived.mock.results).toEqual([{ type: 'return', value: true }]);

  notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
  // Leaving the home empties its data.
  expect([homeData().isOwnHouse, homeData().posInfo.size]).toEqual([false, 0]);
  game.advance(3000);
  enterHome(game);
  // House 1 is remembered as the last one viewed, although the player has got as far as house 2.
  expect(homeData()).toMatchObject({ houseId: 1, areaId: 201, maxHouseId: 2 });
});

it('stays covered until a map that failed has loaded, and drops other homes meanwhile', async () => {
  const game = await testHome(2010102);
  game.as('bob');
  // Without this the map could come from the cache, and the spoiled content below would not be
  // read.
  clearRes('game/home/house1.json');
  useContent((url) => (url.includes('house1.json') ? 'not a map' : undefined));
  changeViewHouse(1);
  notify('REQ_GET_HOME_INFO', { playerId: 'bob' });
  game.advance(10_000);
  // Ten seconds later the scene is still covered, and the request for bob's home hasn't replaced
  // the player's own.
  expect([homeScene().sceneLoadingFinished, homeData().isOwnHouse]).toEqual([false, true]);
  // Restores the real content, so that a later attempt to load the map succeeds.
  useContent();
  enterScene(game);
  expect(homeScene().homeMap!.tiledmap.width).toBeGreaterThan(0);
});

it.each([
  ['get_home_info', (playerId: string) => notify('REQ_GET_HOME_INFO', { playerId })],
  ['get_random_players', () => notify('SOCIALACTION_GO_TO_RANDOM_HOUSE')],
])('leaves a player alone who has gone elsewhere before the reply to %s', async (command, visit) => {
  const game = await testGame({ star: 60 });
  game.as('bob');
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === command ? { kind: 'delayReply', ms: 2000 } : undefined;
  visit(game.userId);
  // The player leaves at once, while the reply is held for 2000 ms; the 4000 ms below let it
  // arrive.
  notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.PET_BREED_SCENE });
  game.advance(4000);
  expect([getRunningScene()!.sceneType, homeData().houseUserId]).toEqual([SceneEnum.PET_BREED_SCENE, '']);
});

it("shows a task's gift to a player who has left before the reply", async () => {
  const game = await testHome(1010103, { coin: 500 });
  sendRequestDoTask(1010103);
  game.advance(1000);
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_task_reward' ? { kind: 'delayReply', ms: 2000 } : undefined;
  const awards = intercept('COMMON_GET_AWARD');
  sendReqGetTaskReward(10101);
  // The reward belongs to the player and not to the scene, so it must still be shown after this
  // switch.
  notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
  game.advance(4000);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: 3 }, { amount: 50 }] }]]);
});

it("doesn't write a late reply into a visited home", async () => {
  const game = await testHome(1010101, { star: 60 });
  game.as('bob');
  game.server!.misbehave = (request) =>
    request.sub_cmd === 'do_task' ? { kind: 'delayReply', ms: 2000 } : undefined;
  sendRequestDoTask(1010101);
  enterHome(game, 'bob');
  game.advance(2500);
  // The server has finished the step for the player. The shown task is now bob's and has a step
  // with the same id, which must stay unfinished.
  expect([game.player.home.steps, homeData().shownTask!.subTask.get(1010101)!.isFinished]).toEqual([
    [1010101],
    false,
  ]);
});
