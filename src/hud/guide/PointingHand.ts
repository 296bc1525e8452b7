import { FrameAnimation } from '#engine';
import { ResManager } from '#res/ResManager';

/** The hands that point at something now, the newest last. */
const hands: PointingHand[] = [];

/**
 * A hand that points at something until it is destroyed. Of several hands only the newest is visible, so that the player
 * isn't sent to two places at once.
 */
export class PointingHand extends FrameAnimation {
  constructor(animation = 'ani/Finger.ani') {
    super();
    this.load(ResManager.getResDir(animation), undefined, undefined, ResManager.getResDir('ani.atlas'));
    this.play(0, true);
    hands.push(this);
    showNewest();
  }

  override destroy(): void {
    if (!this.destroyed) hands.splice(hands.indexOf(this), 1);
    super.destroy();
    showNewest();
  }
}

function showNewest(): void {
  for (const hand of hands) hand.visible = hand === hands.at(-1);
}
