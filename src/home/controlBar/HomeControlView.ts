import * as ui from '#ui/pages';
import { HomeControlMediator } from './HomeControlMediator';

/** The button bar of the player's own home. */
export class HomeControlView extends ui.game.home.ControlUI {
  static readonly NAME = 'HomeControlView';
  static readonly mediator = HomeControlMediator;
}
