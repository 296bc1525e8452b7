import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { LogicStack } from '#scene/LogicStack';
import { PetManager } from '../model/PetManager';
import type { OwnedDog } from '../model/wire';
import type { FirstShareOffer } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Checks whether the player has a dog to share, or one to receive for a share. */
    TRY_FIRST_PET_SHARE: void;
    TRY_GET_FIRST_SHARE_PET: void;
    /** The page ends the entry step that was waiting for the check. */
    SHOW_FIRST_PET_SHARE: FirstShareOffer;
    SHOW_FIRST_SHARE_PET: OwnedDog;
  }
}

export function sendReqTryFirstPetShare(): void {
  const onRefused = () => LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'TRY_FIRST_PET_SHARE');
  GameMessageMgr.ask(
    'breed_pet_share/try_first_pet_share',
    {},
    (offer) => notify('SHOW_FIRST_PET_SHARE', offer),
    {
      onRefused,
    },
  );
}

export function sendReqfirstPetShareOption(
  type: string,
  evaluate: number,
  choose_share: 0 | 1,
  onStored?: () => void,
): void {
  const args = { type, evaluate, choose_share };
  GameMessageMgr.ask('breed_pet_share/first_pet_share_option', args, onStored, { needReSend: true });
}

export function sendReqTryGetFirstSharePet(): void {
  const onReply = ({ new_pet }: { new_pet: OwnedDog }) => {
    notify('SHOW_FIRST_SHARE_PET', PetManager.getInstance().updatePlayerPetBreedData(new_pet.breedInfo));
    notify('REQ_SYNC_BASIC_INFO');
    // Another dog may have been sold to make room.
    notify('REQ_GET_PET_BREED_INFO');
  };
  GameMessageMgr.ask('breed_pet_share/try_get_first_share_pet', {}, onReply, {
    ...quietly,
    needReSend: true,
  });
}
