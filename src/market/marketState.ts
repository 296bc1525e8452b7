import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import type { VipType } from './notifications';
import type { FirstPurchaseInfo, FlashSaleGift, MarketExtInfo, MarketGemsInfo, MarketItemInfo } from './wire';

/** What the server has reported about the market, and the purchases in progress. */
class MarketState {
  item_info = new Map<number, MarketItemInfo>();
  diamond_info = new Map<number, MarketGemsInfo>();
  flash_sale_info = new Map<number, FlashSaleGift>();
  market_ext_info: MarketExtInfo = { high_pay: 0, market_star: 0 };
  /** The holiday packs whose purchase has started. */
  readonly holiday_package = new Set<number>();
  firstPurchaseData: FirstPurchaseInfo | null = null;
  firstPurchaseShowed = false;
  /** The card on the shop's VIP tab. */
  vipType: VipType = 'normal';
  /** Whether the player has ever paid money for a flash-sale gift. */
  has_consume = false;
  /** The orders in progress by charge id, each the owner of its timer, so that a second tap orders nothing. */
  readonly ordering = new Map<string, object>();
  /** The requests of purchases that await their reply, for the same reason. */
  readonly asking = new Set<string>();
}

export const marketState = perPlayer(() => new MarketState());

/** The server's time in seconds, with its fraction. */
export const nowInSeconds = (): number => Now() / 1000;
