import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';

// The first-charge gift has three days and the monthly gift three rounds. Each is bought once, at one of four prices.

export interface DayRecord {
  iDay: number;
  /** 1 once it is open. */
  init: number;
  /** -1 until it is bought, then the price paid. */
  state: number;
  /** The four prices, in yuan. */
  rewards: number[];
}

/** A day has been bought, and perhaps the next one has opened. */
export interface DayUpdate {
  state: number;
  next_day?: number;
  next_rewards?: number[];
}

export interface MonthlyGiftInfo {
  month_data: DayRecord[];
  year: number;
  month: number;
  /** The offer's running number, from 1. */
  monthly_gift_counter?: number;
}

export interface MonthlyGiftArgs {
  /** The months' dogs; the last digit of each is its breed. */
  MONTHLY_GIFT_DOG_KIND: readonly number[];
  MONTHLY_GIFT_CLOTHES_KIND: readonly number[];
}

export interface MarketTheme {
  /** Server seconds, both included. */
  iStartTime: number;
  iEndTime: number;
  cName: string;
  /** The folder of its images. */
  cResource: string;
  cBackground: string;
}

type DayRewards = readonly { iDay: number; iReward: number; iCallOut?: number }[];
/** By price. */
type Tiers = Rows<{ iShopGoodsID: number; cResource: string }>;

declare module '#config/Tables' {
  interface Tables {
    'first_charge/item_reward': DayRewards;
    'first_charge/market_layout': Tiers;
    'monthly_gift/item_reward': DayRewards;
    'monthly_gift/market_layout': Tiers;
    'dog_accessory_gift/item_reward': DayRewards;
    'dog_accessory_gift/market_layout': Tiers;
    'dog_toy/item_reward': DayRewards;
    'dog_toy/market_layout': Tiers;
    'monthly_gift/args': MonthlyGiftArgs;
    'market/theme': readonly MarketTheme[];
  }
}

declare module '#net/Requests' {
  interface Requests {
    'first_charge/info': { args: NoArgs; reply: { info: DayRecord[] } };
    /** The offer's deadline, in server seconds. */
    'first_charge/countdown': { args: NoArgs; reply: { countdown: number } };
    /** Asks whether a tier may be ordered. */
    'first_charge/try_pay': { args: { iday: number; goods_id: number }; reply: NoArgs };
    'monthly_gift/info': { args: NoArgs; reply: MonthlyGiftInfo };
    'monthly_gift/countdown': { args: NoArgs; reply: { countdown: number } };
  }
  interface Pushes {
    'first_charge/update': DayUpdate & { day: number };
    /** All days are bought. */
    'first_charge/hide': NoArgs;
    'monthly_gift/update': DayUpdate & { round: number };
  }
}

export type DiamondOffer = 'first_charge' | 'monthly_gift';
/** The others sell the tickets of the accessory and toy draws. */
export type TieredOffer = DiamondOffer | 'dog_accessory_gift' | 'dog_toy';

/** A tier brings this multiple of its pack's usual diamonds. */
export const DIAMOND_FACTOR = { first_charge: 3, monthly_gift: 2.5 } as const;

/** The breed and the clothes of a month's gift. */
export function monthlyPrizes(
  args: MonthlyGiftArgs,
  { year, month, monthly_gift_counter }: Omit<MonthlyGiftInfo, 'month_data'>,
) {
  const index =
    (monthly_gift_counter ? monthly_gift_counter - 1 : year * 12 + month) % args.MONTHLY_GIFT_DOG_KIND.length;
  return {
    kind: String(1000 + (args.MONTHLY_GIFT_DOG_KIND[index]! % 10)),
    clothes: args.MONTHLY_GIFT_CLOTHES_KIND[index],
  };
}
