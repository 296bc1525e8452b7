/*
 * Asks the server for the photo or for a change to it, and stores each reply as the player's
 * current photo. A plain query announces the result to everyone by notification, while a change
 * hands it to the caller's `done`.
 */
import { notify } from '#core/GameFacade';
import type { DogKey } from '#dogs/model/wire';
import type { Node } from '#engine';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { updatePlace } from '../framework/requests';
import { familyPhoto } from './familyPhoto';
import type { FamilyPhoto } from './wire';

export function sendReqDogFamilyPhotoData(): void {
  // Taken before the request is sent, so the reply goes to the store that was current then.
  const store = familyPhoto();
  const update = (data: FamilyPhoto) => {
    store.data = data;
    notify('UPDATE_DOG_FMAILY_VIEW', data);
  };
  GameMessageMgr.ask('dog_family_photo/dog_family_photo_data', {}, update, readQuietly);
}

/** Lets a dog join the photo or leave it, and then calls `done`. */
export function sendReqChangePhoto(
  change: 'draw_dog' | 'remove_dog',
  { type, index }: DogKey,
  hold: Node,
  done: (photo: FamilyPhoto) => void,
): void {
  const store = familyPhoto();
  GameMessageMgr.ask(
    `dog_family_photo/${change}`,
    { pet_type: type, pet_index: index },
    (photo: FamilyPhoto) => {
      // Stored before `done` runs, so that whatever it calls already finds the new photo.
      store.data = photo;
      updatePlace('dog_family_photo');
      done(photo);
    },
    { hold, needReSend: true },
  );
}
