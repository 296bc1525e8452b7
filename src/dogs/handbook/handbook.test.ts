/*
 * Plays the handbook through a test game with its own server: the guide, the claim of rewards, the
 * full collection and the purchase of a pack. Tests tap the real pages and move the game's time
 * forward by hand, so each `advance` must outlast the delays of the code under test. Notifications
 * are recorded to check what happened and in which order.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { GuideTaskStatus } from '#hud/guide/enums';
import { findView } from '#scene/view/openView';
import { packSeller } from '#server/dogs/handbook/pack';
import { guideFlagsDone, stepsDoneBefore } from '#server/hud/guides/progress';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, cancelOrder, payOrder } from '#testing/payments';
import type { TestGame } from '#testing/testGame';
import { testYard, yardHub } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { DogOfflineView } from '../bank/DogOfflineView';
import { ALL_KINDS } from '../unlock/rules';
import { PetBookGiftView } from './gift/PetBookGiftView';
import { PetBookView } from './PetBookView';
import { HANDBOOK_GRADES } from './wire';

// Removes the pages of one test, so that `findView` in the next can't find them.
afterEach(() => stage.destroyChildren());

/**
 * Claims a reward by asking the server directly, without the handbook's page and its delays.
 */
const unlock = (game: TestGame, grade: number, pet_type: string) =>
  game.ask('pet_handbook/get_unlock_reward', {
    evaluate: String(grade),
    pet_type,
    handbook_type: 'handbook_pet',
  });

function openHandbook(game: TestGame): PetBookView {
  tap(yardHub().boxDogBook);
  game.advance(1000);
  return findView(PetBookView)!;
}

test('the guide leads to the first reward, which is paid once, and the entry checks go on afterwards', async () => {
  const game = await testYard([{ type: '1003', evaluate: 6 }], {
    guide: { ...guideFlagsDone, guide_pet_handbook: 0 },
    // The guide to the opening events would come first.
    guide_task: { ...stepsDoneBefore(10054), 10049: { status: GuideTaskStatus.FINISH } },
  });
  // Recording has to start before the guide does, and the diamonds are read before the claim, so
  // that the difference is the reward alone.
  const seen = recordNotifications('TRIGGER_GUIDE', 'SHOW_PET_BOOK_GIFT_VIEW');
  const checksDone = recordNotifications('START_TRIGGER_GUIDE');
  const diamonds = game.player.diamond_cnt;
  skipDialogue();
  game.advance(1000);
  const view = openHandbook(game);
  tap(view.shelves[0]!.bubble);
  // Outlasts both delays after the claim: the reward shows after 1000 ms and the pack is requested
  // after 1100 ms.
  game.advance(1500);
  // The pack's notification has no body, so its name stands in for it.
  expect(seen.map(([name, body]) => body ?? name)).toEqual([10054, 'SHOW_PET_BOOK_GIFT_VIEW']);
  expect([view.shelves[0]!.bubble.visible, game.player.diamond_cnt - diamonds, checksDone.length]).toEqual([
    false,
    10,
    0,
  ]);
  // The bubble has already claimed this entry, so a second claim is answered with a `reason`
  // instead of a reward.
  expect(unlock(game, 6, '1003')).toHaveProperty('reason');
  // The entry checks go on only after the pages are closed; until here `checksDone` was empty.
  for (const page of [findView(CommonGetAwardView), findView(PetBookGiftView), view]) page?.closeView();
  game.advance(3000);
  expect(checksDone).toHaveLength(1);
});

test('the guide to the handbook comes after a page that covers its button', async () => {
  const game = await testYard([{ type: '1003', evaluate: 6 }], {
    guide: { ...guideFlagsDone, guide_pet_handbook: 0 },
  });
  const guides = recordNotifications('TRIGGER_GUIDE');
  // Passes five seconds in steps, skipping any dialogue that has come up, and returns how many
  // guides have started so far.
  const wait = () => {
    for (let second = 0; second < 5; second++) {
      skipDialogue();
      game.advance(1000);
    }
    return guides.length;
  };
  notify('PET_SHOW_BANK_VIEW');
  expect(wait()).toBe(0);
  findView(DogOfflineView)!.closeView();
  expect(wait()).toBe(1);
});

test('all ten kinds at all five grades fill the handbook', async () => {
  const game = await testYard([{ type: '1001', evaluate: 6 }]);
  for (const evaluate of HANDBOOK_GRADES) {
    for (const type of ALL_KINDS) {
      giveDogs(game, { type, evaluate });
      unlock(game, evaluate, type);
      // Keeps only the first dog, so the 50 dogs given here don't pile up. The entries must
      // outlast the dogs that unlocked them.
      game.player.dogs = game.player.dogs.slice(0, 1);
    }
  }
  const view = openHandbook(game);
  const counts = view.boxHandbook.children.map((shelf) =>
    shelf.getChildByName('track')!.getChildByName('count'),
  );
  expect(counts).toMatchObject(Array(5).fill({ text: '10/10' }));
  expect(view.boxHall.children).toMatchObject(Array(3).fill({ skin: expect.stringContaining('hall_10') }));
});

test('a pack delivers the items of its slots, and can be ordered again after a cancelled payment', async () => {
  const game = await testYard([{ type: '1003', evaluate: 6 }]);
  allowPayments(game);
  unlock(game, 6, '1003');
  // Returns a function because `toThrow` has to make the call itself.
  const check = (item_id_list: number[]) => () =>
    packSeller.check!({
      server: game.server!,
      player: game.player,
      id: 18206,
      extra: { gift_id: 61003, item_id_list },
    });
  // An item twice, one item too few, and three different items of which 102 is not accepted.
  for (const wrong of [
    [60, 60, 61],
    [60, 61],
    [60, 61, 102],
  ])
    expect(check(wrong)).toThrow();

  openHandbook(game);
  const pack = findView(PetBookGiftView)!;
  const tips = recordNotifications('SHOW_TIPS');
  const { diamond_cnt, dogfood_cnt } = game.player;
  // Traced with three slots: 3 fills slot 0, the second 3 is refused as already chosen, 1 and 4
  // fill slots 1 and 2, and 0 is refused because the focused slot is full. Emptying slot 1 makes
  // room for 2, so the pack ends with the pool's entries 3, 2 and 4.
  for (const [list, index] of [
    [pack.choose, 3],
    [pack.choose, 3],
    [pack.choose, 1],
    [pack.choose, 4],
    [pack.choose, 0],
    [pack.listAdd, 1],
    [pack.choose, 2],
  ] as const) {
    tap(list.getCell(index)!);
    game.advance(50);
  }
  expect(tips).toMatchObject(['petbookgift2', 'petbookgift1'].map((key) => ['SHOW_TIPS', { key }]));
  tap(pack.btn_buy);
  cancelOrder(game);
  // Gets past the button's throttle of 1000 before the second order.
  game.advance(3000);
  tap(pack.btn_buy);
  payOrder(game);
  expect(game.player).toMatchObject({
    diamond_cnt: diamond_cnt + 120,
    dogfood_cnt,
    bag: { [T.WHITE_BONE_SS]: 13, [T.COMMON_PET_TICKET]: 1 },
  });
  // Once the pack is paid for, the seller's check refuses a list of three different items too.
  expect(check([60, 61, 62])).toThrow();
});
