import { ANI_FRAME_INTERVAL, type Body, type PhysicsWorld, type Point, tween } from '#engine';
import { createKnife } from './bodies';

/** How fast the next knife comes up, in units a millisecond. */
const RISE = 14;
/** How far below its place it is made: it arrives with the next step. */
const BELOW = 200;
/** It is drawn as if it took its time. */
const SLIDE = 90;
const SLIDE_MS = 3 * ANI_FRAME_INTERVAL;
/** What throws a knife. */
const FORCE = -0.88;

/** The knife that waits to be thrown, and those that fly. */
export class Knives {
  /** The one that waits. */
  ready: Body | null = null;
  /** Each with its id. */
  readonly flying = new Map<Body, string>();

  constructor(
    private readonly world: PhysicsWorld,
    private readonly start: Point,
    /** The picture of those that are made from now on. */
    public texture: string,
  ) {}

  /** Makes the next knife at its place, or below it for `rise` to bring up. */
  prepare(isRising: boolean): void {
    const { x, y } = this.start;
    const knife = createKnife(this.world, { x, y: isRising ? y + BELOW : y }, this.texture);
    this.ready = this.world.add(knife);
    const look = knife.look!;
    const { yOffset = 0 } = look;
    look.yOffset = yOffset - SLIDE;
    look.opacity = 0;
    tween(look, { yOffset, opacity: 1 }, SLIDE_MS, 'quadOut');
  }

  /** Brings the next knife up; true once it is in place. */
  rise(ms: number): boolean {
    const { ready, start } = this;
    if (!ready) return false;
    ready.moveTo(start.x, Math.max(start.y, ready.y - RISE * ms));
    return ready.y === start.y;
  }

  /** Throws the knife that waits; false without one. */
  shoot(id: string): boolean {
    const { ready } = this;
    if (!ready) return false;
    this.ready = null;
    this.flying.set(ready, id);
    this.world.push(ready, 0, FORCE);
    return true;
  }

  clear(): void {
    for (const knife of this.flying.keys()) this.world.remove(knife);
    this.flying.clear();
    if (this.ready) this.world.remove(this.ready);
    this.ready = null;
  }
}
