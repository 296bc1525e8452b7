/*
 * Registers what the pets add to the game: their commands, their entries, a guide check and their
 * hooks. The hooks put the pets on the home map and send `REQ_GET_PET` whenever the pets' state
 * may have changed. Those moments are entering the home scene, a resync, a change of area, and the
 * travel badge turning on.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { PetStatus } from '#player/records/homePet';
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { clothesTaskEntry } from './clothesTaskEntry';
import { HomePetCommand } from './HomePetCommand';
import { OwnPets } from './map/OwnPets';
import { introduceCat } from './map/WaitingCat';
import { PetTravelCommand } from './PetTravelCommand';
import { catEntry, petEntry } from './petEntries';
import { homePets } from './requests';
import { findMissedDog } from './story/DogStory';

const loadPets = () => notify('REQ_GET_PET');
/**
 * Tells from the local records whether a pet is still marked as out. It spares a request on badge
 * updates that come when no pet is away.
 */
const isAnyAway = () =>
  Object.values(homePets().allPetData).some((pet) => pet?.petStatus === PetStatus.OUTHOME);

export const pets: Feature = {
  commands: [HomePetCommand, PetTravelCommand],
  entries: { travel: petEntry, cat: catEntry, pet_clothes: clothesTaskEntry },
  checks: { home: { GUIDE_EXCHANGE_CAT: introduceCat } },
  // `pets` itself is the listener here, so the handlers belong to the feature and not to a page
  // that may close.
  registerHooks() {
    homeParts.onMap.push((map) => new OwnPets(map), findMissedDog);
    // The pets' state changes while the player is elsewhere, and each new area brings new spots.
    stage.on('SCENE_ENTERED', pets, ({ sceneType }) => sceneType === SceneEnum.HOME_SCENE && loadPets());
    listen(pets, {
      RESYNC_PLAYER: loadPets,
      CHOOSE_AREA_LOGIC: loadPets,
      // The badge turns on when a travel ends, and with that the pet is back home.
      SHOW_COMMON_RED_POINT: (key) =>
        key === RedPointType.PET_TRAVEL && isBadgeOn(key) && isAnyAway() && loadPets(),
    });
  },
};
