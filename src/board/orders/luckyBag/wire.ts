import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'lucky_bag/get_info': { args: NoArgs; reply: { item: Claws; leftNum: number; needItem: Claws } };
    'lucky_bag/get_reward': { args: NoArgs; reply: { reward: readonly ItemAmount[] } };
    'lucky_bag/get_list': { args: NoArgs; reply: Recipients };
    /** A rejection carries a `state` too. */
    'lucky_bag/give': { args: { player_id: string; item_id: number }; reply: { state: GiveState } };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** The claws as the chat shows them, by item type. `emo` is the emotion that goes with a gift. */
    'lucky_bag/fudai': Rows<{ image: string; font: string; emo: string; name: string }>;
    /** The day's bags, from 1. Each needs `iNeed` of two kinds of claw. */
    'lucky_bag/fudai_reward': Rows<{ iReward: number; iNeed: number }>;
  }
}

/** Amounts by item type. */
export type Claws = Readonly<Record<string, number>>;

export enum GiveState {
  GIVEN,
  /** The recipient has had enough from this player today. */
  LIMIT_REACHED,
  NO_CLAW,
  /** The response was lost, or the gift was refused with a reason. */
  UNKNOWN,
}

export interface Recipient {
  player_id: string;
  name: string;
  icon: string;
  gender: number;
  month_card_lv: number;
  star: number;
  province: string;
  city: string;
  /** How many more claws they may get from the player today. */
  left_num: number;
}

export interface Recipients {
  /** Suggested players. */
  contact_list: readonly Recipient[];
  /** The players that the player follows. */
  list: readonly Recipient[];
  family_member_list: readonly Recipient[];
}
