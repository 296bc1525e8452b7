/** The grid has as many columns as rows. */
export const pointArrWidth = 7;

/** The types of a question's dots; any other value is an ordinary dot. */
export const DOT = { END: 0, START: 1, ORDINARY: 2 } as const;

/** A position on the wire, counted from 1. */
export type Cell = [x: number, y: number];
export type Dot = [x: number, y: number, type: number, colour: number];

export interface Point {
  type: number;
  /** Counted from 0. */
  pos: Cell;
  color: number;
  /** The style in which it was drawn. */
  renderColor: number;
}

/** How a move ended. */
export enum Move {
  SOLVED = 2,
  ENTERED = 1,
  /** The last step was taken back. */
  BACK = 0,
  SAME_DOT = -1,
  NOT_IN_LINE = -2,
  REFUSED = -3,
  OVER = -9,
  NO_DOT = -10,
}

export interface MoveResult {
  status: Move;
  /** The segment that a step forward has added. */
  startPoint?: number;
  endPoint?: number;
}

export const posToId = (x: number, y: number): number => x + pointArrWidth * y;
export const IdToPos = (id: number): Cell => [id % pointArrWidth, Math.floor(id / pointArrWidth)];

const refused: MoveResult = { status: Move.REFUSED };
const isInside = (x: number, y: number) => x >= 0 && x < pointArrWidth && y >= 0 && y < pointArrWidth;

/** A puzzle being walked: one path along rows and columns, over every dot once, from the start to the end. */
export class Walk {
  /** The dots by id. */
  allPointsArr: Record<number, Point> = {};
  /** The path so far. */
  curPointsArr: number[] = [];
  /** The length of the path's head that can't be taken back. */
  canPopBackLength = 1;
  endPoint = -1;

  get allPointLength(): number {
    return Object.keys(this.allPointsArr).length;
  }

  /** Whether the path leads over every dot. */
  get isComplete(): boolean {
    return this.curPointsArr.length === this.allPointLength;
  }

  startGame(dots: readonly Dot[]): void {
    this.allPointsArr = {};
    this.curPointsArr = [];
    this.canPopBackLength = 1;
    for (const [x, y, type, color] of dots) {
      const id = posToId(x - 1, y - 1);
      this.allPointsArr[id] = { type, pos: [x - 1, y - 1], color, renderColor: 0 };
      if (type === DOT.START) this.curPointsArr.push(id);
      if (type === DOT.END) this.endPoint = id;
    }
  }

  checkPointValid(id: number): boolean {
    return id in this.allPointsArr;
  }

  /** Moves to a dot, or back to the one before. */
  addPoint(id: number): MoveResult {
    const { curPointsArr: path } = this;
    if (!this.checkPointValid(id)) return { status: Move.NO_DOT };
    if (this.isComplete) return { status: Move.OVER };
    const last = path.at(-1)!;
    if (id === last) return { status: Move.SAME_DOT };
    const [dx, dy] = between(last, id);
    if (dx !== 0 && dy !== 0) return { status: Move.NOT_IN_LINE };
    const before = path.at(-2);
    if (before !== undefined) {
      if (id === before) return this.popBack();
      const [px, py] = between(before, last);
      if (px * dx + py * dy < 0) return refused;
    }
    if (path.includes(id) || this.skipsDot(last, id)) return refused;
    const isLast = path.length + 1 === this.allPointLength;
    if (id === this.endPoint && !isLast) return refused;
    path.push(id);
    return { status: id === this.endPoint ? Move.SOLVED : Move.ENTERED, startPoint: last, endPoint: id };
  }

  /** Moves to the nearest dot in a direction that can be entered. */
  addPointAuto(dx: number, dy: number): MoveResult {
    if (dx === 0 && dy === 0) return refused;
    let [x, y] = IdToPos(this.curPointsArr.at(-1)!);
    for (x += dx, y += dy; isInside(x, y); x += dx, y += dy) {
      const result = this.addPoint(posToId(x, y));
      if (result.status > Move.REFUSED) return result;
    }
    return refused;
  }

  /** Takes the last step back, unless it is locked. */
  popBack(): MoveResult {
    if (this.curPointsArr.length <= Math.max(1, this.canPopBackLength)) return refused;
    this.curPointsArr.pop();
    return { status: Move.BACK };
  }

  getCommitPath(): Cell[] {
    return this.curPointsArr.map((id) => {
      const [x, y] = IdToPos(id);
      return [x + 1, y + 1];
    });
  }

  /** Whether an unvisited dot lies between two dots of a line. */
  private skipsDot(from: number, to: number): boolean {
    const [dx, dy] = between(from, to);
    const step = Math.sign(dx + dy) * (dx === 0 ? pointArrWidth : 1);
    for (let id = from + step; id !== to; id += step) {
      if (this.checkPointValid(id) && !this.curPointsArr.includes(id)) return true;
    }
    return false;
  }
}

function between(from: number, to: number): Cell {
  const [[fromX, fromY], [toX, toY]] = [IdToPos(from), IdToPos(to)];
  return [toX - fromX, toY - fromY];
}
