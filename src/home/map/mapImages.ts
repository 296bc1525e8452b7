import type { TaskPosInfo } from '#config/home/positions';
import { FrameAnimation, type Image } from '#engine';
import { GamePerformace } from '#platform/GamePerformace';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';

/** The loader group that is released when the home is left. */
export const HOME_GROUP = 'HomeScene';

/** What lies above the furniture in its layer. */
export const ABOVE_FURNITURE = { effect: 2000, marker: 10_000 } as const;

/** Shows a row of the position table in an image. */
export function showRow<I extends Image>(image: I, row: TaskPosInfo): I {
  image.loadOptions ??= {
    priority: RES_LOAD_PRIORITY.furniture,
    scale: GamePerformace.getScatterTextureScale(),
    group: HOME_GROUP,
  };
  image.anchorX = row.anChorX / 100;
  image.anchorY = row.anChorY / 100;
  image.pos(row.x, row.y).scale(row.scaleX / 100, row.scaleY / 100);
  image.zOrder = row.depth;
  image.skin = ResManager.getResDir(row.res);
  return image;
}

/** An animation file as an effect above the furniture. */
export function effect(file: string): FrameAnimation {
  const animation = new FrameAnimation();
  animation.zOrder = ABOVE_FURNITURE.effect;
  animation.load(ResManager.getResDir(file));
  return animation;
}
