import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { PetBreedInfo } from '../model/wire';

export interface PackTier {
  goods_id: number;
  /** 0 until it has been bought. */
  state: number;
  pet_type: string;
  /** The dog's grade. */
  valuate: number;
}

/** Empty if no pack is on offer. */
export interface PetGiftPack {
  iID?: number;
  /** In seconds; 0 until the pack has been shown. */
  showed_end_time?: number;
  /** By tier number, from 1. */
  extra?: Record<number, PackTier>;
}

export interface PetGiftPackRow {
  iStateTextID: number;
  cTitle: string;
  /** It is offered once, to a player who has drawn this many paid dogs, for this many hours. */
  iPaidDraws: number;
  iHours: number;
  arrTiers: readonly { iGoodsID: number; iEvaluate: number }[];
}

declare module '#config/Tables' {
  interface Tables {
    'pet_gift_pack/common': Rows<PetGiftPackRow>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'pet_gift_pack/query_pet_gift_pack_info': { args: NoArgs; reply: PetGiftPack };
    /** The first one starts the pack's time on offer. */
    'pet_gift_pack/showed_pet_gift_pack': { args: NoArgs; reply: PetGiftPack };
  }
  interface Pushes {
    'pet_gift_pack/pay_reward': { pet_info: PetBreedInfo };
  }
}
