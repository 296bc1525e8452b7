import {
  ANI_FRAME_INTERVAL,
  type Body,
  BodyGroup,
  Node,
  type PhysicsWorld,
  type Point,
  type Timeline,
  tween,
} from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import type { ShootItemType } from '../turn/enums';
import { createKnife, createTurntableAttachItem, createTurntableBody, stickKnife } from './bodies';
import { WheelVisual } from './WheelVisual';

/** How a wheel is built. */
export interface WheelSettings {
  pos: Point;
  radius: number;
  texture: string;
  scaleX: number;
  scaleY: number;
  /** The animation whose keyframes drive the rotation. */
  rotateType: string;
}

/** A crown or a fruit, and its place on the wheel: degrees clockwise from the top. */
export interface RimItem {
  angle: number;
  kind: ShootItemType;
}

const F = ANI_FRAME_INTERVAL;
const RADIANS = Math.PI / 180;
/** The distance from the wheel's edge to a crown's centre. */
const ITEM_DISTANCE = 40;
/** A hit pushes the wheel up for a moment. */
const PUSH = 5;
const PUSH_MS = 75;

/** The wheel and everything attached to it. It rotates by its rule and reacts to hits. */
export class Turntable {
  destroyed = false;
  readonly body: Body;
  readonly items = new Map<Body, RimItem>();
  /** The stuck knives. */
  readonly knives = new Set<Body>();

  private readonly group: BodyGroup;
  /** Moved by the rule; the wheel copies its rotation. */
  private readonly ghost = new Node();
  private readonly rule: Timeline | null;
  /** How long the rule has played. */
  private turned = 0;
  private isTurning = false;
  private isPushed = false;
  private readonly visual: WheelVisual;

  /** `axis` holds the overlays that don't rotate with the wheel. */
  constructor(
    private readonly world: PhysicsWorld,
    axis: Node,
    private readonly settings: WheelSettings,
  ) {
    const { pos, radius, texture, scaleX, scaleY, rotateType } = settings;
    this.group = world.addGroup(new BodyGroup('turntable'));
    this.body = createTurntableBody(world, pos, radius, texture, scaleX, scaleY);
    world.add(this.body, this.group);
    this.rule = AniProxy.getTurntableRotateAniTimeline(this.ghost, rotateType, 'ghostTurntable');
    this.visual = new WheelVisual(this.body, axis);
  }

  /** Starts the rotation. */
  start(): void {
    this.isTurning = true;
  }

  /** Advances the rotation by `ms`. */
  turn(ms: number): void {
    const { rule } = this;
    if (!this.isTurning || !rule) return;
    this.turned = (this.turned + ms) % rule.cursor;
    rule.goto(this.turned / rule.frameMs);
    this.group.turnTo(this.body, this.ghost.rotation);
  }

  /** The wheel's angle that is currently at the bottom, where knives hit: from 0 up to 360. */
  get angleBelow(): number {
    return (((180 - this.body.rotation) % 360) + 360) % 360;
  }

  addItem(item: RimItem, radius: number, texture: string): void {
    const place = this.placeOf(item.angle, ITEM_DISTANCE);
    const body = createTurntableAttachItem(this.world, place, radius, texture);
    body.rotation = this.body.rotation + item.angle;
    this.items.set(this.world.add(body, this.group), item);
    popUp(body);
  }

  /** Adds a knife that is stuck from the start, centred on the wheel's edge. */
  addKnife(angle: number, texture: string): void {
    const knife = createKnife(this.world, this.placeOf(angle), texture);
    knife.rotation = this.body.rotation + angle + 180;
    this.hold(knife);
    popUp(knife);
  }

  /** Sticks a thrown knife into the wheel, at the same depth as the initial knives. */
  catchKnife(knife: Body): void {
    const { x, y } = this.body;
    knife.moveTo(x, y + this.settings.radius);
    this.hold(knife);
  }

  removeItem(body: Body): void {
    this.items.delete(body);
    this.world.remove(body);
  }

  /** Recoils and flashes. A second hit during the recoil is ignored. */
  reactToHit(): void {
    if (this.isPushed) return;
    this.push(true);
    this.world.after(PUSH_MS, this, () => this.push(false));
    this.visual.flinch();
  }

  /** Shrinks the wheel before it bursts. Its attachments are removed immediately. */
  shrink(ms: number): void {
    this.isTurning = false;
    for (const body of [...this.items.keys(), ...this.knives]) this.world.remove(body);
    this.items.clear();
    this.knives.clear();
    this.visual.shrink(ms);
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.visual.destroy();
    this.rule?.destroy();
    this.ghost.destroy();
    this.world.removeGroup(this.group);
  }

  /** The current position of an angle on the wheel. */
  private placeOf(angle: number, distance = 0): Point {
    const { pos, radius } = this.settings;
    const turn = (this.body.rotation + angle) * RADIANS;
    const from = radius + distance;
    return { x: pos.x + from * Math.sin(turn), y: pos.y - from * Math.cos(turn) };
  }

  private hold(knife: Body): void {
    stickKnife(knife);
    this.knives.add(this.world.add(knife, this.group));
  }

  private push(on: boolean): void {
    this.isPushed = on;
    const y = on ? -PUSH : PUSH;
    this.group.moveBy(0, y);
    this.visual.push(y);
  }
}

/** Animates a new item popping out of the wheel. */
function popUp({ look }: Body): void {
  if (!look) return;
  Object.assign(look, { xScale: 0, yScale: 0 });
  tween(look, { xScale: 1, yScale: 1 }, 7 * F, 'backOut');
}
