import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { PetBreedScene } from './breeding/PetBreedScene';

export const dogsFeature: Feature = {
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },
};
