import { ANI_FRAME_INTERVAL, type Body, type PhysicsWorld, type Point, tween } from '#engine';
import { createKnife } from './bodies';

/** How fast the next knife rises, in units per millisecond. */
const RISE = 14;
/** How far below its position a knife is created. It arrives on the next step. */
const BELOW = 200;
/** The knife is drawn sliding in more slowly than its body moves. */
const SLIDE = 90;
const SLIDE_MS = 3 * ANI_FRAME_INTERVAL;
/** The force that throws a knife. */
const FORCE = -0.88;

/** Manages the ready knife and the knives in flight. */
export class Knives {
  /** The knife that is ready to be thrown. */
  ready: Body | null = null;
  /** The knives in flight, with their ids. */
  readonly flying = new Map<Body, string>();

  constructor(
    private readonly world: PhysicsWorld,
    private readonly start: Point,
    /** The texture of knives created from now on. */
    public texture: string,
  ) {}

  /** Creates the next knife in position, or below it for `rise` to move up. */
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

  /** Moves the next knife up. Returns true once it is in position. */
  rise(ms: number): boolean {
    const { ready, start } = this;
    if (!ready) return false;
    ready.moveTo(start.x, Math.max(start.y, ready.y - RISE * ms));
    return ready.y === start.y;
  }

  /** Throws the ready knife. Returns false if there is none. */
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
