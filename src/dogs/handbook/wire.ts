import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { RuleDescription } from '#ui/rule/RuleDescView';

/** The grades that the handbook collects. */
export const HANDBOOK_GRADES = [6, 7, 8, 9, 10] as const;

export interface HandbookEntry {
  /** 1 until its reward has been claimed. */
  is_black: 0 | 1;
  obtain_time: number;
}

/** By grade, then by kind. */
export type HandbookPets = Record<string, Record<string, HandbookEntry>>;

/** The pack on offer; `gift_id` is 0 if there is none. `end_time` is in seconds. */
export interface RecommendedPack {
  gift_id: number;
  end_time: number;
}

declare module '#config/Tables' {
  interface Tables {
    /** By grade, then by kind: the reward for the entry, and the pack that is offered after it. */
    'pet_handbook/pet': Rows<Rows<{ iRewardID: number; iGiftID: number }>>;
    /** The player chooses `iItemCnt` of the items in `iItemID`, which is written "a|b|c". */
    'pet_handbook/gift': Rows<{ iGoodsID: number; iItemCnt: number; iItemID: string }>;
    'pet_handbook/op_item': Rows<{ iItemType: number; iItemAmount: number }>;
    'pet_handbook/handbook_explain': Rows<RuleDescription>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'pet_handbook/query_pet_handbook_info': { args: NoArgs; reply: { handbook_pet: HandbookPets } };
    /** `guided` is 1 if this claim has completed the handbook's guide. */
    'pet_handbook/get_unlock_reward': {
      args: { evaluate: string; pet_type: string; handbook_type: string };
      reply: { reward_list: ItemAmount[]; guided: number };
    };
    'pet_handbook/get_recommend_giftpack_info': { args: NoArgs; reply: RecommendedPack };
  }
  interface Pushes {
    'pet_handbook/pet_handbook_pay_reward': { reward_list: ItemAmount[] };
  }
}
