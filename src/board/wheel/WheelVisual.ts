import { ANI_FRAME_INTERVAL, type Body, type Changes, Image, type Node, Timeline } from '#engine';

const F = ANI_FRAME_INTERVAL;
const FLASH = 0.35;

/** Animates the wheel's appearance: it pops in, recoils from hits and shrinks before it bursts. */
export class WheelVisual {
  destroyed = false;
  /** An additive copy of the wheel's image, for the hit flash. */
  private readonly flash: Image;
  private motion: Timeline | null = null;

  /** `axis` holds the overlays that don't rotate with the wheel. */
  constructor(
    private readonly body: Body,
    private readonly axis: Node,
  ) {
    this.flash = body.node!.addChild(new Image(body.look!.texture));
    this.flash.blendMode = 'lighter';
    this.light = 0;
    axis.pos(body.x, body.y).visible = true;
    this.size = 0.5;
    this.opacity = 0;
    this.move({ size: 1.1, opacity: 1 }, 6 * F, { size: 1 }, 4 * F);
  }

  /** 1 at rest. */
  get size(): number {
    return this.axis.scaleX;
  }
  set size(value: number) {
    Object.assign(this.body.look!, { xScale: value, yScale: value });
    this.axis.scale(value);
  }

  get opacity(): number {
    return this.axis.alpha;
  }
  set opacity(value: number) {
    this.body.look!.opacity = this.axis.alpha = value;
  }

  /** The flash's brightness; 0 is off. */
  get light(): number {
    return this.flash.alpha;
  }
  set light(value: number) {
    this.flash.alpha = value;
    this.flash.visible = value > 0;
  }

  /** Recoils from a hit and flashes. */
  flinch(): void {
    this.light = FLASH;
    this.move({ size: 0.9 }, 2 * F, { size: 1, light: 0 }, 3 * F);
  }

  shrink(ms: number): void {
    this.move({ size: 0.5 }, ms);
  }

  /** Follows the wheel as it is pushed. */
  push(y: number): void {
    this.axis.y += y;
  }

  destroy(): void {
    this.destroyed = true;
    this.motion?.destroy();
    this.axis.visible = false;
  }

  /** Starts an animation, replacing the running one. */
  private move(first: Changes<WheelVisual>, ms: number, then: Changes<WheelVisual> = {}, thenMs = 0): void {
    this.motion?.destroy();
    this.motion = new Timeline(this).append<WheelVisual>(this, first, ms).append(this, then, thenMs).play();
  }
}
