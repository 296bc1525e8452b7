import { FrameAnimation, type Image, type TextureOptions } from '#engine';
import { GamePerformace } from '#platform/GamePerformace';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';
import type { TaskPosInfo } from '../tables/positions';

/** The loader group that is released when the home is left. */
export const HOME_GROUP = 'HomeScene';

/** What lies above the furniture in its layer. */
export const ABOVE_FURNITURE = { effect: 2000, marker: 10_000 } as const;

/** How furniture is loaded, on the map and for small pictures. Its textures are released when the home is left. */
export function furnitureOptions(priority: number): TextureOptions {
  return { priority, scale: GamePerformace.getScatterTextureScale(), group: HOME_GROUP, mipmaps: true };
}

/** Shows a row of the position table in an image. */
export function showRow<I extends Image>(image: I, row: TaskPosInfo): I {
  image.loadOptions ??= furnitureOptions(RES_LOAD_PRIORITY.furniture);
  image.anchorX = row.anChorX / 100;
  image.anchorY = row.anChorY / 100;
  image.pos(row.x, row.y).scale(row.scaleX / 100, row.scaleY / 100);
  image.zOrder = row.depth;
  image.skin = ResManager.getResDir(row.res);
  return image;
}

/** Shows a piece of furniture on a page. */
export function showFurniture(image: Image, res: string): void {
  image.loadOptions = furnitureOptions(RES_LOAD_PRIORITY.ui);
  image.skin = res && ResManager.getResDir(res);
}

/** An animation file as an effect above the furniture. */
export function effect(file: string): FrameAnimation {
  const animation = new FrameAnimation();
  animation.zOrder = ABOVE_FURNITURE.effect;
  animation.load(ResManager.getResDir(file));
  return animation;
}
