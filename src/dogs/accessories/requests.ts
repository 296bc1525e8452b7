/*
 * Sends the accessory and development requests and brings both families of replies to one form, so
 * callers just pass a kind. A query stores its data in `DogAccessoryMgr` and then runs its
 * callback; a roll or purchase announces its outcome through notifications. Whatever may change
 * the tickets is followed by `syncTickets`, because the counts are asked for again instead of
 * being worked out here. Failures run the caller's fallback before the reason is shown.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { type AskOptions, GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { DogAccessoryMgr, rulesOf } from './DogAccessoryMgr';
import type { AccessoryData, DevelopData, GiftShop, GuideState, RollMode, RollReply, ShowKind } from './wire';

// Accessories and development kinds have separate main commands. Only this file tells them apart.

/** Marks a roll that the server ended without a result. */
const ROLL_ENDED = 999;

export function sendReqQueryDogDevelopData(kind: ShowKind, then?: () => void, hold?: Hold): void {
  // Taken when the request is sent, so the data is stored under the player who asked, even if
  // another is active when the reply comes.
  const userId = playerId();
  const options = { key: 'ReqQueryDogDevelopData', hold };
  const store = (data: DevelopData) => {
    // Stored before `then` runs, so a page opened by the callback can read the new data.
    DogAccessoryMgr.getInstance().updateDevelopData(data, userId);
    syncTickets(kind);
    then?.();
  };
  if (kind !== 'accessory')
    return GameMessageMgr.ask('dog_develop/dog_develop_data', { kind }, store, options);
  GameMessageMgr.ask(
    'dog_accessory/get_dog_accessory_data',
    { userId },
    (data) => store(asDevelopData(data)),
    options,
  );
}

/** Reports no state if the request fails. */
export function sendReqGuideState(kind: ShowKind, report: (state?: GuideState) => void): void {
  // Both commands answer with the same field, so one handler serves either branch.
  const onReply = ({ guide_state }: { guide_state: GuideState }) => report(guide_state);
  const options = failingWith('ReqGuideState', () => report());
  if (kind === 'accessory') GameMessageMgr.ask('dog_accessory/guide_state', {}, onReply, options);
  else GameMessageMgr.ask('dog_develop/guide_state', { kind }, onReply, options);
}

/** Reports no kinds if the request fails. */
export function sendReqOpenKind(report: (kinds: ShowKind[]) => void): void {
  const options = failingWith('ReqOpenKind', () => report([]));
  GameMessageMgr.ask('dog_develop/open_kind', {}, ({ open_kind }) => report(open_kind), options);
}

export function sendReqQueryShop(kind: ShowKind, show: (shop: GiftShop) => void, options: AskOptions): void {
  if (kind === 'accessory') GameMessageMgr.ask('dog_accessory/shop', {}, show, options);
  else GameMessageMgr.ask('dog_develop/shop', { kind }, show, options);
}

/** Ends with `SHOW_ROLL_RESULT`, or else with `onNothing`. The server takes diamonds for missing tickets. */
export function sendReqRoll(kind: ShowKind, mode: RollMode, onNothing: () => void): void {
  const onReply = ({ ret_code, price_delta, result }: RollReply) => {
    // A reply without `price_delta` counts as no result too. `onNothing` must run here, since no
    // result will follow to release the draw page.
    if (ret_code === ROLL_ENDED || !price_delta) return onNothing();
    notify('SHOW_ROLL_RESULT', { kind, price_delta, result });
    syncTickets(kind);
    // The roll may have changed the items' quality and fragments, so the kind's data is loaded
    // again.
    sendReqQueryDogDevelopData(kind);
    // The dogs' records are reloaded just when some worth has risen; a roll whose deltas are all
    // zero leaves them as they are.
    if (Object.values(price_delta).some(({ delta }) => delta > 0)) notify('REQ_GET_PET_BREED_INFO');
  };
  // A roll without a reply may still have happened. With an outdated ticket count, the next would take diamonds unasked.
  const onFailed = () => {
    // Releases the page first; the two lines after it ask for the true state, because the outcome
    // of the roll is unknown.
    onNothing();
    syncTickets(kind);
    notify('REQ_GET_PET_BREED_INFO');
  };
  const options = { ...failingWith('ReqRoll', onFailed), needReSend: true };
  if (kind === 'accessory') GameMessageMgr.ask('dog_accessory/roll', { mode }, onReply, options);
  else GameMessageMgr.ask('dog_develop/roll', { kind, mode }, onReply, options);
}

export function sendReqPurchaseTicket(kind: ShowKind, count: number, hold: Hold): void {
  const onReply = ({ item_list }: { item_list: ItemAmount[] }) => {
    // The award list is for display. The ticket and diamond counts come from the sync, which also
    // runs if the purchase fails.
    syncTickets(kind);
    notify('COMMON_GET_AWARD', { data: item_list });
  };
  const options = { ...failingWith('ReqPurchaseTicket', () => syncTickets(kind)), hold, needReSend: true };
  if (kind === 'accessory') GameMessageMgr.ask('dog_accessory/purchase_ticket', { count }, onReply, options);
  else GameMessageMgr.ask('dog_develop/purchase_ticket', { kind, count }, onReply, options);
}

function syncTickets(kind: ShowKind): void {
  // Diamonds are included because they can pay for tickets, both in a purchase and in a roll that
  // lacks some.
  notify('REQ_SYNC_PROP', [rulesOf(kind).args.TICKET_ITEM_TYPE, T.DIAMOND_ITEM_TYPE]);
}

/**
 * Builds the refusal option that most requests here share: the caller's own recovery runs first,
 * then the message for the player.
 */
function failingWith(key: string, onFailed: () => void) {
  const onRefused = (refusal: Refusal) => {
    onFailed();
    showReason(refusal, key);
  };
  return { onRefused };
}

/**
 * Gathers the separate accessory fields into one map by trait. Key 3 reads `accessory_3`, and a
 * missing field becomes null, so each key of the item table has an entry.
 */
function asDevelopData(data: AccessoryData): DevelopData {
  const { countdown, extra_ticket_count } = data;
  const entries = rulesOf('accessory').keys.map((key) => [key, data[`accessory_${key}`] ?? null]);
  return { kind: 'accessory', quality: Object.fromEntries(entries), countdown, extra_ticket_count };
}
