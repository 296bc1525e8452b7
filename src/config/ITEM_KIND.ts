/** How an item is stored and counted. */
export enum ITEM_KIND {
  KIND_PROP = 1,
  KIND_SIMPLE_ITEM = 2,
  KIND_SCORE = 3,
  /** Each one has attributes of its own, and its own entry in the bag. */
  KIND_ATTR_ITEM = 4,
}

/** What an item belongs to. */
export enum ITEM_CATEGORY {
  CATEGORY_NONE = 0,
  CATEGORY_FRUIT = 1,
  CATEGORY_DONUT = 2,
  /** Cosmetics: avatar frames, titles and chat bubbles. */
  CATEGORY_AVATAR = 3,
  CATEGORY_TITLE = 4,
  CATEGORY_BUBBLE = 5,
}
