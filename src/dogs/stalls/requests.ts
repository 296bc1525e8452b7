/*
 * Asks the server for the stalls and for trades, and passes the replies on as notifications. One
 * request serves two callers: the page gets the whole list, while the yard's tip gets one open
 * stall. A trade ends by asking for the list again, so the page follows the server's state rather
 * than a local guess.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import type { DogKey, PetBreedInfo } from '../model/wire';
import type { StallInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_CUTE_HOUSE_VIEW: void;
    REQ_GET_STALL_INFO_RET: { retData: StallInfo; changeToFirstUnfinished: boolean };
  }
}

/** The reward pop-up takes the kind from the dog's record, so any dog's item type will do. */
const DOG_ITEM = 50101;
const VISIT_MS = 6000;

/**
 * `changeToFirstUnfinished` isn't sent to the server; it travels through to the notification, for
 * whoever shows the list.
 */
export function sendGetStallInfo(changeToFirstUnfinished = false, hold?: Hold): void {
  const responseGetStallInfo = (retData: StallInfo) => {
    const required = retData.stall_info_list.map(({ require }) => require.item_list[0].type);
    notify('REQ_GET_STALL_INFO_RET', { retData, changeToFirstUnfinished });
    // The set drops repeats: if two stalls ask for the same item, its type is synced once.
    notify('REQ_SYNC_PROP', [...new Set([T.DOG_FOOD, T.COMMON_PET_TICKET, ...required])]);
  };
  GameMessageMgr.ask('cute_house/get_stall_info', {}, responseGetStallInfo, { key: 'GetStallInfo', hold });
}

/** The keeper of the first open stall drops by the yard, and names the dog on offer. */
export function announceStall(): void {
  const announce = ({ stall_info_list }: StallInfo) => {
    // A finished stall has 1 here, so the first 0 wins. With all stalls finished, no tip appears.
    const stall = stall_info_list.find(({ finish }) => !finish);
    if (!stall) return;
    notify('SHOW_CUTE_HOUSE_TIPS', {
      timestamp: Now() + VISIT_MS,
      evaluate: stall.target_evaluate,
      dogType: stall.pet_type,
      icon: stall.icon,
      breeder: getGeneralConfig('cute_house/task_info')?.[stall.task_level],
    });
  };
  GameMessageMgr.ask('cute_house/get_stall_info', {}, announce, quietly);
}

export function sendExchangePet(pet_indexes: DogKey[], stall_index: number, hold?: Hold): void {
  // A trade changes the stalls, the kennel and the player's basic data, so all three are fetched
  // anew.
  const reload = () => {
    sendGetStallInfo();
    notify('REQ_GET_PET_BREED_INFO');
    notify('REQ_SYNC_BASIC_INFO');
  };
  const responseExchangePet = ({ pet_info }: { pet_info: PetBreedInfo }) => {
    notify('COMMON_GET_AWARD', { data: [{ type: DOG_ITEM, amount: 1, attr: pet_info }], with_bg: true });
    reload();
  };
  const onRefused = (refusal: Refusal) => {
    // A plain refusal changes nothing here, so it shows its reason without a reload.
    showReason(refusal, 'ExchangePet');
    // Without a reply, the exchange may still have happened.
    if (refusal.lost) reload();
  };
  GameMessageMgr.ask('cute_house/exchange_pet', { pet_indexes, stall_index }, responseExchangePet, {
    hold,
    onRefused,
    needReSend: true,
  });
}
