import Matter from 'matter-js';
import type { Point } from '../display/Node';
import { type Body, DEGREES } from './Body';

/** Bodies that move and rotate together. */
export class BodyGroup {
  readonly matter: Matter.Composite;

  constructor(label = '') {
    this.matter = Matter.Composite.create({ label });
  }

  moveBy(x: number, y: number): void {
    Matter.Composite.translate(this.matter, { x, y });
  }

  /** Rotates all bodies clockwise about a point. */
  turnAbout(point: Point, degrees: number): void {
    if (degrees === 0) return;
    const { x, y } = point;
    const angle = degrees / DEGREES;
    const turn = { x, y, angle, cos: Math.cos(angle), sin: Math.sin(angle) };
    for (const body of this.matter.bodies) turnBody(body as MovingBody, turn);
  }

  /** Rotates all bodies about `centre` until that body has the given rotation, in degrees. */
  turnTo(centre: Body, rotation: number): void {
    this.turnAbout(centre.matter.position, rotation - centre.rotation);
  }
}

/** Adds the fields missing from @types/matter-js, from which the next step derives the velocity. */
type MovingBody = Matter.Body & { positionPrev: Point; anglePrev: number };

interface Turn {
  x: number;
  y: number;
  angle: number;
  cos: number;
  sin: number;
}

/** Rotates a body about a point in one pass; matter-js needs two. Worth it, since a wheel rotates in every step. */
function turnBody(body: MovingBody, { x, y, angle, cos, sin }: Turn): void {
  const { position, positionPrev, vertices, axes } = body;
  const dx = position.x - x;
  const dy = position.y - y;
  const movedX = dx * cos - dy * sin - dx;
  const movedY = dx * sin + dy * cos - dy;
  position.x += movedX;
  position.y += movedY;
  positionPrev.x += movedX;
  positionPrev.y += movedY;
  body.angle += angle;
  body.anglePrev += angle;
  for (const vertex of vertices) {
    const vx = vertex.x - x;
    const vy = vertex.y - y;
    vertex.x = x + vx * cos - vy * sin;
    vertex.y = y + vx * sin + vy * cos;
  }
  for (const axis of axes) {
    const ax = axis.x;
    axis.x = ax * cos - axis.y * sin;
    axis.y = ax * sin + axis.y * cos;
  }
  Matter.Bounds.update(body.bounds, vertices, body.velocity);
}
