import { FrameAnimation } from '#engine';
import { ResManager } from '#res/ResManager';

/** The hands that point at something now, the newest last. */
const hands: PointingHand[] = [];

/**
 * A hand that points at something until it is destroyed. Of several hands only one is visible, so that the player isn't sent
 * to two places at once: that of a guide's step, which lets no other touch through, or else the newest.
 */
export class PointingHand extends FrameAnimation {
  constructor(
    animation = 'ani/Finger.ani',
    readonly isOfStep = false,
  ) {
    super();
    this.load(ResManager.getResDir(animation), undefined, undefined, ResManager.getResDir('ani.atlas'));
    this.play(0, true);
    hands.push(this);
    showOne();
  }

  override destroy(): void {
    if (!this.destroyed) hands.splice(hands.indexOf(this), 1);
    super.destroy();
    showOne();
  }
}

function showOne(): void {
  const shown = hands.findLast(({ isOfStep }) => isOfStep) ?? hands.at(-1);
  for (const hand of hands) hand.visible = hand === shown;
}
