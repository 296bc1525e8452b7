import { stage } from '#engine';
import type { InnerShareConfig } from '#platform/share/share';
import * as ui from '#ui/pages';
import { InnerShareViewMediator } from './InnerShareViewMediator';

const MARGIN = 12;

const within = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Lets the player share inside the game: in the world chat, or with a followed player. */
export class InnerShareView extends ui.game.OppoShareUI {
  static readonly mediator = InnerShareViewMediator;

  config: InnerShareConfig | undefined;

  override init(): void {
    super.init();
    this.onClick(this, this.closeView);
  }

  /** Places the box above the share button, as far as the screen allows. */
  show(config: InnerShareConfig): void {
    this.config = config;
    const { box_center: box } = this;
    const side = box.width / 2 + MARGIN;
    const { x, y } = this.globalToLocal({
      x: within(config.pos.x, side, stage.width - side),
      y: within(config.pos.y, box.height + MARGIN, stage.height),
    });
    box.pos(x, y);
  }
}
