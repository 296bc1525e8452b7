/*
 * Draws the tutorial's shade, its hole and the pointing hand, and decides where touches pass. One
 * rectangle, `unHit`, is shared by the hit area and `Finger`, which sets hand, background and hole
 * before it calls `show`, and calls `hide` when it ends.
 */
import { getRunningScene } from '#core/scene/currentScene';
import { Graphics, HitAreaWithHole, HitRect, Node, tween } from '#engine';
import * as ui from '#ui/pages';
import { PointingHand } from '../PointingHand';
import { GuideViewMediator } from './GuideViewMediator';

const SHADE_ALPHA = 0.5;
const FADE_MS = 200;

/** Dims the screen except for a round hole with a finger, and lets touches through only there. */
export class GuideView extends ui.game.GuideUI {
  static readonly mediator = GuideViewMediator;

  /** The rectangle through which touches reach the target. */
  readonly unHit = new HitRect(0, 0, 0, 0);
  hand: PointingHand | null = null;
  private readonly shade = this.addChild(new Node());
  readonly maskArea = this.shade.addChild(new Graphics());
  readonly interactArea = this.shade.addChild(new Graphics());

  override init(): void {
    this.interactArea.blendMode = 'destination-out';
    // The view takes touches everywhere except inside `unHit`. The hit area keeps this very
    // object, so later changes must mutate it, not replace it.
    this.hitArea = new HitAreaWithHole({ contains: () => true }, this.unHit);
    for (const type of ['press', 'move', 'click'] as const) this.on(type, this, this.onMouseDown);
    super.init();
  }

  setHitRectangle(x: number, y: number, width: number, height: number, radius: number): void {
    Object.assign(this.unHit, { x, y, width, height });
    // The circle is only what the player sees; touches follow the rectangle. For x 10, y 20, width
    // 100 and height 40, its centre is (60, 40).
    this.interactArea.clear().circle(x + width / 2, y + height / 2, radius);
  }

  setHandPos(x: number, y: number, aniName: string | undefined, isMirrored: boolean): void {
    this.hand?.destroy();
    this.hand = this.addChild(new PointingHand(aniName, true));
    this.hand.pos(x, y).scaleX = isMirrored ? -1 : 1;
  }

  setBackGround(isDark: boolean): void {
    const { width, height } = getRunningScene() ?? this;
    // At 720 by 1280 this spans -360 to 1440 and -640 to 2560, so it overlaps the screen on all
    // sides.
    this.maskArea.clear().rect(-width / 2, -height / 2, 2.5 * width, 2.5 * height, '#000000');
    this.maskArea.alpha = 0;
    if (isDark) tween(this.maskArea, { alpha: SHADE_ALPHA }, FADE_MS);
  }

  show(): void {
    this.visible = true;
    this.shade.cacheAs = 'bitmap';
  }

  hide(): void {
    if (this.destroyed) return;
    this.visible = false;
    this.shade.cacheAs = 'none';
    this.hand?.destroy();
    this.hand = null;
  }
}
