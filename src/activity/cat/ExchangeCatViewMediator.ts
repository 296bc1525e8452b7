/*
 * Drives the page where the player claims fish for finished tasks and trades them for the cat.
 * `canGetCat` picks the course at the start, after a claim and after a resync: below the needed
 * count the tasks are requested, otherwise they are left alone. Since it counts the fish in the
 * local bag, a claimed reward has to be in the bag before the question is asked. The exchange
 * races its request against a timer, so the page may be gone when the reply comes, and the reply
 * handlers look at the state of the page before they touch it.
 */
import { CAT_IS_PACKING, PUPPIES_SHARE_TITLE } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { type Button, clock } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { showInTurn } from '#scene/view/PopUpQueue';
import { canGetCat, isCatGuideDue } from './cat';
import type { ExchangeCatView } from './ExchangeCatView';
import { sendReqExchangeCatChoose } from './requests';
import { type FishReward, FishTask } from './wire';

/**
 * Both steps are triggered only while `isCatGuideDue` holds: `claim` on
 * `EXCHANGE_CAT_START_GUIDE`, `explain` shortly after a claim.
 */
const GUIDE = { claim: 10014, explain: 10015 };
const GUIDE_DELAY_MS = 200;
/** After this long without a reply, the player needn't wait on the page. */
const PATIENCE_MS = 1200;
/**
 * How long the celebration stays on the page before it closes and the cat is introduced.
 */
const CELEBRATION_MS = 1000;

/** Loads the tasks, claims their fish, and exchanges these for the cat. */
export class ExchangeCatViewMediator extends VexaMediator<ExchangeCatView> {
  static override readonly NAME = 'ExchangeCatViewMediator';

  override readonly notifications: NotificationHandlers = {
    EXCHANGE_CAT_START_GUIDE: () => isCatGuideDue() && notify('TRIGGER_GUIDE', GUIDE.claim),
    // A friend has come, or something else has finished a task.
    SHOW_COMMON_RED_POINT: (key) => key === RedPointType.ExchangeCat && !canGetCat() && this.loadTasks(),
    // Fish and tasks may both have changed while the connection was down, so both are drawn again.
    RESYNC_PLAYER: () => this.reload(),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    view.getCatBtn.onClick(this, this.onBtnGetCat);
    // Each kind's box has the same child names, so one loop can wire them. The claim button is
    // handed on as well, because the request needs it as its `hold`.
    for (const task of [FishTask.WHEELS, FishTask.STARS, FishTask.INVITATIONS]) {
      const part = view.boxReward(task);
      const claim = part.getChildByName('imgReceivable');
      claim.onClick(this, () => this.onBtnGetReward(task, claim));
      part.getChildByName('inviteBtn').onClick(this, this.onBtnInvite, { throttle: 1000 });
    }
    if (!canGetCat()) this.loadTasks();
  }

  private reload(): void {
    this.view.showFish();
    if (canGetCat()) this.view.show_getCatBox();
    else this.loadTasks();
  }

  private loadTasks(): void {
    const show = (tasks: ReplyOf<'exchangeCat/task_list'>) => this.view.showTaskList(tasks);
    GameMessageMgr.ask('exchangeCat/task_list', {}, show, { page: this });
  }

  /**
   * A refusal suggests that the page shows an outdated state. The list is therefore loaded again,
   * unless the mediator was destroyed in the meantime.
   */
  private onBtnGetReward(task_type: FishTask, hold: Button): void {
    notify('PLAY_EFFECT', 'ui_exchange_cat_req_reward');
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      if (!this.destroyed) this.loadTasks();
    };
    const options = { hold, needReSend: true, onRefused };
    GameMessageMgr.ask('exchangeCat/get_reward', { task_type }, (reward) => this.claimed(reward), options);
  }

  /**
   * Takes the server's reply, which can arrive after the page has closed. With 9 fish of 10 and a
   * reward of 1, the bag reaches 10, `isEnough` is true, the tasks are disabled, and the cat box
   * follows the reward animation. With 4 fish it is false and the next tasks are loaded.
   */
  private claimed({ task_type, reward }: FishReward): void {
    const { view } = this;
    // This comes before the check for an open page, so the fish count even if nobody sees them
    // arrive.
    PlayerProxy.getCurPlayerProxy().bag.addProp(reward);
    if (!view.isOpen) return notify('COMMON_GET_AWARD', { data: reward });
    // Until the next task has loaded, a second tap would be refused.
    view.boxReward(task_type).getChildByName('imgReceivable').visible = false;
    const isEnough = canGetCat();
    // With enough fish the remaining tasks take no more taps while the reward animation still
    // runs.
    view.boxTasks.disabled = isEnough;
    if (!isEnough) this.loadTasks();
    view.showRewardAnim(task_type, reward[0]!.amount, () => isEnough && view.show_getCatBox());
    if (isCatGuideDue()) clock.once(GUIDE_DELAY_MS, this, () => notify('TRIGGER_GUIDE', GUIDE.explain));
  }

  /**
   * Starts the timer and the request together. A reply within 1200 ms cancels `leave`; a later one
   * finds the page closed, and the cat is then introduced from the running scene.
   */
  private onBtnGetCat(): void {
    const { view } = this;
    // Kept in a constant because `clock.clear` must be given the same function as `clock.once`.
    const leave = () => {
      tip(CAT_IS_PACKING, 'exchangeCatChooseTips');
      view.closeView();
    };
    clock.once(PATIENCE_MS, this, leave);
    sendReqExchangeCatChoose({
      hold: view.getCatBtn,
      chosen: (welcome) => {
        // The player may be on another page by now.
        if (!view.isOpen) return showInTurn(welcome, getRunningScene());
        // Without this, a reply after 900 ms would start a celebration that `leave` cuts off 300
        // ms later.
        clock.clear(this, leave);
        view.celebrate();
        clock.once(CELEBRATION_MS, this, () => {
          view.closeView();
          welcome();
        });
      },
      refused: () => {
        // A refusal closes the page too, but without the tip that the cat is packing.
        clock.clear(this, leave);
        if (!this.destroyed) view.closeView();
      },
    });
  }

  private onBtnInvite(): void {
    const message = {
      title: getTextById(PUPPIES_SHARE_TITLE),
      imagePath: ResManager.getShareDir('home_share/00006.jpg'),
      query: shareQuery(SHARE_TYPE.SHARE_EXCHANGE_CAT),
      shareId: String(PUPPIES_SHARE_TITLE),
    };
    // Where there is no platform SDK nothing is shared, yet the tap is still logged.
    sdkPlatform()?.share(message);
    logShare('ExchangeCatView', SHARE_TYPE.SHARE_EXCHANGE_CAT, { component: 'invite btn' });
  }
}
