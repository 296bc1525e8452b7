/*
 * Sends the two requests of the summon page, one to summon a dog with bones and one to evolve a
 * dog, and passes the results on as notifications. Both announce their end after a reply and after
 * a refusal alike, so that a listener can rely on it to stop waiting. Success also asks for fresh
 * dog data.
 */
import { BONE_ITEM_TYPES, ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { presentSummon } from './arrival/presentSummon';
import { type BoneType, SUMMON_BONES } from './rules';
import { type AdvancedDog, type Advancement, SummonState } from './wire';

/** How long the bones take to be synced. */
const SYNC_MS = 500;

declare module '#core/Notifications' {
  interface Notifications {
    /** A summon has ended, in whatever way. */
    UPDATE_SUMMON_DOG_INFO: void;
    PET_ADVANCED_SUCCESS: Advancement;
    /** The request about this dog has ended, in whatever way. */
    REMOVE_PET_ADVANCED_QUEUE: AdvancedDog;
  }
}

export function sendReqSummonDog(bone_type: BoneType): void {
  const settle = () => {
    notify('REQ_SYNC_PROP', BONE_ITEM_TYPES);
    clock.once(SYNC_MS, null, () => notify('UPDATE_SUMMON_DOG_INFO'));
  };
  const respReqSummonDog = ({ state, reward }: ReplyOf<'crown_tournament/exchange_tournament_reward'>) => {
    const [dog] = reward;
    // Without a dog in the reward no bones are deducted and nothing is presented, but `settle`
    // still runs.
    if (state === SummonState.SUMMONED && dog) {
      // Takes the bones off the local bag at once, before `settle` asks for the sync.
      PlayerProxy.getCurPlayerProxy().bag.addProp([{ type: bone_type, amount: -SUMMON_BONES }]);
      notify('REQ_GET_PET_BREED_INFO');
      presentSummon(dog);
    }
    settle();
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    settle();
  };
  const options = { onRefused, needReSend: true, timeout: 5000 };
  GameMessageMgr.ask('crown_tournament/exchange_tournament_reward', { bone_type }, respReqSummonDog, options);
}

export function sendPetAdvanced(args: AdvancedDog & { summon_type: number }): void {
  const responsePetAdvanced = (reply: Advancement) => {
    if (reply.ret_code === 0) {
      notify('PET_ADVANCED_SUCCESS', reply);
      // A higher grade is worth more stars, also if the page closes before the dog's card has opened.
      notify('REQ_SYNC_PROP', [...BONE_ITEM_TYPES, ITEM_PROP_TYPE.STAR]);
      notify('REQ_GET_PET_BREED_INFO');
    }
    // Follows the success notice, and is sent for a non-zero `ret_code` too. The reply identifies
    // the dog here; a refusal brings no such reply, so `onRefused` passes the request's own
    // arguments.
    notify('REMOVE_PET_ADVANCED_QUEUE', reply);
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    notify('REMOVE_PET_ADVANCED_QUEUE', args);
  };
  GameMessageMgr.ask('breed_pet/pet_advanced', args, responsePetAdvanced, { onRefused, needReSend: true });
}
