import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { GameLogger } from '#log/GameLogger';
import { openView } from '#scene/view/openView';
import { PetManager } from '../model/PetManager';
import type { OwnedDog } from '../model/wire';
import { hasFreeBed } from './hasFreeBed';
import { PetBreedMatingView } from './PetBreedMatingView';
import { PetBreedSkipMateCDView } from './skip/PetBreedSkipMateCDView';

const names = ['SHOW_PET_MATING_VIEW', 'PET_MATING_GUIDE', 'SHOW_PET_SKIP_MATE_CD_VIEW'] as const;

const LAYER = UI_ZORDER_POPUP + 10;

/** Opens the mating page and the rest skip. */
export class MatingCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /** Without a free bed the mating would be refused, after the player has perhaps paid for a parent's rest. */
  _do_show_pet_mating_view(dog?: OwnedDog): void {
    if (!hasFreeBed()) return;
    openView(PetBreedMatingView, { layer: LAYER, opened: (view) => view.showView(dog) });
  }

  _do_pet_mating_guide({ new_pet }: Notifications['PET_MATING_GUIDE']): void {
    // The kennel reloads with the puppy while the page is loading.
    const isNewKind = PetManager.getInstance().isNewTypePet(new_pet);
    openView(PetBreedMatingView, {
      layer: LAYER,
      hidden: true,
      opened: (view) => view.showSettlementBox(new_pet, isNewKind, true),
      ended: (how) => how !== 'left' && notify('START_TRIGGER_GUIDE'),
    });
  }

  _do_show_pet_skip_mate_cd_view({
    costInfo,
    petBreedInfo,
  }: Notifications['SHOW_PET_SKIP_MATE_CD_VIEW']): void {
    if (ModuleSwitchMgr.getModuleValue('DOG_CD_DECREASE_OPEN') === 0)
      return GameLogger.LogError('pet cd skip should not show');
    openView(PetBreedSkipMateCDView, {
      layer: LAYER + 1,
      opened: (view) => view.setData(costInfo, petBreedInfo),
    });
  }
}
