/*
 * Runs the tournament page by asking the server for its parts separately and drawing each when its
 * reply comes. The family's status and the leader's hint together decide which boxes are visible,
 * and showStatus is the one place that works this out. The task, the rankings and the celebration
 * have helper classes that draw on this same page. getViewData starts the loading; reload repeats
 * it on a new day, after a resync, when the family is gone and when the countdown ends.
 */
import { getFamilyTournamentRankLevel } from '#config/ranks';
import { getRewardContentByRewardId } from '#config/rewards';
import {
  FAMILY_NOT_IN_TOURNAMENT,
  FAMILY_SCORE_IS,
  FOUNDED_TOO_LATE,
  GIFT_NOT_EARNED,
  JOIN_TO_COMPETE,
  NOT_IN_TOURNAMENT,
  TOURNAMENT_BEGINS_IN,
  TOURNAMENT_ENDS_IN,
  WAIT_FOR_NEXT_TOURNAMENT,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Button, clock } from '#engine';
import { FamilyMgr } from '#family/model/FamilyMgr';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { onClaim, showTrackRow } from '#ui/showRewardTrack';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { renderText } from '#util/text/renderText';
import { LeaderHint, FamilyTournamentStatus as Status } from '../enums';
import { sendReqFamilyTournaGetTargetReward } from '../requests';
import { tournamentMgr } from '../TournamentMgr';
import {
  FAMILY_TOURNAMENT,
  type FamilyCompetitorList,
  type FamilyTargetGift,
  type TaskDoneReply,
} from '../wire';
import { Celebration } from './Celebration';
import { hintText, showLeader } from './leader';
import { Rankings } from './Rankings';
import { TaskBox } from './TaskBox';

/** The thanks for a finished task come once its bar has filled, and the next task appears behind them. */
const [THANKS_DELAY, NEXT_TASK_DELAY] = [500, 1200];

/** The family tournament: the player's task, the gift for the family's score, and both rankings. */
export class FamilyTournamentView extends ui.game.championship.QualifyingUI {
  private readonly countdown = new CountdownRenderer(this.time);
  private readonly rankings = new Rankings(this);
  private readonly task = new TaskBox(this);
  /**
   * Built after the task, because its arguments already read this.task. The celebration calls load
   * when the player dismisses the thanks.
   */
  private readonly celebration = new Celebration(this, this.task.load);
  /**
   * Stays NONE until getViewData reads the day's hint. Any other value holds back the task box and
   * its loading.
   */
  private hint = LeaderHint.NONE;

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView, { throttle: 500 });
    this.btn_dont.onClick(this, () => notify('SHOW_FAMILY_TOURNA_REWARD'), { throttle: 500 });
    this.btnRankContribute.onClick(this, this.showContributions);
    // The button belongs to the reward track, so it is looked up by name and not as a field of the
    // page.
    const claim = this.boxProgress.getChildByName('btnClaim');
    onClaim(claim, () => this.claimTargetGift(claim), GIFT_NOT_EARNED, 'family_target_gift');
    for (const button of [this.btnJoinFamily, this.btnFamily])
      button.onClick(this, this.joinFamily, { throttle: 800 });
    // The hint must be cleared first: showStatus reads it to swap the leader's box for the task
    // box. The task is loaded here because reload skipped it while the hint stood.
    this.btnKnow.onClick(this, () => {
      this.hint = LeaderHint.NONE;
      this.showStatus();
      this.task.load();
      // The hint comes once a day.
      notify('GET_FAMILY_TOURNA_DIGEST');
    });
    // Besides the task's progress, these are the events after which the shown data may be stale.
    // CLOSE_FAMILY_VIEW also comes from the contributors' page when the player goes on to manage
    // members.
    listen(this, {
      DYN_ACHIEVE_CHANGE: (task) => this.task.dealWithDynAchieve(task),
      CLOSE_FAMILY_VIEW: () => this.closeView(),
      RESYNC_PLAYER: this.reload,
      NEW_DAY: this.reload,
      // The player has no family any more.
      HIDE_FAMILY_MAIN_UI: this.reload,
    });
    // Uses the status that the manager holds from before, so the boxes are set before the first
    // reply arrives.
    this.showStatus();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_personal_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_personal_close');
  }

  override destroy(): void {
    // A prize kept by showTaskDone may still be waiting for the thanks to be dismissed. It is
    // shown now so that closing the page doesn't swallow it. If it was shown already, the
    // celebration has dropped it and nothing happens.
    this.celebration.showReward();
    super.destroy();
  }

  /** Loads everything that the page shows. The task waits until the player has read the leader's hint. */
  getViewData(): void {
    // Read before reload, which checks the hint to decide whether the task may load.
    this.hint = tournamentMgr().family_hint_state;
    if (this.hint !== LeaderHint.NONE) this.showHint();
    this.reload();
  }

  /** Loads what changes with the day, the tournament's end or a lost connection. */
  private readonly reload = (): void => {
    // With a hint open, the task is left to btnKnow, which loads it once the hint is dismissed.
    if (this.hint === LeaderHint.NONE) this.task.load();
    this.loadStanding();
    GameMessageMgr.ask(
      'family_tournament/get_prize_pool',
      {},
      ({ prize_pool }) => this.updatePrizePool(prize_pool),
      { ...quietly, page: this },
    );
    // An empty result opens nothing, so asking again on each reload is harmless when no tournament
    // has been settled.
    GameMessageMgr.ask(
      'family_tournament/get_result',
      {},
      ({ result }) => result && notify('SHOW_FAMILY_TOURNA_RESULT', result),
      { ...quietly, page: this },
    );
  };

  /** Celebrates a finished task, and goes on to the next one. */
  showTaskDone(reply: TaskDoneReply): void {
    // Goes first, because keep shows a prize still waiting from an earlier task before it stores
    // the new one.
    this.celebration.keep(reply);
    // Fills the bar, as 1 stands for the whole task. The thanks wait THANKS_DELAY for it.
    this.task.set_task_progress(1, false);
    this.updatePrizePool(reply.current_prize_pool);
    this.loadStanding();
    // Taken from the ranking already on the page, not from the one just requested. Rank 0 leads,
    // so rank 2 counts as behind, while a family without an entry counts as not behind.
    const isBehind = (this.rankings.selfRankData?.rank_data.rank ?? 0) > 0;
    clock.once(THANKS_DELAY, this, () => this.celebration.start(isBehind));
    // Comes 700 ms after the thanks have opened, so the change of task happens behind them.
    clock.once(NEXT_TASK_DELAY, this, () => this.task.renderTaskBox(reply));
  }

  /**
   * The three requests don't depend on each other and may be answered in any order. They are apart
   * from reload because a finished task or a claimed gift changes the standing but not the day's
   * result.
   */
  private loadStanding(): void {
    const options = { page: this };
    GameMessageMgr.ask('family_tournament/get_competitor_list', {}, (list) => this.renderList(list), options);
    GameMessageMgr.ask(
      'family_tournament/get_user_rank',
      {},
      ({ list, me }) => this.rankings.renderUserList(list, me),
      options,
    );
    GameMessageMgr.ask(
      'family_tournament/get_target_progress',
      {},
      (gift) => this.renderTargetGiftProgress(gift),
      options,
    );
  }

  private renderList({
    status,
    end_time,
    next_start_time,
    competitor_list = [],
  }: FamilyCompetitorList): void {
    // Stored in the manager before showStatus runs, which reads it from there. It also outlives
    // this page, for the next opening.
    tournamentMgr().family_tourna_status = status;
    // An end time of 0 means that no tournament is running, and the countdown then leads to the
    // next start. The server's times are in seconds: 1000 becomes 1000000 ms. Either way, reload
    // runs when the time is reached.
    const isRunning = end_time > 0;
    this.timeKind.text = getTextById(isRunning ? TOURNAMENT_ENDS_IN : TOURNAMENT_BEGINS_IN);
    this.countdown.refreshAt((isRunning ? end_time : next_start_time) * 1000, this.reload);
    this.showStatus();
    this.rankings.renderCompetitorList(competitor_list);
    // Read after the rankings have received the new list, so that the division fits the fresh
    // prosperity. A family without an entry has no division, and the picture is hidden.
    const prosperity = this.rankings.selfRankData?.meta_data.prosperity;
    const division = prosperity === undefined ? undefined : getFamilyTournamentRankLevel(prosperity);
    this.titleLeve.visible = division !== undefined;
    if (division) this.titleLeve.skin = ResManager.getResDir(division.cRankNameIcon);
    notify('GET_FAMILY_TOURNA_DIGEST');
  }

  /** Shows the parts that belong to the family's status. */
  private showStatus(): void {
    // TAKES_PART and TOOK_PART show the rankings and the gift, UNKNOWN shows neither these nor the
    // notice, and the other statuses show the notice. A hint replaces the task box only while the
    // tournament runs, so one that is set under another status waits unseen.
    const status = tournamentMgr().family_tourna_status;
    const isRunning = status === Status.TAKES_PART;
    const isIn = isRunning || status === Status.TOOK_PART;
    const hasHint = isRunning && this.hint !== LeaderHint.NONE;
    this.boxTask.visible = isRunning && !hasHint;
    this.boxBegin.visible = hasHint;
    this.boxEnd.visible = status === Status.TOOK_PART;
    this.boxRanks.visible = this.boxProgress.visible = isIn;
    this.btn_dont.visible = this.btnFamily.visible = isIn;
    // Can hide the button but doesn't bring it back: once false, it stays false here even when the
    // family is in.
    this.btnRankContribute.visible &&= isIn;
    this.boxNotjoined.visible = !isIn && status !== Status.UNKNOWN;
    // The yard has no way to the families.
    this.btnJoinFamily.visible =
      status === Status.NO_FAMILY && getRunningScene()?.sceneType !== SceneEnum.PET_BREED_SCENE;
    this.notjoined01.text = getTextById(
      status === Status.NO_FAMILY ? NOT_IN_TOURNAMENT : FAMILY_NOT_IN_TOURNAMENT,
    );
    // NOT_JOINED tells of a family founded too late. MISSED falls through to the advice to wait.
    this.notjoined02.text = getTextById(
      status === Status.NO_FAMILY
        ? JOIN_TO_COMPETE
        : status === Status.NOT_JOINED
          ? FOUNDED_TOO_LATE
          : WAIT_FOR_NEXT_TOURNAMENT,
    );
  }

  private showHint(): void {
    this.textMsg.text = hintText(this.hint);
    showLeader(this.leaderHead, this.leaderStars);
    this.showStatus();
    this.xiaoquzhang1.play();
  }

  private renderTargetGiftProgress(gift: FamilyTargetGift): void {
    const { cur_num: count, max_num: needed, target_reward_id, target_reward_state: state } = gift;
    const title = renderText(getTextById(FAMILY_SCORE_IS), { cnt: makeSplitNumberText(count) });
    const rewards = getRewardContentByRewardId(target_reward_id);
    // The bar stops at its end while the title keeps the true score: 120 of 100 shows as 100 of
    // 100.
    const progress = { count: Math.min(count, needed), needed };
    // Before the gift can be claimed, a tap says what it takes.
    showTrackRow(this.boxProgress, { title, rewards, state }, progress).disabled = false;
  }

  private claimTargetGift(button: Button): void {
    sendReqFamilyTournaGetTargetReward(button, () => {
      notify('PULL_RED_POINT_DATA', FAMILY_TOURNAMENT);
      // The reply may come after the page has closed. The red point is refreshed regardless, but
      // the standing only if there is still a page to draw on.
      if (!this.destroyed) this.loadStanding();
    });
  }

  private updatePrizePool(coins: number): void {
    this.SloganNum.text = makeSplitNumberText(coins);
  }

  private showContributions(): void {
    GameMessageMgr.ask(
      'family_tournament/get_contribution',
      {},
      (reply) => notify('SHOW_FAMILY_TOURNA_CONTRIBUTE', reply),
      { page: this, hold: this.btnRankContribute },
    );
  }

  private joinFamily(): void {
    // Serves both family buttons. This page closes first, so it doesn't stay open along with the
    // family panel.
    this.closeView();
    FamilyMgr.getInstance().openFamilyPanel();
  }
}
