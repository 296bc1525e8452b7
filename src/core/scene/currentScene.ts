import { SceneEnum } from './SceneEnum';
import type { UIScene } from './UIScene';

let running: UIScene | null = null;
let leaving = false;
let from = SceneEnum.NONE;
let to = SceneEnum.NONE;

/** The scene that views are placed on; none before the first one is installed. */
export function getRunningScene(): UIScene | null {
  return running;
}

export function setRunningScene(scene: UIScene | null): void {
  running = scene;
  leaving = false;
}

/** Marks the running scene as one that is being left: what is still on its way no longer comes to it. */
export function leaveRunningScene(): void {
  leaving = true;
}

/** Whether a scene runs and goes on running, so that views may come to it. */
export function isStaying(scene: UIScene | null): boolean {
  return scene === running && !leaving;
}

/** Records the switch in progress. From here on, views of the old scene hear no notifications. */
export function setFromScene(fromKind: SceneEnum, toKind: SceneEnum): void {
  from = fromKind;
  to = toKind;
}

export function getFromScene(): SceneEnum {
  return from;
}

/** The kind that the client treats as the current one, also while its scene is still being built. */
export function getToScene(): SceneEnum {
  return to;
}
