/*
 * Plays the house features through a test game with its own server: the list on the map, the daily
 * profit, the task list, the mansion and visits. Each test builds its home at a given step, taps
 * real nodes and advances the game's time by hand. The helpers work on the shared game variable,
 * so a test must assign it before calling them.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { goToWork, sendReqGetDayFinishedHouseReward } from '../building/houses';
import { sendRequestDoTask } from '../building/steps';
import { homeData } from '../data/homeData';
import { homeMap, overlay, taskButton, taskRows } from '../overlay/testing';
import { ChangeHouseBox } from './ChangeHouseBox';
import { HouseProfitView } from './HouseProfitView';
import { HouseProgressView } from './HouseProgressView';

let game: TestGame;

/**
 * Advances time after the tap so that animations and server answers can finish before the next
 * check.
 */
function press(node: Node): void {
  tap(node);
  game.advance(1200);
}

/**
 * Moves the camera to the signpost before the tap, as the box may lie outside the view.
 */
function openList(): ChangeHouseBox {
  game.advance(2000);
  const { camera, operateBtnLayer } = homeMap();
  const box = operateBtnLayer.children.find((child) => child instanceof ChangeHouseBox)!;
  camera.mapViewMoveToFast(camera.centredOn(box));
  press(box.btnGo);
  return box;
}

test('the list of houses leads to the profit of a finished one, which survives a refusal and pays once', async () => {
  game = await testHome(2020101, { coin: 0 });
  const told = intercept('SHOW_TIPS', 'COMMON_GET_AWARD');
  const { listHome } = openList();
  // Cells count from 0, so this is house 3, which is still locked and brings a tip instead of a
  // page.
  press(listHome.getCell(2)!);
  expect(told).toEqual([['SHOW_TIPS', { text: '未解锁' }]]);
  press(listHome.getCell(1)!);
  expect(findView(HouseProgressView)!.progressNum.text).toBe('5/45');
  press(findView(HouseProgressView)!.btnClose);

  press(listHome.getCell(0)!);
  const page = findView(HouseProfitView)!;
  // Holds a single fault: the first request is refused, and after that shift returns undefined and
  // requests pass.
  const faults = [{ kind: 'refuse' } as const];
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'get_day_reward' ? faults.shift() : undefined);
  // The first tap is refused, the second pays 5000 and the third finds nothing waiting, so the
  // coins stop at 5000 and not 10000.
  for (let taps = 0; taps < 3; taps++) press(page.Go);
  expect([game.player.coin, page.Go.gray]).toEqual([5000, true]);

  tap(page.Comfirm);
  enterScene(game);
  notify('TRY_OPEN_TASK_LIST');
  expect([homeData().houseId, taskRows().map(({ text }) => text)]).toEqual([1, ['去新房子继续装修']]);
});

test('the task list offers a waiting profit until it is collected', async () => {
  game = await testHome(2020101);
  notify('TRY_OPEN_TASK_LIST');
  game.advance(2000);
  // Counted while the profit waits. Its row is the last one, hence the index rows - 1, and it is
  // gone after the claim.
  const rows = taskRows().length;
  press(taskButton(rows - 1));
  press(findView(HouseProfitView)!.Go);
  expect(taskRows().length).toBe(rows - 1);
});

test('the task list opens in a house with work, but not over the story of a new one', async () => {
  game = await testHome(1060303, { coin: 500_000 });
  // Gives the player house 2 on both sides, server and client, without going through the purchase.
  game.player.home.houses.push(2);
  homeData().maxHouseId = 2;
  const opened = recordNotifications('TRY_OPEN_TASK_LIST');
  // The counts are running totals: entering house 2 opens no list, and going back to house 1 opens
  // the first.
  const counts = [2, 1].map((house) => {
    goToWork(house);
    enterScene(game);
    return opened.length;
  });
  expect(counts).toEqual([0, 1]);
});

test("the list of a new mansion area's steps opens by itself", async () => {
  game = await testHome(4020101);
  notify('CHOOSE_MANSION_AREA', 402);
  game.advance(3000);
  expect(overlay().upgrademodule.visible).toBe(true);
});

test("a visitor switches between the owner's houses directly", async () => {
  game = await testHome();
  const { player } = game.as('bob');
  // Builds up the other player's home on the server before the visit, so that there is more than
  // one house to choose from.
  buildUpTo({ server: game.server!, player }, 2020101);
  enterHome(game, player.user_id);
  tap(openList().listHome.getCell(0)!);
  enterScene(game);
  // The owner's id is checked too, since house 1 alone could also be the visitor's own.
  expect([homeData().houseId, homeData().houseUserId]).toEqual([1, player.user_id]);
});

test('a house pays from the moment it is finished, and again on the next day', async () => {
  const lastStep = 1060303;
  game = await testHome(lastStep, { coin: 1_000_000 });
  // Lets time pass and then reads which houses have a profit waiting; the ids come as strings.
  const waiting = (ms: number) => {
    game.advance(ms);
    return homeData().dayFinishedHouseReward;
  };
  const before = waiting(2000);
  sendRequestDoTask(lastStep);
  const finished = waiting(2000);
  sendReqGetDayFinishedHouseReward(1);
  const claimed = waiting(2000);
  game.skip(DAY);
  // nextDay is read last, after the skip, and its minute gives the game time to notice the new day
  // and ask again.
  expect({ before, finished, claimed, nextDay: waiting(60_000) }).toEqual({
    before: [],
    finished: ['1'],
    claimed: [],
    nextDay: ['1'],
  });
});
