import * as ui from '#ui/pages';
import { HomeUserBtnUIViewMediator } from './HomeUserBtnUIViewMediator';

/** The building overlay, which lies over the map of the player's own home. */
export class HomeUserBtnUIView extends ui.game.home.HomeUserBtn1UI {
  static readonly mediator = HomeUserBtnUIViewMediator;

  static create(): HomeUserBtnUIView {
    const view = new HomeUserBtnUIView();
    view.init();
    return view;
  }

  /** The timeline `close` belongs to the task list: the overlay stays. */
  override closeComplete(): void {}
}
