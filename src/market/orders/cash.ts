import { getGeneralConfig } from '#config/getGeneralConfig';
import { GUESTS_CANT_PAY, NOT_SOLD_ON_IOS } from '#config/TextId';
import { tip } from '#config/tip';
import { clock } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { marketState } from '../marketState';
import { MarketEntryType } from '../marketTypes';
import { getMarketEnableType } from '../mode';
import { getMarketGood } from '../tables';
import { playOrderAnimation, stopOrderAnimation } from './orderAnimation';
import { clear_try_buy } from './pending';

/**
 * Starts a real-money purchase of `chargeId`. Goods that share a charge id are distinguished by their package.
 * `extra` reaches the goods' seller on the server.
 */
export function createOrder(chargeId: string, count = 1, extra: object = {}, package_id = 0): void {
  const refusal = PlayerProxy.getCurPlayerProxy().is_anonymous
    ? GUESTS_CANT_PAY
    : getMarketEnableType() === MarketEntryType.UNABLE_CONSUME_ALL && NOT_SOLD_ON_IOS;
  if (refusal) {
    clear_try_buy(chargeId);
    return tip(refusal);
  }
  const [channel, { ordering }] = [sdkPlatform(), marketState()];
  if (!channel || ordering.has(chargeId)) return;
  // This host doesn't report cancelled payments, so nothing may wait for their end.
  if (cur_sdk() !== SDK_TYPE.SDK_4399) {
    ordering.set(chargeId, {});
    playOrderAnimation();
  }
  channel.createOrder(chargeId, count, { ...extra, package_id });
}

/** Orders cash goods by their goods id. */
export function orderGoods(id: number, extra?: object): void {
  const charge = getMarketGood(id)?.iChargeID;
  if (charge === undefined) return;
  const isShared = getGeneralConfig('market/new_diamond_market')?.[charge]?.[id] !== undefined;
  createOrder(String(charge), 1, extra, isShared ? id : 0);
}

/** Goods that take longer after their payment are announced when they arrive. */
const DELIVERY_MS = 15_000;

export function onOrderPaid(chargeId: string): void {
  // The goods may have arrived before the host reported the payment.
  const order = marketState().ordering.get(chargeId);
  if (order) clock.once(DELIVERY_MS, order, endOrder, chargeId);
}

/** An order's goods have arrived, or the player has waited long enough for them. */
export function endOrder(chargeId: string): void {
  const { ordering } = marketState();
  const order = ordering.get(chargeId);
  if (order) clock.clearAll(order);
  ordering.delete(chargeId);
  if (ordering.size === 0) stopOrderAnimation();
}

/** Ends the order of delivered goods. Some are ordered by their goods id, others by a charge id. */
export function endOrderOf(goodsId: number): void {
  endOrder(String(goodsId));
  endOrder(String(getMarketGood(goodsId)?.iChargeID));
}

export function onOrderFailed(goodsid: string): void {
  endOrder(goodsid);
  clear_try_buy(goodsid);
  GameMessageMgr.ask('market/abandon_order', { goodsid }, undefined, quietly);
}
