/*
 * Shows the star tournament page from a server reply and keeps that reply as the page's state.
 * `renderView` stores it, starts the countdown and draws the ranking, the player's own row, the
 * gift track and the bottom button. Later events (the countdown's end, a claimed gift, a claimed
 * final reward) change the stored states in place and redraw just the parts concerned, without
 * fetching the list again. A resync does ask for a new list. `renderCell` fills both the list's
 * cells and the own row, so the two can't drift apart.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getRewardContentByRewardId } from '#config/rewards';
import {
  CLAIM_FINAL_REWARD,
  EARN_NEW_STARS,
  FINAL_REWARD_CLAIMED,
  GO_AND_EARN_STARS,
  type TextId,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { clock, Handler, type Node } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { showRankedRow } from '#ui/showRankedRow';
import { showTrackRow } from '#ui/showRewardTrack';
import {
  sendReqStarTournaCompetitorList,
  sendReqStarTournaGetFinalReward,
  sendReqStarTournaGetTargetReward,
} from '../requests';
import { STAR_TOURNAMENT, type StarCompetitor, type StarCompetitorList } from '../wire';

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;
const SCROLL_MS = 300;

/** The star tournament: everybody's place, the gift for new stars, and the reward at the end. */
export class TournamentView extends ui.game.championship.ChampionshipUI {
  private showData: StarCompetitorList | null = null;
  private readonly countdown = new CountdownRenderer(this.time);
  private readonly rows = this.CompetitorList.onRender(this, renderCell);

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
    this.btnGetStar.onClick(this, this.goAndEarnStars, { throttle: 500 });
    this.btnGetFinalReward.onClick(this, this.onClickGetFinalReward, { throttle: 500 });
    this.boxProgress.getChildByName('btnClaim').onClick(this, this.claimTargetGift);
    this.MyCell.onClick(this, () => this.rows.scrollTo(this.own?.rank_data.rank ?? 0, SCROLL_MS));
    listen(this, { RESYNC_PLAYER: () => sendReqStarTournaCompetitorList({ page: this }) });
  }

  renderView(data: StarCompetitorList): void {
    // Has to be stored before `own` is read below, because that getter searches `showData`.
    this.showData = data;
    // `count_down` is a remaining time, not a moment: 90 becomes an end 90,000 after `Now()`.
    const end = Now() + data.count_down * 1000;
    this.countdown.resetAndStart(end, null, 1000, Handler.once(this, this.finish));
    this.rows.array = data.competitor_list;
    this.rows.scrollTo(0);
    const { own } = this;
    this.MyCell.visible = own !== undefined;
    if (own) renderCell(this.MyCell, own);
    this.showTargetGiftProgress(data);
    this.ShowButtomReward(data);
    notify('GET_STAR_TOURNA_DIGEST');
  }

  private get own(): StarCompetitor | undefined {
    return this.showData?.competitor_list.find(({ meta_data }) => meta_data.player_id === playerId());
  }

  /** At the end, whoever has earned a reward can claim it at once. The gift for new stars has gone out by mail. */
  private finish(): void {
    const data = this.showData!;
    // A state that has already been settled stays as it is, so the countdown can't offer a claimed
    // reward again.
    if (data.tournament_reward_state !== NOT_REACHED) return;
    // Without a `reward_id`, or without an own entry in the list, the state goes straight to
    // `CLAIMED`, and the button then just closes the page.
    data.tournament_reward_state = this.own?.reward_id ? READY : CLAIMED;
    if (data.target_reward_state === READY) data.target_reward_state = CLAIMED;
    this.ShowButtomReward(data);
    this.showTargetGiftProgress(data);
  }

  private showTargetGiftProgress(data: StarCompetitorList): void {
    const gift = {
      title: getTextById(EARN_NEW_STARS),
      rewards: getRewardContentByRewardId(data.target_reward_id),
      state: data.target_reward_state,
    };
    const { max_num: needed } = data;
    // Stars beyond the target don't overfill the track: 41 of 30 is shown as 30 of 30.
    showTrackRow(this.boxProgress, gift, { count: Math.min(data.cur_num, needed), needed });
  }

  private claimTargetGift(): void {
    const { showData: data } = this;
    sendReqStarTournaGetTargetReward(this.boxProgress.getChildByName('btnClaim'), () => {
      notify('PULL_RED_POINT_DATA', STAR_TOURNAMENT);
      if (!data) return;
      data.target_reward_state = CLAIMED;
      // The reply can arrive after the page has closed; the data is still updated, but destroyed
      // nodes are not touched.
      if (!this.destroyed) this.showTargetGiftProgress(data);
    });
  }

  private ShowButtomReward({ tournament_reward_state: state }: StarCompetitorList): void {
    const { btnGetStar, btnGetFinalReward } = this;
    btnGetStar.visible = state === NOT_REACHED;
    btnGetFinalReward.visible = state !== NOT_REACHED;
    btnGetStar.label = getTextById(GO_AND_EARN_STARS);
    const text: TextId = state === READY ? CLAIM_FINAL_REWARD : FINAL_REWARD_CLAIMED;
    btnGetFinalReward.label = getTextById(text);
  }

  private onClickGetFinalReward(): void {
    const data = this.showData;
    // The button has two uses: in `READY` it claims; in any other state, or before there is data,
    // it closes the page.
    if (data?.tournament_reward_state !== READY) return this.closeView();
    sendReqStarTournaGetFinalReward(this.btnGetFinalReward, () => {
      data.tournament_reward_state = CLAIMED;
      notify('PULL_RED_POINT_DATA', STAR_TOURNAMENT);
      if (!this.destroyed) this.ShowButtomReward(data);
    });
  }

  /** Stars come from the tasks of the player's home. */
  private goAndEarnStars(): void {
    // `callLater` puts off the notification until `closeView` below has run, so the task list
    // opens after this page has been told to close.
    if (getRunningScene()?.sceneType === SceneEnum.HOME_SCENE)
      clock.callLater(null, () => notify('TRY_OPEN_TASK_LIST'));
    else notify('JUMP_TO_VIEW', { cmd: ['JUMP_TO_HOMESCENE', 'JUMP_TO_HOMETASK'], textID: 52000001 });
    this.closeView();
  }
}

function renderCell(cell: Node, { rank_data, meta_data, reward_id }: StarCompetitor): void {
  const rewards = reward_id ? getRewardContentByRewardId(reward_id) : [];
  showRankedRow(cell, { ...meta_data, rank: rank_data.rank }, rank_data.number, { rewards });
  // The row is laid out for two rewards, and the third goes to `boxItem3`. With two or fewer,
  // `slice(2)` is empty and the slot is given nothing to show.
  showGoods([cell.getChildByName('boxItem3')!], rewards.slice(2));
}
