import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { NO_PET_ID } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock, type Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetInitStatus, PetStatus } from '#player/records/homePet';
import type { Pets } from '#player/records/Pets';
import type { PetTouchState } from '#social/model/enums';
import { askOwnHome } from '../building/askOwnHome';
import type { InitChange } from './wire';

export const homePets = (): Pets => PlayerProxy.getCurPlayerProxy().pets;

/** Whether a pet is the player's, at home or away. */
export function ownsPet(petId: string): boolean {
  return (homePets().getPetData(petId)?.petStatus ?? PetStatus.NONE) >= PetStatus.OUTHOME;
}

/** Moves the dog's story on. After a failure, a tap on the dog or a timer asks again. */
export function sendReqPetInitChange(state: PetInitStatus, shared = false): void {
  const onRefused = (refusal: Refusal) => refusal.lost && showReason(refusal);
  askOwnHome('pet/change_init_status', { state, shared }, responsePetInitChange, {
    needReSend: true,
    onRefused,
  });
}

/** Lets the dog be saved a moment after the player has asked friends for help, even if that page has closed. */
export function petSavedTimer(delay: number): void {
  clock.once(delay, homePets(), saveByFriend);
}

function saveByFriend(): void {
  sendReqPetInitChange(PetInitStatus.SAVE, true);
}

function responsePetInitChange({ status, pet_data: { petId, metTime, posID } }: InitChange): void {
  const pets = homePets();
  const dog = pets.getPetData();
  pets.updatePetMetTime(petId, metTime);
  if (!dog?.posID) pets.updatePetPosID(petId, posID);
  if (status === PetInitStatus.ALREADY_GOT && dog && !ownsPet(petId)) dog.petStatus = PetStatus.INHOME;
  if (status !== PetInitStatus.ONE_HUNDRED) return pets.updatePetInitStatus(status);
  if (getModuleSwitch('DOG_SAVING_SHARE_OPEN')) notify('SHARE_FEED_BACK', { feedBackType: 'petSaveBySelf' });
  else notify('CLEAR_HOME_SHARE_VIEW');
  pets.updatePetInitStatus(PetInitStatus.SAVE);
}

/** `PET_CHANGE_NAME` is sent once the name is stored. The control in `hold` is disabled until the response. */
export function sendReqChangePetName(name: string, pet_id: string, need_random = false, hold?: Node): void {
  const options = { needReSend: true, hold };
  GameMessageMgr.ask('pet/change_pet_name', { name, pet_id, need_random }, responseChangePetName, options);
}

function responseChangePetName({ pet_id, name }: { pet_id: string; name: string }): void {
  if (pet_id) homePets().updatePetName(pet_id, name);
  else GameLogger.Log(GameLanguage.getTextById(NO_PET_ID));
}

/** Pats another player's pet. */
export function sendReqPetTouchHead(playerId: string, petId: string): void {
  if (!playerId || !petId) return GameLogger.LogWarning('sendReqPetTouchHead playerId or petId is invaild');
  const update = (state?: PetTouchState) =>
    state !== undefined && notify('PET_UPDATE_TOUCH_STATE', { playerId, petId, state });
  GameMessageMgr.ask(
    'pet_event/touch_head',
    { player_id: playerId, pet_id: petId },
    ({ reward, state }) => {
      notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
      notify('PET_TOUCH_HEAD_RETURN', { reward });
      update(state);
    },
    {
      onRefused: (refusal: Refusal & { state?: PetTouchState }) => {
        showReason(refusal);
        update(refusal.state);
      },
    },
  );
}
