import { GO_AND_EARN_COINS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { MarketGoodType } from '#market/marketTypes';
import { check_show_flash_sale_gift } from '#market/offers/flow';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import type { BetSlot } from '../peak/wire';
import { NOT_ENOUGH_COINS, type Quiz, type QuizDigest, type QuizInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the bets, after the outcome of the last one if the player hasn't seen it. */
    SHOW_PEAK_QUIZ_VIEW: QuizInfo;
    /** Whether there is something to bet on, or news of a bet. */
    UPDATE_QUIZ_DIGEST: QuizDigest;
    /** The player has bet on the player at this place of the bracket. */
    UPDATE_QUIZ: BetSlot;
  }
}

export function queryQuizDigest(): void {
  GameMessageMgr.ask(
    'arena_quiz/get_quiz_digest',
    {},
    (digest) => notify('UPDATE_QUIZ_DIGEST', digest),
    quietly,
  );
}

/** Opens the bets. */
export function openBets(hold: Hold): void {
  GameMessageMgr.ask('arena_quiz/get_quiz_info', {}, (info) => notify('SHOW_PEAK_QUIZ_VIEW', info), { hold });
}

export function placeBet(
  select_player_id: string,
  level: number,
  hold: Hold,
  show: (quiz: Quiz) => void,
): void {
  GameMessageMgr.ask(
    'arena_quiz/select_quiz',
    { select_player_id, level },
    ({ quiz_now, quiz_slot_info }) => {
      show(quiz_now);
      notify('REQ_SYNC_BASIC_INFO');
      notify('UPDATE_QUIZ', quiz_slot_info);
      queryQuizDigest();
    },
    { hold, needReSend: true, onRefused: explain },
  );
}

function explain(refusal: Refusal & { ret_code?: number }): void {
  if (refusal.ret_code !== NOT_ENOUGH_COINS) return showReason(refusal, 'select fail');
  check_show_flash_sale_gift(MarketGoodType.SINGLE_GOLD);
  tip(GO_AND_EARN_COINS, 'not_enough_gold');
}
