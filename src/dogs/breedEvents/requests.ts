import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { PetManager } from '../model/PetManager';
import type { PlayerPetData } from '../model/PlayerPetData';
import type { BreedEventOffer, S2CSuperBreedInfo, TryReply } from './wire';

/** The key of the tips about a failed try, so that only the first is shown. */
export const TRY_FAILED = 'breed try failed';

/** The outcome of a try. A refused or lost one has no dog. */
export type TryResult = Partial<Omit<TryReply, 'new_pet_info'>> &
  Pick<Refusal, 'lost'> & { new_pet_info: PlayerPetData | null };

declare module '#core/Notifications' {
  interface Notifications {
    SET_SUPER_BREED_BTN_COUNTDOWN: S2CSuperBreedInfo;
    SET_FINAL_BREED_BTN_COUNTDOWN: S2CSuperBreedInfo;
    /** Opens or refreshes the event's page while the event runs, and closes it otherwise. */
    SHOW_SUPER_BREED_VIEW: { breedInfo: S2CSuperBreedInfo; needPop?: boolean };
    SHOW_FINAL_BREED_VIEW: { breedInfo: S2CSuperBreedInfo; needPop?: boolean };
    PET_SUPER_BREED_RET: TryResult;
    PET_FINAL_BREED_RET: TryResult;
    SHOW_FINAL_BREED_TIPS: void;
    UPDATE_CHANGE_STRATEGY: BreedEventOffer;
  }
}

export function reqQuerySuperBreedInfo(needPop: boolean, isFinal: boolean): void {
  GameMessageMgr.ask(
    'breed_pet_super/query_super_breed_info',
    { query_type: isFinal ? 1 : 0 },
    (breedInfo) => {
      notify(isFinal ? 'SET_FINAL_BREED_BTN_COUNTDOWN' : 'SET_SUPER_BREED_BTN_COUNTDOWN', breedInfo);
      notify(isFinal ? 'SHOW_FINAL_BREED_VIEW' : 'SHOW_SUPER_BREED_VIEW', { breedInfo, needPop });
    },
  );
}

export function reqTrySuperBreed(): void {
  tryBreed('breed_pet_super/try_super_breed', (result) => notify('PET_SUPER_BREED_RET', result));
}

export function reqTryFinalBreed(): void {
  tryBreed('breed_pet_super/try_final_breed', (result) => notify('PET_FINAL_BREED_RET', result));
}

export function reqChangeExtremeStrategy(hold?: Hold): void {
  const announce = (offer: BreedEventOffer) => notify('UPDATE_CHANGE_STRATEGY', offer);
  GameMessageMgr.ask('breed_pet_super/change_extreme_strategy', {}, announce, { hold });
}

/** The result is announced after a refusal too, so that the page always leaves its breeding state. */
function tryBreed(
  name: `breed_pet_super/try_${'super' | 'final'}_breed`,
  announce: (result: TryResult) => void,
): void {
  const onReply = ({ new_pet_info: dog, ...reply }: TryReply) =>
    announce({
      ...reply,
      new_pet_info: dog?.char ? PetManager.getInstance().updatePlayerPetBreedData(dog) : null,
    });
  const onRefused = (refusal: Refusal) => {
    showReason(refusal, TRY_FAILED);
    announce({ ...refusal, new_pet_info: null });
  };
  GameMessageMgr.ask(name, {}, onReply, { onRefused, needReSend: true });
}
