import { Image, type Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';
import type { TaskPosInfo } from '../tables/positions';
import { isInShape } from '../tables/tapShape';
import { furnitureTimeline, homeTimeline, type Motion } from './furnitureAnimations';
import { showRow } from './mapImages';

const STAINS = ['home/img_wuzi01.png', 'home/img_wuzi02.png'] as const;
/** The share of the furniture's shorter side that a stain covers. */
const STAIN_SIZE = 0.8;

/** A piece of furniture on the map. */
export class FurnitureItem extends Image {
  private stain: Image | null = null;
  private wipe: Timeline | null = null;
  private broken = false;
  private motion: Timeline | null = null;

  constructor(
    readonly posIdPrefix: string,
    /** The row of the position table that it shows. */
    public furnitureInfo: TaskPosInfo,
  ) {
    super();
    this.on('loaded', this, this.damageSkinAdjust);
    showRow(this, furnitureInfo);
  }

  get isMoving(): boolean {
    return this.motion !== null;
  }

  /** The images of neighbours overlap, so their empty parts let a tap through. */
  override covers(x: number, y: number): boolean {
    const { tapShape } = this.furnitureInfo;
    return super.covers(x, y) && (!tapShape || isInShape(tapShape, x / this.width, y / this.height));
  }

  /** Runs `use` now, or once the image has loaded and has a size. */
  withSize(owner: object, use: () => void): void {
    if (this.isLoaded) use();
    else this.once('loaded', owner, use);
  }

  /** Shows another row at once. */
  updateInfo(info: TaskPosInfo): void {
    this.settle();
    this.furnitureInfo = info;
    showRow(this, info);
  }

  /** Plays a motion from the resting state, and returns to it before `done` runs. */
  play(motion: Motion, done?: () => void): void {
    this.settle();
    this.motion = furnitureTimeline(this, this.furnitureInfo.posId, motion);
    const ended = () => {
      this.motion = null;
      this.settle();
      done?.();
    };
    this.motion.once('complete', this, ended).play();
  }

  isDamaged(): boolean {
    return this.broken;
  }

  damaged(): void {
    this.broken = true;
    this.wipe?.destroy();
    if (!this.stain) {
      this.stain = this.addChild(new Image(ResManager.getResDir(pickOne(STAINS))));
      this.stain.anchorX = this.stain.anchorY = 0.5;
      this.stain.on('loaded', this, this.damageSkinAdjust);
    }
    this.stain.alpha = 1;
    this.damageSkinAdjust();
  }

  fix(): void {
    this.broken = false;
    if (this.stain)
      this.wipe = homeTimeline(this.stain, 'cleanAni').once('complete', this, this.damageSkinAdjust).play();
  }

  /** Drops a running motion, whose `done` then never runs, and returns to the resting state. */
  private settle(): void {
    this.motion?.destroy();
    this.motion = null;
    this.alpha = 1;
    this.rotation = 0;
    showRow(this, this.furnitureInfo);
  }

  private damageSkinAdjust(): void {
    const { stain, sourceWidth: width, sourceHeight: height } = this;
    if (!stain) return;
    stain.visible = this.broken;
    stain.pos(width / 2, height / 2);
    if (stain.isLoaded)
      stain.scale(STAIN_SIZE * (height > width ? width / stain.width : height / stain.height));
  }
}
