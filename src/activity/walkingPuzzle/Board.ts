/*
 * Draws a walk on a canvas and keeps the images in step with it. The walk holds the truth:
 * `drawPoints` builds everything from it and must run first, then `refreshLines` applies single
 * moves and `drawErrorLine` shows a bump. Both expect the walk to be up to date already. Positions
 * come from dot ids, scaled to the canvas's width.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ANI_FRAME_INTERVAL, Image, type Node, type Timeline, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import { type Cell, DOT, IdToPos, Move, type MoveResult, pointArrWidth, type Walk } from './rules';

/** How long a line grows: short, so that the dog stays under the finger. */
const drawLineTime = 90;
/**
 * Lines count up from 10, so they stay below the dots as long as there are fewer than 990.
 */
const [lineZorder, dotZorder, dogHeadZorder] = [10, 1000, 50_000];
const LINE_WIDTH = 30;
const BUMP = 60;

/** Draws a walk: its dots, the path so far, and the dog's head on the last dot. */
export class Board {
  private curPoints = new Map<number, Image>();
  /**
   * One line for each step of the path, in order, so that going back removes the last.
   */
  private curLines: Image[] = [];
  private pointImage: Image | null = null;
  /**
   * The head's current movement. It is stopped before another begins, or the two would pull the
   * head apart.
   */
  private motion: Timeline | null = null;

  constructor(
    private readonly canvas: Node,
    private readonly walk: Walk,
  ) {}

  drawPoints(): void {
    // Removes the previous drawing, so the method can also be used to start again.
    for (const node of [...this.curPoints.values(), ...this.curLines, this.pointImage]) node?.destroy();
    this.curPoints = new Map();
    this.curLines = [];
    for (const [key, point] of Object.entries(this.walk.allPointsArr)) {
      // The chosen colour is stored on the point, so a random one stays the same when the board is
      // drawn again.
      point.renderColor ||= getStylebyColor(point.color);
      const dot = this.add(styles()[point.renderColor]?.cDOTRES, Number(key), dotZorder);
      dot.anchorX = dot.anchorY = 0.5;
      this.curPoints.set(Number(key), dot);
      tween(dot.scale(point.type === DOT.ORDINARY ? 0.5 : 0.2), { scaleX: 1, scaleY: 1 }, 250, 'backOut');
    }
    const path = this.walk.curPointsArr;
    // Joins each dot to the one before it: a path of a, b, c gives the lines a to b and b to c, at
    // once and without growing.
    for (const [i, id] of path.slice(1).entries()) this.drawLines(path[i]!, id, 0);
    const head = this.add('home/walkingdog/img_goutou.png', path.at(-1)!, dogHeadZorder);
    head.anchorX = head.anchorY = 0.5;
    this.pointImage = head;
  }

  /** Shows what a move has changed. */
  refreshLines({ status, startPoint, endPoint }: MoveResult): void {
    if (status === Move.BACK) this.popBackLine();
    if (status < Move.ENTERED) return;
    this.drawLines(startPoint!, endPoint!);
    this.moveDogHead(endPoint!, drawLineTime);
    const dot = this.curPoints.get(endPoint!)!;
    tween(dot.scale(1.35), { scaleX: 1, scaleY: 1 }, 260, 'backOut');
  }

  /** The dog runs against something. */
  drawErrorLine([dx, dy]: Cell): void {
    const head = this.pointImage!;
    // Puts the head back on its dot first. Otherwise a second bump during the first would take the
    // displaced position as its home.
    this.moveDogHead(this.walk.curPointsArr.at(-1)!, 0);
    const { x, y } = head;
    const there = { x: x + dx * BUMP, y: y + dy * BUMP, scaleX: 1.1, scaleY: 0.9 };
    this.motion = tween(head, there, 5 * ANI_FRAME_INTERVAL, 'circOut').append(
      head,
      { x, y, scaleX: 1, scaleY: 1 },
      2 * ANI_FRAME_INTERVAL,
      'circOut',
    );
  }

  private popBackLine(): void {
    this.curLines.pop()?.destroy();
    // The walk has already dropped the point it left, so its last one is where the dog returns to.
    this.moveDogHead(this.walk.curPointsArr.at(-1)!, 0);
  }

  private drawLines(from: number, to: number, ms = drawLineTime): void {
    const [[fromX, fromY], [toX, toY]] = [IdToPos(from), IdToPos(to)];
    const [dx, dy] = [toX - fromX, toY - fromY];
    const style = styles()[this.walk.allPointsArr[from]!.renderColor];
    const line = this.add(style?.cLINERES, from, lineZorder + this.curLines.length);
    // A line runs along one axis, so one of the differences is 0 and their sum is the distance.
    // With cells of 100, a step to the right gives 100 + 30 = 130.
    const length = Math.abs(dx + dy) * this.cell + LINE_WIDTH;
    line.sizeGrid = '0,14,0,14';
    line.size(ms > 0 ? LINE_WIDTH : length, LINE_WIDTH);
    line.anchorY = 0.5;
    // Starts half a line's width behind the dot, so the extra 30 is shared by both ends and
    // corners are filled.
    line.pos(line.x - (Math.sign(dx) * LINE_WIDTH) / 2, line.y - (Math.sign(dy) * LINE_WIDTH) / 2);
    line.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
    if (ms > 0) tween(line, { width: length }, ms, 'quadIn');
    this.curLines.push(line);
  }

  private moveDogHead(id: number, ms: number): void {
    const head = this.pointImage!;
    this.motion?.destroy();
    this.motion = null;
    // A bump that was cut short may have left the head squashed.
    head.scale(1);
    const [x, y] = this.centreOf(id);
    if (ms > 0) this.motion = tween(head, { x, y }, ms, 'quadIn');
    else head.pos(x, y);
  }

  private add(skin: string | undefined, id: number, zOrder: number): Image {
    const image = this.canvas.addChild(new Image(skin && ResManager.getResDir(skin)));
    image.zOrder = zOrder;
    return image.pos(...this.centreOf(id));
  }

  private get cell(): number {
    return this.canvas.width / pointArrWidth;
  }

  /**
   * The middle of a dot's cell: with cells of 100, position [2, 0] gives [250, 50].
   */
  private centreOf(id: number): Cell {
    const [x, y] = IdToPos(id);
    return [(x + 0.5) * this.cell, (y + 0.5) * this.cell];
  }
}

const styles = () => getGeneralConfig('walkingdog/node_style') ?? {};

/** Colour 0 takes any of the free styles. */
function getStylebyColor(colour: number): number {
  if (colour !== 0) return colour;
  const free = Object.entries(styles()).flatMap(([key, row]) => (row?.iISRAND ? [Number(key)] : []));
  // Without free styles the colour stays 0, and the next drawing tries again.
  return free[Math.floor(Math.random() * free.length)] ?? 0;
}
