import { GameLanguage } from '#config/GameLanguage';
import {
  BET_RULES,
  BETS_CLOSE_IN,
  MATCH_DECIDING,
  MATCH_STARTS_IN,
  NEXT_BET_IN,
  NEXT_BET_SOON,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Label } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { ShowMsg } from '#ui/message/ShowMsg';
import * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { drawPastBet } from './drawPastBet';
import { QuizState } from './enums';
import { QuizMatch } from './QuizMatch';
import { queryQuizDigest } from './requests';
import { stageName } from './stageName';
import type { PastBet, Quiz, QuizInfo } from './wire';

/** Bets on the stage's match of the peak championship, and the player's earlier ones. */
export class PeakArenaQuizView extends ui.game.dogBattle.RankQuizPeakUI {
  private readonly match = new QuizMatch(this, (quiz) => this.showMatch(quiz));
  private readonly countdown = new CountdownRenderer(this);
  private state: QuizState | undefined;
  private readonly past = this.historyList.onRender(this, (row, bet: PastBet) => drawPastBet(row, bet));

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tab_quiz.onClick(this, () => this.changeBoxMainTab(true));
    this.tab_history.onClick(this, () => this.changeBoxMainTab(false));
    this.quizbtnInfo.onClick(this, () => ShowMsg(getTextById(BET_RULES)));
    // A bet may have been placed although its reply was lost.
    listen(this, { RESYNC_PLAYER: this.reload });
  }

  /** Turns to the match when bets open, and to the earlier ones when they close. */
  updateView({ quiz_now, quiz_history }: QuizInfo): void {
    const { state, top_num, next_quiz_time } = quiz_now;
    const isOpen = state === QuizState.OPEN;
    this.past.array = quiz_history;
    this.boxNothing.visible = quiz_history.length === 0;
    this.quizMain.visible = this.boxDeadline.visible = isOpen;
    this.quizNothing.visible = !isOpen;
    this.labStage.text = stageName(top_num);
    if (isOpen) this.showMatch(quiz_now);
    else this.countDown(this.nothingStr, next_quiz_time, NEXT_BET_SOON, NEXT_BET_IN);
    if (state !== this.state) this.changeBoxMainTab(isOpen);
    this.state = state;
  }

  override closeComplete(): void {
    queryQuizDigest();
    super.closeComplete();
  }

  private changeBoxMainTab(isQuiz: boolean): void {
    this.tab_quiz.selected = this.boxQuiz.visible = isQuiz;
    this.tab_history.selected = this.boxHistory.visible = !isQuiz;
  }

  private showMatch(quiz: Quiz): void {
    this.match.show(quiz);
    this.labDeadline.text = getTextById(quiz.bet_player_id ? MATCH_STARTS_IN : BETS_CLOSE_IN);
    this.countDown(this.LeftTimeLabel, quiz.quiz_end_time, MATCH_DECIDING);
  }

  /** At the end, the page loads what comes next. */
  private countDown(
    label: Label,
    end: number,
    over: typeof MATCH_DECIDING | typeof NEXT_BET_SOON,
    before?: typeof NEXT_BET_IN,
  ): void {
    const prefix = before ? GameLanguage.getTextById(before) : '';
    this.countdown.refreshAt(end * 1000, this.reload, (_, ms) => {
      label.text = ms > 0 ? prefix + showTimeBySecond(Math.ceil(ms / 1000)) : getTextById(over);
    });
  }

  /** A bet may have been decided meanwhile. The server reports that once, so it is shown even if the page has closed. */
  private readonly reload = (): void => {
    const show = (info: QuizInfo) => {
      if (info.quiz_result || !this.destroyed) notify('SHOW_PEAK_QUIZ_VIEW', info);
    };
    GameMessageMgr.ask('arena_quiz/get_quiz_info', {}, show, quietly);
  };
}
