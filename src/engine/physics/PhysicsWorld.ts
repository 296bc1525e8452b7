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
     * A physics step of so many milliseconds is about to move the bodies. A frame may take several; what came before them
     * belongs to the last one, if the world is to go the same way at any frame rate.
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
  /** How many steps it has to wait, and since which one: unknown for one that came between the frames. */
  steps: number;
  since: number | undefined;
}

/** After a stall the world goes on from where it was, rather than catch up for long. */
const MAX_STEPS = 8;
/** The sides of a circle are no further inside it. */
const FLATNESS = 1.3;
/** Frames that add up to a step may fall short of it by a rounding error. */
const ROUNDING = 1e-3;

/**
 * Solid bodies that move, touch and are drawn on a page. Steps always take 1000/60 ms, whatever the frame rate, so the
 * same throws at the same times hit the same things everywhere. The world ends with its page.
 */
export class PhysicsWorld extends EventDispatcher implements Claim {
  destroyed = false;
  private readonly engine: Matter.Engine;
  private readonly bodies = new Set<Body>();
  private readonly pushes: { body: Body; x: number; y: number }[] = [];
  private readonly stops: (() => void)[];
  private calls: DelayedCall[] = [];
  private isStepping = false;
  /** Steps since the start, and the part of the next one that has passed. */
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

  /** Downwards; 1 is that of the earth. */
  get gravity(): number {
    return this.engine.gravity.y;
  }
  set gravity(value: number) {
    this.engine.gravity.y = value;
  }

  /** Makes a circle about a point; `add` puts it into the world. */
  circle(x: number, y: number, radius: number, options: BodyOptions = {}): Body {
    return new Body(polygon(x, y, ring(radius)), options);
  }

  /** Makes a rectangle with its middle at a point. */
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

  /** Takes a body out of the world, with its picture; its contacts are reported no more. */
  remove(body: Body): void {
    if (!this.bodies.delete(body)) return;
    this.takeOut(body);
    body.hide();
  }

  has(body: Body): boolean {
    return this.bodies.has(body);
  }

  /** Pushes a body once, at its centre. */
  push(body: Body, x: number, y: number): void {
    this.pushes.push({ body, x, y });
  }

  /**
   * Runs a method of an owner before the first step that comes `ms` or more after the present one: at the same moment of
   * the world at any frame rate, where a timer of the clock would come with some frame.
   */
  after<O extends object>(ms: number, owner: O, method: (this: O) => unknown): void {
    const steps = Math.max(1, Math.ceil(ms / FRAME_MS - ROUNDING));
    this.calls.push({ owner, method, steps, since: this.isStepping ? this.steps : undefined });
  }

  /** Forgets all contacts; those that last are reported as new ones. */
  clearContacts(): void {
    Matter.Pairs.clear((this.engine as unknown as { pairs: Matter.Pairs }).pairs);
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

/** A body of this shape with its middle at a point. What matter-js has for it writes the corners as a text and reads them. */
function polygon(x: number, y: number, vertices: Point[]): Matter.Body {
  return Matter.Body.create({ position: { x, y }, vertices: vertices as Matter.Vector[] });
}

/** The corners of a circle, no more than it needs. */
function ring(radius: number): Point[] {
  const half = Math.ceil(Math.PI / Math.acos(1 - Math.min(0.5, FLATNESS / radius)) / 2);
  const step = Math.PI / half;
  return Array.from({ length: 2 * half }, (_, i) => ({
    x: radius * Math.cos((i + 0.5) * step),
    y: radius * Math.sin((i + 0.5) * step),
  }));
}
