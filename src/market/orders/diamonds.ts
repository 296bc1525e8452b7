/*
 * Spends diamonds on goods, gifts for friends and upgrade packages, and sends players who have too
 * few towards buying more. A purchase checks the balance on the client, then goes through
 * spendDiamonds, which relies on askOnce to drop a repeated tap and loads the balance again after
 * any outcome. Goods with a limit are marked as pending before they are bought, and the mark is
 * removed when the purchase succeeds or is refused.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { DIAMONDS_SHORT, GIFT_SENT, NO_DIAMONDS, NO_DIAMONDS_ON_IOS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { device, Handler } from '#engine';
import { showReason } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { marketState } from '../marketState';
import { MarketEntryType, MarketGoodType } from '../marketTypes';
import { diamondCount, getMarketEnableType, showsCashGoods } from '../mode';
import { check_show_flash_sale_gift } from '../offers/flow';
import { getMarketGood } from '../tables';
import { askOnce } from './askOnce';
import { orderGoods } from './cash';
import { beginPurchase, endPurchase, recordPurchase } from './pending';

/** Returns whether the player can afford the cost. If not, shows how to get more diamonds. */
export function checkDiamondIsEnough(cost: number): boolean {
  const isEnough = diamondCount() >= cost;
  if (!isEnough) showBuyDiamondTips();
  return isEnough;
}

/**
 * Where cash goods are shown, this opens an offer of diamonds as well as the tip. Elsewhere the
 * tip is all there is, and its text depends on the device.
 */
export function showBuyDiamondTips(): void {
  if (showsCashGoods()) {
    check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
    tip(DIAMONDS_SHORT);
  } else tip(device.ios ? NO_DIAMONDS_ON_IOS : NO_DIAMONDS);
}

/** Without a shop the server refuses, and says why. */
export function mayRequest(cost: number): boolean {
  return getMarketEnableType() === MarketEntryType.UNABLE_NOT_CONSUME || checkDiamondIsEnough(cost);
}

/**
 * Only goods priced in GEMS are checked here. An unknown id passes too, and is left for the server
 * to judge.
 */
function buyItemPrecheck(id: number): boolean {
  const good = getMarketGood(id);
  if (good?.cPriceType !== 'GEMS' || mayRequest(Number.parseInt(good.cPrice, 10))) return true;
  if (!showsCashGoods()) endPurchase(id, false);
  return false;
}

/** Sends a request that spends diamonds. The balance is loaded again either way. */
export function spendDiamonds<N extends RequestName>(
  name: N,
  args: ArgsOf<N>,
  onReply: (reply: ReplyOf<N>) => void,
  onRefused: (refusal: Refusal & { ret_code?: number }) => void = showReason,
): void {
  // Wraps a handler so that the balance is requested before the handler runs. Both the reply and
  // the refusal pass through it, as a refusal may mean that the client's balance is out of date.
  const synced =
    <T>(handle: (outcome: T) => void) =>
    (outcome: T) => {
      notify('REQ_SYNC_BASIC_INFO');
      handle(outcome);
    };
  askOnce(name, args, synced(onReply), synced(onRefused));
}

/** Buys goods for diamonds, and shows them. */
export function sendReqBuyItem(goodId: number, type = 'diamond_item'): void {
  if (!buyItemPrecheck(goodId)) return;
  const refresh = () => notify('REQ_MARKET_INFO', ['diamond_item']);
  spendDiamonds(
    'market/buy_item',
    { type, charge_id: goodId },
    ({ cnt, reward }) => {
      // Recorded before the notification, so listeners see the new count and no pending purchase.
      // The market itself is loaded again only when the award's callback runs.
      recordPurchase(goodId, cnt);
      notify('BUY_ITEM_SUCCESS', { goodId, reward });
      const callback = Handler.once(marketState(), () => {
        refresh();
        notify('BUY_ITEM_GET_END', goodId);
      });
      notify('COMMON_GET_AWARD', { data: reward, with_bg: true, callback });
    },
    (refusal) => {
      notify('BUY_ITEM_FAILED', { goodId, reward: [], ret_code: refusal.ret_code });
      showReason(refusal);
      endPurchase(goodId, false);
      refresh();
    },
  );
}

export function sendReqBuyItemForSend(goodId: number, player_id: string): void {
  if (!buyItemPrecheck(goodId)) return;
  spendDiamonds('market/buy_item_for_send', { charge_id: goodId, player_id }, () => {
    tip(GIFT_SENT);
    notify('BUY_ITEM_FOR_SEND_FINISH');
  });
}

export function sendReqBuyUpgradeItem(id: number): void {
  // A package without a row costs 0 here, which any balance of 0 or more covers, so the request
  // still goes out.
  if (!mayRequest(getGeneralConfig('level_poping/poping_content')?.[id]?.iSellingPrice ?? 0)) return;
  const args = { package_id: String(id) };
  spendDiamonds(
    'popout_market/buy_pet_level_package',
    args,
    ({ reward_list }) => {
      notify('BUY_UPGRADE_ITEM_SUCCESS');
      notify('COMMON_GET_AWARD', { data: reward_list });
      syncItems(reward_list);
    },
    showReasonAndOffer,
  );
}

/** Shows a refusal, and offers diamonds if the server found too few. */
export function showReasonAndOffer(refusal: Refusal & { item_list?: unknown }): void {
  showReason(refusal);
  // A refusal that carries an item_list is taken to mean a lack of diamonds.
  if (refusal.item_list && showsCashGoods()) check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
}

/** Buys goods for whatever they are priced in. */
export function buyGoods(id: number): void {
  const price = getMarketGood(id)?.cPriceType;
  if (price === 'CASH') orderGoods(id);
  else if (price === 'GEMS') sendReqBuyItem(id);
}

/** Buys goods with a limit, which aren't offered again until the purchase has ended. */
export function buyGift(id: number): void {
  // Must come before buyGoods, which can fail at once. For a guest, createOrder resets try_buy
  // from 1 to 0 before it returns; counting afterwards would leave it at 1 and keep the gift from
  // being offered.
  beginPurchase(id);
  buyGoods(id);
}
