import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { FightPlayer } from '../battle/wire';
import type { BetSlot } from '../peak/wire';
import type { QuizState } from './enums';

declare module '#config/Tables' {
  interface Tables {
    /** By the number of players that are left in the championship. */
    'pet_arena/peak_arena_quiz': Readonly<Record<number, QuizRow | undefined>>;
    'pet_arena/quiz_args': {
      /** The coins that each level of a bet adds. */
      PEAK_ARENA_QUIZ_BASE_AMOUNT: number;
    };
  }
}

export interface QuizRow {
  iMaxLevel: number;
}

/** The `ret_code` of a refusal for want of coins. */
export const NOT_ENOUGH_COINS = 9;

export interface QuizPlayer extends FightPlayer {
  /** The player's share of the bets, from 0 to 1. */
  support_ratio: number;
}

/** The match that players can bet on. Times are in server seconds. */
export interface Quiz {
  state: QuizState;
  /** How many players were left when its stage began. */
  top_num: number;
  /** When bets close. Once the player has bet, when the match is decided. */
  quiz_end_time: number;
  next_quiz_time: number;
  /** Empty until the player has bet. */
  bet_player_id: string;
  /** Both players are missing while there is no match to bet on. */
  left_player_info?: QuizPlayer;
  right_player_info?: QuizPlayer;
  /** The stake, once the player has bet. */
  reward_list: ItemAmount[];
}

/** A bet whose match is over. */
export interface PastBet {
  left_player_info: FightPlayer;
  right_player_info: FightPlayer;
  bet_player_id: string;
  top_num: number;
  win: boolean;
  /** The stake. The player has got it back twice if they were right. */
  reward_list: ItemAmount[];
  /** Empty once the match can no longer be watched. */
  record_id: string;
}

export interface QuizInfo {
  quiz_now: Quiz;
  /** The newest first. */
  quiz_history: PastBet[];
  /** The outcome that the player hasn't been told yet. */
  quiz_result?: PastBet;
}

export interface QuizDigest {
  /** 1 while the player can bet, or look at their bets. */
  open: 0 | 1;
  /** 1 for a match to bet on or an outcome that the player hasn't seen. */
  red_point: 0 | 1;
}

declare module '#net/Requests' {
  interface Requests {
    'arena_quiz/get_quiz_info': { args: NoArgs; reply: QuizInfo };
    'arena_quiz/get_quiz_digest': { args: NoArgs; reply: QuizDigest };
    'arena_quiz/select_quiz': {
      args: { select_player_id: string; level: number };
      reply: { quiz_now: Quiz; quiz_slot_info: BetSlot };
    };
  }
}
