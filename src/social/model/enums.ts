/** The kinds of chat message. A kind has the same value in the world, family and private chats. */
export enum SocialMessageType {
  TEXT = 1,
  /** A home pet offered for pats, or one of its emotions. */
  DAUT_PET,
  PET_SHOWOFF,
  SHARE,
  PET_MATING,
  REWARD,
  /** A rare dog that came out of a dog bag. */
  PET_BOX_MSG,
  FAMILY_RECRUIT,
  FAMILY_SYS,
  FAMILY_LIVENESS_REWARD_SHOWOFF,
  RENDER_MSG,
}

/** The kinds of message in the channel `sys`. */
export enum MsgType {
  share_redpack = 'share_redpack',
  damage_money = 'damage_money',
  damage_furniture = 'damage_furniture',
  damege_sugar = 'damage_sugar',
  null_redpack = 'null_redpack',
  bottle_msg = 'bottle_msg',
  buchang_mail = 'buchang_mail',
  guess_dog_deduct_money = 'guess_dog_deduct_gold',
  return_redpack = 'return_redpack',
  touched_by_other = 'touched_by_other',
}

/** What a player can request from the world chat, in words that the server supplies. */
export type SysTextMsgType = 'lucky_bag' | 'puzzle_fragment';

/** Whose private messages a player accepts. */
export enum AcceptType {
  EVERYONE,
  FOLLOWED,
  NOBODY,
}

export enum RewardState {
  OPEN,
  WITHDRAWN,
  CLAIMED,
}

/** The state of a request to borrow a dog, and of its answer. */
export enum LoanState {
  WAITING = -1,
  REFUSED,
  GRANTED,
  /** The loan has been used, or has run out. */
  LAPSED,
}

export enum PetTouchState {
  READY,
  /** The player has used up today's pats. */
  NO_PATS_LEFT,
  PATTED,
}

export enum HubTab {
  TAB_SELECT_WORLD_CHAT,
  TAB_SELECT_CHAT,
  TAB_SELEECT_CONCERN,
  TAB_SELECT_UNION,
}
