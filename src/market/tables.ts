import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { MarketGoodType } from './marketTypes';

declare module '#config/Tables' {
  interface Tables {
    'market/item_market': Rows<MarketGood>;
    /** The backgrounds of a pack, by its `iGiftType`: in a pop-up and in a list. */
    'market/item_market_style': Rows<{ cMainBoxBgSrc: string; cAbbrBoxSrc: string }>;
    'market/item_market_Layout_new': Rows<GoodsSection>;
    'market/diamond_market': Rows<DiamondPack>;
    /** The charge ids that several goods share, each with those goods as keys. */
    'market/new_diamond_market': Rows<Rows<number>>;
    /** By need type. */
    'market/guide_pop_flow_new': Rows<OfferFlow>;
    'market/guide_pop_node_new': Rows<OfferNode>;
    /** The chance and the candidates of an offer on entering a scene: 1 boards, 2 home, 3 yard. */
    'market/scene_pop_flow': Rows<{ iProb: number; cPossGuideFlow: readonly MarketGoodType[] }>;
    'level_poping/poping_content': Rows<UpgradeGift>;
  }
}

type Slot = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
export type AmountColumn =
  | 'iFreeGem'
  | 'iTili'
  | 'iGold'
  | 'iDogfood'
  | 'iFurnitureTicket'
  | 'iPackDogTicket'
  | 'iPackWhiteBone'
  | 'iPackYellowBone'
  | `iGoodsAmount${Slot}`;
export type IconColumn =
  | 'cFreeGemItemSrc'
  | 'cTiliRes'
  | 'iGoldRes'
  | 'cDogfoodRes'
  | 'cFurnitureTicketRes'
  | 'cDogTicketSrc'
  | 'cWhiteBoneSrc'
  | 'cYellowBoneSrc'
  | `cGoodsSrc${Slot}`;
/** The item type of `iGoodsAmount`. An amount without one is only shown. */
export type TypeColumn = `iGoodsType${Slot}`;

export interface Price {
  /** "CASH" is paid through the channel, "GEMS" with diamonds. */
  cPriceType: 'CASH' | 'GEMS';
  /** As shown. For "GEMS" the number of diamonds. */
  cPrice: string;
  cOriPrice?: string;
  /** Without it, a buy button shows no price. */
  cDiscountShow?: string;
}

/** A product, keyed by its goods id. */
export interface MarketGood
  extends Price,
    Partial<Record<AmountColumn | TypeColumn, number>>,
    Partial<Record<IconColumn, string>> {
  /** Identifies the product in a cash order. */
  iChargeID: number;
  cName?: string;
  /** The number of items, or `GOODS_LIST_ITEM_LAYOUT`. */
  cLayout?: number;
  /** How often a player may buy it: in all, or each day if `iDaily` is 1. */
  iLimit?: number;
  iDaily?: number;
  /** Only flash-sale gifts have it. 0 is for a gift that pops up but never stays on offer. */
  iGiftPackPathID?: number;
  /** How long a gift stays on offer after it has popped up. */
  iTimeLimitSecond?: number;
  /** 1 shows the value badge, 2 the hot badge. */
  iHotSale?: number;
  iGiftType?: number;
  cPackTitleSrc?: string;
  /** `iGold` as shown. */
  cPackGoldCoinShow?: string;
}

export interface GoodsSection {
  /** The lowest and the highest market star at which it is shown. */
  iCondition: readonly [number, number];
  cTitle: string;
  cGoodsID?: readonly number[];
  /** Replaces `cGoodsID`: "a|b,c" lists the cash and diamond variants of one offer, then single goods. */
  cShopGoodsID?: string;
}

/** Diamonds for money, keyed by charge id. */
export interface DiamondPack {
  cPriceShow?: string;
  cTitle?: string;
  iDiamond?: number;
  /** The bonus of the first purchase, and of every later one. */
  iFirstFreeDiamond?: number;
  iFollowupFreeDiamond?: number;
  iHotSale?: number;
}

export interface OfferFlow {
  /** Node ids, in order. */
  cGuideFlow?: readonly number[];
  /** How many gifts of path 0 one run may show. */
  iCnt: number;
  /** The chance, out of 10,000, that a shortage leads to an offer. */
  iProbOnLack: number;
  /** The icon of what is short. */
  cLackPopTitle?: string;
}

export interface OfferNode {
  /** One gift, or the cash and diamond variants of one. */
  cMainPack: readonly number[];
  /** Offered after the main gift, the last one first. */
  cAttachedPackID?: readonly number[];
}

/** Training materials for a dog within a range of levels. */
export interface UpgradeGift {
  iPopingType: number;
  cPopingLevel: readonly [number, number];
  cTitleResource: string;
  iRewardID: number;
  iSellingPrice: number;
  iOriginalPrice: number;
}

export function getMarketGood(id: number): MarketGood | undefined {
  return getGeneralConfig('market/item_market')?.[id];
}

export function getGiftStyle({ iGiftType = 0 }: MarketGood) {
  return getGeneralConfig('market/item_market_style')?.[iGiftType];
}
