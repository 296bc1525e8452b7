import type { Node, Point, Touch } from '#engine';
import { type Cell, Move, type MoveResult, pointArrWidth, posToId, type Walk } from './rules';

/** The smallest movement that counts as a swipe. */
const touchSpeed = 1;
/** Fast drags are followed in steps of this part of a cell, so that they skip no dot. */
const STEP = 0.4;

enum Mode {
  NONE,
  /** The press began on the dog and hasn't changed the path yet. */
  ON_DOG,
  DRAGGING,
  /** The press began elsewhere: a swipe sends the dog in its direction. */
  SWIPE,
  SWIPED,
}

/** Turns touches of the board into moves: dragging the dog over the dots, or one swipe per press. */
export class BoardInput {
  private moveStatus = Mode.NONE;
  private last: Point | null = null;

  constructor(
    private readonly canvas: Node,
    private readonly walk: Walk,
    private readonly moved: (result: MoveResult) => void,
    private readonly bumped: (direction: Cell) => void,
  ) {
    canvas.mouseEnabled = true;
    canvas.on('press', this, this.onMouseDown);
    canvas.on('move', this, this.onMouseMove);
    canvas.on('pressEnd', this, this.onMouseUp);
  }

  private onMouseDown(touch: Touch): void {
    const at = this.at(touch.stageX, touch.stageY);
    const isOnDog = this.caculateTouchID(at) === this.walk.curPointsArr.at(-1);
    this.moveStatus = isOnDog ? Mode.ON_DOG : Mode.SWIPE;
    this.last = at;
    this.touchMove(at);
  }

  private onMouseMove({ stageX, stageY }: Touch): void {
    const { last } = this;
    if (!last) return;
    const at = this.at(stageX, stageY);
    if (this.moveStatus === Mode.SWIPE) this.slideMove(last, at);
    else if (this.moveStatus !== Mode.SWIPED) this.follow(last, at);
    this.last = at;
  }

  /** A flick that began on the dog and ended before the next dot still counts. */
  private onMouseUp({ startX, startY, stageX, stageY }: Touch): void {
    if (this.moveStatus === Mode.ON_DOG) this.slideMove(this.at(startX, startY), this.at(stageX, stageY));
    this.moveStatus = Mode.NONE;
    this.last = null;
  }

  private follow(from: Point, to: Point): void {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const steps = Math.ceil(Math.hypot(dx, dy) / (this.cell * STEP));
    for (let i = 1; i <= steps; i++) {
      this.touchMove({ x: from.x + (dx * i) / steps, y: from.y + (dy * i) / steps });
    }
  }

  private touchMove(at: Point): void {
    const id = this.caculateTouchID(at);
    if (id < 0 || !this.walk.checkPointValid(id)) return;
    const result = this.walk.addPoint(id);
    if (result.status < Move.BACK) return;
    this.moveStatus = Mode.DRAGGING;
    this.moved(result);
  }

  private slideMove(from: Point, to: Point): void {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    if (Math.max(Math.abs(dx), Math.abs(dy)) <= touchSpeed) return;
    const direction: Cell = Math.abs(dx) > Math.abs(dy) ? [Math.sign(dx), 0] : [0, Math.sign(dy)];
    const result = this.walk.addPointAuto(...direction);
    this.moveStatus = Mode.SWIPED;
    if (result.status < Move.BACK) this.bumped(direction);
    else this.moved(result);
  }

  /** The dot's id under a point of the board, or -1 outside. */
  private caculateTouchID({ x, y }: Point): number {
    const [column, row] = [Math.floor(x / this.cell), Math.floor(y / this.cell)];
    const isInside = Math.min(column, row) >= 0 && Math.max(column, row) < pointArrWidth;
    return isInside ? posToId(column, row) : -1;
  }

  private at(x: number, y: number): Point {
    return this.canvas.globalToLocal({ x, y });
  }

  private get cell(): number {
    return this.canvas.width / pointArrWidth;
  }
}
