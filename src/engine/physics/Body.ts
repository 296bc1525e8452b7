import Matter from 'matter-js';
import { Image } from '../display/Image';
import type { Node } from '../display/Node';

/**
 * Bodies in the same group always collide if it is positive, never if negative. Others collide when each mask has
 * the other's category bit.
 */
export interface CollisionFilter {
  category: number;
  mask: number;
  group: number;
}

/** How a body is drawn. It is read before every render, so it can be tweened. */
export interface Look {
  /** The image's path. */
  texture: string;
  /** The image's pivot, in image units; defaults to its centre. */
  xOffset?: number;
  yOffset?: number;
  xScale: number;
  yScale: number;
  /** The image's base scale, separate from `xScale` and `yScale`, which animations change. */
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
  /** Reports contacts, but has no physical effect. */
  isSensor?: boolean;
  filter?: Partial<CollisionFilter>;
  look?: Partial<Look>;
}

/** The number of motionless steps after which matter-js puts a body to sleep. */
const SLEEP_AFTER = 60;
/** Degrees per radian. */
export const DEGREES = 180 / Math.PI;

const byMatter = new WeakMap<Matter.Body, Body>();

/** The `Body` that wraps a matter-js body. */
export function bodyOf(matter: Matter.Body): Body | undefined {
  return byMatter.get(matter);
}

/** A rigid body in a physics world, with an image that follows it. */
export class Body {
  readonly look: Look | null;
  /** Arbitrary data for the body's user. */
  tag: unknown;
  /** Its image on the page, while it is in a world. */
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
    // matter-js doesn't report the end of a contact while both bodies sleep, so a static body must never sleep.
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

  /** Moves its centre to a point without changing its velocity. */
  moveTo(x: number, y: number): void {
    Matter.Body.setPosition(this.matter, { x, y });
  }

  /** Creates its image on a page. */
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

  /** Moves the image to the body, and applies the look if it has changed. */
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

/** Compares field by field for speed: it runs for every body in every frame. */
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
