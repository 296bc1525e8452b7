import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { PetBreedAchieveView } from './PetBreedAchieveView';

const names = ['SHOW_PET_BREED_ACHIEVE_VIEW'] as const;

/** Opens the breeding goals. */
export class AchieveCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_pet_breed_achieve_view(): void {
    openView(PetBreedAchieveView, { layer: UI_ZORDER_POPUP });
  }
}
