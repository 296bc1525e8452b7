import { SceneEnum } from '#core/scene/SceneEnum';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { awardPages } from '#ui/reward/awardPages';
import { registerAccessories } from './accessories/accessoryHooks';
import { DogAccessoryCommand } from './accessories/DogAccessoryCommand';
import { AchieveCommand } from './achievements/AchieveCommand';
import { BankCommand } from './bank/BankCommand';
import { BreedEventCommand } from './breedEvents/BreedEventCommand';
import { registerBreedEvents } from './breedEvents/eventEntries';
import { ownYardChecks } from './breeding/entryChecks';
import { PetBreedScene } from './breeding/PetBreedScene';
import { registerYardEntries } from './breeding/yardEntries';
import { DogCardCommand } from './cards/DogCardCommand';
import { DogChoiceCommand, registerDogChoice } from './choice/DogChoiceCommand';
import { ClothesCommand, registerClothes } from './clothes/ClothesCommand';
import { FirstShareCommand } from './firstShare/FirstShareCommand';
import { PetGiftPackCommand, registerPetGiftPack } from './giftPack/PetGiftPackCommand';
import { PetBookCommand, registerHandbook } from './handbook/PetBookCommand';
import { PetLevelCommand, registerDogLevels } from './levels/PetLevelCommand';
import { MatingCommand } from './mating/MatingCommand';
import { PetCommand } from './PetCommand';
import { registerDogRanks } from './ranks/rankEntry';
import { DogFactsView } from './reward/DogFactsView';
import { DogShopCommand, registerDogShop } from './shop/DogShopCommand';
import { CuteHouseCommand, registerStalls } from './stalls/CuteHouseCommand';
import { PetStoryCommand } from './story/PetStoryCommand';
import { NewPetMessageHandler } from './unlock/NewPetMessageHandler';
import { PetVisitorCommand } from './visits/PetVisitorCommand';
import { registerVisits } from './visits/visitHooks';
import './widgets';

export const dogsFeature: Feature = {
  commands: [
    PetCommand,
    ClothesCommand,
    DogAccessoryCommand,
    MatingCommand,
    BreedEventCommand,
    DogCardCommand,
    DogShopCommand,
    DogChoiceCommand,
    PetBookCommand,
    PetGiftPackCommand,
    CuteHouseCommand,
    PetStoryCommand,
    BankCommand,
    PetVisitorCommand,
    AchieveCommand,
    FirstShareCommand,
    PetLevelCommand,
  ],
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },

  checks: {
    yard: ownYardChecks,
    board: { NEW_PET_CHECK: atOnce(NewPetMessageHandler.sendQueryLockBreedPet) },
  },

  registerHooks(): void {
    registerYardEntries();
    registerAccessories();
    registerClothes();
    registerDogShop();
    registerDogChoice();
    registerHandbook();
    registerPetGiftPack();
    registerDogLevels();
    registerStalls();
    registerDogRanks();
    registerBreedEvents();
    registerVisits();
    awardPages.dogFacts = DogFactsView;
  },
};
