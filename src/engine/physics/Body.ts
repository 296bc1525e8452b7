import Matter from 'matter-js';
import { Image } from '../display/Image';
import type { Node } from '../display/Node';

/** Who touches whom: bodies of one group above 0 always, below 0 never; others when each mask has the other's bit. */
export interface CollisionFilter {
  category: number;
  mask: number;
  group: number;
}

/** How a body is drawn. The record is read before every picture, so tweens may run on it. */
export interface Look {
  /** Path of the picture. */
  texture: string;
  /** The point of the picture that sits on the body, in its units; its middle when absent. */
  xOffset?: number;
  yOffset?: number;
  xScale: number;
  yScale: number;
  /** The picture's own scale, which animations of the other two leave alone. */
  resScaleX: number;
  resScaleY: number;
  opacity: number;
  visible: boolean;
  zOrder: number;
}

export interface BodyOptions {
  label?: string;
  /** Never moves by itself. */
  isStatic?: boolean;
  /** Tells of contacts, but pushes nothing. */
  isSensor?: boolean;
  filter?: Partial<CollisionFilter>;
  look?: Partial<Look>;
}

/** matter-js lets bodies rest after so many steps. */
const SLEEP_AFTER = 60;
/** In a radian. */
export const DEGREES = 180 / Math.PI;

const byMatter = new WeakMap<Matter.Body, Body>();

/** The body of ours behind one of matter-js. */
export function bodyOf(matter: Matter.Body): Body | undefined {
  return byMatter.get(matter);
}

/** A solid thing in a physics world, with the picture that follows it. */
export class Body {
  readonly look: Look | null;
  /** Free for whoever uses the body. */
  tag: unknown;
  /** Its picture on the page, while it is in a world. */
  node: Image | null = null;
  /** The look as it was last drawn. */
  private drawn: Look | null = null;

  constructor(
    readonly matter: Matter.Body,
    { label = '', isStatic = false, isSensor = false, filter, look }: BodyOptions,
  ) {
    byMatter.set(matter, this);
    matter.label = label;
    matter.isSensor = isSensor;
    Object.assign(matter.collisionFilter, filter);
    this.isStatic = isStatic;
    this.look = look
      ? {
          texture: '',
          xScale: 1,
          yScale: 1,
          resScaleX: 1,
          resScaleY: 1,
          opacity: 1,
          visible: true,
          zOrder: 0,
          ...look,
        }
      : null;
  }

  get label(): string {
    return this.matter.label;
  }
  set label(value: string) {
    this.matter.label = value;
  }

  get x(): number {
    return this.matter.position.x;
  }

  get y(): number {
    return this.matter.position.y;
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.matter.angle * DEGREES;
  }
  set rotation(value: number) {
    Matter.Body.setAngle(this.matter, value / DEGREES);
  }

  get isStatic(): boolean {
    return this.matter.isStatic;
  }
  set isStatic(value: boolean) {
    if (value !== this.matter.isStatic) Matter.Body.setStatic(this.matter, value);
    // While both sides of a contact rest, matter-js doesn't tell of its end; what is static mustn't count as resting.
    this.matter.sleepThreshold = value ? -1 : SLEEP_AFTER;
    if (value) Matter.Sleeping.set(this.matter, false);
  }

  get isSensor(): boolean {
    return this.matter.isSensor;
  }
  set isSensor(value: boolean) {
    this.matter.isSensor = value;
  }

  get filter(): CollisionFilter {
    return this.matter.collisionFilter as CollisionFilter;
  }
  set filter(value: CollisionFilter) {
    this.matter.collisionFilter = { ...value };
  }

  /** Puts its centre at a point; it keeps its speed. */
  moveTo(x: number, y: number): void {
    Matter.Body.setPosition(this.matter, { x, y });
  }

  /** Sets its speed in units a step. */
  setVelocity(x: number, y: number): void {
    Matter.Body.setVelocity(this.matter, { x, y });
  }

  /** Gives it its picture on a page. */
  show(page: Node): void {
    if (!this.look || this.node) return;
    this.node = page.addChild(new Image());
    this.node.mouseEnabled = false;
    this.follow();
  }

  hide(): void {
    this.node?.destroy();
    this.node = null;
    this.drawn = null;
  }

  /** Brings the picture to where the body is, and to its look when that has changed. */
  follow(): void {
    const { node, look, drawn, matter } = this;
    if (!node || !look) return;
    if (!drawn || !sameLook(look, drawn)) {
      this.drawn = { ...look };
      applyLook(node, look);
    }
    node.display.position.set(matter.position.x, matter.position.y);
    node.display.rotation = matter.angle;
  }
}

function applyLook(node: Image, look: Look): void {
  const { xOffset, yOffset } = look;
  node.skin = look.texture;
  node.zOrder = look.zOrder;
  node.visible = look.visible;
  node.alpha = look.opacity;
  node.scale(look.xScale * look.resScaleX, look.yScale * look.resScaleY);
  node.anchorX = xOffset === undefined ? 0.5 : undefined;
  node.anchorY = yOffset === undefined ? 0.5 : undefined;
  if (xOffset !== undefined) node.pivotX = xOffset;
  if (yOffset !== undefined) node.pivotY = yOffset;
}

/** Written out, since it runs for every body in every frame. */
function sameLook(a: Look, b: Look): boolean {
  return (
    a.xScale === b.xScale &&
    a.yScale === b.yScale &&
    a.opacity === b.opacity &&
    a.visible === b.visible &&
    a.texture === b.texture &&
    a.zOrder === b.zOrder &&
    a.xOffset === b.xOffset &&
    a.yOffset === b.yOffset &&
    a.resScaleX === b.resScaleX &&
    a.resScaleY === b.resScaleY
  );
}
