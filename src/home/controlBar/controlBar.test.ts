/*
 * Plays through the home's button bar in a simulated game: taps, scene changes, retracting
 * buttons, badges, countdowns and the places of the entries. Most cases start a home at a given
 * step, change the player's or the server's state, and advance the game's clock before they look
 * at the view. Replies, animations and periodic refreshes need that time, so a check made too
 * early would see the old state.
 */
import { expect, it } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { Handler, type Label } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { editBasicInfo } from '#hud/profile/requests';
import { marketState } from '#market/marketState';
import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { getChildEx } from '#scene/lookup';
import { entryOn } from '#testing/entryOn';
import { intercept, recordNotifications } from '#testing/notifications';
import { enterScene, testGame } from '#testing/testGame';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { sendRequestDoTask } from '../building/steps';
import { MansionManager } from '../mansion/MansionManager';
import { homeControl } from './homeControl';

/**
 * The view is looked up afresh on each call, since leaving the home drops the mediator and coming
 * back brings another. Outside the home this throws.
 */
const bar = () => homeControl()!.view;
const hasBadge = (name: 'btnDoTask' | 'btnFeidao' | 'btnPetClothes') =>
  getChildEx(bar()[name], 'imgRed')!.visible;

it('leads from the home to the board once, and back', async () => {
  const game = await testHome(1020101);
  const switches = recordNotifications('SWITCH_SCENE');
  tap(bar().btnFeidao);
  // The second tap comes before the scene has changed, and must not ask for a second switch. The
  // expected list has one entry, and `toMatchObject` compares the length of arrays.
  tap(bar().btnFeidao);
  enterScene(game);
  expect(switches).toMatchObject([['SWITCH_SCENE', { to: SceneEnum.NEW_CROWN_SCENE }]]);
  expect(homeControl()).toBeNull();
  game.advance(1000);
  tap(controlBar().btn_home);
  enterScene(game);
  expect(bar().btnDoTask.visible).toBe(true);
});

it.each([
  [49, SceneEnum.HOME_SCENE],
  [50, SceneEnum.NEW_CROWN_SCENE],
])('a player with %i stars starts in scene %s', async (star, scene) => {
  // The two rows sit on either side of the limit: 49 stars still start at home, 50 at the board.
  await testGame({ star }, { asShipped: true });
  expect(homeScene().sceneType).toBe(scene);
});

it('retracts its bottom buttons, and afterwards reminds of the board only at full strength', async () => {
  const game = await testHome(1020101, { strength: 25 });
  // A strength of 25 is enough for `hasSpareStrength`, so the button pulses on entry. The badge
  // and the pulse are checked separately because they part ways at the end of this test.
  expect([hasBadge('btnFeidao'), bar().feidao.isPlaying]).toEqual([true, true]);
  homeControl()!.hideBottomBtns();
  game.advance(100);
  homeControl()!.showBottomBtns();
  game.advance(100);
  // The buttons are still on their way up here. `hideBottom` is still set, so only the running
  // `tanchuAni` lets this call past the guard and turns them round.
  homeControl()!.hideBottomBtns();
  game.advance(500);
  // The group is disabled while it is retracted, and a tap on a button in it throws.
  expect(() => tap(bar().btnFeidao)).toThrow();
  homeControl()!.showBottomBtns();
  game.advance(500);
  // Once the buttons are back, `poppedOut` asks for strength at the recovery limit. 25 falls short
  // of it, so the pulse stays off while the badge remains.
  expect([hasBadge('btnFeidao'), bar().feidao.isPlaying]).toEqual([true, false]);
  tap(bar().btnFeidao);
  enterScene(game);
});

it('marks the task button while a step is affordable, also after quick purchases', async () => {
  const game = await testHome(1010101, { coin: 500 });
  expect(hasBadge('btnDoTask')).toBe(true);
  sendRequestDoTask(1010101);
  game.advance(200);
  sendRequestDoTask(1010102);
  game.advance(2000);
  expect(game.player.home.steps).toHaveLength(2);
  // The client's coins must equal the server's after both payments. What is left of the 500 no
  // longer pays for a step, so the badge goes out.
  expect([PlayerProxy.getCurPlayerProxy().bag.coin, hasBadge('btnDoTask')]).toEqual([
    game.player.coin,
    false,
  ]);
});

it('counts down to the mansion until the player has its stars', async () => {
  const game = await testHome(1020101);
  game.advance(500);
  // The server's clock runs in milliseconds and the countdown in seconds. The opening lies 100 *
  // 3600 + 30 = 360030 seconds ahead.
  const open_countdown = game.server!.time.now() / 1000 + 100 * 3600 + 30;
  MansionManager.getInstance().data = { mansion_letter: 1, invitation_icon_visible: 1, open_countdown };
  notify('UPDATE_MANSION_INVITATION');
  const time = getChildEx(bar().boxInvitation, 'imgTime')!;
  expect([bar().boxInvitation.visible, time.visible]).toEqual([true, true]);
  // With 300 stars the entry's `countdown` returns undefined, so the time disappears although the
  // opening is still far off.
  PlayerProxy.getCurPlayerProxy().bag.updateStar(300);
  expect(time.visible).toBe(false);
});

it("asks for the month's first-purchase pack on entry", async () => {
  const game = await testHome(1020101);
  const asked: string[] = [];
  game.server!.misbehave = ({ sub_cmd }) => void asked.push(sub_cmd);
  // The home is entered a second time because the first entry, inside `testHome`, was over before
  // the recorder was in place.
  enterHome(game);
  expect(asked).toContain('query_month_first_purchase_info');
});

it("opens the month's first-purchase pack once, and not at the first check", async () => {
  await testHome(1020101, { star: 40 });
  const popped = intercept('POP_FIRST_PURCHASE_PACKAGE');
  const pack = { reward_info: [], pack_id_str: 'january' };
  Object.assign(marketState(), { firstPurchaseData: pack, firstPurchaseShowed: false });
  // The first check only sets `firstPurchaseShowed`, so the count stays 0. The second is the first
  // time for this pack and opens it. The third finds the pack known and adds nothing.
  const counts = [1, 2, 3].map(() => {
    notify('SHOW_FIRST_PURCHASE_PACKAGE', pack);
    return popped.length;
  });
  expect(counts).toEqual([0, 1, 1]);
});

it('counts down a clothes task once the server offers one, and marks it when it is over', async () => {
  const game = await testHome(1020101);
  const { views, petClothes } = PlayerProxy.getCurPlayerProxy();
  const time = getChildEx<Label>(bar().btnPetClothes, 'time')!;
  // Gives the countdown's text, or false while its parent is hidden, together with the badge.
  const shown = (task_state: number, secondsAgo: number) => {
    const accept_time = Math.floor(Now() / 1000) - secondsAgo;
    petClothes.updatePetClothesInfo({ cur_task_info: { cur_task_id: 1, task_state, accept_time } });
    return [time.parent!.visible && time.text, hasBadge('btnPetClothes')];
  };
  game.advance(1000);
  expect(bar().btnPetClothes.visible).toBe(false);

  views.updateViewData({ pet_clothes: { visible: 1 } });
  ConfProxy.getCurConfProxy()!.setGeneralConfig('pet_clothes/clothes', { 1: { iTimeLast: 30 } }, false);
  // The task lasts 30 hours. Accepted 60 seconds ago, it has 108000 - 60 = 107940 seconds left,
  // which is 29:59:00. Accepted 30 hours ago, it has none left and gets the badge. State 2 shows
  // the badge even with time remaining, and state -1 shows neither.
  expect([shown(1, 60), shown(1, 30 * 3600), shown(2, 60), shown(-1, 30 * 3600)]).toEqual([
    ['29:59:00', false],
    [false, true],
    [false, true],
    [false, false],
  ]);
});

it('shows the avatar that the player has just chosen', async () => {
  const game = await testHome(1020101);
  const icon = 'game/heads/icon_5.png';
  editBasicInfo('Ann', game.player.gender, icon, { done: Handler.once(null, () => {}), hold: bar() });
  game.advance(500);
  expect(getChildEx<PlayerHeadBox>(bar().btn_chat, 'box_ava')!.skin).toBe(icon);
});

it('gives a triggered gift the last place of a full side, and moves no other button', async () => {
  // `entries` is shared by the whole program, so the real ones are kept here and put back in the
  // last line.
  const before = { ...entries };
  const others = [
    'shop',
    'first_charge',
    'monthly_gift',
    'growth_diary',
    'seven_day',
    'little_activities',
    'recharge_task',
    'star_tournament',
  ] as const;
  // `isShown` reads this variable at each call. Flipping it sends no notification, so the bar has
  // to notice the change by itself within the second that follows.
  let isGiftOn = false;
  for (const name of others) entries[name] = { open() {}, isShown: () => true };
  entries.new_gift = { open() {}, isShown: () => isGiftOn };
  const view = Object.fromEntries([
    ...others.map((name) => [name, { visible: 1 }]),
    ['family_tournament', { visible: 0 }],
  ]);
  const game = await testHome(1060101, { star: 300, view });
  const tops = () => [...others, 'new_gift' as const].map((name) => entryOn(bar(), name)?.top);
  // Eight places, 104 apart, from 104 to 8 * 104 = 832. The gift is undefined, as it has no place
  // yet.
  const full = [104, 208, 312, 416, 520, 624, 728, 832];
  expect(tops()).toEqual([...full, undefined]);
  isGiftOn = true;
  game.advance(1000);
  // The gift takes 832 from `star_tournament`, the last in the list, which loses its place. The
  // first seven stay where they were.
  expect(tops()).toEqual([...full.slice(0, 7), undefined, 832]);
  Object.assign(entries, before);
});
