import type { Node } from '../display/Node';
import { pointer } from '../input/pointer';
import type { Touch } from '../input/Touch';
import { stage } from '../Stage';
import { SpeedMeter } from './SpeedMeter';

/** A finger moves content once it has gone this far along the axis, in units of the stage. */
const SLOP = 10;

/** What a finger can move along one axis. */
export interface Draggable extends Node {
  readonly isVertical: boolean;
  /** The finger has set out; answers where the content would lie if the finger held it without elastic. */
  dragBegan(): number;
  /** The finger wants the content there. */
  dragTo(position: number): void;
  /** The finger has let go, with this speed (units a millisecond) if it has moved the content. */
  dragEnded(speed: number | null): void;
}

/** Follows one finger on a box. Of boxes inside each other the one along whose axis it goes gets the touch. */
export class Drag {
  private moving = false;
  /** Where the finger set out, and where the content lay then. */
  private from = 0;
  private position = 0;
  private readonly meter = new SpeedMeter();

  constructor(
    private readonly box: Draggable,
    touch: Touch,
  ) {
    this.meter.add(touch.time, this.along(touch.stageX, touch.stageY));
    stage.on('anyMove', this, this.follow).on('anyRelease', this, this.onRelease);
  }

  /** Moves the content under the finger, which goes on from there. */
  shift(by: number): void {
    this.position += by;
  }

  stop(): void {
    stage.off('anyMove', this, this.follow).off('anyRelease', this, this.onRelease);
  }

  private follow(touch: Touch): void {
    const at = this.along(touch.stageX, touch.stageY);
    this.meter.add(touch.time, at);
    if (!this.moving) {
      const start = this.threshold(touch);
      if (start === null) return;
      if (!pointer.take(this.box)) return this.end(null);
      this.moving = true;
      this.from = start;
      this.position = this.box.dragBegan();
    }
    this.box.dragTo(this.position + this.from - at);
  }

  private onRelease({ time }: Touch): void {
    this.end(this.moving ? -this.meter.speed(time) : null);
  }

  private end(speed: number | null): void {
    this.stop();
    this.box.dragEnded(speed);
  }

  /**
   * Where on the axis the finger has begun to drag; null while it hasn't, or goes the other way. The way up to there
   * is left out, so that the content doesn't jump.
   */
  private threshold({ startX, startY, stageX, stageY }: Touch): number | null {
    const from = this.box.globalToLocal({ x: startX, y: startY });
    const to = this.box.globalToLocal({ x: stageX, y: stageY });
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const [way, aside] = this.box.isVertical ? [dy, dx] : [dx, dy];
    const scale = Math.hypot(stageX - startX, stageY - startY) / Math.hypot(dx, dy);
    const part = SLOP / (Math.abs(way) * scale);
    if (!(part <= 1) || Math.abs(way) <= Math.abs(aside)) return null;
    return (this.box.isVertical ? from.y : from.x) + way * part;
  }

  /** A point of the stage along the axis, in units of the box. */
  private along(stageX: number, stageY: number): number {
    const { x, y } = this.box.globalToLocal({ x: stageX, y: stageY });
    return this.box.isVertical ? y : x;
  }
}
