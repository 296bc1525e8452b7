import { SceneEnum } from './SceneEnum';
import type { UIScene } from './UIScene';

let running: UIScene | null = null;
let from = SceneEnum.NONE;
let to = SceneEnum.NONE;

/** The scene that views are placed on; none before the first one is installed. */
export function getRunningScene(): UIScene | null {
  return running;
}

export function setRunningScene(scene: UIScene | null): void {
  running = scene;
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
