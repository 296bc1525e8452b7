/*
 * Defines the classic board's scene type and resource group; the rest of its behaviour comes from
 * `EntryScene`.
 */
import { EntryScene } from '#core/scene/entry/EntryScene';
import { SceneEnum } from '#core/scene/SceneEnum';

/** The classic board. */
export class GameScene extends EntryScene {
  static readonly NAME = 'GameScene';
  override readonly sceneType = SceneEnum.GAME_SCENE;
  protected override readonly group = 'MAIN_BASE';
}
