/*
 * Asks the server to use or discard items of the current player and passes the outcome on. Using a
 * list given by the caller ends in notifications fixed here, while the two ways of using a single
 * item share a helper and choose for themselves what to announce on success and on refusal. Using
 * an item changes no amounts here: listeners get the server's reply and act on it. Only a discard
 * starts a sync of the items concerned.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '../bag/syncItems';
import { PlayerProxy } from '../PlayerProxy';

declare module '#net/Requests' {
  interface Requests {
    'item/use_item': {
      args: { user_id: string; item_list: readonly UsedItem[]; use_param?: object };
      reply: ItemUse;
    };
    'item/discard_item': { args: { user_id: string; item_list: readonly ItemAmount[] }; reply: object };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    RESPONSE_USE_ITEM: ItemUse;
    /** Coins of an event could not be used. */
    RESPONSE_USE_WRONG_ITEM: ItemUseRefusal;
    /** The result of using a single item. `use` is undefined on failure. */
    RESPONSE_USE_SINGLE_ITEM: { type: number; use?: ItemUse };
    /** The result of opening a super red bag. Undefined on failure. */
    USE_SUPER_RED_BAG_ITEM_RET: ItemUse | undefined;
  }
}

export interface UsedItem extends ItemAmount {
  int_args?: readonly number[];
  str_args?: readonly string[];
}

/** The result of using items. Features extend it with their own fields. */
export interface ItemUse {
  item_list: readonly ItemAmount[];
  reward?: readonly ItemAmount[];
  extra?: { thousand_order?: unknown };
  /** The dog obtained with a ticket. */
  pet_info?: object;
}

type ItemUseRefusal = Refusal & { item_list: readonly ItemAmount[] };

const EVENT_COINS: readonly number[] = [
  ITEM_PROP_TYPE.SHARE_COIN,
  ITEM_PROP_TYPE.AD_COIN,
  ITEM_PROP_TYPE.THOUSAND_COIN,
];

export function sendReqUseItems(item_list: readonly UsedItem[], use_param?: object): void {
  const player = PlayerProxy.getCurPlayerProxy();
  // Spreading undefined adds nothing, so without a parameter the request has no `use_param` key at
  // all.
  const args = { user_id: player.userId, item_list, ...(use_param && { use_param }) };
  const take = (use: ItemUse) => notify('RESPONSE_USE_ITEM', use);
  const onRefused = (refusal: Refusal) => {
    GameLogger.LogWarning(`use_item: ${refusal.reason}`);
    // A lost request names no items, but its event must still end.
    const wrong = item_list.some(({ type }) => EVENT_COINS.includes(type));
    // One event coin in the list is enough: a refused AD_COIN together with a KEY is announced
    // with both items. A refused list of keys alone is only logged.
    if (wrong) notify('RESPONSE_USE_WRONG_ITEM', { ...refusal, item_list });
  };
  GameMessageMgr.ask('item/use_item', args, take, { needReSend: true, onRefused });
}

export function sendUseSingleItem(type: number): void {
  useOne(
    type,
    (use) => notify('RESPONSE_USE_SINGLE_ITEM', { type, use }),
    () => notify('RESPONSE_USE_SINGLE_ITEM', { type }),
  );
}

export function sendUseSuperRegbag(): void {
  useOne(
    ITEM_PROP_TYPE.SUPER_RED_BAG,
    (use) => notify('USE_SUPER_RED_BAG_ITEM_RET', use),
    (refusal) => {
      // Sent without a payload, which listeners read as failure. It goes out before the reason is
      // shown.
      notify('USE_SUPER_RED_BAG_ITEM_RET');
      showReason(refusal);
    },
  );
}

function useOne(type: number, take: (use: ItemUse) => void, onRefused: (refusal: Refusal) => void): void {
  const player = PlayerProxy.getCurPlayerProxy();
  // The amount is fixed at 1, so a caller who needs several in one request must use the list form.
  const item_list = [{ type, amount: 1, int_args: [], str_args: [] }];
  const args = { user_id: player.userId, item_list, use_param: {} };
  GameMessageMgr.ask('item/use_item', args, take, { needReSend: true, onRefused });
}

export function sendReqDiscardItem(item_list: readonly ItemAmount[]): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const args = { user_id: player.userId, item_list };
  // The content of the reply isn't read. The discarded items are synced instead.
  const take = () => syncItems(item_list);
  GameMessageMgr.ask('item/discard_item', args, take, { needReSend: true, ...quietly });
}
