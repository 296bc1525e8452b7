/*
 * Declares what the yard adds to the game: its scene, three entries and the checks that run on
 * entering the yard or the board. The entries reach their targets in different ways: one switches
 * scene, one sends a notification, and one opens the help page directly. The query for new kinds
 * is registered for both places, so a further kind can be noticed in either.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { RedPointType } from '#hud/badges/enums';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { NewPetMessageHandler } from '../unlock/NewPetMessageHandler';
import { ownYardChecks } from './entryChecks';
import { PetHelpInfoView } from './help/PetHelpInfoView';
import { PetBreedScene } from './PetBreedScene';

/** The yard, with the buttons that lead to it, to its achievements and its help. */
export const breeding: Feature = {
  scenes: { [SceneEnum.PET_BREED_SCENE]: PetBreedScene },
  entries: {
    pet_backyard: {
      // The scene being left is read at the moment of the tap; a scene must be running by then, as
      // the assertion assumes.
      open: () =>
        notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to: SceneEnum.PET_BREED_SCENE }),
      badge: [
        RedPointType.PET_PROFIT_COIN_OVERFLOW,
        RedPointType.PET_BANK_LEVELUP,
        RedPointType.PetBreedAchieve,
      ],
    },
    pet_achieve: {
      open: () => notify('SHOW_PET_BREED_ACHIEVE_VIEW'),
      // Evaluated on each call, so the entry follows the module switch rather than its state at
      // load time.
      isShown: () => ModuleSwitchMgr.isModuleOpen('PET_ACHIEVEMENT_OPEN'),
      badge: [RedPointType.PetBreedAchieve],
    },
    breed_help: { open: () => openView(PetHelpInfoView, { layer: UI_ZORDER_POPUP }) },
  },
  checks: {
    yard: ownYardChecks,
    board: { NEW_PET_CHECK: atOnce(NewPetMessageHandler.sendQueryLockBreedPet) },
  },
};
