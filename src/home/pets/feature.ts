import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { clothesTaskEntry } from './clothesTaskEntry';
import { HomePetCommand } from './HomePetCommand';
import { OwnPets } from './map/OwnPets';
import { introduceCat } from './map/WaitingCat';
import { PetTravelCommand } from './PetTravelCommand';
import { catEntry, petEntry } from './petEntries';
import { findMissedDog } from './story/DogStory';

const loadPets = () => notify('REQ_GET_PET');

export const pets: Feature = {
  commands: [HomePetCommand, PetTravelCommand],
  entries: { travel: petEntry, cat: catEntry, pet_clothes: clothesTaskEntry },
  checks: { home: { GUIDE_EXCHANGE_CAT: introduceCat } },
  registerHooks() {
    homeParts.onMap.push((map) => new OwnPets(map), findMissedDog);
    // The pets' state changes while the player is elsewhere, and each new area brings new spots.
    stage.on('SCENE_ENTERED', pets, ({ sceneType }) => sceneType === SceneEnum.HOME_SCENE && loadPets());
    listen(pets, { RESYNC_PLAYER: loadPets, CHOOSE_AREA_LOGIC: loadPets });
  },
};
