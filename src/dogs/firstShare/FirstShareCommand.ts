import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { perPlayer } from '#core/playerChange';
import { LogicStack } from '#scene/LogicStack';
import { findView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { OwnedDog } from '../model/wire';
import { PetBreedFirstShareView } from './PetBreedFirstShareView';
import { sendReqTryFirstPetShare, sendReqTryGetFirstSharePet } from './requests';
import type { FirstShareOffer } from './wire';

const names = [
  'TRY_FIRST_PET_SHARE',
  'TRY_GET_FIRST_SHARE_PET',
  'SHOW_FIRST_PET_SHARE',
  'SHOW_FIRST_SHARE_PET',
] as const;

const pending = perPlayer((): { offer?: FirstShareOffer } => ({}));

/** Checks for the first-share offer and its reward, and opens their page. */
export class FirstShareCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_try_first_pet_share(): void {
    sendReqTryFirstPetShare();
  }

  _do_try_get_first_share_pet(): void {
    sendReqTryGetFirstSharePet();
  }

  /** Several checks may find the same offer before its turn has come. */
  _do_show_first_pet_share(offer: FirstShareOffer): void {
    if (findView(PetBreedFirstShareView)) return;
    pending().offer = offer;
    showInTurn(openOffer);
  }

  _do_show_first_share_pet(dog: OwnedDog): void {
    const opened = (view: PetBreedFirstShareView) => view.showBoxGet(dog);
    const open = () => openView(PetBreedFirstShareView, { layer: UI_ZORDER_POPUP, opened });
    // The page has just sent the share, or a check has found the dog.
    if (findView(PetBreedFirstShareView)) open();
    else showInTurn(open);
  }
}

/** The yard's entry checks go on once the page has closed, or has failed to open. */
function openOffer(): void {
  openView(PetBreedFirstShareView, {
    layer: UI_ZORDER_POPUP,
    opened: (view) => view.showBoxShare(pending().offer),
    ended: () => LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'TRY_FIRST_PET_SHARE'),
  });
}
