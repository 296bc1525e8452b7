import { SceneEnum } from './SceneEnum';
import type { UIScene } from './UIScene';

/** A class that the scene of one kind is built from; it gets the `data` of the switch. */
export interface SceneClass {
  /** The loader group of the scene's own resources, which are released when the scene is left. */
  readonly NAME: string;
  new (data: never): UIScene;
}

/** What is built for each kind. The start-up fills it. */
export const sceneClasses = new Map<SceneEnum, SceneClass>();

/** The board that the game is played on now; the new board puts itself here while its mode is open. */
export const board = { kind: (): SceneEnum => SceneEnum.GAME_SCENE };
