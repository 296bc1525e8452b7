import type { ItemAmount } from '#config/items';
import type { Delivery } from '#platform/pay/takeDelivery';
import type { FirstPurchaseInfo, FlashSaleGift } from './wire';

export type VipType = 'normal' | 'breed';

export interface BuyResult {
  goodId: number;
  reward: readonly ItemAmount[];
  package_id?: number;
  ret_code?: number;
}

/** A gift to show, and how its run of offers goes on. */
export interface PopRequest extends FlashSaleGift {
  /** 0 ends the run after this gift. */
  continue_pop?: 0;
  /** Runs once, when the player has answered the offer. */
  get_callback?: () => void;
  /** 1 if no shortage caused the offer. */
  not_lack?: number;
  lack_img?: string;
}

/** A dog that lacks material for its next level. */
export interface UpgradeRequest {
  type: string;
  index: number;
  level: number;
  /** 2 for secret dog food, 3 for precious dog food, 1 for anything else. */
  poping_type: number;
}

export interface PreOrder {
  /** The charge id. */
  goodsid: number;
  player_id: string;
  success(): void;
  fail(): void;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the shop at a section of its goods: 1 daily pack, 2 strength, 3 dog food, 4 gold. */
    DIRECT_TO_GOOD_TITLE: number;
    DIRECT_TO_VIP: { vipType: VipType };
    SHOW_FLASH_SALE_LIST: void;
    POP_FLASH_SALE: PopRequest;
    POP_UPGRADE_GIFT: UpgradeRequest;
    POP_SMALL_VIP: void;
    /** Asks the server whether a player may get the goods, before they are ordered. */
    PRE_CREATE_ORDER: PreOrder;

    /** A purchase for diamonds has succeeded. */
    BUY_ITEM_SUCCESS: BuyResult;
    /** The reward pop-up of a purchase for diamonds has closed. The body is the goods id. */
    BUY_ITEM_GET_END: number;
    /** A purchase for diamonds or a cash delivery has failed. */
    BUY_ITEM_FAILED: BuyResult;
    CASH_BUY_ITEM_SUCCESS: BuyResult;
    /** The reward pop-up of a cash delivery has closed. The body is the goods id. */
    SHIP_REWARD_GET_END: number;
    BUY_GEMS_SUCCESS: Delivery;
    BUY_GEMS_FAILED: { reason: string };
    BUY_UPGRADE_ITEM_SUCCESS: void;
    BUY_ITEM_FOR_SEND_FINISH: void;
    /** The state of the shop's goods has been loaded. */
    UPDATE_GOOD_PANEL: void;
    SHOW_FIRST_PURCHASE_PACKAGE: FirstPurchaseInfo;
    POP_FIRST_PURCHASE_PACKAGE: FirstPurchaseInfo;
  }
}
