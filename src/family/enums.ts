/** Why a family request was refused, and how some of them succeeded. */
export enum FamilyRet {
  OK = 0,
  MISSING_PARAM = 1,
  INVALID_PARAM = 2,
  NOT_ENOUGH_ITEM = 3,
  FAMILY_NAME_INVALID = 4,
  FAMILY_NAME_LEN_INVALID = 5,
  SELF_HAVE_FAMILY = 6,
  SELF_NO_FAMILY = 7,
  NO_AUTHORITY = 8,
  ANNOUNCE_LEN_INVALID = 9,
  ANNOUNCE_INVALID = 10,
  FAMILY_MAX_NUM = 11,
  FAMILY_DISMISS = 12,
  FAMILY_STAR_LOW = 13,
  FAMILY_ALREADY_APPLY = 14,
  FAMILY_REJECT_JOIN = 15,
  FAMILY_APPLY_TIMEOUT = 16,
  FAMILY_APPLY_HAS_FAMILY = 17,
  FAMILY_INVALID_POST_TYPE = 18,
  FAMILY_POST_SELF = 19,
  NOT_FAMILY_MEMBER = 20,
  ALREADY_POST = 21,
  POST_MAX_NUM = 22,
  REMOVE_MEMBER_FAIL = 23,
  FAMILY_MSG_NUM_EXCEED = 24,
  FAMILY_MSG_FREQUENT = 25,
  FAMILY_MSG_LEN_EXCEED = 26,
  FAMILY_MSG_MISSING_PARAM = 27,
  FAMILY_MSG_TYPE_NOT_SUPPORT = 28,
  FAMILY_MSG_INVALID = 29,
  FAMILY_ALREADY_MEMBER = 30,
  /** The welfare rewards have been renewed for a new day. */
  FAMILY_WELFARE_REFRESH = 210,
  SYS_ERR = 500,
  /** The player isn't in the family that the client believes them to be in. */
  FAMILY_ID_NO_YOU = 9999,
}

/** A member's post. The leader and the vice leaders come before `MEMBER`. */
export enum FamilyPost {
  LEADER,
  VICE_LEADER,
  MEMBER,
  /** No post, but the order to expel a member. */
  REMOVE,
}

/** Why the server sends a player's family. */
export enum FamilyOptionType {
  /** It was asked for. */
  COMMON,
  /** The player was expelled. */
  REMOVE,
  /** A member's post has changed. */
  POST,
  /** The player's application was accepted. */
  JOIN,
  /** The family's settings, its members or its rival have changed. */
  CHANGE,
}

/** What a list of families was asked for. */
export enum FamilyListType {
  JOIN_LIST,
  SEARCH_LIST,
}

export enum WelfareStatus {
  /** The family hasn't earned enough today. */
  LOCKED,
  CLAIMABLE,
  CLAIMED,
}

/** The state of the family's battle, as the server reports it. */
export enum FamilyPkStatus {
  PREPARE,
  BATTLE_FIGHTING_JOINED,
  BATTLE_FIGHTING_JOINED_END,
  BATTLE_FIGHTING_NO_JOIN,
  BATTLE_FIGHTING_NO_JOIN_END,
  PEAK_PREPARE,
  PEAK_BATTLE_FIGHTING,
  PEAK_BATTLE_FIGHTING_END,
  PEAK_BATTLE_NO_JOINING,
}

export enum FamilyPkMode {
  NORMAL,
  PEAK,
}
