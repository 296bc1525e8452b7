import type { Handler, Node, Point } from '#engine';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import type { AwardItem } from './AwardItem';

/** The style of rising coin text: normal or large. */
export enum GetCoinAnimType {
  Normal,
  Crit,
}

/** The rewards of several gifts that were opened at once. */
export interface GiftListPage extends BaseUIView {
  setRewards(rewards: AwardItem[], with_bg: boolean): void;
  setEndCallBack(callback: Handler): void;
}

/** A season's rewards by rank. */
export interface SeasonTablePage extends BaseUIView {
  /** An empty title keeps the page's default. */
  updateView(confName: string, title: string): void;
}

/** A single page reused for all rising texts. It is hidden in between. */
export interface CoinTextPage extends BaseUIView {
  setAniPos(pos: Point): void;
  playJumpAni(showType: GetCoinAnimType, valueStr: string): void;
}

/** A dog as a reward: its kind, grade, traits, main trait and worth. */
export interface RewardDog {
  type: string | number;
  evaluate: number;
  char: readonly { type: string | number; level: number }[];
  tag: string | number;
  price: number;
}

/** Reward pages supplied by features. Each feature registers its page when its commands are bound. */
export const awardPages: {
  giftList?: PageClass<GiftListPage>;
  seasonTable?: PageClass<SeasonTablePage>;
  coinText?: PageClass<CoinTextPage>;
  /** The worth and the traits on a dog's card. */
  dogFacts?: new (
    dog: RewardDog,
  ) => Node;
} = {};
