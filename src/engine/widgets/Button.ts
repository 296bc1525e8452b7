import { Image } from '../display/Image';
import type { Node } from '../display/Node';
import type { Touch } from '../input/Touch';
import type { Events } from '../kernel/Events';
import { registerKind } from '../layout/kinds';
import type { Timeline } from '../motion/Timeline';
import { tween } from '../motion/tween';
import { Label } from '../text/Label';

declare module '../layout/kinds' {
  interface Components {
    Button: Button;
  }
}

/** An image that shrinks while pressed, with an optional label. */
export class Button extends Image {
  /** The button's scale while pressed; 1 disables the effect. */
  pressScale = 0.92;

  private caption: Label | null = null;
  private baseX = 1;
  private baseY = 1;
  private squeezed = 1;
  private motion: Timeline | null = null;

  /** The text on the button. */
  get label(): string {
    return this.caption?.text ?? '';
  }
  set label(text: string | number) {
    this.labelNode.text = text;
  }

  /** The label's style. `bottom` raises the text to centre it on a button with a thick lower edge. */
  set labelStyle(style: Partial<Label>) {
    Object.assign(this.labelNode, style);
  }

  /** The centred label, created on first use. */
  get labelNode(): Label {
    if (!this.caption || this.caption.destroyed) {
      const label = this.addChild(new Label());
      this.caption = Object.assign(label, { align: 'center', valign: 'middle', overflow: 'shrink' });
      this.caption = Object.assign(label, { left: 0, right: 0, top: 0, bottom: 0 });
    }
    return this.caption;
  }

  override get takesTouches(): boolean {
    return this.mouseEnabled ?? true;
  }

  override touched(type: keyof Events, { target }: Touch): void {
    if (type === 'press' && this.isFrontFor(target)) this.squeezeTo(this.pressScale, 60);
    else if (type === 'pressEnd') this.squeezeTo(1, 220);
  }

  // The press scale is a separate factor, so that reading and writing scale and pivot is unaffected by it.

  override get scaleX(): number {
    return this.baseX;
  }
  override set scaleX(value: number) {
    this.scale(value, this.baseY);
  }

  override get scaleY(): number {
    return this.baseY;
  }
  override set scaleY(value: number) {
    this.scale(this.baseX, value);
  }

  override scale(x: number, y = x): this {
    this.baseX = x;
    this.baseY = y;
    this.squeeze = this.squeezed;
    return this;
  }

  /** The current press scale, applied about the button's centre. */
  get squeeze(): number {
    return this.squeezed;
  }
  set squeeze(value: number) {
    this.squeezed = value;
    this.display.scale.set(this.baseX * value, this.baseY * value);
    const [middleX, middleY] = [this.width / 2, this.height / 2];
    const { pivotX, pivotY } = this;
    this.display.pivot.set(middleX - (middleX - pivotX) / value, middleY - (middleY - pivotY) / value);
  }

  /** Compensates for the press scale, so that a press near the edge stays on the shrinking button. */
  override covers(x: number, y: number): boolean {
    const [middleX, middleY] = [this.width / 2, this.height / 2];
    return super.covers(middleX + (x - middleX) * this.squeezed, middleY + (y - middleY) * this.squeezed);
  }

  /** Whether this is the innermost button around `target`: of nested buttons, only that one shrinks. */
  private isFrontFor(target: Node | null): boolean {
    let at = target;
    while (at && !(at instanceof Button)) at = at.parent;
    return at === this;
  }

  private squeezeTo(squeeze: number, ms: number): void {
    this.motion?.destroy();
    this.motion = tween(this as Button, { squeeze }, ms, squeeze < 1 ? 'quadOut' : 'backOut');
  }
}

registerKind('Button', Button);
