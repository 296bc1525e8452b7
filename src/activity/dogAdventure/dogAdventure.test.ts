/*
 * Plays the adventure through its real views against a test game, and checks both what the player
 * sees and what the server's state holds. Each test enters with a prepared state, taps nodes and
 * moves the game's time on, since answers, animations and repeated runs need time to pass. Award
 * windows are intercepted and have to be closed by hand with closeAward. Chance is replaced where
 * a test needs a certain find.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PetBattlePlayView } from '#compete/battle/PetBattlePlayView';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { type Handler, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { enterActivity } from '../framework/testing';
import { DogAdventureBattleResultView } from './DogAdventureBattleResultView';
import { DogAdventureTicketShopView } from './DogAdventureTicketShopView';
import { DogAdventureTipView } from './DogAdventureTipView';
import { DogAdventureView } from './DogAdventureView';
import { BoxType } from './enums';
import type { PoolEntry } from './rules';

let game: TestGame;
/**
 * Filled anew by enter; closeAward takes its entries out from the front.
 */
let awards: ReturnType<typeof intercept>;
// Views left on the shared stage could be found by the next test's findView.
afterEach(() => stage.destroyChildren());

/**
 * The grade sets the strength of the dogs: tests use 1 for a lost fight and 10 for a victory.
 */
async function enter(
  adventure: Partial<PlayerState['dog_adventure']> = {},
  state: Partial<PlayerState> = {},
  grade = 5,
): Promise<DogAdventureView> {
  game = await testGame({ star: 220, dogfood_cnt: 500, ...state });
  // The state has to be in place before the activity opens, as the first data shown come from it.
  Object.assign(game.player.dog_adventure, adventure);
  giveDogs(game, { type: '1001', evaluate: grade });
  awards = intercept('COMMON_GET_AWARD');
  enterActivity(game, 'dog_adventure');
  return findView(DogAdventureView)!;
}

/**
 * Lets time pass after the tap, by default 1500 ms, which also takes it past the throttles of the
 * buttons.
 */
const press = (node: Node, ms = 1500) => {
  tap(node);
  game.advance(ms);
};
const food = () => game.player.dogfood_cnt;
const treasure = (view: DogAdventureView, i: number) => view.boxTreasures.children[i]!;

function closeAward(): unknown {
  const [, award] = (awards.shift() ?? []) as [string?, { data: { amount: number }[]; callback?: Handler }?];
  // With the window intercepted, nobody else would run its callback, and whatever waits for the
  // closing would stay stuck.
  award?.callback?.run();
  game.advance(1000);
  // The amount of the first reward, or undefined if no award was waiting.
  return award?.data[0]?.amount;
}

test('a search takes food, and ends where it has found something', async () => {
  const view = await enter();
  // A second tap follows at once, yet only one search may come of it.
  tap(view.buyBtn1);
  press(view.buyBtn1, 5000);
  const { explored, income } = game.player.dog_adventure;
  expect({ explored, food: food(), count: view.labCount.text }).toEqual({
    explored: 1,
    food: 400 + income,
    count: '1/10',
  });
  expect(Number(view.labFood.text)).toBe(food());
});

test.each([
  ['before the answer', 0],
  ['while it runs', 500],
])('the food of a search still shows if the player leaves %s', async (_, ms) => {
  const view = await enter();
  // Forces a find of 50%, which is 50 food at a price of 100.
  game.server!.random.weighted = (pool) => pool.find((entry) => (entry as PoolEntry).contentID === 5)!;
  tap(view.buyBtn1);
  game.advance(ms);
  // Closes the activity in the middle of the search; the award must come all the same.
  notify('HIDE_LITTLE_ACTIVITY_VIEW', 'dog_adventure');
  game.advance(5000);
  // closeAward removes the first award, so the empty rest proves that it was shown just once.
  expect([closeAward(), awards]).toEqual([50, []]);
});

test('the more food is found, the more of it flies', async () => {
  const view = await enter();
  const flights = recordNotifications('FLY_ITEM');
  // The amounts lie on both sides of the thresholds: 19 is below the first, 20 right on it, 499
  // just short of the third, and 1000 on the last.
  const flown = [19, 20, 499, 1000].map((amount) => {
    view.showFound({ rewards: { index: 1, list: [{ type: ITEM_PROP_TYPE.DOG_FOOD, amount }] } });
    // Eight handfuls need 1400 ms to set off, so 2000 ms catches them all.
    game.advance(2000);
    return flights.splice(0).length;
  });
  expect(flown).toEqual([1, 2, 4, 8]);
});

test('a box flies to its place, where it can be opened', async () => {
  const view = await enter();
  const flown = recordNotifications('FLY_IMG');
  // Forces a find of a box, since negative entries stand for boxes.
  game.server!.random.weighted = (pool) => pool.find((entry) => (entry as PoolEntry).contentID === -2)!;
  press(view.buyBtn1, 5000);
  expect([flown.length, treasure(view, 0).visible, treasure(view, 1).visible]).toEqual([1, true, false]);
});

test('an automatic run goes on until the food is gone', async () => {
  // Enough for two searches at 100 each, whatever they find.
  const view = await enter({}, { dogfood_cnt: 250 });
  // The ad counts as watched at once, so the run begins without waiting.
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  press(view.buyBtn2, 60_000);
  const { explored } = game.player.dog_adventure;
  expect(explored).toBeGreaterThan(1);
  // Two ends are possible, as found food prolongs the run: ten searches bring the boss, or less
  // than 100 food is left.
  expect(explored === 10 || food() < 100).toBe(true);
});

test('the way out is closed while the ad for an automatic run loads', async () => {
  const view = await enter();
  const ads: (() => void)[] = [];
  // The callback is put aside instead of called, which keeps the ad loading until the test
  // finishes it.
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => ads.push(watched!));
  press(view.buyBtn2);
  press(findView(ActivityControlView)!.btnBack);
  ads[0]!();
  game.advance(5000);
  // The run took place, so the earlier tap on the way out had no effect.
  expect(game.player.dog_adventure.explored).toBeGreaterThan(0);
  press(findView(ActivityControlView)!.btnBack);
  expect(view.destroyed).toBe(true);
});

test('boxes react during a search, which an automatic run can begin with', async () => {
  const kept = [{ box_id: 1, box_type: BoxType.SILVER, expire_timestamp: 0 }];
  const view = await enter({}, { dogfood_cnt: 5000, treasure_boxes: { kept, left: [], last_id: 1 } });
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  // After 300 ms the search is still under way when the box is tapped.
  press(view.buyBtn1, 300);
  press(treasure(view, 0), 300);
  expect(treasure(view, 0).getChildByName('boxProgress')!.visible).toBe(true);
  press(view.buyBtn2, 100_000);
  // The automatic run was asked for during the single search and still goes on to the tenth. The
  // 5000 food is ample for ten searches at 100.
  expect(game.player.dog_adventure.explored).toBe(10);
});

test('an automatic run that can’t go on gives the buttons back', async () => {
  const view = await enter();
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  // Refuses only the request for fresh data; undefined leaves the other commands alone.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_dog_adventure_data' ? { kind: 'refuse' } : undefined;
  press(view.buyBtn2, 10_000);
  expect(game.player.dog_adventure.explored).toBe(1);
  press(view.buyBtn1, 5000);
  // The second search shows that the buttons work again after the run broke off.
  expect(game.player.dog_adventure.explored).toBe(2);
});

test('a lost fight can be repeated with stronger dogs: for an ad, and then for tickets', async () => {
  // Ten searches have brought the boss, and the dogs of grade 1 are bound to lose to it.
  const view = await enter({ explored: 10, stage: 30 }, { diamond_cnt: 200 }, 1);
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  const fight = () => {
    // The boss needs only one blow.
    game.advance(8000);
    return findView(DogAdventureBattleResultView)!;
  };
  press(view.btnPK);
  const { adultDog01, enemyDog01 } = findView(PetBattlePlayView)!;
  const traits = [adultDog01, enemyDog01].map((dog) => dog.getChildByName('imgTezhi').visible);
  expect(traits).toEqual([true, false]);
  press(fight().btnWatch);
  const result = fight();
  // The ad has raised the level by 2, and from now on a retry is for a ticket.
  expect([result.labText.text, result.btnTicket.visible]).toEqual(['本关增益：全员等级+2', true]);
  press(result.btnTicket);
  const shop = findView(DogAdventureTicketShopView)!;
  // Without a ticket the retry button leads to the shop instead of into a fight.
  expect([shop.labTickets.text, shop.labDiamonds.text]).toEqual(['0', '200']);
  press(shop.btnBuyGEMS);
  // One ticket costs 50 of the 200 diamonds, and the result page behind the shop shows it at once.
  expect([closeAward(), game.player.diamond_cnt, result.ticketNum.text]).toEqual([1, 150, '1']);
  press(result.btnTicket);
  press(fight().btnDone);
  // Giving up keeps the stage but sets the searches back to 0, so the boss is gone from the page.
  expect([game.player.dog_adventure, view.boxPK.visible]).toEqual([
    { stage: 30, explored: 0, fights: 0, isBeaten: false, income: 0 },
    false,
  ]);
});

test('a retry on a slow connection is the only fight, and boxes without a place wait for the player’s decision', async () => {
  const left = [{ box_id: 4, box_type: BoxType.GOLD, expire_timestamp: 0 }];
  const state = {
    bag: { [ITEM_PROP_TYPE.DOG_ADVENTURE_BUFF_TICKET]: 2 },
    treasure_boxes: { kept: [], left, last_id: 4 },
  };
  // The player comes back to a fight already lost, so the result opens on entering and the boxes
  // have to wait.
  const view = await enter({ explored: 10, stage: 30, fights: 2, isBeaten: true }, state, 1);
  expect(findView(DogAdventureTipView)).toBeNull();
  // The answer to the fight takes 2000 ms, which leaves time to tap again before it arrives.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'challenge' ? { kind: 'delayReply', ms: 2000 } : undefined;
  press(findView(DogAdventureBattleResultView)!.btnTicket, 700);
  // This tap falls 700 ms after the retry, while its answer is still on the way.
  press(view.btnPK, 10_000);
  // One of two tickets is spent, so a single fight was held.
  expect(game.player.bag[ITEM_PROP_TYPE.DOG_ADVENTURE_BUFF_TICKET]).toBe(1);
  press(findView(DogAdventureBattleResultView)!.btnDone);
  expect(findView(DogAdventureTipView)).not.toBeNull();
});

test('a victory leads to the next stage', async () => {
  const view = await enter({ explored: 10 }, {}, 10);
  press(view.btnPK, 3000);
  press(findView(PetBattlePlayView)!.btnAttac, 3000);
  press(findView(DogAdventureBattleResultView)!.btnDone);
  // The label reads stage 2, and both the boss and the battle are gone.
  expect([view.labStage.text, view.boxPK.visible, findView(PetBattlePlayView)]).toEqual([
    '第2关',
    false,
    null,
  ]);
});

test('boxes open one at a time, at once for diamonds, and later for nothing', async () => {
  const box = (box_id: number) => ({ box_id, box_type: BoxType.SILVER, expire_timestamp: 0 });
  const view = await enter(
    {},
    { diamond_cnt: 20, treasure_boxes: { kept: [box(1), box(2)], left: [], last_id: 2 } },
  );
  // The first box starts its countdown, so a tap on the second can only bring the offer to pay.
  press(treasure(view, 0));
  press(treasure(view, 1));
  const offer = findView(DogAdventureTipView)!;
  expect(offer.Num.text).toBe('6');
  press(offer.btnAccept);
  expect(treasure(view, 1).visible).toBe(false);
  // The second box has cost 6 of the 20 diamonds and given 2500.
  expect([closeAward(), game.player.diamond_cnt]).toEqual([2500, 14]);
  // An hour is enough for the first box; the 2000 ms after it let the page notice.
  game.skip(HOUR);
  game.advance(2000);
  press(treasure(view, 0));
  // The same reward as before, but the diamonds stay at 14, and no box is left.
  expect([closeAward(), game.player.diamond_cnt, game.player.treasure_boxes.kept]).toEqual([2500, 14, []]);
});

test('boxes that find no place are opened together, or left behind', async () => {
  const box = (box_id: number) => ({ box_id, box_type: BoxType.GOLD, expire_timestamp: 0 });
  // Three boxes hold places and two have none, so the offer comes up on entering.
  await enter({}, { treasure_boxes: { kept: [1, 2, 3].map(box), left: [4, 5].map(box), last_id: 5 } });
  const offer = findView(DogAdventureTipView)!;
  // Only the two without a place are priced, at 24 each.
  expect(offer.Num.text).toBe('48');
  press(offer.btnNo);
  // Declining gives these boxes up for good on the server as well.
  expect(game.player.treasure_boxes.left).toEqual([]);
});
