/** The kinds of pet events. None begins like another, since an event's key is its kind followed by a player's id. */
export enum PET_EVENT_TYPE {
  PET_FOSTER = 'foster',
  PET_RED_BAG = 'red_bag',
  PET_RETURN_RED_BAG = 'return_red_bag',
}

export enum FosterAnswer {
  REFUSE,
  AGREE,
}

/** A return gift can only be opened. */
export enum RedBagAnswer {
  OPEN = 1,
  DOUBLE,
  /** Opens it as it was before any theft. */
  ORIGIN,
}
