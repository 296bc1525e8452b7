import { SceneEnum } from '#core/scene/SceneEnum';
import { EntryScene } from '#ui/entry/EntryScene';

/** The new board. */
export class NewCrownScene extends EntryScene {
  static readonly NAME = 'NewCrownScene';
  override readonly sceneType = SceneEnum.NEW_CROWN_SCENE;
  protected override readonly group = 'NEW_CROWN_BASE';
}
