import type { ItemAmount } from '#config/items';
import type { PetInitStatus } from '#player/records/homePet';
import type { PetTouchState } from '#social/model/enums';

declare module '#net/Requests' {
  interface Requests {
    /** Moves the dog's story one state on. With `shared`, a friend's help ends the wait for `SAVE`. */
    'pet/change_init_status': { args: { state: PetInitStatus; shared?: boolean }; reply: InitChange };
    /** With `need_random`, the server picks the name. */
    'pet/change_pet_name': {
      args: { name: string; pet_id: string; need_random: boolean };
      reply: { pet_id: string; name: string };
    };
    /** Pats another player's pet. A refusal has `state` too. */
    'pet_event/touch_head': {
      args: { player_id: string; pet_id: string };
      reply: { reward: ItemAmount[]; state: PetTouchState };
    };
    'pet_feed/get_feeding_info': { args: { pet_id: string }; reply: FeedingInfo };
    'pet_feed/do_feed': {
      args: { pet_id: string; active_id: number; food_list: Portion[] };
      reply: MealResult & { next_theme: number };
    };
  }
}

export interface InitChange {
  status: PetInitStatus;
  pet_data: { petId: string; metTime: number; posID: string };
}

export interface Portion {
  type: number;
  amount: number;
}

export interface MealResult {
  /** What the dog was given; empty until then. */
  meal_info: Portion[];
  meal_ret: number;
  reward: ItemAmount[];
  top_reward: ItemAmount[];
  /** What the dog says. */
  text: string;
}

export interface Meal extends MealResult {
  theme: number;
  /** The foods on offer. `amount` is the most that may be given. */
  food_info: (Portion & { price: number })[];
}

export interface FeedingInfo {
  /** The meal being served, from 1; 0 between meals. */
  active_id: number;
  meal_list: Meal[];
  next_theme: number;
}
