/*
 * Keeps the fate link box in step with the server. Two responses feed it: one carries the state
 * and the start of the search, the other the task with both players' progress. Both first set what
 * is visible and then start the countdown that fits the state. When that runs out, both requests
 * are sent again, and their responses pass through the same methods.
 */
import { FateLinkState, FateLinkTaskViewType } from '#activity/fateLink/enums';
import type { FateLinkProgress, FateLinkStateInfo, FateLinkTaskInfo } from '#activity/fateLink/wire';
import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Label } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { CreateOrUpdateRectMask } from '#util/display/masks';
import { showMinuteTimeBySecond } from '#util/time/durations';

const { NoTask, Matching, ProcessingTask, FinishedTask } = FateLinkState;

/** The HUD's box for the player's fate link: the search for a partner, and then the progress of both. */
export class FateLinkBox {
  private readonly countdown: CountdownRenderer<Label>;

  constructor(private readonly page: ui.game.main.Turntable1UI) {
    this.countdown = new CountdownRenderer(page.linkTime);
    const open = () => notify('SHOW_FATE_LINK_TASK_VIEW', { viewType: FateLinkTaskViewType.ProcessTask });
    page.boxLink.getChildByName('btnLink').onClick(page, open, { throttle: 1000 });
    listen(page, {
      REQ_FATE_LINK_STATE_RET: (info) => this.updateBoxFateLinkState(info),
      REQ_FATE_LINK_TASK_INFO_RET: (task) => this.updateBoxFateLinkTaskInfo(task),
    });
  }

  /**
   * `NoTask` hides the box. `Matching` shows the search and a timer, `ProcessingTask` the progress
   * and a timer, and `FinishedTask` the progress alone. The box takes clicks only when there is a
   * task to open.
   */
  private updateBoxFateLinkVisible(state: FateLinkState): void {
    const { boxLink, linkProgress, linkSearch, timeBG, wifi } = this.page;
    const hasTask = state === ProcessingTask || state === FinishedTask;
    const isTimed = state === Matching || state === ProcessingTask;
    boxLink.visible = state !== NoTask;
    boxLink.mouseEnabled = linkProgress.visible = hasTask;
    timeBG.visible = isTimed;
    linkSearch.visible = state === Matching;
    // The search animation loops, and a repeated `Matching` response leaves it running instead of
    // starting it over.
    if (state !== Matching) wifi.reset();
    else if (!wifi.isPlaying) wifi.play(0, true);
    // Without this, an old deadline would still trigger requests in a state that has none.
    if (!isTimed) this.countdown.stop();
  }

  private updateBoxFateLinkState({ state, find_teammate_start_time: start }: FateLinkStateInfo): void {
    this.updateBoxFateLinkVisible(state);
    // Times are in seconds. A search begun at 1000 with the default of 60 runs until 1060, which
    // `countDownTo` turns into 1,060,000 ms.
    if (state === Matching && start) this.countDownTo(start + ConstVal('FATE_LINK_SEARCH_TIME', 60));
  }

  private updateBoxFateLinkTaskInfo({ state, end_time, send_info, receive_info }: FateLinkTaskInfo): void {
    this.updateBoxFateLinkVisible(state);
    if (state === ProcessingTask && end_time) this.countDownTo(end_time);
    const isSender = send_info?.player_info.player_id === PlayerProxy.getCurPlayerProxy().userId;
    // A finished task counts as full for both players, whatever the counts say. Otherwise 3 of 4
    // gives 0.75, and a player without data gets 0.
    const shareOf = (one?: FateLinkProgress) =>
      state === FinishedTask ? 1 : one ? one.finished_cnt / one.total_task_cnt : 0;
    const { left02, right02 } = this.page;
    // The player's own share is on the right and the partner's on the left, whichever of them sent
    // the link.
    CreateOrUpdateRectMask(right02, shareOf(isSender ? send_info : receive_info));
    CreateOrUpdateRectMask(left02, shareOf(isSender ? receive_info : send_info));
  }

  /** At the deadline it requests the new state, with growing pauses if that hasn't changed yet. */
  private countDownTo(seconds: number): void {
    this.countdown.refreshAt(seconds * 1000, refresh, (label, ms) => {
      if (label) label.text = showMinuteTimeBySecond(Math.floor(ms / 1000));
    });
  }
}

/** A check on entering the level board, which waits for neither response. */
export function checkFateLink(end: () => void): void {
  notify('REQ_FATE_LINK_STATE');
  notify('REQ_FATE_LINK_TASK_INFO');
  end();
}

/**
 * Both are requested because either response can move the box to its next state.
 */
function refresh(): void {
  notify('REQ_FATE_LINK_TASK_INFO');
  notify('REQ_FATE_LINK_STATE');
}
