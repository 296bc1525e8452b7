import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { requestPetPaidInfo } from './requests';

const names = ['REQ_PET_PAID_INFO'] as const;

/** Loads the dog shop's counters. */
export class DogShopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_pet_paid_info(): void {
    requestPetPaidInfo();
  }
}
