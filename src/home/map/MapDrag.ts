import { device, type Node, type Point, stage, type Touch } from '#engine';
import type { MapCamera } from './MapCamera';

/** A release nearer than this to the press is a tap, and starts no glide. */
const TAP_DISTANCE = 5;

interface Drag {
  /** The camera's position at the press. */
  readonly from: Point;
  readonly pressed: Point;
  pointer: Point;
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
    stage.on('press', view, (touch) => this.press(touch));
    // A drag goes on over pages that stop touches, and ends wherever the pointer is lifted or lost.
    stage.on('anyMove', view, (touch) => this.move(touch));
    stage.on('pressEnd', view, (touch) => this.release(touch));
  }

  private press({ stageX: x, stageY: y }: Touch): void {
    if (this.camera.isMoving || !this.view.visible) return;
    this.camera.stop();
    this.drag = {
      from: { ...this.camera.position },
      pressed: { x, y },
      pointer: { x, y },
      step: { x: 0, y: 0 },
    };
  }

  private move(touch: Touch): void {
    const drag = this.follow(touch);
    if (!drag) return;
    drag.step = { x: drag.pointer.x - touch.stageX, y: drag.pointer.y - touch.stageY };
    drag.pointer = { x: touch.stageX, y: touch.stageY };
  }

  private release(touch: Touch): void {
    const drag = this.follow(touch);
    this.drag = null;
    if (!drag) return;
    const { x, y } = drag.pressed;
    if (Math.max(Math.abs(touch.stageX - x), Math.abs(touch.stageY - y)) < TAP_DISTANCE) return;
    const speed = device.miniGame ? 7 : 15;
    this.camera.glide({ x: drag.step.x * speed, y: drag.step.y * speed });
  }

  /** Moves the camera with the pointer. An animated move ends the drag. */
  private follow({ stageX, stageY }: Touch): Drag | null {
    if (this.camera.isMoving) this.drag = null;
    if (!this.drag) return null;
    const { from, pressed } = this.drag;
    const rate = device.miniGame ? 0.5 : 1;
    this.camera.jumpTo({ x: from.x - (stageX - pressed.x) * rate, y: from.y - (stageY - pressed.y) * rate });
    return this.drag;
  }
}
