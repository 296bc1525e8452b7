import type { ItemAmount } from '#config/items';

declare module '#net/Requests' {
  interface Requests {
    'social/share_gift': { args: { player_id: string }; reply: { self_gold: number; other_gold: number } };
    'social/damage_other': { args: { player_id: string }; reply: Damage };
    'social/super_damage_other': {
      args: { player_id: string };
      reply: Damage & { super_reward_list: readonly ItemAmount[] };
    };
    /** Guesses the name of a player's dog. */
    'social/guess_dog': { args: { player_id: string; dog_name: string }; reply: GuessResult };
  }
}

declare module '#player/requests/items' {
  /** The extra reply fields when an event item is used. */
  interface ItemUse extends Partial<Targets>, Partial<DogGuess> {}
}

/** Someone to give a gift to, or to trick. */
export interface Candidate {
  player_id: string;
  name: string;
  icon: string;
  /** How often this candidate did it to the player, and the player to them. */
  cnt: number;
  to_cnt: number;
  gender: number;
  star: number;
  month_card_lv: number;
  is_family_member: 0 | 1;
  family_id: string;
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
  /** Marks the partner of the player's fate link in a list for gifts. */
  is_link_player_id?: 0 | 1;
}

/** The top-ranked player, whom a super trick can target. */
export interface FirstRanked {
  first_rank_id: string;
  first_rank_name: string;
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
  gender: number;
  month_card_lv: number;
}

interface Targets extends FirstRanked {
  share_list: readonly Candidate[];
  damage_list: readonly Candidate[];
  follow_list: readonly Candidate[];
  family_member_list: readonly Candidate[];
}

/** A dog whose name is to be guessed. */
export interface DogGuess {
  dog_names: readonly string[];
  dog_owner_info: Pick<Candidate, 'player_id' | 'name' | 'icon' | 'star' | 'gender' | 'month_card_lv'> &
    Pick<Candidate, 'avatar' | 'avatar_ext_param'>;
  right_max_gold: number;
}

export interface GuessResult {
  right: 0 | 1;
  right_gold: number;
  wrong_gold: number;
  right_name: string;
}

export interface Damage {
  damage_furnish_cnt: number;
  damage_get_gold: number;
  damage_lose_gold: number;
  damage_lose_sugar: number;
  left_sugar_cnt: number;
}
