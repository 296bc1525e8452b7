import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { BankCommand } from './bank/BankCommand';
import { PetBreedScene } from './breeding/PetBreedScene';
import { PetLevelCommand } from './levels/PetLevelCommand';
import { PetCommand } from './PetCommand';
import { PetStoryCommand } from './story/PetStoryCommand';
import './widgets';

export const dogsFeature: Feature = {
  commands: [PetCommand, PetStoryCommand, BankCommand, PetLevelCommand],
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },
};
