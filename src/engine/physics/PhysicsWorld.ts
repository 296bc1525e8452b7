import Matter from 'matter-js';
import type { Node, Point } from '../display/Node';
import { clock, FRAME_MS } from '../kernel/Clock';
import { EventDispatcher } from '../kernel/EventDispatcher';
import { guard } from '../kernel/errors';
import { type Claim, disown, isEnded, own, release } from '../kernel/ownership';
import { Body, type BodyOptions, bodyOf } from './Body';
import type { BodyGroup } from './BodyGroup';

declare module '../kernel/Events' {
  interface Events {
    /**
     * A physics step of `ms` is about to run. A frame may run several: apply the input from before the frame in the
     * last one (`isLast`), so that the result doesn't depend on the frame rate.
     */
    beforeUpdate: [ms: number, isLast: boolean];
    /** Contacts that began in a step, and those that ended. */
    collisionStart: [contacts: Contact[]];
    collisionEnd: [contacts: Contact[]];
  }
}

/** Two bodies that touch, in either order. */
export interface Contact {
  a: Body;
  b: Body;
}

interface DelayedCall {
  owner: object;
  method: () => unknown;
  /** The steps to wait, counted from step `since`; that is undefined for a call scheduled between frames. */
  steps: number;
  since: number | undefined;
}

/** The most steps per frame. After a stall the remaining time is skipped instead of caught up. */
const MAX_STEPS = 8;
/** The maximum distance between a circle and the polygon that approximates it. */
const FLATNESS = 1.3;
/** Frames that add up to a step may fall short of it by a rounding error. */
const ROUNDING = 1e-3;

/**
 * Simulates rigid bodies and draws them on a page. Steps always take 1000/60 ms, whatever the frame rate, so the
 * same input gives the same result on every device. The world is destroyed with its page.
 */
export class PhysicsWorld extends EventDispatcher implements Claim {
  destroyed = false;
  private readonly engine: Matter.Engine;
  private readonly bodies = new Set<Body>();
  private readonly pushes: { body: Body; x: number; y: number }[] = [];
  private readonly stops: (() => void)[];
  private calls: DelayedCall[] = [];
  private isStepping = false;
  /** Steps since the start, and the time accumulated towards the next one. */
  private steps = 0;
  private due = 0;

  constructor(private readonly page: Node) {
    super();
    this.engine = Matter.Engine.create({ enableSleeping: true });
    this.gravity = 0;
    Matter.Events.on(this.engine, 'collisionStart', ({ pairs }) => this.report('collisionStart', pairs));
    Matter.Events.on(this.engine, 'collisionEnd', ({ pairs }) => this.report('collisionEnd', pairs));
    this.stops = [clock.each('physics', (delta) => this.run(delta)), clock.each('sync', () => this.follow())];
    own(page, this);
  }

  /** Downward gravity; 1 is normal. */
  get gravity(): number {
    return this.engine.gravity.y;
  }
  set gravity(value: number) {
    this.engine.gravity.y = value;
  }

  /** Creates a circle centred on a point; `add` puts it into the world. */
  circle(x: number, y: number, radius: number, options: BodyOptions = {}): Body {
    return new Body(polygon(x, y, ring(radius)), options);
  }

  /** Creates a rectangle centred on a point. */
  rectangle(x: number, y: number, width: number, height: number, options: BodyOptions = {}): Body {
    const corners = [
      { x: 0, y: 0 },
      { x: width, y: 0 },
      { x: width, y: height },
      { x: 0, y: height },
    ];
    return new Body(polygon(x, y, corners), options);
  }

  addGroup(group: BodyGroup): BodyGroup {
    Matter.Composite.add(this.engine.world, group.matter);
    return group;
  }

  /** Takes a group out of the world with all its bodies. */
  removeGroup(group: BodyGroup): void {
    for (const matter of Matter.Composite.allBodies(group.matter)) {
      const body = bodyOf(matter);
      if (body) this.remove(body);
    }
    Matter.Composite.remove(this.engine.world, group.matter);
  }

  /** Puts a body into the world, or moves it into a group or out of one. */
  add(body: Body, group?: BodyGroup): Body {
    if (this.bodies.has(body)) this.takeOut(body);
    this.bodies.add(body);
    Matter.Composite.add(group?.matter ?? this.engine.world, body.matter);
    body.show(this.page);
    return body;
  }

  /** Removes a body and its image from the world; its contacts are no longer reported. */
  remove(body: Body): void {
    if (!this.bodies.delete(body)) return;
    this.takeOut(body);
    body.hide();
  }

  has(body: Body): boolean {
    return this.bodies.has(body);
  }

  /** Applies a force to a body's centre for one step. */
  push(body: Body, x: number, y: number): void {
    this.pushes.push({ body, x, y });
  }

  /**
   * Runs a method before the first step that is at least `ms` after the current one. Unlike a clock timer, it fires
   * at the same simulation time at any frame rate.
   */
  after<O extends object>(ms: number, owner: O, method: (this: O) => unknown): void {
    const steps = Math.max(1, Math.ceil(ms / FRAME_MS - ROUNDING));
    this.calls.push({ owner, method, steps, since: this.isStepping ? this.steps : undefined });
  }

  end(): void {
    this.destroy();
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    for (const stop of this.stops) stop();
    disown(this.page, this);
    for (const body of this.bodies) body.hide();
    this.bodies.clear();
    Matter.Events.off(this.engine, undefined as never, undefined as never);
    Matter.Engine.clear(this.engine);
    this.offAll();
    release(this);
  }

  private takeOut(body: Body): void {
    Matter.Composite.remove(this.engine.world, body.matter, true);
  }

  private run(delta: number): void {
    this.due += delta / FRAME_MS;
    const steps = Math.floor(this.due + ROUNDING);
    this.due = steps > MAX_STEPS ? 0 : this.due - steps;
    const count = Math.min(steps, MAX_STEPS);
    this.isStepping = true;
    for (let step = 1; step <= count && !this.destroyed; step++) this.step(step === count);
    this.isStepping = false;
  }

  private step(isLast: boolean): void {
    this.steps++;
    this.runCalls(isLast);
    this.event('beforeUpdate', FRAME_MS, isLast);
    if (isLast) {
      for (const { body, x, y } of this.pushes)
        Matter.Body.applyForce(body.matter, body.matter.position, { x, y });
      this.pushes.length = 0;
    }
    Matter.Engine.update(this.engine, FRAME_MS);
  }

  private runCalls(isLast: boolean): void {
    if (this.calls.length === 0) return;
    if (isLast) for (const call of this.calls) call.since ??= this.steps - 1;
    const isDue = ({ since, steps }: DelayedCall) => since !== undefined && since + steps <= this.steps;
    const due = this.calls.filter(isDue);
    this.calls = this.calls.filter((call) => !isDue(call));
    for (const { owner, method } of due) if (!isEnded(owner)) guard(owner, method);
  }

  private follow(): void {
    for (const body of this.bodies) body.follow();
  }

  private report(type: 'collisionStart' | 'collisionEnd', pairs: Matter.Pair[]): void {
    if (!this.hasListener(type)) return;
    const contacts: Contact[] = [];
    for (const { bodyA, bodyB } of pairs) {
      const a = bodyOf(bodyA);
      const b = bodyOf(bodyB);
      if (a && b && this.bodies.has(a) && this.bodies.has(b)) contacts.push({ a, b });
    }
    if (contacts.length > 0) this.event(type, contacts);
  }
}

/**
 * Creates a polygon centred on a point. The matter-js helpers are slower: they format the vertices as text and parse
 * it.
 */
function polygon(x: number, y: number, vertices: Point[]): Matter.Body {
  return Matter.Body.create({ position: { x, y }, vertices });
}

/** The vertices of a circle, as few as `FLATNESS` allows. */
function ring(radius: number): Point[] {
  const half = Math.ceil(Math.PI / Math.acos(1 - Math.min(0.5, FLATNESS / radius)) / 2);
  const step = Math.PI / half;
  return Array.from({ length: 2 * half }, (_, i) => ({
    x: radius * Math.cos((i + 0.5) * step),
    y: radius * Math.sin((i + 0.5) * step),
  }));
}
