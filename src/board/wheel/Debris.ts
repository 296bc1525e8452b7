import { clock, Image, Node } from '#engine';

/** How a thing flies: units and milliseconds. */
export interface Flight {
  x: number;
  y: number;
  vx?: number;
  vy?: number;
  /** How much faster it falls with each millisecond. */
  gravity?: number;
  /** Degrees. */
  rotation?: number;
  /** Degrees a millisecond. */
  spin?: number;
  scale?: number;
  /** How many times as large it is in the end; it gets there fast. */
  growth?: number;
  /** How long it is seen; it fades over the last part. */
  ms: number;
}

interface Piece extends Required<Flight> {
  node: Node;
  age: number;
}

const GRAVITY = 0.0026;
const FADE = 0.35;

/** What flies off the wheel and falls. It is only to be seen: nothing touches it. */
export class Debris extends Node {
  private pieces: Piece[] = [];
  /** Pictures that have flown, for the next ones. */
  private readonly spare: Image[] = [];

  constructor() {
    super();
    this.mouseEnabled = false;
    clock.frameLoop(1, this, this.move);
  }

  /** Has a picture fly. */
  fling(skin: string, flight: Flight): void {
    const image = this.spare.pop() ?? this.addChild(new Image());
    Object.assign(image, { skin, anchorX: 0.5, anchorY: 0.5, visible: true });
    this.flingNode(image, flight);
  }

  /** Has a node fly, which ends with its flight. */
  flingNode(node: Node, flight: Flight): void {
    if (node.parent !== this) this.addChild(node);
    const still = { vx: 0, vy: 0, gravity: GRAVITY, rotation: 0, spin: 0, scale: 1, growth: 1 };
    const piece = { ...still, ...flight, node, age: 0 };
    this.pieces.push(piece);
    show(piece);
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
    if (node instanceof Image) {
      node.visible = false;
      this.spare.push(node);
    } else node.destroy();
  }
}

function show({ node, x, y, age, ms, rotation, spin, scale, growth }: Piece): void {
  const part = age / ms;
  node.pos(x, y).scale(scale * (growth + (1 - growth) * (1 - part) ** 4));
  node.rotation = rotation + spin * age;
  node.alpha = Math.min(1, (1 - part) / FADE);
}
