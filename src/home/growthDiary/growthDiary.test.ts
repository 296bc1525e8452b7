/*
 * Plays the growth diary through a simulated game: the tests tap nodes of the open views, then
 * read labels, player data or recorded notifications. `openDiary` enters the home and fills the
 * shared `game`, so it has to run before the other helpers, which all work on that variable or on
 * the view that is open. Time passes through the game's own methods, so a test decides how long a
 * reply or an animation may take. Purchases take two steps, first the button on the pack and then
 * `payOrder`, after which `takeAwards` clears the award pages that would cover the diary.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { RealtimeRankView } from '#compete/ranks/page/RealtimeRankView';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { Node, RowOf } from '#engine';
import { tap } from '#engine/input/testing';
import { countOffer } from '#market/offers/unasked';
import { entryChecks } from '#scene/entryChecks';
import { findView } from '#scene/view/openView';
import { amountOf } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { DAY, WEEK } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { enterScene, type TestGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { homeControl } from '../controlBar/homeControl';
import { homeData } from '../data/homeData';
import { GrowthDiaryView } from './GrowthDiaryView';

let game: TestGame;

/**
 * The view is looked up at each call instead of being kept, since the diary can close and open
 * again within a test.
 */
const diary = () => findView(GrowthDiaryView)!;
const pack = (type: number) => diary().listPacks.getCell<RowOf<GrowthDiaryView['listPacks']>>(type)!;
const dayButton = (day: number) =>
  diary().listDays.getCell<RowOf<GrowthDiaryView['listDays']>>(day)!.getChildByName('btn_buy');
const days = () => [0, 1, 2].map((day) => dayButton(day).label);

/**
 * The 700 ms let whatever the tap starts settle before the next line reads the view.
 */
function press(node: Node): void {
  tap(node);
  game.advance(700);
}

function takeAwards(): void {
  // More than one award page can follow a purchase, so this goes on until none is visible. Without
  // an award it costs just the first 2000 ms.
  for (game.advance(2000); findView(CommonGetAwardView)?.visible; game.advance(3000))
    tap(findView(CommonGetAwardView)!.btnShowoff);
}

async function openDiary(nextStep: number, state: Partial<PlayerState> = {}): Promise<void> {
  // `state` is spread last, so it wins over the defaults: `{ highest_star: 120 }` keeps the 80
  // stars, while a `star` in it would replace them.
  game = await testHome(nextStep, { coin: 100_000, star: 80, ...state });
  allowPayments(game);
  game.advance(2000);
  press(homeControl()!.view.boxGrowthDiary);
}

test('a small pack is bought after the advice, raises the extra reward, and pays one day at a time', async () => {
  // Sold dogs have taken stars along since.
  await openDiary(1020101, { highest_star: 120 });
  press(diary().tabGrowthGift);
  expect(pack(0).getChildByName('imgValue').getChildByName('Num').text).toBe('+20');
  press(pack(0).getChildByName('btnBuy'));
  expect(diary().lab01.text).toContain('4');
  // Despite its name, `btnNo` is the button of the advice that goes on with the purchase.
  press(diary().btnNo);
  payOrder(game);
  takeAwards();
  game.advance(3000);
  // 60 diamonds come with the pack itself, and 20 are the extra reward that the badge announced as
  // +20.
  expect(amountOf(game.server!, game.player, T.DIAMOND_ITEM_TYPE)).toBe(60 + 20);
  expect(pack(1).getChildByName('imgValue').getChildByName('Num').text).toBe('+30');

  press(pack(0));
  expect(days()).toEqual(['领取', '明日可领', '第三天']);
  press(dayButton(0));
  takeAwards();
  press(dayButton(1));
  // The tap on the second day claims nothing, as that day is due tomorrow. The coins are the
  // initial 100_000 and the first day's 35_000.
  expect([days(), game.player.coin]).toEqual([['已领取', '明日可领', '第三天'], 135_000]);

  // Buying it again pays the two days that are left, and uses the pack up until the restock.
  press(diary().btnCloseDetails);
  // No advice comes before this second purchase, so the payment can follow at once.
  press(pack(0).getChildByName('btnBuy'));
  payOrder(game);
  takeAwards();
  expect([game.player.coin, pack(0).getChildByName('btnBuy').label]).toEqual([
    135_000 + 30_000 + 25_000,
    '已售罄',
  ]);
  game.skip(WEEK);
  notify('QUERY_GROWTH_DIARY_DATA', 1);
  game.advance(500);
  expect(pack(0).getChildByName('btnBuy').label).toBe('6元');
});

test('a day whose reward is on its way is claimed once, however often it is tapped', async () => {
  await openDiary(1020101);
  press(diary().tabGrowthGift);
  press(pack(0).getChildByName('btnBuy'));
  press(diary().btnNo);
  payOrder(game);
  takeAwards();
  press(pack(0));
  const asked: string[] = [];
  // Each request is noted, and its reply held back for 2000 ms. Two presses take 1400 ms, so the
  // second tap falls before the first reply.
  game.server!.misbehave = ({ sub_cmd }) => {
    asked.push(sub_cmd);
    return { kind: 'delayReply', ms: 2000 };
  };
  press(dayButton(0));
  press(dayButton(0));
  takeAwards();
  expect([asked.filter((name) => name === 'sign_in').length, days()[0]]).toEqual([1, '已领取']);
});

test('a pack whose payment lost the connection shows as bought in the open diary', async () => {
  await openDiary(1020101);
  press(diary().tabGrowthGift);
  press(pack(0).getChildByName('btnBuy'));
  press(diary().btnNo);
  const bought = recordNotifications('UPDATE_GROWTH_GIFTPACK');
  // The server still takes the dying connection for a listening one.
  vi.spyOn(game.server!, 'push').mockImplementationOnce(() => {});
  payOrder(game);
  game.connection.disconnect();
  // With the push swallowed, the notification has to come from the diary loading its data again.
  game.until(() => bought.length > 0);
  takeAwards();
  press(pack(0));
  expect(days()[0]).toBe('领取');
});

test('the monument sells a coin colour for coins, and opens again in another house', async () => {
  await openDiary(2020101);
  press(diary().listHome.getCell(0)!);
  // If choosing the house has closed the diary, the new scene has to be entered before the diary
  // can show there.
  if (!findView(GrowthDiaryView)) enterScene(game);
  game.advance(1500);
  expect([homeData().houseId, diary().boxMonument.visible, diary().btn_switch01.visible]).toEqual([
    1,
    true,
    false,
  ]);
  press(diary().list_furn.getCell(1)!);
  press(diary().boxFurnitureTicket.getChildByName('unlockBtn'));
  // The colour costs 4 * 340 = 1360 coins, which leaves 98_640. `toMatchObject` compares just
  // `isLock` of the list's row.
  expect([game.player.coin, diary().list_furn.array[1]]).toMatchObject([
    100_000 - 4 * 340,
    { isLock: false },
  ]);
});

/** Enters the home without the page of offline earnings, which would come first. */
function skipOfflineProfit(): void {
  // `entryChecks` is shared by the whole module graph. The copy is taken before the deletion, and
  // putting it back also undoes a check that the test itself replaces.
  const checks = { ...entryChecks.home };
  onTestFinished(() => void Object.assign(entryChecks.home, checks));
  delete entryChecks.home.OFFLINE_PROFIT_CHECK;
}

test('the diary opens by itself on every other day, and a refusal lets the later checks run', async () => {
  await openDiary(1020101);
  skipOfflineProfit();
  const opened = recordNotifications('SHOW_GROWTH_DIARY_VIEW', 'TRY_OPEN_TASK_LIST');
  // Stands in for a later check, and so shows whether the queue got past `POP_IN_HOME`.
  entryChecks.home.AUTO_OPEN_TASKLIST = () => notify('TRY_OPEN_TASK_LIST');
  game.skip(2 * DAY);
  const faults = [{ kind: 'refuse' } as const];
  // `shift` hands out the one refusal at the first request. After that it returns undefined, and
  // the server answers normally.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'pop_in_home' ? faults.shift() : undefined);
  for (let entries = 0; entries < 3; entries++) {
    enterHome(game);
    game.advance(2000);
  }
  // The first entry is refused and goes on to the task list. The second opens the diary, which
  // clears the later checks. At the third the diary is no longer due, so the task list has its
  // turn again.
  expect(opened.map(([name]) => name)).toEqual([
    'TRY_OPEN_TASK_LIST',
    'SHOW_GROWTH_DIARY_VIEW',
    'TRY_OPEN_TASK_LIST',
  ]);
});

test('the diary opens for a paid day that is due, although something has been offered today', async () => {
  await openDiary(1020101);
  skipOfflineProfit();
  press(diary().tabGrowthGift);
  press(pack(0).getChildByName('btnBuy'));
  press(diary().btnNo);
  payOrder(game);
  takeAwards();
  diary().closeView();
  game.advance(2000);
  game.skip(DAY);
  // Uses up today's offer, so that just the paid day can be the reason for the diary to open.
  countOffer();
  const opened = recordNotifications('SHOW_GROWTH_DIARY_VIEW');
  for (let entries = 0; entries < 2; entries++) {
    enterHome(game);
    game.advance(5000);
  }
  expect(opened).toHaveLength(1);
});

test('the diary that opens by itself waits for another page, also for one that is opened while it loads', async () => {
  await openDiary(1020101);
  game.skip(2 * DAY);
  const opened = recordNotifications('SHOW_GROWTH_DIARY_VIEW');
  notify('POP_IN_HOME');
  game.advance(2000);
  expect(opened).toEqual([]);
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_growth_diary_data' ? { kind: 'delayReply', ms: 500 } : undefined;
  diary().closeView();
  game.advance(1000);
  // Opens the ranks while the delayed data is still loading, so that the reply finds the scene
  // taken and the diary has to queue again.
  tap(homeControl()!.view.boxRank);
  game.advance(2000);
  expect(opened).toEqual([]);
  game.server!.misbehave = () => undefined;
  findView(RealtimeRankView)!.closeView();
  game.advance(2000);
  expect(opened).toHaveLength(1);
});
