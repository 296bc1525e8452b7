import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';

/** The pages in display order. Each has a table that lists its gift bags, and the name of its tab's icon. */
export const PAGES = {
  order: ['102', '103', '104', '101', '105'],
  101: { table: 'fast_improve/dog_price_decide', icon: 'dog' },
  102: { table: 'fast_improve/fit_up_progress_decide', icon: 'furniture' },
  103: { table: 'fast_improve/level_price_decide', icon: 'bone' },
  104: { table: 'fast_improve/dog_price_decide', icon: 'dog' },
  105: { table: 'newmarket/turntable_decide', icon: 'clothes' },
} as const;
export type PageType = (typeof PAGES.order)[number];

/** A page ends early once this many of its gifts are bought. */
export const GIFTS_PER_PAGE = 3;

/** A gift's content columns in display order, each with its row of `global/res` and its item. */
export const GIFT_CONTENTS = [
  ['iPackMoves', '体力', T.STRENGTH],
  ['iPackDogfood', '狗粮', T.DOG_FOOD],
  ['iGold', '金币', T.COIN],
  ['iFurnitureTicket', '家具卷', T.FURNITURE_TICKET],
  ['iDogTicket', '十连减免券', T.COMMON_PET_TICKET],
  ['iWhiteBone', '白色骨头', T.WHITE_BONE_SS],
  ['iYellowBone', '黄色骨头', T.YELLOW_BONE_SSS],
  ['iColorfulBone', '七彩骨头', T.COLOR_BONE_SSSS],
  ['iGoldBone', '黄金骨头', T.GOLD_BONE_SSSSS],
  ['iSecretDogfood1', '神秘狗粮普通', T.NormalDogFood],
  ['iSecretDogfood2', '神秘狗粮珍贵', T.PreciousDogFood],
  ['iTurntableTicket', '服装转盘券', T.PET_CLOTHES_TICKET],
] as const;

export interface PopoutGift extends Partial<Record<(typeof GIFT_CONTENTS)[number][0], number>> {
  /** In diamonds. */
  cPrice: string;
  cPackGoldCoinShow?: string;
}

/** What opened a page. */
export interface PopoutCause {
  pet_price?: number;
  sub_task_id?: number;
  item_type?: number;
}

export interface PopoutPage extends PopoutCause {
  type: PageType;
  /** In server seconds. */
  start_date: number;
  /** Which of the page's gift bags is on offer. */
  gift_index: number;
  /** The positions of the gifts that have been bought. */
  buy_record: number[];
}

export type PopoutPages = { [T in PageType]?: PopoutPage };

type Decide = Rows<{
  iGiftArray: readonly number[];
  iText: number;
  /** For each bag, the dog price or the finished area that opens it. */
  iLevelArray?: readonly number[];
}>;

declare module '#config/Tables' {
  interface Tables {
    'fast_improve/dog_price_decide': Decide;
    'fast_improve/fit_up_progress_decide': Decide;
    'fast_improve/level_price_decide': Decide;
    'newmarket/turntable_decide': Decide;
    'newmarket/fit_up_area': Rows<{ iRegionDesc: number }>;
    'newmarket/turntable_items': Rows<{ iCallOut: string }>;
    'popout_market/gift_bag': Rows<{ cContent: readonly number[] }>;
    'popout_market/item_market': Rows<PopoutGift>;
    'global/res': Rows<{ cResource: string }>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'popout_market/info': { args: NoArgs; reply: PopoutPages };
    'popout_market/buy_gift': {
      args: { user_id: string; type: PageType; buy_index: number };
      reply: { type: PageType; buy_record: number[]; reward_list: ItemAmount[] };
    };
  }
  interface Pushes {
    /** A page has opened. */
    'popout_market/opened': PopoutPages;
  }
}
