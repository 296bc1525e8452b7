/** The states of a board. */
export enum GameUIStatus {
  /** Waits for a turn to be started. */
  WAITTING_START,
  /** A knife is ready to be thrown. */
  IDLE,
  /** The next knife slides into place. */
  PRE_NEW_KNIFE,
  /** The board has asked for the turn. */
  PREPARE_NEW_TURN,
  /** The wheel and what sits on it are being built. */
  GAME_TURN_START,
  /** The wheel bursts and the turn is committed. */
  GAME_TURN_END,
  /** A great reward is on show: as good as the end of the turn. */
  SHOW_BIG_AWARD,
}

/** What a thrown knife has hit. The server knows these numbers. */
export enum KnifeHitType {
  /** It sticks in the wheel. */
  NORMAL,
  BOMB,
  /** Crowns or fruit on the rim. */
  AWARD,
  /** A knife that sticks in the wheel: it has bounced off. */
  KNIFE,
}

/** What a word over the wheel tells of. */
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
  /** A knife that sticks. */
  KNIFE,
}

/** What sits on the rim. The numbers of fruits are the keys of their table. */
export enum ShootItemType {
  CROWN,
  FRUIT1,
  FRUIT2,
  FRUIT3,
  FRUIT4,
  FRUIT5,
  FRUIT6,
}

/** The ways to play that have a board. */
export enum WANFA {
  MAINGAME = 'MAINGAME',
  CROWN = 'CROWN',
  NEW_CROWN = 'NEW_CROWN',
}
