/*
 * Plays flights through the real views against a test server, by tapping nodes and advancing the
 * game's clock, and compares what the page shows with the player state on the server. Each test
 * begins with enter, which fills the shared game and awards that the other helpers use. hideEagle
 * then settles the outcome of the picks that follow, and it can be switched in the middle of a
 * flight.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { type Handler, type Label, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { openBox } from '#testing/answerBox';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { ActivityRankView } from '../framework/ranks/ActivityRankView';
import { ActivityShopView } from '../framework/shop/ActivityShopView';
import { enterActivity } from '../framework/testing';
import { Little_Activity_Id } from '../framework/wire';
import { CatAdventureStopView } from './CatAdventureStopView';
import { CatAdventureView } from './CatAdventureView';
import { AdventureState } from './enums';

const ID = Little_Activity_Id.cat_adventure;
/** Longer than opening a balloon and rising to the next level. */
const CLIMB = 3000;

let game: TestGame;
/**
 * Rewards announced since enter, oldest first. closeAward takes them off one by one, so an
 * undefined result means that no further reward was given.
 */
let awards: ReturnType<typeof intercept>;
afterEach(() => stage.destroyChildren());

async function enter(
  flight: Partial<PlayerState['cat_flight']> = {},
  state: Partial<PlayerState> = {},
  energy: Partial<PlayerState['cat_energy']> = {},
): Promise<CatAdventureView> {
  // A bag passed in state replaces this one as a whole. Tests that give only a dart therefore have
  // no copters, which is enough because they begin in mid-flight.
  game = await testGame({ star: 220, bag: { [T.DRAGON_FLY]: 2 }, ...state });
  // The server's state is set before the activity is entered, so the page meets a flight that is
  // already under way.
  Object.assign(game.player.cat_flight, flight);
  Object.assign(game.player.cat_energy, energy);
  enterActivity(game, ID);
  awards = intercept('COMMON_GET_AWARD');
  return findView(CatAdventureView)!;
}

/** Decides whether the next balloons hide the eagle. */
const hideEagle = (hides: boolean) => {
  // Replaces the server's draws with a constant: 0 brings the eagle and 9999 a reward. It stays in
  // force until the next call.
  game.server!.random.int = () => (hides ? 0 : 9999);
};
const balloon = (view: CatAdventureView, i: number): Node =>
  view.mainBallonBox.children[i]!.getChildByName('box')!;
/** Taps twice, as hasty players do. */
const press = (node: Node, ms = 1000) => {
  tap(node);
  // The clock doesn't move between the two taps, so the second one comes before any timed step of
  // the first. Whatever it did twice would show in the levels, items or rewards that the tests
  // count.
  tap(node);
  game.advance(ms);
};
/** Closes the reward that has just been shown, and returns its items. */
function closeAward() {
  // The callback is run as if the player had closed the reward, so that whatever waits for it can
  // go on.
  const [, award] = (awards.shift() ?? []) as [string?, { data: unknown; callback?: Handler }?];
  award?.callback?.run();
  game.advance(1000);
  return award?.data;
}

const heights = (view: CatAdventureView) => ({
  sign: view.labHeight.text,
  level: game.player.cat_flight.level,
});

test('the cat rises by one level per balloon, and takes everything home once', async () => {
  const view = await enter();
  press(view.btnStartAdventure);
  hideEagle(false);
  // The start puts the cat on level 1, and three balloons bring it to 4, shown as 40 metres. One
  // copter of two is left, so the double tap on the start cost only one.
  for (const i of [0, 3, 1]) press(balloon(view, i), CLIMB);
  expect([heights(view), game.player.bag[T.DRAGON_FLY]]).toEqual([{ sign: '40米', level: 4 }, 1]);
  const { rewards } = game.player.cat_flight;
  tap(view.btnRun);
  game.advance(1000);
  const question = getRunningScene()!.getChildByName('__msg_box_btn_run')!;
  tap(
    getChildEx(
      question.children.find((form) => form.visible && getChildEx(form, 'btnConfirm'))!,
      'btnConfirm',
    )!,
  );
  game.advance(1000);
  // The second closeAward finds nothing, which shows that the rewards were paid once.
  expect([closeAward(), closeAward(), view.boxBefore.visible]).toEqual([rewards, undefined, true]);
});

test('the eagle is driven away for nothing, for an ad and for a dart, and then takes half', async () => {
  const view = await enter({ level: 3, rewards: [{ type: T.COIN, amount: 101 }] }, { bag: { [T.DART]: 1 } });
  const reqWatchAd = vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  hideEagle(true);
  // The order matters, because the window offers the free way first, then the ad, then the dart.
  // Each one lifts the cat by a level, from 3 to 6.
  for (const name of ['btnReviveFree', 'btnReviveAd', 'btnReviveItem'] as const) {
    press(balloon(view, 2), CLIMB);
    press(findView(CatAdventureStopView)![name], CLIMB);
  }
  expect([heights(view), game.player.bag[T.DART], reqWatchAd.mock.calls.length]).toEqual([
    { sign: '60米', level: 6 },
    0,
    1,
  ]);
  press(balloon(view, 2), CLIMB);
  const stop = findView(CatAdventureStopView)!;
  // The only dart is gone and this fourth eagle can't be driven away, so the tap must leave both
  // level and state alone.
  press(stop.btnReviveItem);
  expect(game.player.cat_flight).toMatchObject({ level: 6, state: AdventureState.FAIL });
  press(stop.btnHome);
  // Half of 101 coins is rounded down to 50.
  expect([closeAward(), findView(CatAdventureStopView)]).toEqual([[{ type: T.COIN, amount: 50 }], null]);
});

test('the question about flying home goes when the round ends', async () => {
  const view = await enter({ level: 3 });
  tap(view.btnRun);
  game.advance(1000);
  expect(openBox()).toBeDefined();
  // Seven days take the game past the end of the round while the question is still open.
  game.skip(7 * DAY);
  game.advance(2000);
  expect([findView(CatAdventureView), openBox()]).toEqual([null, undefined]);
});

test('every metre on the sign counts for the ranking', async () => {
  const view = await enter();
  press(view.btnStartAdventure);
  hideEagle(false);
  press(balloon(view, 1), CLIMB);
  hideEagle(true);
  press(balloon(view, 1), CLIMB);
  // Driving the eagle away counts as a level too: 1 from the start, 2 from the balloon and 3 from
  // here, so the sign and the ranking must both say 30 metres.
  press(findView(CatAdventureStopView)!.btnReviveFree, CLIMB);
  tap(findView(ActivityControlView)!.btnRank);
  game.advance(1000);
  const { rankMe } = findView(ActivityRankView)!;
  const score = rankMe.getChildByName<Label>('labelStarNum')!.text;
  expect({ sign: view.labHeight.text, score }).toEqual({ sign: '30米', score: '30米' });
});

test('after an ad that didn’t play, a dart drives the eagle away, and the ad is left for the next one', async () => {
  // One revive is already used, so the window offers the ad and the dart button is hidden at
  // first.
  await enter({ level: 3, state: AdventureState.FAIL, revives: 1 }, { bag: { [T.DART]: 1 } });
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, __, skipped) => skipped?.());
  const stop = findView(CatAdventureStopView)!;
  expect(stop.btnReviveItem.visible).toBe(false);
  press(stop.btnReviveAd);
  press(stop.btnReviveItem, CLIMB);
  const { bag, cat_flight, cat_energy } = game.player;
  // The dart was sent as payment, so the server must not have marked the day's ad as used.
  expect({ darts: bag[T.DART], level: cat_flight.level, adUsed: cat_energy.ad_used }).toEqual({
    darts: 0,
    level: 4,
    adUsed: false,
  });
});

test('an eagle that comes while the player leaves doesn’t follow them', async () => {
  const view = await enter({ level: 3 });
  hideEagle(true);
  tap(balloon(view, 2));
  // The page is left shortly after the tap, before the eagle's window would open. The 3000 ms that
  // follow give a late window the time to appear wrongly.
  game.advance(950);
  notify('HIDE_LITTLE_ACTIVITY_VIEW', ID);
  game.advance(3000);
  expect([game.player.cat_flight.state, findView(CatAdventureStopView)]).toEqual([AdventureState.FAIL, null]);
});

test('without darts the shop opens, and the eagle waits', async () => {
  // With two revives and the ad used, only the dart is left, and the default bag holds none.
  await enter({ level: 3, state: AdventureState.FAIL, revives: 2 }, {}, { ad_used: true });
  press(findView(CatAdventureStopView)!.btnReviveItem);
  const shop = findView(ActivityShopView)!;
  expect(game.player.cat_flight.state).toBe(AdventureState.FAIL);
  // As after a purchase. The shop stays on top.
  notify('GET_CAT_ADVENTURE_DATA');
  game.advance(1000);
  tap(shop.btnClose);
  game.advance(1000);
  expect([findView(ActivityShopView), findView(CatAdventureStopView)]).toEqual([null, expect.anything()]);
});

test('the top’s reward is paid with everything else', async () => {
  const view = await enter({ level: 29 });
  hideEagle(false);
  press(balloon(view, 0), CLIMB);
  press(findView(CatAdventureStopView)!.btnHome);
  // Only the top's own reward is checked exactly, because the list also holds what the last
  // balloon gave.
  expect(closeAward()).toEqual(expect.arrayContaining([{ type: T.DIAMOND_ITEM_TYPE, amount: 20 }]));
});

test('a flight that was left goes on where it was, without the eagle’s window over other pages', async () => {
  await enter({ level: 3, state: AdventureState.FAIL });
  notify('HIDE_LITTLE_ACTIVITY_VIEW', ID);
  game.advance(1000);
  expect([findView(CatAdventureView), findView(CatAdventureStopView)]).toEqual([null, null]);
  notify('SHOW_LITTLE_ACTIVITY_VIEW', ID);
  game.advance(2000);
  expect(findView(CatAdventureStopView)).not.toBeNull();
});

test('a flight that has begun on another device is shown instead of a new one', async () => {
  const view = await enter();
  // Changed on the server only, so the page still shows the ground and offers a start. The tap
  // must lead to level 3 and not to a new flight at level 1.
  game.player.cat_flight.level = 3;
  press(view.btnStartAdventure, CLIMB);
  expect([heights(view), view.boxBefore.visible]).toEqual([{ sign: '30米', level: 3 }, false]);
});

test('after a pick that was lost, the balloons can be picked again', async () => {
  const view = await enter({ level: 3 });
  hideEagle(false);
  // Two refusals are lined up, and the level stays at 3 until they are used up. The second press
  // proves that canPick has come back.
  game.server!.misbehave = inTurn({ kind: 'refuse' }, { kind: 'refuse' });
  press(balloon(view, 1), CLIMB);
  expect(game.player.cat_flight.level).toBe(3);
  press(balloon(view, 1), CLIMB);
  expect(game.player.cat_flight.level).toBe(4);
});

test('the cat flies by itself until the eagle comes', async () => {
  const view = await enter();
  hideEagle(false);
  // Each level takes at least the 650 ms of CLIMB_MS and the 900 ms of AUTO_MS, so twelve seconds
  // are enough for several levels without reaching the top.
  press(view.btnAutoFly, 12_000);
  expect(game.player.cat_flight.level).toBeGreaterThan(3);
  hideEagle(true);
  game.advance(4000);
  expect(findView(CatAdventureStopView)).not.toBeNull();
  // The balloons still hide the eagle here. If the cat went on picking by itself it would meet
  // another one within ten seconds, so a NORMAL state shows that the stop has ended the automatic
  // flight.
  press(findView(CatAdventureStopView)!.btnReviveFree, 10_000);
  expect(game.player.cat_flight.state).toBe(AdventureState.NORMAL);
});

test('energy spent on the board earns copters', async () => {
  const view = await enter({}, {}, { spent: 20 });
  // The late reply leaves the claim open for two seconds, during which the second tap must not
  // earn a second reward.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 2000 });
  press(view.targetimg, 3000);
  // The first tier took 15 of the 20 energy, so 5 count towards the next 25. The two copters from
  // the start have become three.
  expect([closeAward(), closeAward(), view.costNum.text, view.textNun.text]).toEqual([
    [{ type: T.DRAGON_FLY, amount: 1 }],
    undefined,
    '5/25',
    '3',
  ]);
});

test('each guide shows once, when its time has come', async () => {
  const started = recordNotifications('TRIGGER_GUIDE');
  // The empty guide record means that no guide has been seen yet. Each one is cancelled before the
  // next step, so that it doesn't stand in the way.
  const view = await enter({}, { guide: {} });
  notify('CANCEL_GUIDE');
  press(view.btnStartAdventure);
  notify('CANCEL_GUIDE');
  hideEagle(true);
  press(balloon(view, 0), CLIMB);
  // One guide belongs to the ground, one to the first balloons and one to the eagle's window, in
  // this order and without repeats.
  expect(started.map(([, id]) => id)).toEqual([10032, 10033, 10035]);
  expect(game.player.guide).toMatchObject({
    guide_cat_adventure_start: 1,
    guide_cat_adventure_click_ballon: 1,
  });
});
