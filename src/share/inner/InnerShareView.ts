import type { InnerShareConfig } from '#platform/share/share';
import * as ui from '#ui/pages';
import { placeOnStage } from '../placeOnStage';
import { InnerShareViewMediator } from './InnerShareViewMediator';

/** Lets the player share inside the game: in the world chat, or with a followed player. */
export class InnerShareView extends ui.game.OppoShareUI {
  static readonly mediator = InnerShareViewMediator;

  config!: InnerShareConfig;
  /** Set once a chat or the list of followed players is in charge of the share's outcome. */
  isHandedOn = false;

  override init(): void {
    super.init();
    this.onClick(this, this.closeView);
  }

  /** Places the box above the share button, as far as the screen allows. */
  show(config: InnerShareConfig): void {
    this.config = config;
    placeOnStage(this.box_center, config.pos);
  }
}
