import { clock, Image, Node } from '#engine';

/** A piece's motion, in design units and milliseconds. */
export interface Flight {
  x: number;
  y: number;
  vx?: number;
  vy?: number;
  /** Downward acceleration per millisecond. */
  gravity?: number;
  /** Degrees. */
  rotation?: number;
  /** Degrees per millisecond. */
  spin?: number;
  scale?: number;
  /** The final scale factor, which it approaches quickly. */
  growth?: number;
  /** Its lifetime. It fades out towards the end. */
  ms: number;
}

interface Piece extends Required<Flight> {
  node: Node;
  age: number;
}

const GRAVITY = 0.0026;
const FADE = 0.35;

/** Pieces that fly off the wheel and fall. Purely visual: they have no collisions. */
export class Debris extends Node {
  private pieces: Piece[] = [];
  /** A pool of unused images, by skin. */
  private readonly spare = new Map<string, Image[]>();

  constructor() {
    super();
    this.mouseEnabled = false;
    clock.frameLoop(1, this, this.move);
  }

  /** Launches an image. */
  fling(skin: string, flight: Flight): void {
    this.flingNode(this.spare.get(skin)?.pop() ?? this.create(skin), flight);
  }

  private create(skin: string): Image {
    const image = this.addChild(new Image(skin));
    image.anchorX = image.anchorY = 0.5;
    return image;
  }

  /** Launches a node, and hides it when its flight ends. */
  flingNode(node: Node, flight: Flight): void {
    const { x, y, vx = 0, vy = 0, gravity = GRAVITY, ms } = flight;
    const { rotation = 0, spin = 0, scale = 1, growth = 1 } = flight;
    this.pieces.push({ node, x, y, vx, vy, gravity, rotation, spin, scale, growth, ms, age: 0 });
    if (node.parent !== this) this.addChild(node);
    node.pos(x, y).scale(scale);
    node.rotation = rotation;
    node.alpha = 1;
    node.visible = true;
  }

  private move(): void {
    const { delta } = clock;
    let left = 0;
    for (const piece of this.pieces) {
      piece.age += delta;
      piece.x += piece.vx * delta;
      piece.y += (piece.vy + (piece.gravity * delta) / 2) * delta;
      piece.vy += piece.gravity * delta;
      if (piece.age < piece.ms) {
        show(piece);
        this.pieces[left++] = piece;
      } else this.land(piece.node);
    }
    this.pieces.length = left;
  }

  private land(node: Node): void {
    node.visible = false;
    if (!(node instanceof Image)) return;
    const spare = this.spare.get(node.skin);
    if (spare) spare.push(node);
    else this.spare.set(node.skin, [node]);
  }
}

/** Writes only the properties that change, because there are many pieces. */
function show({ node, x, y, age, ms, rotation, spin, scale, growth }: Piece): void {
  const left = 1 - age / ms;
  node.pos(x, y);
  if (spin !== 0) node.rotation = rotation + spin * age;
  if (growth !== 1) node.scale(scale * (growth + (1 - growth) * left ** 4));
  if (left < FADE) node.alpha = left / FADE;
}
