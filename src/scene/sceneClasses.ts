import { SceneEnum } from '#core/scene/SceneEnum';
import type { UIScene } from './UIScene';

/** A scene class. Its constructor receives the `data` of the switch. */
export interface SceneClass {
  /** The loader group of the scene's own resources, which are released when the scene is left. */
  readonly NAME: string;
  new (data: never): UIScene;
}

/** The class of each scene type, filled in at start-up. */
export const sceneClasses = new Map<SceneEnum, SceneClass>();

/** The scene type of the active board. The new board overrides this while its mode is open. */
export const board = { kind: (): SceneEnum => SceneEnum.GAME_SCENE };
