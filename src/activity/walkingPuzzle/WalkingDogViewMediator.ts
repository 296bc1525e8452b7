import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NO_HINT_LEFT, SHARE_WALK_HELP } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, Handler, holdClicks, type Touch } from '#engine';
import { frequent_request_precheck } from '#net/FrequentMessageMgr';
import { showReason } from '#net/GameMessageMgr';
import { SHARE_TYPE } from '#platform/share/enums';
import { VexaMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import { BoardInput } from './BoardInput';
import {
  sendReqCommitWalkingDog,
  sendReqWalkingDogBigAward,
  sendReqWalkingDogDay,
  sendReqWalkingDogGetHintCnt,
  sendReqWalkingDogHint,
  sendReqWalkingDogQuestion,
} from './requests';
import { type Cell, Move, type MoveResult, posToId } from './rules';
import { shareWalk } from './shareWalk';
import { WalkingDogAwardView } from './WalkingDogAwardView';
import { WalkingDogGiftView } from './WalkingDogGiftView';
import type { WalkingDogView } from './WalkingDogView';
import type { WalkResult } from './wire';

/** The dog enjoys its success for a moment before the award shows. */
const CHEER_MS = 700;

/** Walks the dog, and exchanges walks, hints and gifts with the server. */
export class WalkingDogViewMediator extends VexaMediator<WalkingDogView> {
  static override readonly NAME = 'WalkingDogViewMediator';

  override readonly notifications: NotificationHandlers = {
    // A friend has followed the player's link, or an ad has replaced it.
    SHARE_FEED_BACK: ({ data }) =>
      data?.share_type === SHARE_TYPE.SHARE_HELP_WALK_DOG && sendReqWalkingDogGetHintCnt(),
    SHARE_REWARD_ARRIVED: ({ share_type }) =>
      share_type === SHARE_TYPE.SHARE_HELP_WALK_DOG && sendReqWalkingDogGetHintCnt(),
    RESYNC_PLAYER: () => this.reloadDay(),
    NEW_DAY: () => this.reloadDay(),
  };

  override init(): void {
    const { view } = this;
    new BoardInput(
      view.pointCanvas,
      view.walk,
      (result) => this.refreshLines(result),
      (direction) => view.board.drawErrorLine(direction),
    );
    view.btnQuitWalkingDog.onClick(this, () => view.closeView());
    view.btnResetCanvas.onClick(this, this.onResetCanvas);
    view.btnHelp.onClick(this, this.onBtnHelp);
    view.commitProgress.setGetRewardFunction(Handler.many(this, this.claim));
  }

  /** A hint may come after the player has left, and also finish the walk then. */
  private refreshLines(result: MoveResult): void {
    if (!this.view.destroyed) this.view.board.refreshLines(result);
    if (result.status === Move.ENTERED) notify('PLAY_EFFECT', 'common_click');
    if (result.status === Move.SOLVED) this.commit();
  }

  private commit(): void {
    const { view } = this;
    notify('PLAY_EFFECT', 'ui_dog_walkdone');
    const release = holdClicks(view.btnRank, view.btnResetCanvas, view.btnHelp);
    sendReqCommitWalkingDog(
      view.walk.getCommitPath(),
      (result) =>
        clock.once(CHEER_MS, {}, () => {
          release();
          this.showWalkingDogAward(result);
        }),
      (refusal) => {
        release();
        showReason(refusal);
        this.nextQuestion();
      },
    );
  }

  /**
   * The coins have been paid, so they also show if the player has left the page meanwhile. An offer then waits in the bag
   * until they enter the board.
   */
  private showWalkingDogAward(result: WalkResult): void {
    const { view } = this;
    const coins = result.level_reward.filter(({ type }) => type !== T.THOUSAND_COIN);
    if (!view.isOpen) {
      if (coins.length > 0) notify('COMMON_GET_AWARD', { data: coins });
      return;
    }
    openView(WalkingDogAwardView, {
      layer: UI_ZORDER_POPUP + 1,
      opened: (award) => award.show(result),
      ended: () => {
        this.nextQuestion();
        if (coins.length < result.level_reward.length && view.isOpen) notify('SHOW_COIN_REWARD');
      },
    });
  }

  private nextQuestion(): void {
    const { view } = this;
    if (!view.destroyed) sendReqWalkingDogQuestion(() => view.destroyed || view.show());
  }

  private reloadDay(): void {
    const { view } = this;
    sendReqWalkingDogDay(() => view.destroyed || view.showDay());
  }

  private onResetCanvas(): void {
    const { walk, board } = this.view;
    notify('PLAY_EFFECT', 'ui_dog_walk');
    // The walk is over, but the next one didn't load.
    if (walk.isComplete) return this.nextQuestion();
    for (let i = walk.curPointsArr.length; i > walk.canPopBackLength; i--) board.refreshLines(walk.popBack());
  }

  private onBtnHelp(): void {
    const { walk, btnHelp } = this.view;
    if (walk.hintCnt === 0) return walk.helpLeft > 0 ? this.askForHint() : tip(NO_HINT_LEFT);
    if (walk.isComplete) return;
    if (!frequent_request_precheck('GET_WALKING_DOG_HINT_TIME')) return;
    sendReqWalkingDogHint(walk.getCommitPath(), btnHelp, (answer) => this.applyHint(answer));
  }

  /** Steps back to where the path was still right, and on to the next dot. That much can't be taken back any more. */
  private applyHint(answer: readonly Cell[]): void {
    const { walk } = this.view;
    // The player may have found the way alone meanwhile.
    if (walk.isComplete) return;
    const right = answer.map(([x, y]) => posToId(x - 1, y - 1));
    while (walk.curPointsArr.some((id, i) => id !== right[i])) {
      const result = walk.popBack();
      if (result.status !== Move.BACK) return;
      this.refreshLines(result);
    }
    for (const id of right.slice(walk.curPointsArr.length)) this.refreshLines(walk.addPoint(id));
    if (walk.curPointsArr.length === right.length) walk.canPopBackLength = right.length;
  }

  private askForHint(): void {
    shareWalk(this.view.imgCanvasBg, {
      id: SHARE_WALK_HELP,
      title: getTextById(SHARE_WALK_HELP),
      shareType: SHARE_TYPE.SHARE_HELP_WALK_DOG,
      component: 'tips btn',
    });
  }

  private claim({ currentTarget }: Touch): void {
    const { view } = this;
    const { commitProgress } = view;
    const walks = Object.keys(view.walk.awardListState)[currentTarget!.dataSource as number]!;
    const show = ({ reward_list }: { reward_list: WalkResult['level_reward'] }) => {
      if (!view.isOpen) return notify('COMMON_GET_AWARD', { data: reward_list });
      openView(WalkingDogGiftView, {
        layer: UI_ZORDER_POPUP + 1,
        opened: (gift) => gift.show(walks, reward_list),
        ended: holdClicks(commitProgress),
      });
      view.setProgressAward();
    };
    sendReqWalkingDogBigAward(walks, 0, show, commitProgress);
  }
}
