import {
  Box,
  type Label,
  type Node,
  type Point,
  type ProgressBar,
  registerKind,
  type Timeline,
  tween,
} from '#engine';
import { getCompParentView } from '#util/display/pages';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.HeadMoveProgressBox': HeadMoveProgressBox;
  }
}

export enum ProgressTowards {
  LEFT,
  RIGHT,
  TOP,
  DOWN,
}

/** What the box needs from its page. */
interface MarkPage extends Node {
  /** Creates a tick mark, which contains the label "degreeText". */
  createHeadMoveDegreeBox(): Node;
}

/** The rotation of a bar that grows upwards. */
const UPWARDS = -90;

/**
 * Shows a position on a long scale through a short window. Tick marks scroll as the position rises, and a bar fills up
 * to it.
 */
export class HeadMoveProgressBox extends Box {
  rot = 0;
  /** Degrees from mark to mark, and how many marks there are; set before `init`. */
  degreeShowSpace = 5;
  degreeShowCnt = 2;
  /** The duration of each move, in milliseconds. */
  progressTime = 1000;
  /** The current degree, the scale's maximum, and the degree at which the window starts. */
  cur_degree = 0;
  max_degree = 0;
  originDegree = 0;
  towards = ProgressTowards.RIGHT;

  private readonly marks: Node[] = [];
  private showTip: ((degree: number) => string) | null = null;
  private renderDegreeBox: ((mark: Node, degree: number) => void) | null = null;
  private filling: Timeline | null = null;

  /** Sets the formatter for degrees. */
  setShowTip(showTip: (degree: number) => string): void {
    this.showTip = showTip;
  }

  /** Sets a callback that renders extra content on a mark. */
  setRenderDegreeBox(renderDegreeBox: (mark: Node, degree: number) => void): void {
    this.renderDegreeBox = renderDegreeBox;
  }

  /** Makes the marks; called once, before the first `showDegree`. */
  init(cur_degree: number, max_degree: number): void {
    Object.assign(this, { cur_degree, max_degree });
    const page = getCompParentView(this) as MarkPage;
    for (let i = 0; i < this.degreeShowCnt; i++)
      this.marks.push(this.addChild(page.createHeadMoveDegreeBox()));
    this.towards = this.rot === UPWARDS ? ProgressTowards.TOP : ProgressTowards.RIGHT;
  }

  showDegree(degree: number): void {
    const { degreeShowSpace: space, cur_degree: before, windowSize } = this;
    const scrolling = this.max_degree - windowSize;
    const fill = this.fillOf(degree);
    this.originDegree = degree - fill;
    this.fillTo(fill / (windowSize + 1), degree > before);

    const isStep = degree >= space && degree <= scrolling && degree % space === 0;
    if (degree !== before && isStep && before >= this.originDegree) this.scrollMarks(degree > space);
    else this.placeMarks(degree < space);
    this.cur_degree = degree;
    const tip = this.getChildByName<Label>('degreeTips');
    if (tip && this.showTip) tip.text = this.showTip(degree);
  }

  /** Degrees from the start of the window to its last mark. */
  private get windowSize(): number {
    return this.degreeShowSpace * this.degreeShowCnt;
  }

  private get bar(): ProgressBar {
    return this.getChildByName<ProgressBar>('rewardProgress')!;
  }

  /** Design units per degree. */
  private get degreeHeight(): number {
    return this.bar.width / (this.windowSize + 1);
  }

  /** How many degrees of the window the player has passed. */
  private fillOf(degree: number): number {
    const scrolling = this.max_degree - this.windowSize;
    if (degree < this.degreeShowSpace) return degree;
    return degree < scrolling ? (degree % this.degreeShowSpace) + 1 : degree - scrolling + 1;
  }

  private fillTo(value: number, moves: boolean): void {
    const { bar } = this;
    this.filling?.destroy();
    this.filling = null;
    if (moves) this.filling = tween(bar, { value }, this.progressTime, 'linearNone');
    else bar.value = value;
  }

  /** Positions the marks without animation. The window starts at zero until the first mark is passed. */
  private placeMarks(fromZero: boolean): void {
    const { degreeShowSpace: space } = this;
    for (const [i, mark] of this.marks.entries()) {
      const steps = fromZero ? (i + 1) * space - 1 : i * space;
      const { x, y } = this.placeOf(steps);
      mark.pos(x, y);
      this.drawMark(mark, steps);
    }
  }

  /** Scrolls the marks by one step. With `fresh`, new marks enter from outside the window. */
  private scrollMarks(fresh: boolean): void {
    const { degreeShowSpace: space } = this;
    for (const [i, mark] of this.marks.entries()) {
      if (fresh) Object.assign(mark, this.placeOf((i + 1) * space));
      tween(mark, this.placeOf(i * space), this.progressTime, 'linearNone');
      this.drawMark(mark, i * space);
    }
  }

  /** The point `steps` degrees past "firstPos", which marks the first degree after the window's start. */
  private placeOf(steps: number): Point {
    const first = this.getChildByName('firstPos')!;
    const way = steps * this.degreeHeight;
    if (this.towards === ProgressTowards.TOP) return { x: this.width / 2, y: first.y - way };
    return { x: first.x + way, y: this.height / 2 };
  }

  private drawMark(mark: Node, steps: number): void {
    const degree = this.originDegree + 1 + steps;
    if (this.showTip) mark.getChildByName<Label>('degreeText')!.text = this.showTip(degree);
    this.renderDegreeBox?.(mark, degree);
  }
}

registerKind('uibehavior.HeadMoveProgressBox', HeadMoveProgressBox);
