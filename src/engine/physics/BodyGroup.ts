import Matter from 'matter-js';
import type { Node, Point } from '../display/Node';
import type { Body } from './Body';

const DEGREES = 180 / Math.PI;

/** Bodies that move and turn together. */
export class BodyGroup {
  readonly matter: Matter.Composite;
  /** Set while the group turns with a node: the body about which it turns, and the node's rotation at the last step. */
  private driver: { node: Node; centre: Body; last: number } | null = null;

  constructor(label = '') {
    this.matter = Matter.Composite.create({ label });
  }

  moveBy(x: number, y: number): void {
    Matter.Composite.translate(this.matter, { x, y });
  }

  /** Turns all bodies about a point by so many degrees, clockwise. */
  turnAbout(point: Point, degrees: number): void {
    if (degrees === 0) return;
    const { x, y } = point;
    const angle = degrees / DEGREES;
    const turn = { x, y, angle, cos: Math.cos(angle), sin: Math.sin(angle) };
    for (const body of this.matter.bodies) turnBody(body as MovingBody, turn);
  }

  /**
   * Gives the body `centre` the rotation of a node before every step, with the whole group about it; null lets go. A
   * frame of several steps spreads the turn over them, so that any frame rate gives the same motion.
   */
  turnWith(node: Node | null, centre?: Body): void {
    this.driver = node && centre ? { node, centre, last: node.rotation } : null;
  }

  /** Turns with the node by `part` of what it has turned since the last frame with steps. */
  drive(part: number): void {
    const { driver } = this;
    if (!driver) return;
    const { node, centre } = driver;
    const target = driver.last + shortest(node.rotation - driver.last) * part;
    this.turnAbout(centre.matter.position, shortest(target - centre.rotation));
    if (part === 1) driver.last = node.rotation;
  }
}

/** A body with the fields that @types/matter-js leaves out: from them the next step takes its speed. */
type MovingBody = Matter.Body & { positionPrev: Point; anglePrev: number };

interface Turn {
  x: number;
  y: number;
  angle: number;
  cos: number;
  sin: number;
}

/** Does in one pass what matter-js does in two, each with its own sines and bounds; a wheel turns in every step. */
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

/** A turn as the way there that is no longer than half a circle: a rule that starts anew jumps by whole ones. */
function shortest(degrees: number): number {
  return degrees - Math.round(degrees / 360) * 360;
}
