/** A step without a status is neither open nor done. */
export enum GuideTaskStatus {
  START = 1,
  FINISH = 2,
}

/** What ends the finger part of a step. */
export enum GuideHand {
  NONE = 0,
  CLICK = 1,
  PRESS = 2,
}

/** The `state` of the reply to an item guide request. */
export enum ItemGuideState {
  SHOW = 1,
  NOTHING = 2,
}
