/*
 * Fetches which kinds are unlocked, unlocks a chosen kind and claims a newly released one.
 * `BreedLocks` is written by the query alone: the other two requests change the server's state and
 * then query it, so the counts and states come from one place.
 */
import { GameFacade, notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';
import { PetManager } from '../model/PetManager';
import type { PetBreedInfo } from '../model/wire';
import { BreedLocks, type BreedPetLockData } from './BreedLocks';

declare module '#net/Requests' {
  interface Requests {
    'lock_breed_pet/query_pet_info': { args: NoArgs; reply: BreedPetLockData };
    /** `unlock_times` is the number of kinds that the player will then have. A dog of the kind comes with it. */
    'lock_breed_pet/unlock_breed_pet': {
      args: { pet_type: number; unlock_times: number };
      reply: { pet_info: PetBreedInfo };
    };
    'lock_breed_pet/get_new_breed_pet_reward': { args: NoArgs; reply: { reward_list: AwardItem[] } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the page on which the player chooses one of these kinds to unlock. */
    SHOW_CHOOSE_NEW_PET_VIEW: { selectDogList: readonly number[] };
  }
}

/** The requests that unlock further kinds of dogs. */
export class NewPetMessageHandler {
  static sendQueryLockBreedPet(): void {
    const store = (data: BreedPetLockData) => BreedLocks.getInstance().updateBreedPetLockData(data);
    GameMessageMgr.ask('lock_breed_pet/query_pet_info', {}, store, { key: 'QueryLockBreedPet' });
  }

  /**
   * `unlock_times` counts the new kind too: a player with four kinds sends 5.
   */
  static sendUnlockBreedPet(pet_type: number, unlock_times: number): void {
    const responseUnlockBreedPet = ({ pet_info }: { pet_info: PetBreedInfo }) => {
      // The new dog goes into the kennel before anything is shown, and the page gets the kennel's
      // own result rather than the raw reply.
      const dog = PetManager.getInstance().updatePlayerPetBreedData(pet_info);
      // The dog is presented only if the breeding centre is there to do it. The kennel and the
      // locks are updated either way.
      if (GameFacade.getInstance().hasMediator('PetBreedCenterMediator')) notify('SHOW_SHOP_PET', dog);
      NewPetMessageHandler.sendQueryLockBreedPet();
    };
    const args = { pet_type, unlock_times };
    GameMessageMgr.ask('lock_breed_pet/unlock_breed_pet', args, responseUnlockBreedPet, {
      key: 'UnlockBreedPet',
      needReSend: true,
    });
  }

  static sendGetNewBreedPetReward(hold?: Hold): void {
    // The claim's reply lists rewards but no lock data, so the locks, the kennel and the basic
    // data are fetched separately.
    const reload = () => {
      NewPetMessageHandler.sendQueryLockBreedPet();
      notify('REQ_GET_PET_BREED_INFO');
      notify('REQ_SYNC_BASIC_INFO');
    };
    const show = ({ reward_list: [first] }: { reward_list: AwardItem[] }) => {
      // The reload is the pop-up's callback instead of running at once, and `once` keeps it from
      // running twice. Only the first reward is shown; an empty list brings neither pop-up nor
      // reload.
      if (first) notify('COMMON_GET_AWARD', { data: [first], callback: Handler.once(null, reload) });
    };
    GameMessageMgr.ask('lock_breed_pet/get_new_breed_pet_reward', {}, show, {
      hold,
      key: 'GetNewBreedPetReward',
      needReSend: true,
    });
  }
}
