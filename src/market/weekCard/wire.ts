import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

export type CardType = 'cat' | 'dog';

/** The cat card pays coins, the dog card dog food. Each is sold for money and for diamonds. */
export const CARD_GOODS = {
  cat: { cash: 100012, diamond: 100022 },
  dog: { cash: 100013, diamond: 100023 },
} as const;
export const CARD_TYPES: readonly CardType[] = ['cat', 'dog'];
export const CARD_DAYS = 7;
export const PRESENT_TYPE = 'week_card';

export interface CardInfo {
  week_card_remain_days: number;
}

export interface CardRewardInfo extends CardInfo {
  /** Records from before the dog card have none, and mean the cat card. */
  sub_type?: CardType;
  /** The daily rewards that can be claimed now. */
  reward_info: { index: number }[];
}

export interface Present {
  present_id: number;
  sender_info: { name: string; icon: string; star: number; gender: number };
  /** The days are those of the receiver's own card of that type. */
  ext_info: { type: string; sub_type?: CardType; week_card_remain_days: number };
}

declare module '#net/Requests' {
  interface Requests {
    'week_card/week_card_info': { args: NoArgs; reply: { [T in CardType]?: CardInfo } };
    'week_card/week_card_reward_info': { args: { sub_type: CardType }; reply: CardRewardInfo };
    'week_card/get_week_card_reward': { args: { index: number; sub_type: CardType }; reply: NoArgs };
    'present/present_list_info': { args: NoArgs; reply: { present_list?: Present[] } };
    'present/get_present': {
      args: { present_id: number };
      reply: { ext_info: { type: string }; reward_list: ItemAmount[] };
    };
  }
}

type Amounts = Readonly<Record<`${'IMMEDIATE' | 'DAY' | 'TOTAL'}_REWARD_${'COIN' | 'DOGFOOD'}`, number>>;

export interface WeekCardArgs extends Amounts {
  readonly WEEK_CARD_FIRST_POP_STAR?: number;
  /** The gifts whose place a card's offer may take, and the chances that decide it. */
  readonly WEEK_CARD_INSTEAD_GOOD: number;
  readonly WEEK_CARD_INSTEAD_PROB: number;
  readonly WEEK_CARD_DOGFOOD_INSTEAD_GOOD: number;
  readonly WEEK_CARD_DOGFOOD_INSTEAD_PROB: number;
  /** The range of the delay until the next gift message of the currency bar, in minutes. */
  readonly FAKE_MESSAGE_TIME_RANGE_0?: number;
  readonly FAKE_MESSAGE_TIME_RANGE_1?: number;
}

declare module '#config/Tables' {
  interface Tables {
    'week_card/args': WeekCardArgs;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Offers a week card; without a type, the cat card. */
    SHOW_WEEK_CARD_POP_VIEW: CardType | undefined;
  }
}

/** What a card pays: at once, each day and in all. */
export function cardAmounts(args: WeekCardArgs, type: CardType) {
  const what = type === 'cat' ? 'COIN' : 'DOGFOOD';
  return {
    immediate: args[`IMMEDIATE_REWARD_${what}`],
    daily: args[`DAY_REWARD_${what}`],
    total: args[`TOTAL_REWARD_${what}`],
  };
}
