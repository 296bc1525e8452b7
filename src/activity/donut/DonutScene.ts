/*
 * Describes the bakery's scene by constants alone and leaves its behaviour to EntryScene, which it
 * extends.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { EntryScene } from '#ui/entry/EntryScene';

/** The donut bakery. */
export class DonutScene extends EntryScene {
  static readonly NAME = 'DonutScene';
  override readonly sceneType = SceneEnum.DONUT_SCENE;
  override readonly shouldRollScreen = true;
  protected override readonly group = 'DONUT_MAKE_BASE';
}
