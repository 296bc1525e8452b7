import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { bindAlarmLamps } from '#hud/entries/ornaments';
import { otherPlayers } from '#hud/otherPlayers';
import { VexaMediator } from '#scene/VexaMediator';
import { showGains } from '../parts';
import type { PetVisitorView } from './PetVisitorView';

const TAP = { throttle: 200 };
const REWARD_DELAY_MS = 1000;

/** Likes and follows the visited yard's owner, and leads on to other yards and back. */
export class PetVisitorMediator extends VexaMediator<PetVisitorView> {
  static override readonly NAME = 'PetVisitorMediator';

  override readonly notifications: NotificationHandlers = {
    REQ_QUERY_LIKE_RET: (reply) => this.liked(reply),
    QUERY_LIKE_FAILED: () => this.view.updateBtnLike(),
    EVENT_UPDATE_CONCERN_LIST: () => this.view.updateBtnConcern(),
  };

  private waittochangescene = false;

  override init(): void {
    const { view } = this;
    view.btnLike.onClick(this, this.onBtnLike);
    view.btnNext.onClick(this, () => notify('REQ_FIND_NEXT_VISIT_BACKYARD'), TAP);
    view.btnAttention.onClick(
      this,
      () => notify('SHOW_PET_VISITOR_RECORD_VIEW', { tabKey: 'candidate' }),
      TAP,
    );
    view.btnReturn.onClick(this, this.onBtnReturn);
    view.btnConcern.onClick(this, () => {
      otherPlayers.follow(view.userInfo.player_id, 'PetVisitorView', view.btnConcern);
      notify('PLAY_EFFECT', 'common_click');
    });
    bindAlarmLamps(view.btnReturn);
  }

  private onBtnLike(): void {
    this.view.btnLike.mouseEnabled = false;
    notify('REQ_QUERY_LIKE', { player_id: this.view.userInfo.player_id });
  }

  private liked({ player_id, like_reward = [] }: Notifications['REQ_QUERY_LIKE_RET']): void {
    clock.once(REWARD_DELAY_MS, this, () => showGains(like_reward.slice(0, 1)));
    this.view.updateBtnLike();
    if (player_id === this.view.userInfo.player_id) this.view.showThanks();
  }

  private onBtnReturn(): void {
    if (this.waittochangescene) return;
    this.waittochangescene = true;
    notify('SWITCH_SCENE', { from: getToScene(), to: SceneEnum.PET_BREED_SCENE });
  }
}
