/*
 * Maps paths under `market/` to async functions, each of which sets up a game, brings the market
 * into one situation and waits until the wanted page is open. Most entries come from `stop`, which
 * makes the customer, runs a start action, waits for the page class and then advances the game by
 * 600. Entries written out by hand do the same steps themselves and can add others, such as
 * changing the channel first or tapping a button afterwards. Many pages are opened by a
 * notification, so the command behind it runs as well.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { OrderWatch } from '#platform/pay/OrderWatch';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import type { PlayerState } from '#server/State';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { VIP_GOODS_ID } from './enums';
import { CommonGiftView } from './holiday/CommonGiftView';
import { nowInSeconds } from './marketState';
import { MarketGoodType } from './marketTypes';
import { FlashSaleListView } from './offers/FlashSaleListView';
import { check_show_flash_sale_gift, pop_gift_change_info } from './offers/flow';
import { PopFlashSaleView } from './offers/PopFlashSaleView';
import { PopoutMarketView } from './popout/PopoutMarketView';
import { MarketView } from './shop/MarketView';
import { TestPaymentView } from './testPayment/TestPaymentView';
import { useTestPayment } from './testPayment/testPayment';
import { FirstChargeView } from './tiered/FirstChargeView';
import { MonthlyGiftView } from './tiered/MonthlyGiftView';
import { checkDayReward, checkPresents } from './weekCard/claims';
import { WeekDayRewardView } from './weekCard/WeekDayRewardView';
import { WeekGetPresentView } from './weekCard/WeekGetPresentView';
import { WeekPopView } from './weekCard/WeekPopView';

/**
 * The defaults come before the spread, so a stop's own state replaces them field by field: `{
 * diamond_cnt: 2000 }` keeps the 60 stars and drops the 320 diamonds.
 */
async function customer(state: Partial<PlayerState> = {}): Promise<TourGame> {
  const game = await tourGame({ star: 60, diamond_cnt: 320, init_time: 0, ...state });
  useTestPayment(sdkPlatform()!);
  return game;
}

/** A stop that starts something, and shows the page that this opens. */
const stop =
  <V extends BaseUIView>(
    Page: PageClass<V>,
    start: (game: TourGame) => unknown,
    state?: Partial<PlayerState>,
  ) =>
  async () => {
    const game = await customer(state);
    // `start` may return a promise or a plain value, since awaiting a plain value simply goes on.
    await start(game);
    await game.opened(Page);
    await game.advance(600);
  };

/**
 * `tab` names a box of the shop page: `boxVip` is also the field that the payment stop below
 * reaches into.
 */
const shop = (tab: string) => stop(MarketView, () => notify('SHOW_MARKET_VIEW', tab));

export default {
  'market/shop/vip': shop('boxVip'),
  'market/shop/diamonds': shop('boxGems'),
  'market/shop/cards': shop('boxWeekCard'),
  'market/shop/goods': shop('boxGoods'),
  'market/shop/shelves': stop(MarketView, () => notify('DIRECT_TO_GOOD_TITLE', 3)),
  'market/offer/gift': async () => {
    const game = await customer();
    // Unlike in `stop`, the result of this call is not awaited; the wait is for the page alone.
    check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
    await game.opened(PopFlashSaleView);
    await game.advance(600);
  },
  'market/offer/vip': stop(PopFlashSaleView, () =>
    check_show_flash_sale_gift(MarketGoodType.MONTH_VIP, [], { not_lack: 1 }),
  ),
  'market/offer/training': stop(PopFlashSaleView, () =>
    notify('POP_UPGRADE_GIFT', { type: '1001', index: 1, level: 3, poping_type: 3 }),
  ),
  'market/offer/list': stop(FlashSaleListView, () => {
    // The gifts come before the notification because the list reads the offers while it opens and
    // listens only for purchases afterwards.
    for (const id of [3130, 3220, 3330]) pop_gift_change_info(id);
    notify('SHOW_FLASH_SALE_LIST');
  }),
  'market/offer/few': stop(FlashSaleListView, () => {
    // One gift instead of three leaves more of the panel unused, which `fitWindow` takes off the
    // window's height.
    pop_gift_change_info(3130);
    notify('SHOW_FLASH_SALE_LIST');
  }),
  'market/offer/diamonds': async () => {
    const game = await customer();
    // This has to follow `customer`, which sets up the test payment, and precede the list, which
    // asks `showsCashGoods` for its picture while it opens. Where money can't be paid, a diamond
    // count above 0 still gives the mode UNABLE_CONSUME_DIAMOND instead of no shop.
    sdkPlatform()!.testPayment = undefined;
    pop_gift_change_info(3121);
    notify('SHOW_FLASH_SALE_LIST');
    await game.opened(FlashSaleListView);
    await game.advance(600);
  },
  'market/card/offer': stop(WeekPopView, () => notify('SHOW_WEEK_CARD_POP_VIEW', 'dog'), {
    diamond_cnt: 2000,
  }),
  'market/card/daily': stop(
    WeekDayRewardView,
    (game) => {
      // The purchase goes to the server without the shop page, and goes first so that the check
      // for the day's reward can see its effect.
      game.ask('market/buy_item', { type: 'diamond_item', charge_id: 100022 });
      checkDayReward('cat');
    },
    { diamond_cnt: 2000 },
  ),
  'market/card/present': stop(WeekGetPresentView, () => checkPresents(() => {}), {
    presents: [{ present_id: 1, sender: 'neighbour12', sub_type: 'cat' }],
  }),
  'market/holiday': stop(CommonGiftView, () =>
    notify('POP_COMMON_GIFT', {
      packGIft: {
        goods_id: 5104,
        end_time: nowInSeconds() + 200_000,
        pop_date: 0,
        duration_time: 0,
        img_title: 62000021,
      },
    }),
  ),
  'market/gifts/milestone': stop(PopoutMarketView, (game) => {
    // `as never` turns off the type check of this argument, so the compiler won't notice if
    // `giveDogs` comes to need something that a tour game lacks.
    giveDogs(game as never, { type: '1001', evaluate: 9 });
    game.ask('market/query_pop_market_icon', {});
    notify('SHOW_POPOUT_MARKET_VIEW', 'default');
  }),
  'market/gifts/first': stop(FirstChargeView, () => notify('QUERY_FIRST_CHARGE_INFO')),
  'market/gifts/first/advice': async () => {
    const game = await customer();
    notify('QUERY_FIRST_CHARGE_INFO');
    // The button is found by names at run time, so renaming any of these nodes breaks the stop
    // without a compile error.
    tap(
      (await game.opened(FirstChargeView)).boxDiamond.getChildByName('boxDiamond01').getChildByName('btnBuy'),
    );
    await game.advance(300);
  },
  'market/gifts/monthly': stop(MonthlyGiftView, () => notify('QUERY_MONTHLY_GIFT_INFO'), {
    monthly_gift: { month: 2026 * 12, paid: { 1: 30, 2: 18 } },
  }),
  'market/testPayment': async () => {
    const game = await customer();
    const channel = sdkPlatform()!;
    // The page's server has no HTTP routes.
    const order_response = { code: 200, sn: '', data: { id: VIP_GOODS_ID, name: '月卡', price: '30元' } };
    // Has to be in place before the tap below. It passes the order straight to `pay` with the
    // prepared answer. That answer names VIP_GOODS_ID whatever `goods_id` is, so it fits only a
    // purchase of that card.
    channel.createOrder = (goods_id) =>
      channel.pay({ order_response, goods_id, goods_count: 1, order: new OrderWatch(goods_id) });
    notify('SHOW_MARKET_VIEW', 'boxVip');
    const view = await game.opened(MarketView);
    tap(view.boxVip.getChildByName('boxPrice').getChildByName('btnBuy'));
    await game.opened(TestPaymentView);
  },
} satisfies TourStops;
