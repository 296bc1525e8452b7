/*
 * Drives the control bar with taps and notifications in a simulated game, and checks the costs,
 * tips and board calls that result. `onBoard` starts each case with 20 strength and a cost of 1,
 * and the tests then move game time on with `advance` or `until`. Cases that need few stars lower
 * them afterwards through the player's bag.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { findView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { dismissStarNotice } from '#testing/starNotice';
import { type TestGame, testGame } from '#testing/testGame';
import type { UserInfoViewMediator } from '../currency/UserInfoViewMediator';
import { StarBuffView } from '../starBonus/StarBuffView';
import { MainControlView } from './MainControlView';
import { controlBar } from './testing';

const me = () => PlayerProxy.getCurPlayerProxy();
/** A point of the bar without a button, where a tap throws a knife. */
const FREE = { x: 360, y: 900 };

async function onBoard(star: number): Promise<TestGame> {
  const game = await testGame({ star, strength: 20 });
  me().throwCost.strengthCostTimes = 1;
  game.advance(3000);
  return game;
}

/**
 * Returns a function, so that the keys are read at the moment of the check and include tips shown
 * since the recording began.
 */
function tipKeys(): () => (string | undefined)[] {
  const tips = recordNotifications('SHOW_TIPS');
  return () => tips.map(([, tip]) => (tip as { key?: string }).key);
}

test('the cost doubles before the first throw of a wheel, and the server charges it', async () => {
  const game = await onBoard(60);
  const keys = tipKeys();
  const { btn_cost_times, img_double } = controlBar();
  tap(btn_cost_times);
  // This tap lands during the flip and is ignored. Otherwise the cost would be back at 1 and a
  // second tip would appear.
  tap(btn_cost_times);
  game.advance(600);
  expect([me().throwCost.strengthCostTimes, img_double.skin]).toEqual([2, 'game/mainControl/img_double.png']);

  tap(getRunningScene()!, FREE);
  game.advance(600);
  // The wheel has been hit by now, so the cost stays at 2 and the tap only brings up a tip.
  tap(btn_cost_times);
  notify('SYNC_INFO');
  game.until(() => game.player.strength < 20);
  // One wheel at the doubled cost: 20 - 2 = 18.
  expect([keys(), game.player.strength]).toEqual([['cstmode2', 'cannot change cost times'], 18]);
});

test('too few stars forbid raising the cost, but not lowering it', async () => {
  const game = await onBoard(60);
  const keys = tipKeys();
  // The best star count is cleared first, because the lock looks at the highest count reached and
  // the game began with 60.
  me().bag.highestStar = 0;
  me().bag.updateStar(29);
  me().throwCost.strengthCostTimes = 2;
  // The first tap lowers the cost from 2 to 1; the second asks for 2 again and meets the star
  // check.
  for (const _ of [1, 2]) {
    tap(controlBar().btn_cost_times);
    game.advance(500);
  }
  expect([keys(), me().throwCost.strengthCostTimes]).toEqual([['cstmode1', 'not enough star'], 1]);
});

test('automatic throwing opens with stars, and stops on any tap or when strength runs out', async () => {
  const game = await onBoard(60);
  const calls: (boolean | string)[] = [];
  // The game's own bar makes way for one over a stub board, which records what it is told.
  controlBar().destroy();
  me().bag.highestStar = 0;
  me().bag.updateStar(49);
  const bar = new MainControlView({
    isWheelUntouched: () => true,
    press: () => calls.push('press'),
    release: () => {},
    strengthCounter: { area: new Node(), icon: new Node() },
    autoShoot: { isOpen: () => true, set: (isOn) => calls.push(isOn) },
  });
  bar.init();
  bar.zOrder = 100;
  getRunningScene()!.addChildRelativePos(bar);
  // With 49 stars the button is hidden; the 50th shows it.
  expect(bar.btn_auto.visible).toBe(false);
  me().bag.updateStar(50);
  game.advance(500);
  dismissStarNotice();

  // Taking away the strength comes last, because the check after the loop relies on the player
  // having none.
  const stops = [
    () => tap(bar.btn_auto),
    () => tap(bar, FREE),
    () => notify('STOP_AUTO_SHOOT'),
    () => me().bag.updateStrength(0),
  ];
  const results = stops.map((stop) => {
    tap(bar.btn_auto);
    stop();
    // `splice(0)` also empties the record, so each result holds only the calls of its own round.
    return calls.splice(0).join();
  });
  // A tap on the free area presses the board before its click ends the mode. A tap on the button
  // does not, since the mediator ignores presses whose target is not the bar itself.
  expect(results).toEqual(['true,false', 'true,press,false', 'true,false', 'true,false']);

  const keys = tipKeys();
  tap(bar.btn_auto);
  expect([calls, keys(), bar.mouseThrough]).toEqual([[], ['autoshootmode_nostrength'], true]);
});

test("the star counter opens the board's coin bonuses", async () => {
  const game = await onBoard(60);
  tap(getMediator<UserInfoViewMediator>('UserInfoViewMediator')!.view.star);
  // Gives the view time to open before it is looked up.
  game.advance(500);
  expect(findView(StarBuffView)?.visible).toBe(true);
});
