import type { Node } from '#engine';
import { applyAdIconSwitch } from '#ui/adIcon';
import { pointIn } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { NoStrengthViewMediator } from './NoStrengthViewMediator';

const HOLE_MARGIN = 10;

/** Offers strength for an ad when a throw finds too little. */
export class NoStrengthView extends ui.game.main.NostrengthUI {
  static readonly mediator = NoStrengthViewMediator;

  override init(): void {
    super.init();
    applyAdIconSwitch(this.iconWatch);
    this.idle.play(0, true);
  }

  /** Cuts a hole into the dark background over `counter`. */
  addMask(counter: Node): void {
    const { x, y } = pointIn(this, counter, -HOLE_MARGIN, -HOLE_MARGIN);
    this.maskImage.pos(x, y).size(counter.width + 2 * HOLE_MARGIN, counter.height + 2 * HOLE_MARGIN);
    this.maskImage.visible = true;
  }
}
