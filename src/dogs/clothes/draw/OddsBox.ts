/*
 * Shows a percentage and can count up to a higher one, by animating its own `percent`, whose
 * setter rewrites the label at each step.
 */
import { ANI_FRAME_INTERVAL as F, Timeline, tween } from '#engine';
import type { Page } from './pool';

const ARROW = { low: 22, high: 10 };

/** The chance of one of the two top prizes. */
export class OddsBox {
  private shown = 0;
  private animations: Timeline[] = [];

  constructor(readonly node: Page['boxOddsClothes']) {}

  get percent(): number {
    return this.shown;
  }
  set percent(value: number) {
    this.shown = value;
    this.node.getChildByName('labOdds').text = `${value.toFixed(1)}%`;
  }

  /** With `showAni`, a rise is counted up beside a bouncing arrow. */
  show(percent: number, showAni: boolean): void {
    // `splice(0)` empties the list while the old animations are destroyed, so that two never write
    // the same label.
    for (const animation of this.animations.splice(0)) animation.destroy();
    if (!showAni || percent <= this.percent) {
      this.percent = percent;
      return;
    }
    const arrow = this.node.getChildByName('imgArrow');
    // Starts from the value shown now. It takes 31 frames, and the bounce 15 + 1 + 15 + 1 = 32.
    const count = new Timeline(this.node).append<OddsBox>(this, { percent }, 31 * F).play();
    const bounce = tween(arrow, { y: ARROW.high }, 15 * F, 'quadIn')
      .append(arrow, { y: ARROW.low }, F)
      .append(arrow, { y: ARROW.high }, 15 * F, 'quadIn')
      .append(arrow, { y: ARROW.low }, F);
    arrow.visible = true;
    this.animations = [count, bounce];
  }
}
