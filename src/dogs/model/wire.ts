/** "1001" to "1010". Tables and some requests give it as a number; both forms name the same kind. */
export type Kind = string | number;

export interface Trait {
  type: string | number;
  level: number;
  /** Its worth according to the server. The client computes that from type and level. */
  value?: number;
}

/** How far an accessory or another development of a dog has come. */
export interface DevelopProgress {
  quality: number;
  fragment_count: number;
}

/** Identifies one of a player's dogs. */
export interface DogKey {
  type: string;
  /** Its number within the kind, from 1. */
  index: number;
}

/** A kennel dog as sent by the server. Times are in seconds. */
export interface PetBreedInfo extends DogKey {
  name: string;
  char: Trait[];
  special_char: number[];
  /** The type of its label trait, which also decides its accessory. */
  tag: string;
  /** Purity: 10000 is 100 %. */
  race_ratio: number;
  /** The grade, 1 to 10; 0 for a puppy. */
  evaluate: number;
  /** Its worth in coins. */
  price: number;
  star: number;
  upgrade_times: number;
  last_upgrade_time: number;
  /** 0 if it has never mated. */
  last_mate_time: number;
  /** 1 if the owner lends it for mating. */
  accept_mate: 0 | 1;
  /** 1 if the player has named it, or if it came with the story. It is the last to make room for another. */
  is_dear?: 1;
  level?: number;
  clothes_id?: number;
  /** Its place on its leaderboard, from 0; -1 if it isn't ranked. */
  rank?: number;
  accessory_quality?: number;
  accessory_fragment_count?: number;
  /** By development kind. */
  dog_develop?: Record<string, DevelopProgress>;
}

/** A dog with its owner. `PlayerPetData` is one. */
export interface OwnedDog {
  ownerId: string;
  breedInfo: PetBreedInfo;
}

/** The dogs of one kind. The coins don't include the income since `last_reward_time`. */
export interface KindOfDogs {
  type: string;
  list: readonly PetBreedInfo[];
  acc_coin_cnt?: number;
  last_reward_time?: number;
}

export interface KennelReply {
  player_id: string;
  pet_list: readonly KindOfDogs[];
  acc_dogfood_cnt?: number;
  last_reward_time?: number;
}
