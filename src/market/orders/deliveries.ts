/*
 * Turns the outcome of a real-money payment into what the player sees. Success and failure both
 * end the order first, which stops the waiting animation once no other order is open. A delivery
 * with a first or follow reward is handled as a diamond pack, and other deliveries as goods. The
 * two paths update different records of the market state and announce themselves with different
 * notifications.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { isAdultDogItem } from '#config/items';
import { ADS_REMOVED, GIFT_SENT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { showReason } from '#net/GameMessageMgr';
import type { Delivery, FailedDelivery } from '#platform/pay/takeDelivery';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { BREED_VIP_ID, SMALL_VIP_ID, VIP_GOODS_ID } from '../enums';
import { marketState } from '../marketState';
import { getCardTypeById } from '../weekCard/weekCards';
import { endOrderOf } from './cash';
import { endPurchase, recordPurchase } from './pending';

/** Shows the player what a payment has brought. */
export function showDelivery(delivery: Delivery): void {
  endOrderOf(delivery.charge_id);
  notify('REQ_SYNC_BASIC_INFO');
  if (delivery.first_reward || delivery.follow_reward) responseBuyDiamond(delivery);
  else responseCashBuyItem(delivery);
}

function responseBuyDiamond(delivery: Delivery): void {
  const { charge_id, cnt, reward, first_reward, follow_reward } = delivery;
  const pack = marketState().diamond_info.get(charge_id);
  if (pack) pack.cnt = cnt;
  // Adds up the first entry of each list, and an absent list counts as 0. A reward of 60 with a
  // first reward of 60 is shown as a single 120.
  const amount = [reward, first_reward, follow_reward].reduce(
    (sum, items) => sum + (items?.[0]?.amount ?? 0),
    0,
  );
  notify('BUY_GEMS_SUCCESS', delivery);
  notify('COMMON_GET_AWARD', { data: [{ type: ITEM_PROP_TYPE.DIAMOND_ITEM_TYPE, amount }], with_bg: true });
  TelvoMgr.getInstance().postToTelvo(Telvotype.Prepaid, { consumesn: charge_id, yuanbao: amount });
}

function responseCashBuyItem({ charge_id: goodId, package_id, cnt, reward }: Delivery): void {
  if ([VIP_GOODS_ID, SMALL_VIP_ID, BREED_VIP_ID].includes(goodId)) {
    notify('FIRST_GET_USER_INFO');
    notify('USER_BUFFDATA_INFO');
  }
  if (goodId === SMALL_VIP_ID) tip(ADS_REMOVED, 'get small vip tips');
  if (reward.some(({ type }) => isAdultDogItem(type))) notify('REQ_GET_PET_BREED_INFO');
  // A week card brings its holder something at once.
  const isForFriend = getCardTypeById(goodId) !== undefined && reward.length === 0;
  if (isForFriend) tip(GIFT_SENT);
  // Comes before the notification, so that its listeners find the purchase recorded and no longer
  // pending.
  recordPurchase(goodId, cnt);
  notify('CASH_BUY_ITEM_SUCCESS', { goodId, reward, package_id });
  // The market is loaded again only when the award's receiver runs this callback, not as soon as
  // the goods arrive.
  const callback = Handler.once(marketState(), () => {
    notify('REQ_MARKET_INFO', ['diamond_item']);
    if (!isForFriend) notify('SHIP_REWARD_GET_END', goodId);
  });
  notify('COMMON_GET_AWARD', { data: reward, with_bg: true, callback });
  TelvoMgr.getInstance().postToTelvo(Telvotype.ItemBuy, { item_type: goodId, count: cnt });
  notify('REQ_PET_PAID_INFO');
}

export function showFailedDelivery(failure: FailedDelivery): void {
  const { charge_id: goodId = 0, ret_code } = failure;
  endOrderOf(goodId);
  showReason(failure);
  // Diamond packs leave here, because endPurchase resets only gifts, items and holiday packs.
  if (marketState().diamond_info.has(goodId)) return notify('BUY_GEMS_FAILED', failure);
  notify('BUY_ITEM_FAILED', { goodId, reward: [], ret_code });
  endPurchase(goodId, false);
  notify('REQ_MARKET_INFO', ['diamond_item']);
  notify('REQ_PET_PAID_INFO');
}
