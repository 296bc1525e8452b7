/*
 * Registers the photo's command and gives the activity list a way to show it, by notification
 * rather than by a direct call.
 */
import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { littleActivities } from '../framework/activities';
import { dogFamilyPhotoCommand } from './dogFamilyPhotoCommand';

/** A group photo of the player's dogs. */
export const familyPhotoFeature: Feature = {
  commands: [dogFamilyPhotoCommand],
  registerHooks() {
    littleActivities.dog_family_photo = { show: () => notify('SHOW_DOG_FAMILY_PHOTO_VIEW') };
  },
};
