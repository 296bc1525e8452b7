import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The kinds of the daily competitions, and those of the weekly ones. */
    'open_days/args': {
      OPEN_DAYS_DOG_ORDER: readonly number[];
      OPEN_DAYS_DOG_ORDER_NEW: readonly number[];
      /** What these dogs wear beside the funds. */
      FUND_DOG_CLOTHES: readonly number[];
    };
    /** The rewards of the worth competition, by round. */
    'open_days/reward': Rows<readonly CompetitionReward[]>;
    /** What a title needs, by area and round. */
    'open_days/title_required': Rows<Rows<TitleRequirement>>;
    'open_days/title_fight_reward': readonly TitleFightReward[];

    'growth_fund/growth_fund_star_1': readonly FundRow[];
    'growth_fund/growth_fund_star_2': readonly FundRow[];
    'growth_fund/growth_fund_price_1': readonly FundRow[];
    'growth_fund/growth_fund_price_2': readonly FundRow[];
    'growth_fund/crown_battle_free': readonly PassRow[];
    'growth_fund/crown_battle_cash': readonly PassRow[];

    /** By gift, from "1". */
    'fast_improve/goods': Rows<{ iDiamondCost: number; iRewardID: number }>;
    /** By package, from "1". The last digit of the goods id is the package's number. */
    'market/super_shop_content': Rows<{ iGoodsID: number; cDiscount: string }>;
    /** Extra rewards for buying packages, in order. */
    'package_sale/package_sale_reward': readonly { threshold: number; reward_id: number }[];
  }
}

export interface CompetitionReward {
  /** The first and the last place. */
  cRankingRange: readonly [number, number];
  /** The dog and a second item. */
  iBasicReward: number;
  /** The title, or 0. */
  iExtraReward: number;
}

export interface TitleFightReward extends Omit<CompetitionReward, 'iExtraReward'> {
  /** The titles by round. */
  iExtraReward: readonly number[];
}

export interface TitleRequirement {
  /** A worth, in units of 10,000. */
  iTileRequired: number;
  /** A score in the title contention. */
  iTitleRequired2: number;
}

/** A step of a fund. It needs stars or a dog's worth, in units of 10,000. */
export interface FundRow {
  iStar?: number;
  iPrice?: number;
  iGem: number;
  iGiftTicket?: number;
  iClothesTicket?: number;
  iSecretfood_1?: number;
  iSecretfood_2?: number;
}

/** A step of the crown pass. It brings the first of these that it has: a bubble, tickets, dog food or coins. */
export interface PassRow {
  iCrownLevel: number;
  iCoin: number;
  /** An item type, or "". */
  cBubbleBox: string;
  iGiftTicket: number;
  iPackDogfood: number;
}
