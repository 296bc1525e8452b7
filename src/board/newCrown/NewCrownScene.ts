import { EntryScene } from '#core/scene/entry/EntryScene';
import { SceneEnum } from '#core/scene/SceneEnum';

/** The new board. */
export class NewCrownScene extends EntryScene {
  static readonly NAME = 'NewCrownScene';
  override readonly sceneType = SceneEnum.NEW_CROWN_SCENE;
  protected override readonly group = 'NEW_CROWN_BASE';
}
