import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { marketState, nowInSeconds } from '../marketState';
import type { PreOrder } from '../notifications';
import { askOnce } from '../orders/askOnce';
import { getMarketGood } from '../tables';
import type { MarketItemInfo } from '../wire';

/** The server's day may end a moment after the client's. */
const CLOCK_SLACK_MS = 500;

/** Loads the state of the diamond packs ("diamond"), of the goods ("diamond_item"), or of both. */
export function sendReqQueryMarketInfo(type: readonly string[]): void {
  const state = marketState();
  GameMessageMgr.ask('market/query_market', { type }, ({ diamond, diamond_item, market_ext_info }) => {
    if (market_ext_info) state.market_ext_info = market_ext_info;
    if (diamond?.length) state.diamond_info = new Map(diamond.map((pack) => [pack.id, pack]));
    if (!diamond_item?.length) return;
    state.item_info = new Map(diamond_item.map((item) => [item.id, item]));
    setQueryInfoTimer(diamond_item);
    notify('UPDATE_GOOD_PANEL');
  });
}

const firstEnd = perPlayer(() => new CountdownRenderer());

/** Loads the goods again when the first sale ends. */
function setQueryInfoTimer(items: readonly MarketItemInfo[]): void {
  const ends = items.map(({ end_time }) => end_time).filter((end) => end > nowInSeconds());
  if (ends.length === 0) return firstEnd().stop();
  firstEnd().refreshAt(Math.min(...ends) * 1000 + CLOCK_SLACK_MS, queryMarketItemInfo);
}

function queryMarketItemInfo(): void {
  // The shared limits of cash and diamond variants are counted with the gifts.
  sendReqQueryFlashGift();
  sendReqQueryMarketInfo(['diamond_item']);
}

/** Loads whether offers that have two prices are made in diamonds. It follows the diamonds that the player has. */
export function sendReqQueryMarketExtInfo(): void {
  const state = marketState();
  GameMessageMgr.ask(
    'market/query_market_ext_info',
    {},
    ({ market_ext_info }) => {
      const { high_pay } = state.market_ext_info;
      state.market_ext_info = market_ext_info;
      if (high_pay !== market_ext_info.high_pay) notify('UPDATE_GOOD_PANEL');
    },
    quietly,
  );
}

export function sendReqQueryFlashGift(): void {
  const state = marketState();
  GameMessageMgr.ask(
    'market/query_flash_sale_gift',
    {},
    ({ gift_info_list }) => {
      const gifts = gift_info_list.filter(({ goods_id }) => goods_id);
      state.flash_sale_info = new Map(
        gifts.map((gift) => [gift.goods_id, { ...gift, try_buy: Math.max(0, gift.try_buy ?? 0) }]),
      );
      state.has_consume ||= gifts.some(
        ({ goods_id, buy_cnt }) => buy_cnt > 0 && getMarketGood(goods_id)?.cPriceType === 'CASH',
      );
      notify('UPDATE_MARKET_ENTRY');
    },
    quietly,
  );
}

export function sendPopMarketIcon(): void {
  GameMessageMgr.ask('market/query_pop_market_icon', {}, undefined, quietly);
}

export function sendReqPreCreateOrder({ goodsid, player_id, success, fail }: PreOrder): void {
  askOnce('market/pre_create_order', { goodsid, player_id }, ({ allow }) => (allow > 0 ? success() : fail()));
}
