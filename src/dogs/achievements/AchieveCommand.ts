/*
 * Answers two notifications about breeding goals. One opens the page. The other, a paid reward,
 * asks for fresh amounts of stars and dog food and for the red point, whether or not the page is
 * open, and then shows the reward in the common window if the page can't.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { RedPointType } from '#hud/badges/enums';
import { findView, openView } from '#scene/view/openView';
import { PetBreedAchieveView } from './PetBreedAchieveView';

/**
 * Each name has its handler below: the same name in lower case after `_do_`.
 */
const names = ['SHOW_PET_BREED_ACHIEVE_VIEW', 'GET_AWARD_RETURN'] as const;

/** Opens the breeding goals, and takes in their rewards. */
export class AchieveCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_pet_breed_achieve_view(): void {
    openView(PetBreedAchieveView, { layer: UI_ZORDER_POPUP });
  }

  /** An open page presents the reward itself. */
  _do_get_award_return({ sub_round_id }: Notifications['GET_AWARD_RETURN']): void {
    notify('REQ_SYNC_PROP', [T.DOG_FOOD, T.STAR]);
    notify('PULL_RED_POINT_DATA', RedPointType.PetBreedAchieve);
    const goal = getGeneralConfig('breed_pet_achieve/info')?.[sub_round_id];
    // The page's mediator listens to the same notification and flies the rewards itself, so
    // showing them here as well would present them twice.
    if (!goal || findView(PetBreedAchieveView)?.isOpen) return;
    const data = [
      { type: T.STAR, amount: goal.iStar },
      { type: T.DOG_FOOD, amount: goal.iDogFood },
    ];
    notify('COMMON_GET_AWARD', { data });
  }
}
