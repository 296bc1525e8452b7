/** The states of a board. */
export enum GameUIStatus {
  /** Waits for a turn to be started. */
  WAITTING_START,
  /** A knife is ready to be thrown. */
  IDLE,
  /** The next knife slides into place. */
  PRE_NEW_KNIFE,
  /** The board has requested the turn. */
  PREPARE_NEW_TURN,
  /** The wheel and its items are being built. */
  GAME_TURN_START,
  /** The wheel bursts and the turn is committed. */
  GAME_TURN_END,
  /** A big reward is being shown. Treated like the end of the turn. */
  SHOW_BIG_AWARD,
}

/** What a thrown knife has hit. These values are sent to the server. */
export enum KnifeHitType {
  /** It sticks in the wheel. */
  NORMAL,
  BOMB,
  /** Crowns or fruit on the rim. */
  AWARD,
  /** It bounced off a knife stuck in the wheel. */
  KNIFE,
}

/** The kind of hit that a score text is for. */
export enum KnifeHitScoreType {
  NORMAL,
  BOMB,
  AWARD,
  KNIFE,
  COMBO,
}

/** What is put onto a wheel when it is built. */
export enum TurntableItemType {
  BOMB = 1,
  /** A crown or a fruit on the rim. */
  AWARD,
  /** A stuck knife. */
  KNIFE,
}

/** The kinds of rim items. A fruit's value is its key in the fruit table. */
export enum ShootItemType {
  CROWN,
  FRUIT1,
  FRUIT2,
  FRUIT3,
  FRUIT4,
  FRUIT5,
  FRUIT6,
}

/** The game modes that have a board. */
export enum WANFA {
  MAINGAME = 'MAINGAME',
  CROWN = 'CROWN',
  NEW_CROWN = 'NEW_CROWN',
}
