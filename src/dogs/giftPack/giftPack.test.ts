/*
 * Plays the dog pack through a test game with its own server: buying, cancelling, queueing behind
 * another page, expiry, and closing in the middle of a purchase. The tests start from offeredPack,
 * which waits until the page has opened, and then tap its controls as a player would. Game time
 * moves only through advance, skip and until, so the order of those calls decides which replies
 * have arrived. Views left over are destroyed after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { StarBuffView } from '#hud/starBonus/StarBuffView';
import { countDayGifts, mayOfferUnasked } from '#market/offers/unasked';
import { TestPaymentView } from '#market/testPayment/TestPaymentView';
import { closeView, findView, openView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { openBox } from '#testing/answerBox';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { allowPayments, cancelOrder, payOrder } from '#testing/payments';
import { testGame } from '#testing/testGame';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { CommonPetGiftView } from './CommonPetGiftView';

afterEach(() => stage.destroyChildren());

/**
 * Starts a player with 10 paid draws, which is enough for a pack to be offered unasked. The extra
 * 1500 after the view is found let the page finish opening before a test taps it.
 */
async function offeredPack() {
  const game = await testGame({
    star: 60,
    dog_shop: { free_day: 0, free_cnt: 0, paid_cnt: 10, progress: 0 },
  });
  allowPayments(game);
  game.until(() => findView(CommonPetGiftView) !== null);
  game.advance(1500);
  return { game, view: findView(CommonPetGiftView)! };
}

test('a tier is bought once, also after a cancelled payment, and its dog is revealed', async () => {
  const { game, view } = await offeredPack();
  const revealed = recordNotifications('SHOW_SHOP_PET');
  tap(view.btnRight);
  tap(view.btnBuy);
  // The button turns gray with the tap itself, before the payment has been settled.
  expect(view.btnBuy.gray).toBe(true);
  cancelOrder(game);
  game.advance(3000);
  // The cancelled order must have released the button by now, or this tap would do nothing and no
  // dog would be revealed.
  tap(view.btnBuy);
  payOrder(game);
  expect(revealed).toMatchObject([['SHOW_SHOP_PET', { breedInfo: { evaluate: 7 } }]]);
  expect([game.player.dogs.length, view.btnBuy.gray, view.labelLimited.text]).toEqual([
    1,
    true,
    '限购次数（1/1）',
  ]);
});

test('a new pack waits for an open page, and is the day’s only page with prices', async () => {
  const { game, view } = await offeredPack();
  countDayGifts();
  expect(mayOfferUnasked()).toBe(false);
  view.closeView();
  game.player.dog_shop.paid_cnt = 60;
  // Deadlines are in seconds, so 1 is long past: pack 1 has run out and the next query can bring a
  // new one.
  game.player.pet_gift_packs[1]!.showed_end_time = 1;
  openView(StarBuffView);
  CommonPetGiftMgr.getInstance().sendReqQueryPetGiftPackInfo();
  game.advance(3000);
  // The page already exists here, but stays hidden while the other view is open.
  expect(findView(CommonPetGiftView)?.visible).toBe(false);
  closeView(StarBuffView);
  game.until(() => findView(CommonPetGiftView)!.visible);
});

test('the question about selling a dog goes with its pack', async () => {
  const { game, view } = await offeredPack();
  const type = String(game.player.pet_gift_packs[1]!.extra[1]!.pet_type);
  // Six dogs of the same kind as the first tier's, at grade 9, make the purchase ask a question
  // before any payment.
  giveDogs(game, ...Array.from({ length: 6 }, () => ({ type, evaluate: 9 })));
  game.advance(1000);
  tap(view.btnBuy);
  game.advance(1000);
  expect(openBox()).toBeDefined();
  game.skip(DAY);
  game.advance(3000);
  expect([view.visible, openBox()]).toEqual([false, undefined]);
});

test('a pack that was closed while the kennel loads sells nothing', async () => {
  const { game, view } = await offeredPack();
  // As after a visit.
  game.as('bob');
  notify('REQ_GET_PET_BREED_INFO', 'bob');
  game.advance(100);
  // Replies now take 1500, and the page is closed 300 after the tap, so the answer arrives at a
  // closed page. The later 4000 outlast the delay, which proves that no payment page follows.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  tap(view.btnBuy);
  game.advance(300);
  tap(view.btnClose);
  game.advance(4000);
  expect([view.visible, findView(TestPaymentView)]).toEqual([false, null]);
});

test('showing a pack again keeps its deadline, after which it is gone', async () => {
  const { game, view } = await offeredPack();
  const { showed_end_time } = game.player.pet_gift_packs[1]!;
  tap(view.btnClose);
  game.advance(1500);
  tap(controlBar().boxDogGift);
  // Reports the pack as shown a second time; the reply must carry the deadline read before the
  // page was closed.
  expect(game.ask('pet_gift_pack/showed_pet_gift_pack', {})).toMatchObject({ showed_end_time });
  game.skip(DAY);
  game.advance(3000);
  expect([view.visible, game.ask('pet_gift_pack/query_pet_gift_pack_info', {})]).toEqual([false, {}]);
});
