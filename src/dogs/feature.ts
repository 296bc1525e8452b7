import { boardGreetings } from '#board/scene/entryChecks';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { BankCommand } from './bank/BankCommand';
import { PetBreedScene } from './breeding/PetBreedScene';
import { registerYardEntries } from './breeding/yardEntries';
import { DogCardCommand } from './cards/DogCardCommand';
import { FirstShareCommand } from './firstShare/FirstShareCommand';
import { PetLevelCommand } from './levels/PetLevelCommand';
import { PetCommand } from './PetCommand';
import { DogShopCommand } from './shop/DogShopCommand';
import { PetStoryCommand } from './story/PetStoryCommand';
import { NewPetMessageHandler } from './unlock/NewPetMessageHandler';
import './widgets';

export const dogsFeature: Feature = {
  commands: [
    PetCommand,
    DogCardCommand,
    DogShopCommand,
    PetStoryCommand,
    BankCommand,
    FirstShareCommand,
    PetLevelCommand,
  ],
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },

  registerHooks(): void {
    registerYardEntries();
    boardGreetings.NEW_PET_CHECK = (end) => {
      NewPetMessageHandler.sendQueryLockBreedPet();
      end();
    };
  },
};
