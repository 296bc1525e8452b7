import { type Claim, clock, own, release, stage, type Touch } from '#engine';
import type { GuideNode } from '#ui/components/guideNodes';
import { getStageCenter } from '#util/display/pages';
import { GuideHand } from '../enums';
import { isReachable, targetOf } from '../target';
import type { GuideView } from './GuideView';

const DEFAULT_ANIMATION = 'ani/Finger.ani';
const HAND_WIDTH = 130;
/** A touch right after the finger appears was meant for something else. */
const ARM_FRAMES = 5;

/** Points at a node and follows it, until the player presses it or it gets out of reach. */
export class Finger implements Claim {
  destroyed = false;

  constructor(
    private readonly view: GuideView,
    private readonly node: GuideNode,
    private readonly hand: GuideHand,
    private readonly ended: (isPressed: boolean) => void,
  ) {
    own(view, this);
    const isAtRightEdge =
      !node.aniName && view.globalToLocal(getStageCenter(targetOf(node))).x > view.width - HAND_WIDTH;
    view.setHandPos(0, 0, node.aniName || DEFAULT_ANIMATION, node.reverse || isAtRightEdge);
    view.setBackGround(node.darkBackGround);
    this.place();
    view.show();
    clock.frameLoop(1, this, this.follow);
    clock.frameOnce(ARM_FRAMES, this, this.arm);
  }

  /** Takes the finger away without reporting an outcome. */
  end(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    release(this);
    this.view.hide();
  }

  /** Listens on the stage, which also gets the touches that a page has stopped, and those on the home's map. */
  private arm(): void {
    stage.on(this.hand === GuideHand.CLICK ? 'STAGE_CLICK_EVENT' : 'anyPress', this, this.touched);
  }

  private touched({ stageX, stageY }: Touch): void {
    const { x, y } = this.view.globalToLocal(stage.localToGlobal({ x: stageX, y: stageY }));
    if (this.view.unHit.contains(x, y)) this.finish(true);
  }

  private follow(): void {
    if (isReachable(this.node, this.view)) this.place();
    else this.finish(false);
  }

  private place(): void {
    const { view, node } = this;
    const target = targetOf(node);
    const from = view.globalToLocal(target.localToGlobal({ x: 0, y: 0 }));
    const to = view.globalToLocal(target.localToGlobal({ x: target.width, y: target.height }));
    const [x, y] = [Math.min(from.x, to.x), Math.min(from.y, to.y)];
    const [width, height] = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)];
    const { unHit } = view;
    if (node.aniName) view.hand?.pos(x, y);
    else view.hand?.pos(x + width / 2, y + height / 2);
    if (view.visible && x === unHit.x && y === unHit.y && width === unHit.width && height === unHit.height)
      return;
    view.setHitRectangle(x, y, width, height, node.radius || Math.max(width, height) / 2);
  }

  private finish(isPressed: boolean): void {
    this.end();
    this.ended(isPressed);
  }
}
