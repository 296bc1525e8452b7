/*
 * Plays the offers through in a test game: a test sets up a customer, causes a shortage, an ad or
 * a change of scene, and then reads which title is on the pop-up. Draws are fixed where the
 * outcome depends on them, and notifications are intercepted where the result is a request to
 * another view. The helpers read the shared game, so a test has to assign it before it calls them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getRunningBoard } from '#board/testing';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { guideProxy } from '#hud/guide/GuideProxy';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { watchedAds } from '#platform/watchedAds';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { isSceneCovered } from '#scene/view/PopUpQueue';
import { DAY, HOUR } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { cancelOrder, payOrder } from '#testing/payments';
import { tapPrice, tapShopButton, testCustomer } from '#testing/testCustomer';
import type { TestGame } from '#testing/testGame';
import { nowInSeconds } from '../marketState';
import { MarketGoodType as Need } from '../marketTypes';
import { FlashSaleListView } from './FlashSaleListView';
import { check_show_flash_sale_gift, pop_gift_change_info } from './flow';
import { PopFlashSaleView } from './PopFlashSaleView';
import { checkShowFlashSaleGifts, get_flash_sale_list } from './saleList';
import { OfferScene, scene_pop_flash_gift } from './sceneOffer';
import { offerStrength } from './strengthOffer';
import { countDayGifts } from './unasked';

let game: TestGame;
// Math.random and the other spies are global, so a fixed draw would otherwise carry over into the
// next test.
afterEach(() => vi.restoreAllMocks());

/** Fixes the market's draws, which are out of 10,000. */
const drawing = (value: number) => vi.spyOn(Math, 'random').mockReturnValue(value / 10_000);

/**
 * Gives an opening or closing time to finish before it looks. The view is kept after a close, so
 * finding it isn't enough: it must also be visible.
 */
function shown(): string | null {
  game.advance(600);
  const popup = findView(PopFlashSaleView);
  return popup?.visible ? popup.labMsg.text : null;
}

/**
 * Returns what follows the declined offer, or null if the run has ended. A pop-up must exist.
 */
function decline(): string | null {
  tap(findView(PopFlashSaleView)!.btnClose);
  return shown();
}

/**
 * Builds purchase records by gift id, each with a count of one and the same fixed time.
 */
const bought = (...ids: number[]) =>
  Object.fromEntries(ids.map((id) => [id, { cnt: 1, time: Date.UTC(2026, 0, 5, 12) }]));

test('a shortage shows the passing gift once, then one that stays on offer, then the ad market', async () => {
  game = await testCustomer();
  // A draw of 0 is below any positive iProbOnLack, so the shortage leads to an offer.
  drawing(0);
  const adMarket = intercept('SHOW_AD_MARKET_VIEW');
  offerStrength();
  // Asking twice before anything is declined must not show the passing gift twice.
  offerStrength();
  expect([shown(), decline(), decline()]).toEqual(['元气补给', '活力礼包', null]);
  // Only 3120 stays in the list; the passing gift was shown too but isn't kept on offer.
  expect([get_flash_sale_list().map(({ id }) => id), adMarket.length > 0]).toEqual([[3120], true]);
  offerStrength();
  expect(shown()).toBe('活力礼包');
});

test('attached gifts follow the main gift, then the gift that it interrupted', async () => {
  game = await testCustomer({ purchases: bought(3110, 3121) });
  drawing(0);
  intercept('SHOW_AD_MARKET_VIEW');
  check_show_flash_sale_gift(Need.SINGLE_DIAMOND);
  expect(shown()).toBe('闪亮礼包');
  // The diamond gift is still open, so its id goes to lastPopNodes. continueRun empties appdxNodes
  // before it looks there, which is why the attached gift comes second and the interrupted one
  // third.
  check_show_flash_sale_gift(Need.SINGLE_STRENGTH);
  expect([shown(), decline(), decline(), decline()]).toEqual(['活力大礼包', '超值礼包', '闪亮礼包', null]);
});

test('a cancelled payment leaves the offer open; a paid one ends the run; the callback runs once', async () => {
  game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  const get_callback = vi.fn();
  check_show_flash_sale_gift(Need.SINGLE_DOGFOOD, [], { get_callback });
  const { boxPrice } = game.opened(PopFlashSaleView);
  tapPrice(boxPrice);
  cancelOrder(game);
  tapPrice(boxPrice);
  payOrder(game);
  // The first tap already runs the callback, as onBtnBuy answers right after buyGift. The answer
  // clears it from the gift, so neither the second tap nor the close can run it again.
  expect([shown(), game.player.dogfood_cnt, get_callback.mock.calls.length]).toEqual([null, 500, 1]);
});

test('an offer that still waits for its turn is answered when the scene ends', async () => {
  game = await testCustomer();
  const answered = vi.fn();
  check_show_flash_sale_gift(Need.SINGLE_DIAMOND);
  expect(shown()).toBe('闪亮礼包');
  check_show_flash_sale_gift(Need.SINGLE_DOGFOOD, [], { get_callback: answered });
  // The game hasn't advanced since the second request, so the first gift is still closing and the
  // request waits in afterClose. Removing the mediator then runs its dropped callback instead of
  // its step.
  findView(PopFlashSaleView)!.destroy();
  expect(answered).toHaveBeenCalledTimes(1);
});

test('without payments the diamond variant is offered, and it ends with its time', async () => {
  game = await testCustomer({ diamond_cnt: 5 });
  sdkPlatform()!.testPayment = undefined;
  // This need isn't in BY_CHANCE, so the offer is forced and no draw has to be fixed.
  check_show_flash_sale_gift(Need.SINGLE_FURNITURE_TICKET);
  expect([shown(), Object.keys(game.player.popped_gifts)]).toEqual(['家具礼包', ['3911']]);
  // Nobody taps here: the countdown alone has to close the pop-up and take the gift off the list.
  game.skip(2 * HOUR + 1000);
  game.advance(1500);
  expect([shown(), get_flash_sale_list()]).toEqual([null, []]);
});

// Each row names the reason, the need, what to arrange and the notifications expected instead of a
// gift. An empty list means that nothing at all is sent. A draw of 0 brings the dog's card because
// that one replaces the gift when the draw is below its chance.
test.each<[string, Need, () => unknown, unknown[]]>([
  ['the draw fails', Need.SINGLE_STRENGTH, () => drawing(9999), []],
  [
    'a guide is running',
    Need.SINGLE_DIAMOND,
    () => vi.spyOn(guideProxy(), 'isGuiding', 'get').mockReturnValue(true),
    [],
  ],
  [
    'the account is new',
    Need.SINGLE_DIAMOND,
    () => (PlayerProxy.getCurPlayerProxy().initTime = nowInSeconds() - 590),
    [],
  ],
  ['the player can play for gold', Need.SINGLE_GOLD, () => {}, [['NOT_ENOUGH_MONEY', 7]]],
  [
    'a week card takes its place',
    Need.SINGLE_DOGFOOD,
    () => drawing(0),
    [['SHOW_WEEK_CARD_POP_VIEW', 'dog']],
  ],
  ['all gifts are bought', Need.SINGLE_DIAMOND, () => {}, [['SHOW_MARKET_VIEW', 'boxGems']]],
])('no gift pops up when %s', async (why, need, arrange, instead) => {
  // With both diamond gifts bought, the flow has nothing left and falls back to the shop.
  game = await testCustomer({ purchases: why.includes('bought') ? bought(3410, 3420) : bought(3310) });
  const seen = intercept('POP_FLASH_SALE', 'NOT_ENOUGH_MONEY', 'SHOW_WEEK_CARD_POP_VIEW', 'SHOW_MARKET_VIEW');
  const get_callback = vi.fn();
  // Has to come after the customer is made, since some rows change the current player or guide.
  arrange();
  // The 7 is the home's step, which only the gold row passes on. The callback runs within this
  // call, as no pop-up takes it over.
  check_show_flash_sale_gift(need, [7], { get_callback });
  expect([seen, get_callback.mock.calls.length]).toEqual([instead, 1]);
});

test('a scene after the first may make one offer a day, after the home’s gifts, and its step ends either way', async () => {
  game = await testCustomer();
  expect(shown()).toBeNull();
  const end = vi.fn();
  const enter = (scene: OfferScene, value: number) => {
    drawing(value);
    scene_pop_flash_gift(scene)(end);
    return shown();
  };
  // A draw of 0 isn't enough for the board as long as the home hasn't had its turn.
  expect([enter(OfferScene.BOARD, 0), enter(OfferScene.BOARD, 0)]).toEqual([null, null]);
  // The home's draw of 9000 shows nothing, yet its turn is over and the board may offer.
  expect([enter(OfferScene.HOME, 9000), enter(OfferScene.BOARD, 0)]).toEqual([null, '元气补给']);
  findView(PopFlashSaleView)!.destroy();
  // The day's offer is used up. The five calls of end match the five entries, with or without an
  // offer.
  expect([enter(OfferScene.BOARD, 0), end.mock.calls.length]).toEqual([null, 5]);
});

test('an offer waits for the next scene if the player has turned to this one', async () => {
  game = await testCustomer();
  // With the home's gifts counted and the draw at 0, the tap on the board is the only thing that
  // holds the offer back.
  countDayGifts();
  drawing(0);
  tap(getRunningBoard()!);
  scene_pop_flash_gift(OfferScene.BOARD)(() => {});
  expect(shown()).toBeNull();
  notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.NEW_CROWN_SCENE });
  game.until(isSceneCovered);
});

test('a training pack lies below the shop, and a lack of diamonds leads from it to a gift', async () => {
  game = await testCustomer({ diamond_cnt: 300 });
  intercept('COMMON_GET_AWARD');
  // The first round spends 260 of the 300 diamonds and ends with no pop-up. In the second, the 40
  // left are too few, so the tap brings up a diamond gift and the balance stays at 40.
  for (const title of [null, '闪亮礼包']) {
    notify('POP_UPGRADE_GIFT', { type: '1001', index: 1, level: 25, poping_type: 2 });
    const popup = game.opened(PopFlashSaleView);
    expect(popup.zOrder).toBe(UI_ZORDER_POPUP + 109);
    tapPrice(popup.boxPrice);
    expect([shown(), game.player.diamond_cnt]).toEqual([title, 40]);
  }
});

test('the shop button lists the gifts on offer, until each is bought or over', async () => {
  game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  // Put on offer in the reverse of the expected order: the list follows the flows, not the time of
  // popping up.
  for (const id of [3330, 3120]) pop_gift_change_info(id);
  tapShopButton(game);
  const list = game.opened(FlashSaleListView);
  const ids = () => [...list.cells.values()].map(({ id }) => id);
  expect(ids()).toEqual([3120, 3330]);
  tapPrice([...list.cells.keys()][0]!.getChildByName('boxPrice'));
  payOrder(game);
  game.advance(700);
  // The remaining cell must move up to the top once the bought one is gone.
  expect([ids(), [...list.cells.keys()][0]!.y]).toEqual([[3330], 0]);
  game.skip(4 * HOUR);
  game.advance(4000);
  expect(list.destroyed).toBe(true);
});

test.each([
  [AD_POS.NORMAL_STRENGTH_AD, '7天免广告卡'],
  [AD_POS.OFFLINE_REWARD_AD, 'VIP月卡'],
])(
  'an ad at %i leads to a card that removes ads, once the home’s gifts have been shown, until the player has one',
  async (position, title) => {
    game = await testCustomer();
    intercept('COMMON_GET_AWARD');
    drawing(0);
    const watch = () => {
      watchedAds().success_view_ad = true;
      notify('CHECK_SHOW_AD_VIP', position);
      return shown();
    };
    // This ad is spent although nothing is offered, because checkShowAdVip clears the flag before
    // it asks whether it may offer.
    expect(watch()).toBeNull();
    countDayGifts();
    expect(watch()).toBe(title);
    tapPrice(findView(PopFlashSaleView)!.boxPrice);
    payOrder(game);
    // A new day with its home gifts counted rules out the daily limit, so only the card just
    // bought can explain the null.
    game.skip(DAY);
    countDayGifts();
    expect(watch()).toBeNull();
  },
);

test('after an ad, a monthly card that was declined doesn’t come back as an open shop', async () => {
  game = await testCustomer();
  drawing(0);
  const shops = intercept('SHOW_MARKET_VIEW');
  // On the second day hasGift is false for the monthly card. Without that check, the flow would
  // find no gift and fall back to opening the shop.
  const offers = Array.from({ length: 2 }, () => {
    game.skip(DAY);
    countDayGifts();
    watchedAds().success_view_ad = true;
    notify('CHECK_SHOW_AD_VIP', AD_POS.OFFLINE_REWARD_AD);
    const title = shown();
    if (title) decline();
    return title;
  });
  expect({ offers, shops }).toEqual({ offers: ['VIP月卡', null], shops: [] });
});

test('what is offered after an ad lies above the page that had it', async () => {
  game = await testCustomer();
  drawing(0);
  countDayGifts();
  tap(controlBar().boxPresent);
  game.advance(1500);
  watchedAds().success_view_ad = true;
  notify('CHECK_SHOW_AD_VIP', AD_POS.LOGIN_REWARD_AD);
  // The visible flag can't tell what lies on top. It is the tap on the close button that has to
  // reach the pop-up through the open page.
  expect([shown(), decline()]).toEqual(['VIP月卡', null]);
});

test('a list that is kept filled gets one gift of each basic flow, reported once', async () => {
  game = await testCustomer();
  // Kept before the spy replaces it, or the mock would call itself for the other switches.
  const getModuleValue = ModuleSwitchMgr.getModuleValue;
  vi.spyOn(ModuleSwitchMgr, 'getModuleValue').mockImplementation((name) =>
    name === 'GIFT_LIST_POP_FIRST' ? 1 : getModuleValue(name),
  );
  checkShowFlashSaleGifts();
  game.advance(1000);
  // A copy is needed: the live object would equal itself even if the second check had reported the
  // gifts again.
  const popped = structuredClone(game.player.popped_gifts);
  checkShowFlashSaleGifts();
  game.advance(1000);
  expect([get_flash_sale_list().map(({ id }) => id), game.player.popped_gifts]).toEqual([
    [3120, 3220, 3320, 3410],
    popped,
  ]);
});
