import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { PetBreedInfo } from '../model/wire';

/** The paid draws made towards the shop's reward. */
export interface DrawProgress {
  cur_progress_cnt?: number;
  total_progress_cnt?: number;
  progress_reward_id?: number;
}

export interface SingleDraw extends DrawProgress {
  pet_info?: PetBreedInfo;
  replace_reward?: ItemAmount[];
  protect_reward?: ItemAmount[];
}

export interface TenDraws extends DrawProgress {
  pets: { pet_info: PetBreedInfo }[];
  protect_reward?: ItemAmount[];
  /** The price of the dogs that were sold to make room. */
  reward?: ItemAmount[];
}

export type ProgressGift = DrawProgress & { reward_list: ItemAmount[] };

export type Counters = DrawProgress & { day_free_cnt?: number; paid_cnt?: number };

declare module '#net/Requests' {
  interface Requests {
    'pet_market/get_free_gift': { args: NoArgs; reply: SingleDraw };
    'pet_market/get_paid_gift': { args: NoArgs; reply: SingleDraw };
    'pet_market/get_multiple_paid_gift': { args: NoArgs; reply: TenDraws };
    'pet_market/get_progress_gift': { args: NoArgs; reply: ProgressGift };
    'pet_market/query_paid_info': { args: NoArgs; reply: Counters };
  }
  interface Pushes {
    /** A dog that was bought for money. */
    'pet_market/get_paid_gift': SingleDraw;
  }
}
