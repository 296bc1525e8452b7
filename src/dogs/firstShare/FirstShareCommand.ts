import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { sendReqTryFirstPetShare, sendReqTryGetFirstSharePet } from './requests';

const names = ['TRY_FIRST_PET_SHARE', 'TRY_GET_FIRST_SHARE_PET'] as const;

/** Checks for the first-share offer and its reward, and opens their page. */
export class FirstShareCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_try_first_pet_share(): void {
    sendReqTryFirstPetShare();
  }

  _do_try_get_first_share_pet(): void {
    sendReqTryGetFirstSharePet();
  }
}
