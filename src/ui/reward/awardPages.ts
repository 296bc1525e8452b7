import type { Handler, Point } from '#engine';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import type { AwardItem } from './AwardItem';

/** How a gain in coins rises: as a plain word, or as a larger one. */
export enum GetCoinAnimType {
  Normal,
  Crit,
}

/** The rewards of several gifts that were opened at once. */
export interface GiftListPage extends BaseUIView {
  setRewards(rewards: AwardItem[], with_bg: boolean): void;
  setEndCallBack(callback: Handler): void;
}

/** The rewards of a season by place. */
export interface SeasonTablePage extends BaseUIView {
  /** An empty title leaves the page its own. */
  updateView(confName: string, title: string): void;
}

/** One page for all words that rise; it hides between them. */
export interface CoinTextPage extends BaseUIView {
  setAniPos(pos: Point): void;
  playJumpAni(showType: GetCoinAnimType, valueStr: string): void;
}

/** Pages of features that tell of gains: each feature puts its own here when its commands are bound. */
export const awardPages: {
  giftList?: PageClass<GiftListPage>;
  seasonTable?: PageClass<SeasonTablePage>;
  coinText?: PageClass<CoinTextPage>;
} = {};
