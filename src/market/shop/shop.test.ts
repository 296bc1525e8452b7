/*
 * Plays the shop from the customer's side: it opens views, taps buttons, pays orders and compares
 * the player, the view and the server's answers. Each test starts with a customer of its own. Time
 * moves only when a test advances or skips it, so throttles, fades and expiry dates pass without
 * real waiting. The last test differs: it walks through the goods tables to check that their
 * entries fit together.
 */
import { expect, test } from 'vitest';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { StarBuffView } from '#hud/starBonus/StarBuffView';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { closeView, findView, openView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { payOrder } from '#testing/payments';
import { tapPrice, tapShopButton, testCustomer } from '#testing/testCustomer';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { getCellItems, getGiftGoodType } from '../goods/contents';
import { nowInSeconds } from '../marketState';
import { MarketGoodType } from '../marketTypes';
import type { PackCardNode } from '../parts/packs';
import { getMarketGood } from '../tables';
import { MarketView } from './MarketView';

test('a pack that is sold out leaves the shop, with its title, until the next day', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  tapShopButton(game);
  const shop = game.opened(MarketView);
  expect(shop.cur_box).toBe('boxVip');
  tap(shop.btnGoods);
  // The packs are looked up again in each round, because the first purchase changes the shop.
  for (const id of [2101, 2103]) {
    game.advance(700);
    tapPrice((shop.goods.cells.get(id)!.node as PackCardNode).getChildByName('boxPrice'));
    payOrder(game);
  }
  game.advance(700);
  // 2201 now comes first and the topmost node sits at 0, so both packs and their title are gone
  // and the rest has moved up.
  expect([[...shop.goods.cells.keys()][0], shop.boxGoods.children[0]!.y, game.player.diamond_cnt]).toEqual([
    2201, 0, 240,
  ]);
  const tile = shop.goods.cells.get(2201)!.node;
  notify('REQ_MARKET_INFO', ['diamond_item']);
  game.advance(200);
  // The fresh market data describes the same offer, so the tile has to be the same node and not a
  // rebuilt one.
  expect(tile.destroyed).toBe(false);
  game.skip(DAY);
  notify('QUERY_FLASH_SALE_INFO');
  notify('REQ_MARKET_INFO', ['diamond_item']);
  game.advance(200);
  // After a day both packs are on sale again and stand at the top in their old order.
  expect([...shop.goods.cells.keys()].slice(0, 2)).toEqual([2101, 2103]);
});

test('the shop opens at its cards when the player’s has expired, but never over another page', async () => {
  const game = await testCustomer();
  // The card ends in two seconds while another page is open. The four seconds that follow pass the
  // expiry, and still no shop may appear until that page is closed.
  PlayerProxy.getCurPlayerProxy().vip.updateVipData(nowInSeconds() + 2, 1);
  openView(StarBuffView);
  game.advance(4000);
  expect(findView(MarketView)).toBeNull();
  closeView(StarBuffView);
  const shop = game.opened(MarketView);
  expect(shop.cur_box).toBe('boxVip');
});

test('the shop asks a player who has become rich for diamonds, and one who no longer is for money', async () => {
  const game = await testCustomer();
  // The order matters: the player is rich first and poor afterwards, so the second round shows
  // that the shop turns back to money.
  for (const diamond_cnt of [5000, 0]) {
    Object.assign(game.player, { diamond_cnt });
    notify('SHOW_MARKET_VIEW', 'boxGoods');
    const shop = game.opened(MarketView);
    const card = shop.boxWeekCard.getChildByName('boxButtons').getChildByName('boxPrice');
    // 5000 diamonds give false, true, true: the pack 2102 replaces 2101, and the week card has a
    // diamond button. 0 diamonds give the opposite of each.
    expect([
      shop.goods.cells.has(2101),
      shop.goods.cells.has(2102),
      card.getChildByName('btnBuyGEMS').visible,
    ]).toEqual([!diamond_cnt, !!diamond_cnt, !!diamond_cnt]);
    // Closes the shop so that the next round opens it anew with the changed balance.
    tap(shop.btnClose);
    game.advance(500);
  }
});

test('a shop without payments has only goods for diamonds, and asks before it sells a list item', async () => {
  const game = await testCustomer({ diamond_cnt: 50 });
  // Takes the means of payment away before the shop opens, as the tabs are chosen at that moment.
  sdkPlatform()!.testPayment = undefined;
  notify('DIRECT_TO_GOOD_TITLE', MarketGoodType.SINGLE_DOGFOOD);
  const shop = game.opened(MarketView);
  expect([shop.boxTabs.visible, [...shop.goods.cells.keys()].slice(0, 2)]).toEqual([false, [2102, 2201]]);
  // The jump has scrolled past the sections above the dog food, although the tab was only just
  // built.
  expect(shop.boxGoods.scrollValue).toBeGreaterThan(0);
  tap(shop.goods.cells.get(2301)!.node);
  game.advance(600);
  // The tap has only opened the question, so no diamonds are spent yet.
  expect(game.player.diamond_cnt).toBe(50);
  const question = getRunningScene()!.children.find((node) => node instanceof MessageBoxUI)!;
  tap(getChildEx(question.showBox, 'btnConfirm')!);
  game.advance(600);
  // Confirming costs 30 of the 50 diamonds and brings 300 dog food. The item can be bought again,
  // so its tile stays.
  expect([game.player.diamond_cnt, game.player.dogfood_cnt, shop.goods.cells.has(2301)]).toEqual([
    20,
    300,
    true,
  ]);
});

test('a diamond pack shows its first bonus until it has been bought', async () => {
  const game = await testCustomer();
  notify('SHOW_MARKET_VIEW', 'boxGems');
  const cell = game.opened(MarketView).boxGems.getChildByName('gems2');
  const bonus = () => cell.getChildByName('imgOfferbg').getChildByName('label').text;
  expect(bonus()).toBe('+300');
  tap(cell.getChildByName('btnBuy'));
  payOrder(game);
  // The bonus on the tile falls from 300 to 20 once the order is paid, without the tab being
  // opened again.
  expect([bonus(), game.player.diamond_cnt]).toEqual(['+20', 600]);
});

test('the VIP card can’t be renewed beyond its limit; the breeder’s card is sold regardless', async () => {
  // Date.UTC counts in milliseconds, while the player's end times are in seconds.
  const game = await testCustomer({ vip_end_time: Date.UTC(2027, 0, 1) / 1000 });
  notify('DIRECT_TO_VIP', { vipType: 'breed' });
  const { boxVip } = game.opened(MarketView);
  const price = boxVip.getChildByName('boxPrice');
  intercept('COMMON_GET_AWARD');
  tapPrice(price);
  payOrder(game);
  // Asking for more than 29 days, or 2,505,600 seconds, leaves room for the time that passes
  // during the purchase.
  expect(game.player.breed_vip_end_time).toBeGreaterThan(nowInSeconds() + 29 * 86_400);
  tap(boxVip.getChildByName('btnLeft'));
  expect(price.visible).toBe(false);
  // The server refuses the order too, so the limit doesn't depend on the hidden price alone.
  expect(game.ask('market/pre_create_order', { goodsid: 13001, player_id: game.userId })).toEqual({
    allow: 0,
  });
});

test('a bought card is active even if the server refuses the query that follows', async () => {
  const game = await testCustomer();
  const refuse = inTurn({ kind: 'refuse' });
  // Only the query for the player's data is refused; other frames are answered as usual.
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'get_user_info' ? refuse(frame) : undefined);
  intercept('COMMON_GET_AWARD');
  tapShopButton(game);
  tapPrice(game.opened(MarketView).boxVip.getChildByName('boxPrice'));
  payOrder(game);
  // Waits for the time as the client knows it, which has to become positive in spite of the
  // refused query.
  game.until(() => PlayerProxy.getCurPlayerProxy().vip.monthVIPSeconds > 0);
});

test('all goods fit their layout and can be told apart in an order', async () => {
  await testCustomer();
  const goods = Object.entries(getGeneralConfig('market/item_market')!);
  const shared = getGeneralConfig('market/new_diamond_market')!;
  for (const [id, good] of goods) {
    // The id is passed as the message, so a failure names the goods concerned.
    if (good!.cPackTitleSrc && good!.cLayout) expect(getCellItems(good!), id).not.toEqual([]);
    if (good!.iGiftPackPathID) expect(good!.iTimeLimitSecond, id).toBeGreaterThan(0);
    // For goods sold for cash this list includes the goods themselves, so more than one entry
    // means that a charge id is shared. Such goods must be listed under that charge id to be told
    // apart.
    const twins = goods.filter(
      ([, other]) => other!.cPriceType === 'CASH' && other!.iChargeID === good!.iChargeID,
    );
    if (twins.length > 1) expect(shared[good!.iChargeID], id).toHaveProperty(id);
  }
  const { SINGLE_GOLD, STRENTH_GOLD_DOGFOOD, UNKNOW } = MarketGoodType;
  expect([2401, 2101, 2103].map((id) => getGiftGoodType(getMarketGood(id)!))).toEqual([
    SINGLE_GOLD,
    STRENTH_GOLD_DOGFOOD,
    UNKNOW,
  ]);
});
