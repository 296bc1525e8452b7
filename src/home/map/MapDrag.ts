import { device, type Node, type Point, pointer, stage, type Touch } from '#engine';
import type { MapCamera } from './MapCamera';

/** A release nearer than this to the press is a tap, and starts no glide. */
const TAP_DISTANCE = 5;
/** Beyond this distance the touch belongs to the map, and a button that it started on is not clicked. */
const TAKE_DISTANCE = 40;

interface Drag {
  /** The camera's position at the press. */
  readonly from: Point;
  readonly pressed: Point;
  last: Point;
  /** The pointer's last step, reversed. */
  step: Point;
}

/** Lets the player scroll the map with any press that reaches the stage. */
export class MapDrag {
  private drag: Drag | null = null;

  constructor(
    private readonly camera: MapCamera,
    private readonly view: Node,
  ) {
    // A press on bare ground must hit something to reach the stage.
    view.mouseEnabled = true;
    stage.on('press', view, (touch) => this.press(touch));
    // A drag goes on over pages that stop touches, and ends wherever the pointer is lifted or lost.
    stage.on('anyMove', view, (touch) => this.move(touch));
    stage.on('anyRelease', view, () => this.release());
  }

  private press({ stageX: x, stageY: y }: Touch): void {
    if (this.camera.isMoving || !this.view.visible) return;
    this.camera.stop();
    this.drag = {
      from: { ...this.camera.position },
      pressed: { x, y },
      last: { x, y },
      step: { x: 0, y: 0 },
    };
  }

  private move({ stageX: x, stageY: y }: Touch): void {
    // An animated move ends the drag.
    if (this.camera.isMoving) this.drag = null;
    if (!this.drag) return;
    const { from, pressed, last } = this.drag;
    if (distance(pressed, { x, y }) > TAKE_DISTANCE) pointer.take(this.view);
    const rate = device.miniGame ? 0.5 : 1;
    this.drag.step = { x: last.x - x, y: last.y - y };
    this.drag.last = { x, y };
    this.camera.mapViewMoveToFast({ x: from.x - (x - pressed.x) * rate, y: from.y - (y - pressed.y) * rate });
  }

  private release(): void {
    const { drag } = this;
    this.drag = null;
    if (!drag || this.camera.isMoving) return;
    const { pressed, last, step } = drag;
    if (distance(pressed, last) < TAP_DISTANCE) return;
    const speed = device.miniGame ? 7 : 15;
    this.camera.glide({ x: step.x * speed, y: step.y * speed });
  }
}

/** The larger of the distances along the two axes. */
function distance(a: Point, b: Point): number {
  return Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
}
