import type { ItemAmount } from '#config/items';
import type { AreaPhotos, CondState, RewardState, TravelStatus } from './rules';

type OfPets = { player_id: string; pet_id: string[] };
type OfTravel = { pet_id: string; travel_id: number };

declare module '#net/Requests' {
  interface Requests {
    'pet_travel/query_travel_info': { args: OfPets; reply: { arrPet: PetTravel[] } };
    'pet_travel/get_travel_history': { args: OfPets; reply: { arrPet: TravelAlbum[] } };
    'pet_travel/handup_cond': { args: OfTravel & { cond_id: number }; reply: TravelCondReply };
    'pet_travel/start_travel': { args: OfTravel; reply: TravelStart };
    /** The next query brings a new travel. */
    'pet_travel/get_travel_reward': {
      args: OfTravel;
      reply: TravelRewardReply & { reward_list: ItemAmount[] };
    };

    'pet_travel/query_area_travel_info': {
      args: OfPets;
      reply: { player_id: string; remain_acc_cnt: number; arrPet: AreaTravel[] };
    };
    'pet_travel/get_area_travel_history': { args: OfPets; reply: { arrPet: AreaAlbum[] } };
    'pet_travel/start_area_travel': { args: OfTravel & { area_id: string }; reply: object };
    /** `pet_id` is a list of one. */
    'pet_travel/get_area_travel_reward': {
      args: { pet_id: string[]; travel_id: number };
      reply: { reward_list: ItemAmount[] };
    };
  }
}

/** What both kinds of travel have. */
export interface Travel extends OfTravel {
  status: TravelStatus;
  /** Server seconds. */
  start_time: number;
  end_time: number;
  place_id: number;
  /** The number of earlier travels. */
  travel_cnt: number;
}

/** A pet's own current travel. */
export interface PetTravel extends Travel {
  reward_state: RewardState;
  /** Set by the client: the reward has been taken, and the photo waits to be seen. */
  needSee?: boolean;
  arrCond: { cond_id: number; state: CondState }[];
  text_id: number;
}

export type TravelPhoto = Pick<PetTravel, 'travel_id' | 'place_id' | 'text_id' | 'end_time'>;

export interface TravelAlbum {
  pet_id: string;
  travel_list: TravelPhoto[];
}

export type TravelStart = Omit<Travel, 'place_id' | 'travel_cnt'>;

export interface TravelCondReply extends OfTravel {
  cond_id: number;
  state: CondState;
  /** Anything but 0 means that the purchase was not charged as expected. */
  ret_code?: number;
}

export interface TravelRewardReply {
  pet_id: string;
  old_travel_id: number;
}

/** While the pet is at home, the place and times are those of its last travel. */
export interface AreaTravel extends Travel {
  rewards: ItemAmount[];
}

export interface AreaAlbum {
  pet_id: string;
  travel_list: AreaPhotos;
}
