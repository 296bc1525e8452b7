import { SceneEnum } from '#core/scene/SceneEnum';
import { EntryScene } from '#ui/entry/EntryScene';

/** The backyard, where dogs are bred. */
export class PetBreedScene extends EntryScene {
  static readonly NAME = 'PetBreedScene';
  override readonly sceneType = SceneEnum.PET_BREED_SCENE;
  protected override readonly group = 'PET_BREED_BASE';
}
