import { getUIScale } from '#core/scene/screen';
import { type Claim, clock, own, release, stage, type Touch } from '#engine';
import type { GuideNode } from '#ui/components/guideNodes';
import { getStageCenter } from '#util/display/pages';
import { GuideHand } from '../enums';
import { isReachable, targetOf } from '../target';
import type { GuideView } from './GuideView';

/** How far the hand reaches to the right of its fingertip, and below it. */
const HAND_SIZE = 130;
/** A touch right after the finger appears was meant for something else. */
const ARM_MS = 80;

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
    const { x, y } = stage.globalToLocal(getStageCenter(targetOf(node)));
    const room = node.aniName ? 0 : HAND_SIZE * getUIScale();
    // At an edge of the screen, the hand comes from the other side.
    view.setHandPos(0, 0, node.aniName || undefined, node.reverse || x > stage.width - room);
    if (y > stage.height - room) view.hand!.scaleY = -1;
    view.setBackGround(node.darkBackGround);
    this.place();
    view.show();
    clock.frameLoop(1, this, this.follow);
    clock.once(ARM_MS, this, this.arm);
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
