import type { Rows } from '#config/Tables';
import type { ParsedContent } from '#ui/rule/renderParsedContent';

declare module '#config/Tables' {
  interface Tables {
    /** The little activities, by id. */
    'activity/activity_info': Rows<ActivityInfo>;
    /** The rules of the activities, by `iExplainID`. */
    'activity/activity_explain': Rows<{ cParseContent: readonly ParsedContent[] }>;
    /** What each activity's shop sells, by activity id. */
    'activity_market/market_layout': Rows<ActivityShop>;
    /** The goods that may pop up when a player of the activity runs short, by activity id: "a|b,c". */
    'activity_market/market_pop': Rows<{ cPopingID: string }>;
    /** What the places of each activity's ranking win, by activity id, the best places first. */
    'activity/rank_reward': Rows<readonly { iLastPlace: number; iRewardID: number }[]>;
  }
}

export interface ActivityInfo {
  cName: string;
  /** The stars from which it is open. */
  iMinStar: number;
  /** Its picture in the list. */
  cBanner: string;
  /** The animal that presents its goods in pop-ups. */
  cHost: string;
  iExplainID: number;
  /** 1 shows the button on the control bar. */
  iExplainOpen: 0 | 1;
  iMsgOpen: 0 | 1;
  iRankOpen: 0 | 1;
  iMarketOpen: 0 | 1;
}

export interface ActivityShop {
  /** The shop's title. */
  cDesc: string;
  /** "a|b,c": the cash and diamond variants of one offer, which share a limit, then single goods. */
  cShopGoodsID: string;
}
