import type { Node } from '../display/Node';
import { pointer } from '../input/pointer';
import type { Touch } from '../input/Touch';
import { stage } from '../Stage';
import { SpeedMeter } from './SpeedMeter';

/** The distance along the axis, in stage units, that a finger must move to start a drag. */
const SLOP = 10;

/** A node whose content can be dragged along one axis. */
export interface Draggable extends Node {
  readonly isVertical: boolean;
  /** The drag has started. Returns the content's position without the elastic overscroll effect. */
  dragBegan(): number;
  /** The finger has dragged the content to this position. */
  dragTo(position: number): void;
  /** The finger was released, at this speed in units per millisecond; null if it never dragged. */
  dragEnded(speed: number | null): void;
}

/** Tracks one finger on a box. Among nested boxes, the one whose axis matches the drag takes the touch. */
export class Drag {
  private moving = false;
  /** The finger's and the content's position at the start of the drag. */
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

  /** Shifts the content during a drag; the drag continues from the new position. */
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
   * The point on the axis where the drag starts; null while the finger is within the slop or moves across the axis.
   * The slop is left out of the drag, so that the content doesn't jump.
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

  /** A stage point's coordinate along the axis, in the box's units. */
  private along(stageX: number, stageY: number): number {
    const { x, y } = this.box.globalToLocal({ x: stageX, y: stageY });
    return this.box.isVertical ? y : x;
  }
}
