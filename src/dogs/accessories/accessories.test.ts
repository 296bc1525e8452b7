/*
 * Plays the accessory and toy pages from the yard against a test server, by tapping buttons and
 * moving the game's clock forward. The tests share a start that opens the toy machine with three
 * free tickets, and helpers that fix the draws or make the server refuse a request. They then
 * compare what the pages show with what the player owns. Reward pop-ups must be dismissed and
 * closing times waited out before the next tap.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { newCollection } from '#server/dogs/accessories/collection';
import { inTurn } from '#server/faults';
import { guideFlagsDone } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import type { TestGame } from '#testing/testGame';
import { testYard, yardHub } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { PetManager } from '../model/PetManager';
import { DogAccessoryCollectionView } from './collection/DogAccessoryCollectionView';
import { DogAccessoryShopView } from './draw/DogAccessoryShopView';
import { DogAccessoryGiftView } from './gift/DogAccessoryGiftView';
import { DogAccessoryGuideView } from './guide/DogAccessoryGuideView';
import { DogAccessoryTicketShopView } from './tickets/DogAccessoryTicketShopView';
import { DogAccessoryUpgradeView } from './upgrade/DogAccessoryUpgradeView';

const DOGS = [{ type: '1001', evaluate: 7 }];

// The stage is shared by the tests, so pages left open would still be there for the next one.
afterEach(() => stage.destroyChildren());

/**
 * Moves the clock on after closing, so that the pop-up is gone before the next tap.
 */
function dismissReward(game: TestGame): void {
  game.opened(CommonGetAwardView).closeView();
  game.advance(1100);
}

function refuseOnce({ server }: TestGame, sub: string): void {
  const faults = [{ kind: 'refuse' } as const];
  // The list holds a single fault: the first matching request takes it, and later ones get
  // undefined and go through.
  server!.misbehave = ({ sub_cmd }) => (sub_cmd === sub ? faults.shift() : undefined);
}

/** Opens the toy machine, and takes the week's three free tickets of both kinds. */
async function openToys(state: Partial<PlayerState> = {}) {
  // `state` is spread last, so a test can replace the stars or diamonds given here.
  const game = await testYard(DOGS, { star: 250, diamond_cnt: 1000, ...state });
  tap(yardHub().boxAccessories);
  const view = game.opened(DogAccessoryShopView);
  dismissReward(game);
  tap(view.btnRight);
  dismissReward(game);
  return { game, view };
}

/** Makes every draw bring the lowest quality, of these toys in turn. */
function dealToys({ server }: TestGame, ...keys: number[]): void {
  let next = 0;
  vi.spyOn(server!.random, 'weighted').mockImplementation((prizes) => prizes[0]);
  // The counter runs on across draws: with 1001 and 1002, ten draws bring five of each.
  vi.spyOn(server!.random, 'pick').mockImplementation(() => keys[next++ % keys.length]);
}

test('ten draws take the tickets and diamonds for the rest, then show new and upgraded toys', async () => {
  // One fragment makes 1002 an owned toy, so it must turn up among the upgrades, while 1001 is
  // new.
  const toy = { ...newCollection(), fragments: { 1002: 1 } };
  const { game, view } = await openToys({ collections: { accessory: newCollection(), toy } });
  const worth = PetManager.getInstance().getAllPetPrice();
  dealToys(game, 1001, 1002);
  tap(view.buyBtn10);
  // The three free tickets pay for three draws, and the other seven cost 120 diamonds each: 7 ×
  // 120 = 840.
  expect(view.Num.text).toBe('840');
  tap(view.btnAccept);
  // Tapped while the draw is running, when the page must not switch to the other kind.
  tap(view.btnLeft);
  expect(view.showKind).toBe('toy');

  const page = game.opened(DogAccessoryUpgradeView);
  game.advance(2000);
  // The five fragments of 1001 are worth 12,000. The sum is the dogs' worth from before the roll
  // plus this gain, without the upgrades that come on the next page.
  expect([page.listNew.visible, page.labNumUp.text, page.priceSum]).toEqual([
    true,
    '(+12,000)',
    worth + 12_000,
  ]);
  // 1000 − 840 = 160 diamonds, and no ticket is left.
  expect([game.player.diamond_cnt, view.imgTicket.getChildByName('labNum').text]).toEqual([160, '0']);
  // Closing the new toys brings up the same view again with the upgraded ones.
  tap(page.Btn1);
  game.advance(1100);
  expect([page.listUpgrade.visible, page.labNumUp.text]).toEqual([true, '(+8,000)']);
  tap(page.Btn1);
  game.advance(1100);

  tap(view.btnBook);
  const { numSum, numValue } = game.opened(DogAccessoryCollectionView);
  // 25,000 is the 12,000 of the new toy, the 8,000 of the upgrade and the 5,000 that 1002 was
  // worth before.
  expect([numSum.text, numValue.text]).toEqual(['2/10', '25,000']);
});

test('a failed draw gives the buttons back and recounts the tickets, and closing the page during the next one loses nothing', async () => {
  const { game, view } = await openToys();
  dealToys(game, 1001);
  refuseOnce(game, 'roll');
  // Changes the count without telling the page, which still shows 3. Reading 2 after the refused
  // roll proves that it counted again.
  game.player.bag[T.TOY_TICKET] = 2;
  tap(view.buyBtn1);
  game.advance(1100);
  expect(view.imgTicket.getChildByName('labNum').text).toBe('2');
  tap(view.buyBtn1);
  // Long enough to start the draw but not to finish it, so the page closes in the middle of the
  // animation. The result must still be shown, and one of the two tickets spent.
  game.advance(300);
  tap(view.btnClose);
  expect(game.opened(DogAccessoryUpgradeView).labNumUp.text).toBe('(+5,000)');
  expect([view.isRolling, game.player.bag[T.TOY_TICKET]]).toEqual([false, 1]);
});

test('a roll is paid once and shown once when the connection breaks', async () => {
  const { game, view } = await openToys();
  dealToys(game, 1001);
  game.server!.misbehave = inTurn({ kind: 'cutAfter' });
  tap(view.buyBtn1);
  game.until(() => !!findView(DogAccessoryUpgradeView)?.visible);
  // One draw leaves 2 of the 3 free tickets and one fragment. Paying for the repeated request
  // again would leave 1 ticket.
  expect([game.player.bag[T.TOY_TICKET], game.player.collections.toy.fragments]).toEqual([2, { 1001: 1 }]);
});

test('the ticket shop sells 1 to 20 tickets of the kind that is shown', async () => {
  const { game, view } = await openToys({ diamond_cnt: 5000 });
  tap(view.imgTicket.getChildByName('add_gems_btn'));
  const shop = game.opened(DogAccessoryTicketShopView);
  tap(shop.btnLeft);
  // The count starts at 1 and can't go lower, so the price stays that of one ticket.
  expect(shop.labPrice.text).toBe('120');
  // More taps than the limit allows: the count stops at 20, which costs 2400 of the 5000 diamonds
  // and makes 23 tickets with the free ones.
  for (let i = 0; i < 25; i++) tap(shop.btnRight);
  tap(shop.btnBuyGEMS);
  game.advance(1000);
  expect([game.player.diamond_cnt, view.imgTicket.getChildByName('labNum').text]).toEqual([2600, '23']);
});

test.each([false, true])(
  'a gift pack is delivered with its day, which is then sold out (connection lost: %s)',
  async (isLost) => {
    const { game, view } = await openToys();
    allowPayments(game);
    tap(view.btnMsg);
    const pack = game.opened(DogAccessoryGiftView).boxDiamond.getChildByName('boxDiamond03');
    tap(pack.getChildByName('btnBuy'));
    const { push } = game.server!;
    // Drops what the server pushes while the order is paid. With `push` restored and the
    // connection cut, the game has to learn of the pack after reconnecting, for which it gets 5000
    // ms.
    if (isLost) game.server!.push = () => {};
    payOrder(game);
    game.server!.push = push;
    if (isLost) game.connection.disconnect();
    game.advance(isLost ? 5000 : 0);
    // Three free tickets and ten from the pack.
    expect([game.player.bag[T.TOY_TICKET], game.player.bag[T.NormalDogFood]]).toEqual([13, 5]);
    expect(pack.getChildByName('Sold_out').visible).toBe(true);
  },
);

test('an introduction holds the entry checks until the draw page is closed, and the next one waits for another visit', async () => {
  // Both introductions are due, but a visit may show just one of them.
  const guide = { ...guideFlagsDone, guide_dog_accessory: 0, guide_dog_toy: 0 };
  const game = await testYard(DOGS, { star: 250, guide });
  const checksDone = recordNotifications('START_TRIGGER_GUIDE');
  tap(game.opened(DogAccessoryGuideView).btnSure);
  const view = game.opened(DogAccessoryShopView);
  dismissReward(game);
  tap(view.btnRight);
  dismissReward(game);
  expect(checksDone).toEqual([]);
  tap(view.btnClose);
  game.advance(2000);
  expect([findView(DogAccessoryGuideView), checksDone.length]).toEqual([null, 1]);

  // Entering the same scene again counts as another visit, which brings the toys' introduction.
  notify('SWITCH_SCENE', { from: SceneEnum.PET_BREED_SCENE, to: SceneEnum.PET_BREED_SCENE });
  const toyGuide = game.opened(DogAccessoryGuideView);
  // Emptied in place, because the recorder goes on adding to this array.
  checksDone.length = 0;
  // The draw page can't open now, yet the entry checks must still go on.
  refuseOnce(game, 'open_kind');
  tap(toyGuide.btnSure);
  game.advance(2000);
  expect([findView(DogAccessoryShopView), checksDone.length]).toEqual([null, 1]);
});
