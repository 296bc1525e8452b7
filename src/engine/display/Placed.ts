import { Container } from 'pixi.js';
import { EventDispatcher } from '../kernel/EventDispatcher';
import { release } from '../kernel/ownership';

export interface Point {
  x: number;
  y: number;
}

/** The transform and visibility of a node, forwarded to the PixiJS object that it wraps. */
export abstract class Placed extends EventDispatcher {
  /** The PixiJS object. */
  declare readonly display: Container;
  destroyed = false;

  private container: Container | null;
  private displayType: new () => Container = Container;

  constructor(display: Container = new Container()) {
    super();
    this.container = display;
  }

  /** Makes `display` a getter. Written as one, subclasses could not narrow its type with `declare`. */
  static defineDisplay(): void {
    Object.defineProperty(Placed.prototype, 'display', {
      get(this: Placed): Container {
        return this.container ?? this.standIn();
      },
    });
  }

  get x(): number {
    return this.display.position.x;
  }
  set x(value: number) {
    this.display.position.x = value;
  }

  get y(): number {
    return this.display.position.y;
  }
  set y(value: number) {
    this.display.position.y = value;
  }

  pos(x: number, y: number): this {
    this.display.position.set(x, y);
    return this;
  }

  get scaleX(): number {
    return this.display.scale.x;
  }
  set scaleX(value: number) {
    this.display.scale.x = value;
  }

  get scaleY(): number {
    return this.display.scale.y;
  }
  set scaleY(value: number) {
    this.display.scale.y = value;
  }

  scale(x: number, y = x): this {
    this.display.scale.set(x, y);
    return this;
  }

  /** Degrees, clockwise; not normalised to 0-360. */
  get rotation(): number {
    return this.display.angle;
  }
  set rotation(value: number) {
    this.display.angle = value;
  }

  /** Degrees. */
  get skewX(): number {
    return (this.display.skew.x * 180) / Math.PI;
  }
  set skewX(value: number) {
    this.display.skew.x = (value * Math.PI) / 180;
  }

  get skewY(): number {
    return (this.display.skew.y * 180) / Math.PI;
  }
  set skewY(value: number) {
    this.display.skew.y = (value * Math.PI) / 180;
  }

  get alpha(): number {
    return this.display.alpha;
  }
  set alpha(value: number) {
    this.display.alpha = value;
  }

  get visible(): boolean {
    return this.display.visible;
  }
  set visible(value: boolean) {
    this.display.visible = value;
  }

  // Coordinate conversion

  localToGlobal(point: Point): Point {
    const { x, y } = this.display.toGlobal(point);
    return { x, y };
  }

  globalToLocal(point: Point): Point {
    const { x, y } = this.display.toLocal(point);
    return { x, y };
  }

  /** Converts a local point to the parent's coordinates. */
  toParent(point: Point): Point {
    this.display.updateLocalTransform();
    const { x, y } = this.display.localTransform.apply(point);
    return { x, y };
  }

  // Destruction

  protected dropDisplay(): void {
    const { container } = this;
    this.container = null;
    if (!container) return;
    this.displayType = container.constructor as new () => Container;
    container.destroy();
  }

  /** A hidden substitute for the destroyed PixiJS object, so that late callbacks that use the node do no harm. */
  private standIn(): Container {
    this.container = new this.displayType();
    this.container.visible = false;
    release(this);
    this.usedLate();
    return this.container;
  }

  /** Called when the node is used after it was destroyed. */
  protected abstract usedLate(): void;
}

Placed.defineDisplay();
