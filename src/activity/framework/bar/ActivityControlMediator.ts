/*
 * Connects the activity bar to the rest of the game by notifications in both directions. Incoming
 * ones dim the bar, enable it again, refresh the rank or show the shop button; taps send one out
 * with the id of the activity that the bar belongs to. It holds no state of its own, as the id and
 * the buttons live in the view.
 */
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { controllerNotBlack } from '#scene/view/controllerNotBlack';
import type { Little_Activity_Id } from '../wire';
import type { ActivityControlView } from './ActivityControlView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Dims the bar and disables it. `vis_btnBack` 0 also hides its back button. */
    SHOW_CONTROL_VIEW_BLACK_BG: { vis_btnBack?: 0 } | undefined;
    /** Enables the bar again. `vis_btnBack` 1 also shows its back button. */
    HIDE_CONTROL_VIEW_BLACK_BG: { vis_btnBack?: 1 } | undefined;
    ACTIVITY_CONTROL_MEDIATOR_SHOW_SHOP_BUTTON: boolean;
  }
}

const THROTTLE = 500;

/** Leads from an activity to its rules, ranking and shop, and out of it. */
export class ActivityControlMediator extends VexaMediator<ActivityControlView> {
  static override readonly NAME = 'ActivityControlMediator';

  override readonly notifications = {
    // Compared with exactly 0, so a call without arguments dims the bar and leaves the back button
    // as it is.
    SHOW_CONTROL_VIEW_BLACK_BG: (args?: { vis_btnBack?: 0 }) =>
      this.view.showBlackBg(args?.vis_btnBack === 0),
    HIDE_CONTROL_VIEW_BLACK_BG: (args?: { vis_btnBack?: 1 }) =>
      this.view.hideBlackBg(args?.vis_btnBack === 1),
    // Either reply can bring a new place in the ranking, so both refresh the number.
    GET_LITTLE_ACTIVITY_USERINFO_RET: () => this.view.updateRankNum(),
    GET_LITTLE_ACTIVITY_RANK_RET: () => this.view.updateRankNum(),
    ACTIVITY_CONTROL_MEDIATOR_SHOW_SHOP_BUTTON: (isShown: boolean) => this.view.showShop(isShown),
  };

  get controlView(): ActivityControlView {
    return this.view;
  }

  override init(): void {
    const { btnBack, btnDescription, btnMessages, btnRank, btnShop } = this.view;
    this.bindButton(btnBack, (id) => notify('HIDE_LITTLE_ACTIVITY_VIEW', id));
    this.bindButton(btnDescription, (id) => notify('SHOW_LITTLE_ACTIVITY_DESCRIPTION', id));
    this.bindButton(btnMessages, (id) => notify('SHOW_LITTLE_ACTIVITY_MSGS', id));
    this.bindButton(btnShop, (id) => notify('SHOW_LITTLE_ACTIVITY_SHOP', id));
    this.bindButton(btnRank, (id) => {
      // Asks for the ranking before the page is shown, so the request is already on its way when
      // it opens.
      notify('GET_LITTLE_ACTIVITY_RANK', id);
      notify('SHOW_LITTLE_ACTIVITY_RANK', id);
    });
  }

  private bindButton(button: Node, action: (id: Little_Activity_Id) => void): void {
    // The id is read at the tap, not when the button is bound, so it may be set after `init`. It
    // has to be there before the first tap, since the `!` checks nothing at run time.
    const press = controllerNotBlack(() => action(this.view.own_activity_id!));
    button.onClick(this, press, { throttle: THROTTLE });
  }
}
