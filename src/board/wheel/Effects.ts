import { type Body, getTexture, type Node, Shard, tween } from '#engine';
import { pickOne } from '#util/random';
import { breakWheel } from './breakWheel';
import { Debris } from './Debris';

/** Objects heavier than crumbs fall faster. */
const GRAVITY = 0.0034;

const between = (low: number, high: number): number => low + Math.random() * (high - low);

/** Visual effects for knife hits and bursting wheels: crumbs, stars, shards and screen shake. */
export class Effects {
  private readonly debris: Debris;
  private crumbs: readonly string[] = [];
  /** Shard shapes, cached by image width: all wheels break the same way. */
  private readonly pieces = new Map<number, readonly Shard[]>();

  constructor(private readonly field: Node) {
    // Outside the field: each frame of its shake would recompute the transforms of the whole pool, hidden pieces too.
    this.debris = field.parent!.addChild(new Debris());
  }

  /** Selects the crumbs that match the wheel's texture. */
  set wheel(texture: string) {
    const flavour = /(\w+)\.png$/.exec(texture)?.[1];
    const of = (kind = 'strawberry') => [1, 2, 3].map((size) => `game/board/crumb_${kind}_${size}.png`);
    this.crumbs = getTexture(of(flavour)[0]!) ? of(flavour) : of();
  }

  /** A knife sticks: crumbs spray out beside it. */
  stick({ x, y }: Body): void {
    for (let i = 0; i < 8; i++) {
      const side = between(-1, 1);
      this.crumb(x + side * 20, y, side * 0.6, between(-0.5, 0.1));
    }
    this.flare('game/board/impact.png', x, y, 0.8, 1.4, 110);
    this.shake(5);
  }

  /** A knife hits a crown or a fruit, which jumps off in a burst of stars. */
  take({ x, y, look }: Body): void {
    for (let i = 0; i < 6; i++) {
      const angle = (i + Math.random()) * (Math.PI / 3);
      const [vx, vy] = [Math.cos(angle) * 0.5, Math.sin(angle) * 0.5 - 0.2];
      const flight = { x, y, vx, vy, spin: between(-0.6, 0.6), growth: 0.5, ms: between(350, 550) };
      this.debris.fling('game/effect/star.png', flight);
    }
    const side = Math.random() < 0.5 ? -1 : 1;
    const jump = { vx: side * between(0.4, 0.6), vy: -0.5, spin: side * 0.5, gravity: GRAVITY, ms: 600 };
    this.debris.fling(look!.texture, { x, y, ...jump });
    this.shake(5);
  }

  /** A knife hits another knife and tumbles back. */
  bounce(knife: Body): void {
    this.flare('game/board/clash.png', knife.x, knife.y - 50, 0.7, 2, 140);
    this.fall(knife, between(0.25, 0.5) * (Math.random() < 0.5 ? -1 : 1), 0.35, 900);
    this.shake(8);
  }

  /** An item flies off the bursting wheel, and is gone before the next wheel appears. */
  flyOff(body: Body, wheel: Body): void {
    this.fall(body, (body.x - wheel.x) * 0.004, (body.y - wheel.y) * 0.003 - 0.2, 620);
  }

  /** Breaks the wheel into shards, each starting from its position in the wheel. One that wasn't cleared just falls apart. */
  burst(wheel: Body, isCleared: boolean): void {
    const { x, y, rotation } = wheel;
    const { texture, resScaleX: full, xScale: size } = wheel.look!;
    const width = getTexture(texture)?.width ?? 0;
    const [cos, sin] = [
      Math.cos((rotation * Math.PI) / 180) * full,
      Math.sin((rotation * Math.PI) / 180) * full,
    ];
    const motion = { gravity: GRAVITY, ms: 600 };
    const [outwards, upwards] = isCleared ? [0.009, 0.35] : [0.002, 0];
    const look = { rotation, scale: full * size, growth: 1 / size };
    for (const piece of this.piecesOf(width)) {
      piece.skin = texture;
      const [left, top] = [piece.middle.x - width / 2, piece.middle.y - width / 2];
      const [awayX, awayY] = [left * cos - top * sin, left * sin + top * cos];
      const place = { x: x + awayX * size, y: y + awayY * size };
      const speed = { vx: awayX * outwards, vy: awayY * outwards - upwards, spin: between(-0.45, 0.45) };
      this.debris.flingNode(piece, { ...place, ...speed, ...look, ...motion });
    }
    this.debris.fling('game/board/hub.png', { x, y, vy: -upwards, spin: 0.3, scale: size, ...motion });
    if (!isCleared) return this.shake(5);
    for (let i = 0; i < 14; i++) this.crumb(x, y, between(-1, 1), between(-1.2, 0.4));
    this.flare('game/effect/ring.png', x, y, 1, 3, 240);
    this.shake(14);
  }

  private piecesOf(width: number): readonly Shard[] {
    const pieces = this.pieces.get(width) ?? breakWheel(width).map((parts) => new Shard(parts));
    this.pieces.set(width, pieces);
    return pieces;
  }

  private fall({ x, y, rotation, look }: Body, vx: number, vy: number, ms: number): void {
    const flight = { x, y, vx, vy, rotation, spin: vx * 2, gravity: GRAVITY, ms };
    this.debris.fling(look!.texture, flight);
  }

  private crumb(x: number, y: number, vx: number, vy: number): void {
    const skin = pickOne(this.crumbs);
    const [spin, scale, ms] = [between(-0.8, 0.8), between(0.4, 0.8), between(350, 600)];
    this.debris.fling(skin, { x, y, vx, vy, spin, scale, ms });
  }

  /** A flash that grows and fades. */
  private flare(skin: string, x: number, y: number, scale: number, growth: number, ms: number): void {
    this.debris.fling(skin, { x, y, scale, growth, gravity: 0, ms });
  }

  private shake(strength: number): void {
    this.field.y = -strength;
    tween(this.field, { y: 0 }, 160, 'elasticOut');
  }
}
