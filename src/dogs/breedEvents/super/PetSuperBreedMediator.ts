/*
 * Connects the super breed's page to its requests: a try goes out through `sendTry`, and its
 * result comes back as a notification that is handed to `onTryReturn`.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { BreedEventMediator } from '../BreedEventMediator';
import { reqTrySuperBreed } from '../requests';
import type { PetSuperBreedView } from './PetSuperBreedView';

/** Drives the super breed's page. */
export class PetSuperBreedMediator extends BreedEventMediator<PetSuperBreedView> {
  static override readonly NAME = 'PetSuperBreedMediator';

  override readonly notifications: NotificationHandlers = {
    ...this.commonNotifications,
    PET_SUPER_BREED_RET: (result) => this.onTryReturn(result),
    // New kennel data can change the number of dogs that this label counts.
    UPDATE_PET_BREED_DATA: () => this.view.updatePetTargetLabel(),
  };

  protected sendTry(): void {
    reqTrySuperBreed();
  }
}
