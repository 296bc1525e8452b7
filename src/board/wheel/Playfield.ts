import { type Body, type Contact, PhysicsWorld, type Point } from '#engine';
import type * as ui from '#ui/pages';
import type { ShootItemType } from '../turn/enums';
import { Effects } from './Effects';
import './events';
import { Knives } from './Knives';
import { type RimItem, Turntable, type WheelSettings } from './Turntable';
import { touchesOf } from './touches';

const LOAD_MS = 200;

/** A wheel's initial knives and items. */
export interface WheelLoad {
  /** The angles of stuck knives. */
  knives: readonly number[];
  items: readonly RimItem[];
  /** The collision radius of the items. */
  itemRadius: number;
  imageOf: (kind: ShootItemType) => string;
}

/** Handles the wheel, the knives and their collisions, which it reports through the board's events. */
export class Playfield {
  readonly world: PhysicsWorld;
  readonly knives: Knives;
  wheel: Turntable | null = null;
  private readonly effects: Effects;

  constructor(
    private readonly board: ui.game.main.GameUI,
    knifePos: Point,
    knifeTexture: string,
  ) {
    this.world = new PhysicsWorld(board.field);
    this.knives = new Knives(this.world, knifePos, knifeTexture);
    this.effects = new Effects(board.field);
    this.world.on('collisionStart', board, (contacts) => this.touched(contacts));
  }

  buildWheel(settings: WheelSettings): void {
    this.wheel = new Turntable(this.world, this.board.axis, settings);
    this.effects.wheel = settings.texture;
    this.board.event('EVENT_TURNTABLE_APPEAR');
  }

  /** Starts the wheel rotating, and pops its knives and items out one after another. */
  loadWheel({ knives, items, itemRadius, imageOf }: WheelLoad): void {
    const { wheel, world } = this;
    if (!wheel) return;
    const things = [
      ...knives.map((angle) => () => wheel.addKnife(angle, this.knives.texture)),
      ...items.map((item) => () => wheel.addItem(item, itemRadius, imageOf(item.kind))),
    ];
    for (const [i, add] of things.entries()) world.after((i * LOAD_MS) / things.length, wheel, add);
    wheel.start();
    this.board.event('EVENT_START_TURN_ANIM');
  }

  /** Throws everything off the wheel, which shrinks for `ms` and then shatters, or falls apart if it wasn't cleared. */
  burst(ms: number, isCleared: boolean): void {
    const { wheel, effects } = this;
    this.knives.clear();
    if (!wheel) return;
    for (const body of [...wheel.knives, ...wheel.items.keys()]) effects.flyOff(body, wheel.body);
    wheel.shrink(ms);
    this.world.after(ms, wheel, () => {
      effects.burst(wheel.body, isCleared);
      this.clear();
    });
  }

  clear(): void {
    this.knives.clear();
    this.wheel?.destroy();
    this.wheel = null;
  }

  private touched(contacts: readonly Contact[]): void {
    const { wheel } = this;
    if (!wheel) return;
    for (const [knife, { items, hasKnife, hasWheel }] of touchesOf(contacts, this.knives.flying, wheel)) {
      const id = this.knives.flying.get(knife)!;
      // Items come first: the knife flies on, and hitting the wheel behind them doesn't count separately.
      if (items.length > 0) this.takeItems(wheel, id, items);
      if (hasKnife) this.bounce(wheel, id, knife);
      else if (hasWheel) this.stick(wheel, id, knife);
    }
  }

  private takeItems(wheel: Turntable, id: string, bodies: readonly Body[]): void {
    const items = bodies.map((body) => wheel.items.get(body)!);
    for (const body of bodies) {
      this.effects.take(body);
      wheel.removeItem(body);
    }
    const angles = items.map(({ angle }) => angle);
    const kinds = items.map(({ kind }) => kind);
    this.board.event('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD', id, angles, kinds);
  }

  private stick(wheel: Turntable, id: string, knife: Body): void {
    this.knives.flying.delete(knife);
    wheel.catchKnife(knife);
    wheel.reactToHit();
    this.effects.stick(knife);
    this.board.event('EVENT_TURNTABLE_BE_HIT', id, wheel.angleBelow);
  }

  private bounce(wheel: Turntable, id: string, knife: Body): void {
    this.knives.flying.delete(knife);
    this.effects.bounce(knife);
    this.world.remove(knife);
    this.board.event('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_KNIFE', id, wheel.angleBelow);
  }
}
