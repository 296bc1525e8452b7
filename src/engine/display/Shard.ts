import { Sprite } from 'pixi.js';
import { getTexture, holdTexture } from '../load/textures';
import { Node, type Point } from './Node';
import { Quads, type QuadsView } from './Quads';

/** Four corners in a row around a part of a picture, in its units. */
export type Part = readonly [Point, Point, Point, Point];

class ShardPicture extends Sprite implements QuadsView {
  override renderPipeId = 'quads';
  quads = new Quads(0);
}

/** A piece of a loaded picture, for things that break. It lies and turns about the middle of its parts. */
export class Shard extends Node {
  declare readonly display: ShardPicture;
  /** That middle, in units of the picture. */
  readonly middle: Point;

  constructor(path: string, parts: readonly Part[]) {
    super(new ShardPicture());
    const corners = parts.flat();
    const mean = (axis: 'x' | 'y') => corners.reduce((sum, corner) => sum + corner[axis], 0) / corners.length;
    this.middle = { x: mean('x'), y: mean('y') };
    const texture = getTexture(path);
    if (!texture) return;
    holdTexture(path, this);
    const { frame, trim, source } = texture;
    const quads = new Quads(parts.length);
    quads.count = parts.length;
    for (const [i, { x, y }] of corners.entries()) {
      quads.positions.set([x - this.middle.x, y - this.middle.y], i * 2);
      const u = (frame.x + x - (trim?.x ?? 0)) / source.width;
      const v = (frame.y + y - (trim?.y ?? 0)) / source.height;
      quads.uvs.set([u, v], i * 2);
    }
    this.display.quads = quads;
    this.display.texture = texture;
  }
}
