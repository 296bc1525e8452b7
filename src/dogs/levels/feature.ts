/*
 * Plugs dog levels into the game: their command, the yard entry that asks for the level page, the
 * guide check and the view rule. Entry and view rule share one condition, checkOpenPetLevel, so
 * they can't disagree.
 */
import { notify } from '#core/GameFacade';
import { viewRules } from '#player/Views';
import type { Feature } from '#scene/Feature';
import { checkOpenPetLevel } from './levels';
import { PetLevelCommand } from './PetLevelCommand';
import { queryHasPetLevelFloatIcon, queryHasPetLevelGuide } from './requests';

export const levels: Feature = {
  commands: [PetLevelCommand],
  entries: {
    pet_level: {
      open: () => notify('PET_LEVEL_SYSTEM_INFO'),
      isShown: checkOpenPetLevel,
      onShow: queryHasPetLevelFloatIcon,
      refreshOn: ['UPDATE_PET_BREED_DATA'],
    },
  },
  checks: { yard: { HAS_PET_LEVEL_GUIDE: queryHasPetLevelGuide } },
  registerHooks() {
    viewRules.pet_level = checkOpenPetLevel;
  },
};
