/*
 * Redraws the bakery's main page when a notification reports a change, and handles its back and
 * draw buttons. Every notification ends in one of two refresh methods of the view, one for the
 * donuts and one for the inspiration. `init` calls both once, so the page is filled before the
 * first notification comes.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { canMakeDonut, show_lack_inspiration_msg } from './cost';
import type { DonutDrawingViewMediator } from './DonutDrawingViewMediator';
import type { DounutMakingView } from './DounutMakingView';

/** Keeps the bakery's main page up to date, and leads to the drawing page and back to the board. */
export class DonutMakingViewMediator extends VexaMediator<DounutMakingView> {
  static override readonly NAME = 'DonutMakingViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_DONUT: () => this.view.updateDonuts(),
    REFRESH_DONUT_INFO: () => this.view.updateDonuts(),
    UPDATE_PICK_DONUT: () => this.view.updateDonuts(),
    UPDATE_INSPIRATION: () => this.view.updateInspiration(),
    // The price of the next donut depends on how many were made, so a new count can change the
    // label and the button while the inspiration stays the same.
    UPDATE_DONUT_COUNT: () => this.view.updateInspiration(),
  };

  override init(): void {
    const { view } = this;
    view.back.onClick(this, this.onBtnBack, { throttle: 1000 });
    view.btnMake.onClick(this, this.onBtnMake, { throttle: 500 });
    // Nothing waits for this request: the two calls below draw the values already held.
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.INSPIRATION]);
    view.updateDonuts();
    view.updateInspiration();
  }

  private onBtnBack(): void {
    notify('PLAY_EFFECT', 'ui_hint');
    notify('SWITCH_SCENE', { from: SceneEnum.DONUT_SCENE, to: SceneEnum.GAME_SCENE });
  }

  private onBtnMake(): void {
    // With 5 inspiration and a price of 30, the tap ends in the message and the drawing page stays
    // closed.
    if (!canMakeDonut()) return show_lack_inspiration_msg();
    notify('PLAY_EFFECT', 'ui_makedonut');
    getMediator<DonutDrawingViewMediator>('DonutDrawingViewMediator')?.showMakingView();
  }
}
