/*
 * Types the two requests that collect idle income; `reward_time`, in seconds, is where the next
 * accumulation starts.
 */
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

export interface Earnings {
  reward: ItemAmount[];
  reward_time: number;
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet/get_coin_reward': { args: { type: string }; reply: Earnings };
    'breed_pet/get_dogfood_reward': { args: NoArgs; reply: Earnings };
  }
}
