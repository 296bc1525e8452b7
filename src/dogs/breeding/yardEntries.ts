/*
 * Fills the shared entries table with what three buttons open, when they show and which red points
 * they carry. Importing it registers nothing; registerYardEntries has to run before the entries
 * are read, and a second call just writes the same keys again.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { RedPointType } from '#hud/badges/enums';
import { entries } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { PetHelpInfoView } from './help/PetHelpInfoView';

/** Registers the button that leads to the yard, and those of its achievements and its help. */
export function registerYardEntries(): void {
  entries.pet_backyard = {
    // The running scene is read at the tap, not at registration, so a scene must be running by
    // then.
    open: () => notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to: SceneEnum.PET_BREED_SCENE }),
    badge: [
      RedPointType.PET_PROFIT_COIN_OVERFLOW,
      RedPointType.PET_BANK_LEVELUP,
      RedPointType.PetBreedAchieve,
    ],
  };
  entries.pet_achieve = {
    open: () => notify('SHOW_PET_BREED_ACHIEVE_VIEW'),
    isShown: () => ModuleSwitchMgr.isModuleOpen('PET_ACHIEVEMENT_OPEN'),
    badge: [RedPointType.PetBreedAchieve],
  };
  entries.breed_help = { open: () => openView(PetHelpInfoView, { layer: UI_ZORDER_POPUP }) };
}
