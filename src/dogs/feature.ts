import type { Feature } from '#core/Feature';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PetBreedScene } from './breeding/PetBreedScene';

export const dogsFeature: Feature = {
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },
};
