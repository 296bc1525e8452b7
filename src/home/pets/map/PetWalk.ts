import { clock, type Point } from '#engine';

/** Map units per step, and the time between steps. */
const petSpeed = 2;
const petMoveTime = 25;

/** What walks along a path. */
export interface Walker {
  moveToPos(point: Point): void;
  /** Turns to walk up-left, down-right, down-left or up-right (0 to 3). Returns false if it can't walk. */
  face(direction: number | undefined): boolean;
}

/** Walks round a closed path, in straight steps from point to point. */
export class PetWalk {
  private path: readonly Point[] = [];
  private curPathIndex = 0;
  private at: Point = { x: 0, y: 0 };
  private onEnd: (() => void) | undefined;

  /** The walk ends with the walker. */
  constructor(private readonly walker: Walker) {}

  get canWalk(): boolean {
    return this.path.length > 1;
  }

  /** Puts the walker on the first point. */
  setPath(path: readonly Point[]): void {
    this.path = path;
    this.curPathIndex = 0;
    this.moveTo(path[0]!);
  }

  /** With `onEnd`, the walk stops at the last point. */
  start(onEnd?: () => void): void {
    this.onEnd = onEnd;
    if (this.canWalk) clock.loop(petMoveTime, this.walker, this.loopMove);
  }

  stop(): void {
    clock.clear(this.walker, this.loopMove);
  }

  private readonly loopMove = (): void => {
    const { path, at, onEnd } = this;
    const next = (this.curPathIndex + 1) % path.length;
    if (next === 0 && onEnd) {
      this.stop();
      return onEnd();
    }
    const [last, target] = [path[this.curPathIndex]!, path[next]!];
    const [dx, dy] = [target.x - last.x, target.y - last.y];
    if (dx * (at.x - target.x) >= 0 && dy * (at.y - target.y) >= 0) {
      this.curPathIndex = next;
      return this.moveTo(target);
    }
    if (!this.walker.face(directionOf(dx, dy))) return this.stop();
    const share = petSpeed / Math.hypot(dx, dy);
    this.moveTo({ x: at.x + dx * share, y: at.y + dy * share });
  };

  private moveTo(point: Point): void {
    this.at = point;
    this.walker.moveToPos(point);
  }
}

/** A step along one axis keeps the direction. */
function directionOf(dx: number, dy: number): number | undefined {
  if (dx === 0 || dy === 0) return undefined;
  if (dx > 0) return dy > 0 ? 1 : 3;
  return dy > 0 ? 2 : 0;
}
