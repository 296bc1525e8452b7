import { holdTexture, type Node, OutlineShaderSprite, requestTexture } from '#engine';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';
import type { TaskPosInfo } from '../tables/positions';
import { furnitureOptions } from './mapImages';

export interface Glow {
  lightColor: string;
  fadeAlpha: number;
  alpha?: number;
}

/** Glowing outlines around the furniture that steps will change, by position prefix. */
export class MapOutlines {
  readonly outlines = new Map<string, OutlineShaderSprite>();

  constructor(private readonly layer: Node) {}

  /** Dust has no shape to outline. */
  createOrUpdateFurnitureOutline(prefix: string, row: TaskPosInfo, glow: Glow): void {
    if (row.res.includes('huichen')) return;
    const known = this.outlines.get(prefix);
    if (known) Object.assign(known, glow);
    else this.create(prefix, row, glow);
  }

  keepOnly(wanted: ReadonlyMap<string, unknown>): void {
    for (const prefix of this.outlines.keys()) if (!wanted.has(prefix)) this.disableFurnitureOutline(prefix);
  }

  /** Also cancels an outline whose image is still loading. */
  disableFurnitureOutline(prefix: string): void {
    this.outlines.get(prefix)?.destroy();
    this.outlines.delete(prefix);
  }

  private create(prefix: string, row: TaskPosInfo, glow: Glow): void {
    // It has its colour before the image, which may be there at once: the first frame would be black.
    const outline = this.layer.addChild(Object.assign(new OutlineShaderSprite(), glow));
    const path = ResManager.getResDir(row.res);
    // It repeats the image, so it must stay behind whatever stands in front.
    outline.zOrder = row.depth;
    this.outlines.set(prefix, outline);
    requestTexture(
      path,
      outline,
      (texture) => {
        if (!texture) return console.warn(`invalid texture skin ${path}`);
        holdTexture(path, outline);
        outline.init(texture);
        // The outline has a border around the image.
        const { border, resolution } = outline.shaderValue;
        const [scaleX, scaleY] = [row.scaleX / 100, row.scaleY / 100];
        const left = border + (resolution[0] * row.anChorX) / 100;
        const top = border + (resolution[1] * row.anChorY) / 100;
        outline.scale(scaleX, scaleY).pos(row.x - left * scaleX, row.y - top * scaleY);
      },
      furnitureOptions(RES_LOAD_PRIORITY.furniture),
    );
  }
}
