// biome-ignore lint/style/noRestrictedImports: only the type; the lower tiers need to know which scene is running
import type { UIScene } from '#scene/UIScene';
import { SceneEnum } from './SceneEnum';

let running: UIScene | null = null;
let leaving = false;
let from = SceneEnum.NONE;
let to = SceneEnum.NONE;

/** Returns the scene that views are added to; null before the first one is installed. */
export function getRunningScene(): UIScene | null {
  return running;
}

export function setRunningScene(scene: UIScene | null): void {
  running = scene;
  leaving = false;
}

/** Marks the running scene as being left, so that views still loading aren't added to it. */
export function leaveRunningScene(): void {
  leaving = true;
}

/** Whether a scene is running and not being left, so that views may be added to it. */
export function isStaying(scene: UIScene | null): boolean {
  return scene === running && !leaving;
}

/** Records the switch in progress. From now on, the old scene's views receive no notifications. */
export function setFromScene(fromKind: SceneEnum, toKind: SceneEnum): void {
  from = fromKind;
  to = toKind;
}

export function getFromScene(): SceneEnum {
  return from;
}

/** Returns the current scene type, even while that scene is still being built. */
export function getToScene(): SceneEnum {
  return to;
}
