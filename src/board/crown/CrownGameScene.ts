import { SceneEnum } from '#core/scene/SceneEnum';
import { EntryScene } from '#ui/entry/EntryScene';

/** The crown challenge. */
export class CrownGameScene extends EntryScene {
  static readonly NAME = 'CrownGameScene';
  override readonly sceneType = SceneEnum.CROWN_CHALLENGE_SCENE;
  protected override readonly group = 'CROWN_GAME_BASE';
}
