import { Sprite, Texture } from 'pixi.js';
import type { Claim } from '../kernel/ownership';
import { getTexture, holdTexture } from '../load/textures';
import { Node, type Point } from './Node';
import { Quads, type QuadsView } from './Quads';

/** Four consecutive corners of a quad within an image, in the image's units. */
export type Part = readonly [Point, Point, Point, Point];

class ShardSprite extends Sprite implements QuadsView {
  override renderPipeId = 'quads';
  readonly quads = new Quads();
}

/** A fragment of an image, for things that shatter. It is positioned and rotated about the centre of its parts. */
export class Shard extends Node {
  declare readonly display: ShardSprite;
  /** The centre of the parts, in the image's units. */
  readonly middle: Point;
  private readonly corners: readonly Point[];
  private claim: Claim | null = null;

  constructor(parts: readonly Part[]) {
    super(new ShardSprite(Texture.EMPTY));
    this.corners = parts.flat();
    const mean = (axis: 'x' | 'y') =>
      this.corners.reduce((sum, corner) => sum + corner[axis], 0) / this.corners.length;
    this.middle = { x: mean('x'), y: mean('y') };
    const { positions, uvs } = this.display.quads;
    for (const { x, y } of this.corners) {
      positions.push(x - this.middle.x, y - this.middle.y);
      uvs.push(0, 0);
    }
  }

  /** The image to cut the fragment from; it must be loaded already. */
  set skin(path: string) {
    const { quads } = this.display;
    const before = this.claim;
    const texture = getTexture(path) ?? Texture.EMPTY;
    const { frame, trim, source } = texture;
    const [left, top] = [frame.x - (trim?.x ?? 0), frame.y - (trim?.y ?? 0)];
    for (const [i, { x, y }] of this.corners.entries()) {
      quads.uvs[i * 2] = (left + x) / source.width;
      quads.uvs[i * 2 + 1] = (top + y) / source.height;
    }
    this.claim = holdTexture(path, this);
    this.display.texture = texture;
    before?.end();
  }
}
