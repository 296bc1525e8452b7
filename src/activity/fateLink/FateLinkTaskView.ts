/*
 * Shows one of three faces of the fate link: the offer to use an item, the running task with both
 * players, or the reward. `changeViewType` picks the first face and, except for the offer, asks
 * for the task. The reply comes back as a notification to `updateView`, which then chooses the
 * face by the task's state. Buttons that spend the item or claim the reward ask the server, then
 * query the link again and close the page.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FATE_LINK_MADE, FATE_LINK_RUNS, POPULARITY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { type Button, clock, type Image, type Label, type Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { getGenderIcon } from '#res/genderIcon';
import { MODE_CHAT_DIALOG } from '#social/profile';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { CreateOrUpdateRectMask } from '#util/display/masks';
import { showMinuteTimeBySecond } from '#util/time/durations';
import { FateLinkState, FateLinkTaskViewType } from './enums';
import { partsOf } from './fateLink';
import { queryFateLink, sendGetFatelinkTaskInfo } from './requests';
import type { FateLinkProgress, FateLinkTaskInfo } from './wire';

const { UsingItem, CreatedTask, ProcessTask, FinishedTask } = FateLinkTaskViewType;
/**
 * The height of the click area for each face; the two task faces share one layout.
 */
const HEIGHTS = { [UsingItem]: 790, [CreatedTask]: 920, [ProcessTask]: 920, [FinishedTask]: 884 };
const THROTTLE = { throttle: 500 };
const ITEM = { type: T.FATE_LINK_TRIGGER, amount: 1 };

/** The fate link: the offer to start one, its running task, and the reward. */
export class FateLinkTaskView extends ui.game.fateLink.LinkFlowsUI {
  private readonly countdown = new CountdownRenderer<Label>(this.time);
  /**
   * Set once a running task has been shown. `updateView` uses it to tell a task that has gone from
   * one that was never there.
   */
  private partner: FateLinkProgress | undefined;

  override init(): void {
    super.init();
    listen(this, { REQ_FATE_LINK_TASK_INFO_RET: (task) => this.updateView(task) });
    this.btnClose.onClick(this, this.closeView);
    this.btnOn.onClick(this, () => this.spend('item/use_item', this.btnOn), THROTTLE);
    this.btnNotNow.onClick(this, () => this.spend('item/discard_item', this.btnNotNow), THROTTLE);
    this.btnGo.onClick(this, this.goToBoard, THROTTLE);
    this.btnRankPopularity.onClick(
      this,
      () => notify('SHOW_WORLD_RANK', { type: 'world_popularity_rank' }),
      THROTTLE,
    );
    // Does nothing until a running task has brought the partner.
    this.btnContact.onClick(this, () => this.partner && chatWith(this.partner), THROTTLE);
    this.btnGet.onClick(this, this.getReward, THROTTLE);
  }

  changeViewType(type: FateLinkTaskViewType): void {
    this.showFace(type);
    this.labHeadline.text = GameLanguage.getTextById(type === CreatedTask ? FATE_LINK_MADE : FATE_LINK_RUNS);
    // An offer has no task yet, so there is nothing to ask for.
    if (type === UsingItem) this.loop1.play(0, true);
    else sendGetFatelinkTaskInfo();
    // For a new link the opening animation plays once and then passes on to the loop; a task
    // already running starts with the loop.
    if (type === CreatedTask) this.link.play().once('complete', this, () => this.loop3.play(0, true));
    else if (type === ProcessTask) this.loop3.play(0, true);
  }

  private showFace(type: FateLinkTaskViewType): void {
    // Has to come before the faces are switched: the gift still being hidden shows that the reward
    // is new. A repeated update therefore doesn't play the animation again.
    if (type === FinishedTask && !this.flows4Gift.visible) this.get.play();
    this.flows1Start.visible = type === UsingItem;
    this.flows3Processing.visible = type === CreatedTask || type === ProcessTask;
    this.flows4Gift.visible = type === FinishedTask;
    this.clickArea.height = HEIGHTS[type];
  }

  private updateView(task: FateLinkTaskInfo): void {
    const { own, partner } = partsOf(task);
    // A page that offers the item matches neither case below and stays as it is.
    if (!own || !partner) {
      // A task that has run out of time stays on show until the player closes the page.
      if (this.partner) this.countdown.resetAndStart(0, showTimeLeft);
      // The page was opened a moment too late.
      else if (this.flows3Processing.visible) this.closeView();
      return;
    }
    const isFinished = task.state === FateLinkState.FinishedTask;
    // A page opened for a new link also moves to `ProcessTask` here. The face looks the same, and
    // the headline stays, since only `changeViewType` sets it.
    this.showFace(isFinished ? FinishedTask : ProcessTask);
    if (isFinished) this.showReward(task, own, partner);
    else this.showTask(task, own, partner);
  }

  private showTask(
    { end_time = 0 }: FateLinkTaskInfo,
    own: FateLinkProgress,
    partner: FateLinkProgress,
  ): void {
    // The server gives the end in seconds, the countdown works in milliseconds.
    this.countdown.refreshAt(end_time * 1000, queryFateLink, showTimeLeft);
    showPlayer(this.playerInfo1, own);
    showPlayer(this.playerInfo2, partner);
    showHead(this.headOwn, own.player_info.player_id, own.player_info, 'FateLinkTaskView');
    this.pop.text = GameLanguage.getFormatTextByTextID(POPULARITY, { num: own.popularity });
    // The mask takes the finished share, so 3 of 4 tasks give 0.75. The left half belongs to the
    // partner and the right half to the player.
    CreateOrUpdateRectMask(this.left01, partner.finished_cnt / partner.total_task_cnt);
    CreateOrUpdateRectMask(this.right01, own.finished_cnt / own.total_task_cnt);
    this.partner = partner;
  }

  /** The partner now shows their face. */
  private showReward(
    { reward_list = [] }: FateLinkTaskInfo,
    own: FateLinkProgress,
    partner: FateLinkProgress,
  ): void {
    const { player_info } = partner;
    // The label of the time belongs to the task's face, which is now hidden.
    this.countdown.stop();
    this.labPartner.text = player_info.name;
    showHead(this.headPartner, player_info.player_id, player_info, 'FateLinkTaskView');
    showGoods(this.rewards, reward_list);
    const gain = ConstVal('FATE_LINK_POPULAR_VALUE_1_FRIEND', 10);
    const sum = GameLanguage.getFormatTextByTextID(POPULARITY, { num: own.popularity });
    // Adds the gain only as text, such as "(+10)" with the default value; the sum itself comes
    // from the server.
    this.popularitySum.text = `${sum} (+${gain})`;
  }

  /** Uses the item that starts a search, or gives it up. */
  private spend(request: 'item/use_item' | 'item/discard_item', hold: Button): void {
    // The page may be gone by the time the reply arrives. The bag and the link's state are brought
    // up to date all the same, and only the closing depends on the page.
    const done = () => {
      syncItems([ITEM]);
      queryFateLink();
      if (!this.destroyed) this.closeView();
    };
    // Both buttons are held whichever was tapped, because using and discarding spend the same
    // single item.
    const options = { hold: [hold, this.btnOn, this.btnNotNow], needReSend: true };
    GameMessageMgr.ask(request, { user_id: playerId(), item_list: [ITEM] }, done, options);
  }

  private goToBoard(): void {
    this.closeView();
    // Jumps one frame after the page has been told to close. The caller is null, so the jump isn't
    // tied to the closed view.
    clock.frameOnce(1, null, () => notify('JUMP_TO_VIEW', { cmd: ['JUMP_TO_GAMESCENE'] }));
  }

  private getReward(): void {
    // As in `spend`, the award and the new query don't depend on the page still being open.
    const claimed = ({ reward_list: data }: { reward_list: FateLinkTaskInfo['reward_list'] }) => {
      notify('COMMON_GET_AWARD', { data: data!, with_bg: true });
      queryFateLink();
      if (!this.destroyed) this.closeView();
    };
    // A refusal can mean that the page shows an outdated state, so the link is queried here too.
    // The page stays open.
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      queryFateLink();
    };
    const options = { hold: this.btnGet, needReSend: true, onRefused };
    GameMessageMgr.ask('fate_link/get_fate_link_task_reward', {}, claimed, options);
  }
}

function showTimeLeft(label: Label | null, ms: number): void {
  // Drops the started second: 61,999 ms counts as 61 seconds.
  if (label) label.text = showMinuteTimeBySecond(Math.floor(ms / 1000));
}

function showPlayer(box: Node, { player_info, finished_cnt, total_task_cnt }: FateLinkProgress): void {
  const name = box.getChildByName<Label>('name')!;
  name.text = player_info.name;
  const sex = box.getChildByName<Image>('sex')!;
  sex.skin = getGenderIcon(player_info.gender);
  // Puts the icon 2 pixels left of the centred name. With the label at 100, 120 wide, text of 80
  // and an icon of 24, x is 100 + 20 - 24 - 2 = 94. A name wider than its label counts as no
  // margin, so the icon doesn't move further left.
  sex.x = name.x + Math.max(0, name.width - name.textWidth) / 2 - sex.width - 2;
  box.getChildByName<Label>('num')!.text = `${finished_cnt}/${total_task_cnt}`;
}

function chatWith({ player_info }: FateLinkProgress): void {
  // The copy also carries the player's id as `id`, next to the `player_id` that the link uses.
  const player = { ...player_info, id: player_info.player_id, is_banned: false };
  notify('SOCIALDATA_BASICINFO', [true, player, 'fatelink', MODE_CHAT_DIALOG]);
}
