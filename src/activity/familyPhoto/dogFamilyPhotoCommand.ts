/*
 * Turns two notifications into actions: one opens the photo page through the activity frame, the
 * other asks the server for the photo.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { openActivityPage } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { DogFamilyPhotoView } from './DogFamilyPhotoView';
import { sendReqDogFamilyPhotoData } from './requests';
import type { FamilyPhoto } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_DOG_FAMILY_PHOTO_VIEW: void;
    GET_DOG_FAMILY_PHOTO_DATA: void;
    /**
     * Has no handler here: `sendReqDogFamilyPhotoData` sends it with the photo once the reply is
     * in.
     */
    UPDATE_DOG_FMAILY_VIEW: FamilyPhoto;
  }
}

/** Opens the family photo and keeps it up to date. */
export class dogFamilyPhotoCommand
  extends FeatureCommand
  implements Handles<'SHOW_DOG_FAMILY_PHOTO_VIEW' | 'GET_DOG_FAMILY_PHOTO_DATA'>
{
  /**
   * Each name here goes with a method called `_do_` plus the name in lower case.
   */
  static override readonly commands = ['SHOW_DOG_FAMILY_PHOTO_VIEW', 'GET_DOG_FAMILY_PHOTO_DATA'] as const;

  _do_show_dog_family_photo_view(): void {
    openActivityPage(Little_Activity_Id.dog_family_photo, DogFamilyPhotoView);
  }

  _do_get_dog_family_photo_data(): void {
    sendReqDogFamilyPhotoData();
  }
}
