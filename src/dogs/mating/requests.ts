/*
 * Sends the mating page's requests and turns their replies into notifications. No function here
 * returns a result, so callers learn the outcome by listening. Dogs that come with a reply are
 * stored in PetManager before they are announced, while dogs whose state merely changed on the
 * server are queried again. What was paid is refreshed through sync notifications instead of being
 * subtracted locally.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { NewDogRewards } from '../model/NewDogRewards';
import { PetManager } from '../model/PetManager';
import { sortTraits } from '../model/rules';
import { worthTables } from '../model/tables';
import { renderName } from '../model/texts';
import type { DogKey, OwnedDog, PetBreedInfo } from '../model/wire';
import { PetMessageHandler } from '../PetMessageHandler';
import type { SkipCDCost, SkipCDCostType } from './rules';
import type { Cultivation, CultivationCheck, MatingLists } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the mating page, optionally with one parent chosen. */
    SHOW_PET_MATING_VIEW: OwnedDog | undefined;
    SHOW_PET_SKIP_MATE_CD_VIEW: { costInfo: SkipCDCost; petBreedInfo: PetBreedInfo };
    PET_MATING_INFO_RET: MatingLists;
    PET_MATING_SUCCESS: { new_pet: OwnedDog; isNewKind: boolean };
    /** The yard hides a new puppy until the mating page has shown it. */
    PET_PUPPY_ANIM_HIDE: OwnedDog;
    PET_PUPPY_ANIM_APPEAR: OwnedDog | undefined;
    UPDATE_SELF_MATING_INFO: DogKey & { info: Partial<PetBreedInfo> };
    PET_ONE_CULTIVATION_CHECK: { isSuccess: true; data: CultivationCheck } | { isSuccess: false };
  }
}

/** A failure is only shown if the player is waiting for the lists. */
export function sendReqGetPetMatingInfo(isAwaited = false): void {
  // Names and traits of both lists are prepared before the notification, so that listeners can
  // draw the rows straight away.
  const responsePetMatingInfo = (lists: MatingLists) => {
    for (const { breedInfo } of [...lists.other_pets, ...lists.self_pets]) {
      renderName(breedInfo);
      sortTraits(worthTables(), breedInfo.char);
    }
    notify('PET_MATING_INFO_RET', lists);
  };
  GameMessageMgr.ask('breed_pet/query_mating_info', {}, responsePetMatingInfo, isAwaited ? {} : quietly);
}

export function sendReqMatingPets(a: OwnedDog, b: OwnedDog, hold?: Hold): void {
  const parents = [a, b].map(({ ownerId, breedInfo: { type, index } }) => ({ ownerId, type, index }));
  // The request needs the player's own dog first. If `a` is borrowed and `b` is the player's, [a,
  // b] is sent as [b, a]. The copy is there because reverse() works in place and `parents` is read
  // again in the reply.
  const pets = a.ownerId === playerId() ? parents : [...parents].reverse();
  const responseMatingPets = ({ new_pet }: { new_pet?: OwnedDog }) => {
    // Without a puppy nothing is announced and neither the food nor the parents are refreshed.
    if (!new_pet) return;
    const kennel = PetManager.getInstance();
    // Has to be asked before the next statement stores the puppy, after which its kind would no
    // longer be new to the kennel.
    const isNewKind = kennel.isNewTypePet(new_pet);
    notify('PET_MATING_SUCCESS', { new_pet: kennel.updatePlayerPetBreedData(new_pet.breedInfo), isNewKind });
    notify('REQ_SYNC_PROP', [T.DOG_FOOD]);
    for (const { ownerId, type, index } of parents) {
      // A borrowed parent is skipped, as it isn't in the player's kennel.
      if (ownerId === playerId()) PetMessageHandler.sendReqQueryPetBreedInfo(ownerId, type, index);
    }
  };
  GameMessageMgr.ask('breed_pet/mate_pets', { pets }, responseMatingPets, {
    hold,
    key: 'mating pets error',
    needReSend: true,
  });
}

export function sendReqMatePetCDSkip(type: string, index: number, cost_type: SkipCDCostType): void {
  const responseMatePetCDSkip = () => {
    // A mating time of 0 lets listeners treat the dog as rested at once, while the query below is
    // still under way.
    notify('UPDATE_SELF_MATING_INFO', { type, index, info: { last_mate_time: 0 } });
    // Either currency may have paid, depending on `cost_type`, so both are synced.
    notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE, T.DOG_FOOD]);
    PetMessageHandler.sendReqQueryPetBreedInfo(playerId(), type, index);
  };
  GameMessageMgr.ask('breed_pet/skip_mate_cd', { type, index, cost_type }, responseMatePetCDSkip, {
    needReSend: true,
  });
}

/**
 * Success and refusal share one notification; listeners must test `isSuccess` before they read
 * `data`.
 */
export function requestOneCultivationCheck(type: string, index: number): void {
  const onReply = (data: CultivationCheck) => notify('PET_ONE_CULTIVATION_CHECK', { isSuccess: true, data });
  const onRefused = () => notify('PET_ONE_CULTIVATION_CHECK', { isSuccess: false });
  GameMessageMgr.ask('breed_pet/one_cultivation_check', { type, index }, onReply, { onRefused });
}

/** Raises a newborn puppy at once. If that fails, it appears in its bed instead. */
export function requestPetOneCultivation(puppy: OwnedDog): void {
  const { type, index } = puppy.breedInfo;
  // Shared by a refusal and by a reply without a dog. It also restarts the guides, which
  // SettlementBox stops before it makes this request.
  const failed = () => {
    notify('PET_PUPPY_ANIM_APPEAR', puppy);
    notify('START_TRIGGER_GUIDE');
  };
  const responsePetOneCultivation = ({ pet_info, replace_reward }: Cultivation) => {
    if (!pet_info) return failed();
    // The stars must be saved before the grown dog is stored, because the gain is measured from
    // the saved number: 3 saved and 5 afterwards makes 2. Saved later, the gain would be lost.
    NewDogRewards.getInstance().savePetStar(type);
    const dog = PetManager.getInstance().updatePlayerPetBreedData(pet_info);
    // A missing `replace_reward` counts as an empty list and adds nothing.
    NewDogRewards.getInstance().addReplaceReward(type, replace_reward);
    notify('SHOW_BREED_PET', dog);
    notify('REQ_SYNC_BASIC_INFO');
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    failed();
  };
  GameMessageMgr.ask('breed_pet/one_cultivation', { type, index }, responsePetOneCultivation, {
    onRefused,
    needReSend: true,
  });
}
