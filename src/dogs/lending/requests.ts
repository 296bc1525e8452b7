/*
 * Sends the requests for borrowing dogs and showing them off, and turns their replies into tips
 * and notifications. Each function hands its arguments to GameMessageMgr.ask. An answered borrow
 * request reaches the chat through announce, whether the server accepted the answer or refused it
 * with the message attached.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { POSTED_TO_WORLD_CHAT, REQUEST_SENT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { breedArgs } from '../model/tables';
import { renderName } from '../model/texts';
import type { OwnedDog } from '../model/wire';
import type { BorrowAnswer, BorrowMessage } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The private chat replaces its copy of the message and redraws. */
    PET_BORROW_ANSWERED: BorrowAnswer;
    /** A dog was posted to the world chat, which then opens. */
    PET_SHOWN_OFF: void;
  }
}

export function sendReqPetForMate({ ownerId, breedInfo: { type, index } }: OwnedDog): void {
  GameMessageMgr.ask('breed_pet/req_mate', { player_id: ownerId, type, index }, () => tip(REQUEST_SENT));
}

export function sendReqAuthPetMate(player_id: string, msg_index: number, agree: 0 | 1, hold?: Hold): void {
  const responseAuthPetMate = (answer: BorrowAnswer & { reward: ItemAmount[] }) => {
    announce(answer);
    // A refusal to lend, or an empty reward list, ends here after the chat has been updated. The
    // list only decides whether an award is shown: the amount on display comes from breedArgs.
    if (answer.msg.msg_meta.state !== 1 || answer.reward.length === 0) return;
    notify('COMMON_GET_AWARD', {
      data: [{ type: T.DOG_FOOD, amount: breedArgs().AUTH_DOG_FOOD_RED_POCKET }],
    });
    notify('REQ_SYNC_PROP', [T.DOG_FOOD]);
  };
  // A refusal without a message just shows its reason. With one, player_id and msg_index come from
  // the call's own arguments, so that the chat can still find and replace its copy.
  const onRefused = (refusal: Refusal & { msg?: BorrowMessage }) => {
    showReason(refusal, 'auth mate pet error');
    if (refusal.msg) announce({ player_id, msg_index, msg: refusal.msg });
  };
  GameMessageMgr.ask('breed_pet/auth_mate', { player_id, msg_index, agree }, responseAuthPetMate, {
    hold,
    onRefused,
    needReSend: true,
  });
}

export function sendReqShowoffPet({ breedInfo: { type, index } }: OwnedDog, hold?: Hold): void {
  const responseShowoffPet = () => {
    tip(POSTED_TO_WORLD_CHAT, 'already world showoff');
    notify('PET_SHOWN_OFF');
  };
  GameMessageMgr.ask('breed_pet/showoff_pet', { type, index }, responseShowoffPet, {
    hold,
    key: 'showoff pet error',
  });
}

export function sendReqShowOffToPlayer(player_id: string, type: string, index: number): void {
  GameMessageMgr.ask('breed_pet/showoff_to_player', { player_id, type, index });
}

/**
 * renderName has to run before the notification, because listeners redraw from this same answer. A
 * message without pet_info is passed on as it is.
 */
function announce(answer: BorrowAnswer): void {
  const { pet_info } = answer.msg.msg_meta;
  if (pet_info) renderName(pet_info);
  notify('PET_BORROW_ANSWERED', answer);
}
