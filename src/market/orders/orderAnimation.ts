import { getRunningScene } from '#core/scene/currentScene';
import { FrameAnimation } from '#engine';
import { ResManager } from '#res/ResManager';

const ATLAS = 'game/delivery.atlas';
/** Above every page. */
const ZORDER = 9_999_999_999_999;

/** Destroyed with its scene. */
let van: FrameAnimation | null = null;

/** Shows an order-in-progress animation on the current scene, until `stopOrderAnimation`. */
export function playOrderAnimation(): void {
  stopOrderAnimation();
  const scene = getRunningScene();
  if (!scene) return;
  van = new FrameAnimation();
  van.zOrder = ZORDER;
  van.load(ResManager.getResDir('ani/car.ani'), undefined, undefined, ATLAS);
  van.play(0, true);
  scene.addChildToCenter(van);
}

export function stopOrderAnimation(): void {
  van?.destroy();
  van = null;
}
