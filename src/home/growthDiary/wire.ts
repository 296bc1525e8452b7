/*
 * Adds the diary's requests and its push to the shared network types, so that names, arguments and
 * replies are checked wherever they are used.
 */
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { GIFTPACK_VERSION, GiftpackRecord } from './rules';

declare module '#net/Requests' {
  interface Requests {
    /** `show` is echoed: 1 opens the diary on the packs. */
    'growth_diary/query_growth_diary_data': { args: { show?: number }; reply: DiaryReply };
    'growth_diary/pop_in_home': { args: NoArgs; reply: { pop_in_home: number } };
    'growth_diary/sign_in': {
      args: { giftpack_type: number };
      /**
       * Carries the claimed items and the whole updated record together, so claiming needs no
       * second query.
       */
      reply: { item_list: ItemAmount[]; client_data: DiaryData };
    };
    'growth_diary/set_show_tips': { args: NoArgs; reply: NoArgs };
  }
  interface Pushes {
    /** A pack has been paid for. */
    'growth_diary/update_data': { client_data: DiaryData };
  }
}

export interface DiaryData {
  /**
   * The record sits one level down, under the key '1'.
   */
  growth_giftpack: Record<typeof GIFTPACK_VERSION, GiftpackRecord>;
}

export interface DiaryReply {
  show?: number;
  client_data: DiaryData;
}
