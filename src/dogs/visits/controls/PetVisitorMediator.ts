/*
 * Connects the buttons of the visit controls to requests and keeps the like button in step with
 * their outcome. A like is sent for the owner on show and answered by a notification, which may
 * arrive after the player has moved on. The new day clears the like in the shared yard data. Going
 * on to another yard, the list of candidates and the way home are only announced from here.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { bindAlarmLamps } from '#hud/entries/ornaments';
import { otherPlayers } from '#hud/otherPlayers';
import { VexaMediator } from '#scene/VexaMediator';
import { PetVisitorMgr } from '../PetVisitorMgr';
import type { PetVisitorView } from './PetVisitorView';

const TAP = { throttle: 200 };

/** Likes and follows the visited yard's owner, and leads on to other yards and back. */
export class PetVisitorMediator extends VexaMediator<PetVisitorView> {
  static override readonly NAME = 'PetVisitorMediator';

  override readonly notifications: NotificationHandlers = {
    REQ_QUERY_LIKE_RET: ({ player_id }) => this.liked(player_id),
    QUERY_LIKE_FAILED: () => this.view.updateBtnLike(),
    EVENT_UPDATE_CONCERN_LIST: () => this.view.updateBtnConcern(),
    NEW_DAY: () => this.allowLike(),
  };

  /**
   * Set by the first tap on the return button, so that further taps don't ask for the scene change
   * again.
   */
  private waittochangescene = false;

  override init(): void {
    const { view } = this;
    view.btnLike.onClick(this, this.onBtnLike);
    view.btnNext.onClick(this, () => notify('REQ_FIND_NEXT_VISIT_BACKYARD', view.btnNext), TAP);
    view.btnAttention.onClick(
      this,
      () => notify('SHOW_PET_VISITOR_RECORD_VIEW', { tabKey: 'candidate' }),
      TAP,
    );
    view.btnReturn.onClick(this, this.onBtnReturn);
    view.btnConcern.onClick(this, () => {
      // The owner is read at the time of the tap, because the next button can bring another yard
      // to the same page.
      otherPlayers.follow(view.userInfo.player_id, 'PetVisitorView', view.btnConcern);
      notify('PLAY_EFFECT', 'common_click');
    });
    bindAlarmLamps(view.btnReturn);
  }

  private onBtnLike(): void {
    // Blocks a second like while the first is under way. A reply and a refusal both lead to
    // `updateBtnLike`.
    this.view.btnLike.mouseEnabled = false;
    notify('REQ_QUERY_LIKE', { player_id: this.view.userInfo.player_id });
  }

  private liked(player_id: string): void {
    this.view.updateBtnLike();
    // A late reply about an earlier yard redraws the button, but the owner now on show doesn't
    // give thanks for it.
    if (player_id === this.view.userInfo.player_id) this.view.showThanks();
  }

  /** Each day has another like for every yard. */
  private allowLike(): void {
    // The shared data is changed before the button is redrawn. The `!` relies on a yard having
    // been loaded before these controls exist.
    PetVisitorMgr.getInstance().backyardInfo!.today_liked = 0;
    this.view.updateBtnLike();
  }

  private onBtnReturn(): void {
    if (this.waittochangescene) return;
    this.waittochangescene = true;
    notify('SWITCH_SCENE', { from: getToScene(), to: SceneEnum.PET_BREED_SCENE });
  }
}
