/*
 * Plays the dog shop against a test server: each test sets up a player, taps through the real
 * views or asks the server directly, and moves the game's clock on by hand. Most checks compare
 * what the view shows with the player's state on the server, which tests may also change behind
 * the client's back. The helpers openShop and paidShop bring the yard to an open shop. Views stay
 * on the shared stage, so they are destroyed after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import type { PlayerState } from '#server/State';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { DAY, dayOf } from '#server/time/days';
import { StarMessageView } from '#social/notices/StarMessageView';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { enterScene, openLogin, type TestGame, testGame } from '#testing/testGame';
import { testYard, yardHub, yardScene } from '#testing/testYard';
import { ShowRewardsView } from '#ui/reward/list/ShowRewardsView';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { PetBreedInfoView } from '../cards/puppy/PetBreedInfoView';
import { PetBreedFirstShareView } from '../firstShare/PetBreedFirstShareView';
import { PetManager } from '../model/PetManager';
import { DogShopView } from './DogShopView';

afterEach(() => {
  stage.destroyChildren();
  // The device remembers this across players.
  LocalStorageMgr.set_unlock_ten_draw_dog(0);
});

/**
 * The bag defaults to the first shop box of the yard. The second before the lookup gives the view
 * time to open, and the result is asserted to exist, so a shop that fails to open breaks the test
 * at its first use.
 */
function openShop(game: TestGame, bag = yardHub().boxDogShop01): DogShopView {
  tap(bag.getChildByName('btnDogShop'));
  game.advance(1000);
  return findView(DogShopView)!;
}

async function paidShop(state: Partial<PlayerState>) {
  const game = await testYard(undefined, state);
  allowPayments(game);
  // Setting today as the day of the last free bag leaves the paid bag to be offered. The counters
  // are then requested so that the client knows of it before the shop opens.
  game.player.dog_shop.free_day = dayOf(game.server!.time.now());
  notify('REQ_PET_PAID_INFO');
  game.advance(2000);
  return { game, view: openShop(game) };
}

/**
 * Counts the dog boxes that are visible at this moment, as a ten draw doesn't show them all from
 * the start.
 */
const shownBoxes = (view: DogShopView) => view.boxDogs.children.filter(({ visible }) => visible).length;

test('the free bag gives one dog a day, which its card reveals', async () => {
  const game = await testYard();
  const revealed = recordNotifications('SHOW_SHOP_PET');
  game.advance(1500);
  const view = openShop(game, yardHub().boxDogShop02);
  tap(view.btnBuy);
  game.advance(1500);
  // The shop has closed itself, and the drawn dog has joined the one that the player started with.
  expect([view.destroyed, game.player.dogs.length]).toEqual([true, 2]);
  expect(revealed).toMatchObject([['SHOW_SHOP_PET', { from: 'dogshopview' }]]);
  // A second free bag on the same day is refused with a reason. One day later the same request
  // brings a dog again.
  expect(game.ask('pet_market/get_free_gift', {})).toHaveProperty('reason');
  game.skip(DAY);
  expect(game.ask('pet_market/get_free_gift', {})).toHaveProperty('pet_info');
});

test('a player without diamonds buys their first dog for money', async () => {
  const { game, view } = await paidShop({ diamond_cnt: 0 });
  const revealed = recordNotifications('SHOW_SHOP_PET');
  // With no diamonds the single draw shows a price in money, and the ten draw isn't offered.
  expect([view.buyBtn1.getChildByName('labPrice').text, view.buyBtn10.visible]).toEqual(['6元', false]);
  tap(view.buyBtn1);
  payOrder(game);
  expect([revealed.length, game.player.dog_shop.paid_cnt]).toEqual([1, 1]);
});

test('the shop opens again after a paid dog, once the offer that the dog brought has been answered', async () => {
  const { game, view } = await paidShop({ diamond_cnt: 1000 });
  // Written straight into the server's player, so the offer is there whichever dog the draw
  // brings.
  game.player.first_share = { stage: 'offered', type: '1002', evaluate: 6 };
  tap(view.buyBtn1);
  const card = game.opened(PetBreedInfoView);
  game.advance(12_000);
  tap(card.btnOk);
  game.advance(4000);
  // While the share offer is up the shop is gone. Leaving the offer is what brings it back.
  expect([findView(PetBreedFirstShareView)?.visible, findView(DogShopView)]).toEqual([true, null]);
  findView(PetBreedFirstShareView)!.leave();
  expect(game.opened(DogShopView).visible).toBe(true);
});

test.each(['pet_market/get_paid_gift', 'pet_gift_pack/pay_reward'] as const)(
  'a dog whose payment arrived while the player was away is revealed after the login: %s',
  async (name) => {
    const game = await testGame();
    const [pet_info] = giveDogs(game, { type: '1002', evaluate: 7 });
    // The connection ends before the push, so the dog can't be delivered right away and has to be
    // kept until the login.
    game.connection.disconnect('stop');
    pushOrKeep(game.server!, game.player, name, { pet_info: pet_info! });
    openLogin(game);
    enterScene(game);
    expect(game.opened(PetBreedInfoView).visible).toBe(true);
  },
);

// Three tickets leave 7 × 66 = 462 diamonds to pay, which the first player has exactly. Twelve
// tickets cover all ten dogs, so 2 tickets and the 5 diamonds remain. Nine tickets leave 66 to
// pay, and with 65 the draw is refused without taking anything.
test.each([
  [3, 462, { tickets: 0, paid_cnt: 10, diamonds: 0 }],
  [12, 5, { tickets: 2, paid_cnt: 10, diamonds: 5 }],
  [9, 65, { tickets: 9, paid_cnt: 0, diamonds: 65 }],
])('a ten draw with %i tickets and %i diamonds', async (tickets, diamond_cnt, after) => {
  const game = await testYard(undefined, { diamond_cnt, bag: { [T.COMMON_PET_TICKET]: tickets } });
  game.ask('pet_market/get_multiple_paid_gift', {});
  const { bag, dog_shop, diamond_cnt: diamonds } = game.player;
  expect({ tickets: bag[T.COMMON_PET_TICKET], paid_cnt: dog_shop.paid_cnt, diamonds }).toEqual(after);
});

test('ten dogs are paid once and arrive once when the connection breaks, and a refused draw keeps the buttons', async () => {
  const { game, view } = await paidShop({ diamond_cnt: 1500, bag: { [T.COMMON_PET_TICKET]: 3 } });
  expect(view.buyBtn10.getChildByName('boxBuy').getChildByName('labPrice').text).toBe('462');
  // The connection breaks once the server has carried out the draw, so the client sends it again
  // without having seen a reply. Charging for both would show below as 20 paid dogs.
  game.server!.misbehave = inTurn({ kind: 'cutAfter' });
  tap(view.buyBtn10);
  game.until(() => view.tenBox.visible && view.tenPriceBox.visible);
  game.advance(2000);
  // Ten dogs for 3 tickets and 462 diamonds: 1500 − 462 = 1038.
  expect([shownBoxes(view), game.player.dog_shop.paid_cnt, view.labDiamond.text]).toEqual([10, 10, '1,038']);
  expect(PetManager.getInstance().getAdults()).toHaveLength(game.player.dogs.length);

  // Only the server's player is emptied. The client still believes in its 1,038 diamonds, so it
  // sends the draw and meets the refusal.
  game.player.diamond_cnt = 0;
  tap(view.btnAgain);
  game.advance(1500);
  tap(view.btnConfirm);
  game.advance(500);
  // The ten dogs are off the screen and the back button is there again. Progress stays at 10 of
  // 20, as the refused draw added nothing.
  expect([view.tenBox.visible, view.btn_back.visible, view.costNum.text]).toEqual([false, true, '10/20']);
});

// The times fall between the tap and the end of the showing. The check before closeView proves
// that: the shop isn't closing yet, and the ten dogs aren't shown together with their price box.
test.each([
  ['one dog', 'buyBtn1', 150, 1],
  ['ten dogs', 'buyBtn10', 900, 10],
] as const)('closing the shop in the middle of showing %s loses nothing', async (_, button, ms, count) => {
  const { game, view } = await paidShop({ diamond_cnt: 1000, bag: { [T.COMMON_PET_TICKET]: 1 } });
  tap(view[button]);
  game.advance(ms);
  expect([view.closing, view.tenBox.visible && view.tenPriceBox.visible]).toEqual([false, false]);
  view.closeView();
  game.advance(500);
  const sounds = recordNotifications('PLAY_EFFECT');
  game.advance(1000);
  // Steps of the showing that were still due must not run on after the close, and the box sound
  // would give them away.
  expect(sounds).not.toContainEqual(['PLAY_EFFECT', 'ui_box_open_01']);
  expect([view.destroyed, game.player.dog_shop.paid_cnt]).toEqual([true, count]);
  // The client has to hold the same dogs and diamonds as the server, although the showing that
  // follows a draw was cut short.
  expect(PetManager.getInstance().getAdults()).toHaveLength(game.player.dogs.length);
  expect(PlayerProxy.getCurPlayerProxy().bag.diamond_cnt).toBe(game.player.diamond_cnt);
});

test('a full progress bar pays its reward once and keeps the surplus', async () => {
  const { game, view } = await paidShop({
    diamond_cnt: 1,
    dog_shop: { free_day: 0, free_cnt: 0, paid_cnt: 0, progress: 22 },
  });
  // The bar stops at its goal of 20 although 22 draws were made. Taking the reward uses up 20,
  // which leaves the 2 seen below, too few for a second reward.
  expect(view.costNum.text).toBe('20/20');
  tap(view.targetimg);
  game.advance(500);
  expect([view.costNum.text, game.player.bag[T.CHOOSE_PET_TICKET_SS]]).toEqual(['2/20', 1]);
  expect(game.ask('pet_market/get_progress_gift', {})).toHaveProperty('reason');
});

test('taps on the gift open no box twice, and confirming shows what the sold dogs of all draws brought', async () => {
  // Enough for two ten draws: the first takes the ticket and 9 × 66 = 594 diamonds, the second
  // 660, and 66 are left of 1320.
  const { game, view } = await paidShop({ diamond_cnt: 1320, bag: { [T.COMMON_PET_TICKET]: 1 } });
  const sounds = recordNotifications('PLAY_EFFECT');
  const { coin } = game.player;
  for (const button of [view.buyBtn10, view.btnAgain]) {
    tap(button);
    // Taps the gift while boxes are still opening, then lets the rest play out.
    game.advance(900);
    tap(view.gift);
    game.advance(2000);
  }
  // Two draws of ten give 20 sounds. A box that opened twice would add to them.
  expect(sounds.filter(([, name]) => name === 'ui_box_open_01')).toHaveLength(20);
  tap(view.btnConfirm);
  game.advance(1000);
  const tally = yardScene().views.find((page) => page instanceof ShowRewardsView)!;
  // Each of the 20 dogs also brings 100 coins. They are part of the player's gain but not of the
  // tally, so they are subtracted to leave the price of the sold dogs.
  const protection = 20 * 100;
  expect(tally.list.array[0]).toMatchObject({ type: T.COIN, amount: game.player.coin - coin - protection });
});

test('a star bonus waits until the shop with its ten draw has closed', async () => {
  const { game, view } = await paidShop({ diamond_cnt: 1500, bag: { [T.COMMON_PET_TICKET]: 3 } });
  tap(view.buyBtn10);
  game.until(() => view.tenBox.visible);
  notify('SHOW_STAR_BUFF_MSG', { star: 100, percent: 25 });
  // Eight seconds with the shop still open must not bring the message. It may come only after
  // closeView.
  game.advance(8000);
  expect(findView(StarMessageView)).toBeNull();
  view.closeView();
  game.advance(1000);
  expect(findView(StarMessageView)).not.toBeNull();
});
