/*
 * Asks the server to advance a dog and reports the outcome. A success announces the dog and then
 * syncs the bones and the kennel. Success, failure and refusal all end by taking the dog off the
 * queue, so that it can't stay pending.
 */
import { BONE_ITEM_TYPES } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import type { AdvancedDog, Advancement } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    PET_ADVANCED_SUCCESS: Advancement;
    /** The request about this dog has ended, in whatever way. */
    REMOVE_PET_ADVANCED_QUEUE: AdvancedDog;
    /** The card of a dog from the summon page is closing. */
    UPDATE_6S_SUMMON: void;
  }
}

export function sendPetAdvanced(args: AdvancedDog & { summon_type: number }): void {
  const responsePetAdvanced = (reply: Advancement) => {
    if (reply.ret_code === 0) {
      notify('PET_ADVANCED_SUCCESS', reply);
      notify('REQ_SYNC_PROP', BONE_ITEM_TYPES);
      notify('REQ_GET_PET_BREED_INFO');
    }
    // Outside the check, since a reply with another `ret_code` also ends the request.
    notify('REMOVE_PET_ADVANCED_QUEUE', reply);
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    // A refusal doesn't name the dog, so the one that was asked about stands in.
    notify('REMOVE_PET_ADVANCED_QUEUE', args);
  };
  GameMessageMgr.ask('breed_pet/pet_advanced', args, responsePetAdvanced, { onRefused, needReSend: true });
}
