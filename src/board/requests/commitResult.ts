import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendUseSingleItem } from '#player/requests/items';
import { eventItems } from '../turn/eventItems';

declare module '#core/Notifications' {
  interface Notifications {
    /** The turn is committed, so its hits can be cleared. */
    CLEAR_KNIFE_HIT_INFO: void;
    /** The turn's rewards. */
    TURNTABLE_GET_REWARD_RET: readonly ItemAmount[];
    /** Shows a reward that needs no input from the player. Without a reward, the scene syncs the player's items. */
    SHOW_OTHER_EVENT: ItemAmount | undefined;
    USE_SUPER_RED_BAG_ITEM: void;
    /** New board: items to show after the other rewards. */
    PUSH_AFTER_SHOW_REWARD: readonly ItemAmount[];
    /** New board: a reward has been shown, so the next one can follow. */
    EVENT_COMMIT_REWARD_SHOWONE: void;
    /** New board: there is no reward to show. */
    EVENT_CROWNINFO_COMMIT_COMPELTE: void;
    USE_FATE_LINK_TRIGGER: void;
  }
}

const REWARD_MS = 10;
const EVENT_MS = 250;

/** Handles a classic turn's rewards: starts the first event among them, or else shows the first reward. */
export function commitBoxRet(reward: readonly ItemAmount[]): void {
  closeTurn(reward);
  notify('REQ_SYNC_BASIC_INFO');
  const COINS: readonly number[] = [T.AD_COIN, T.SHARE_COIN];
  const first = reward.find(({ type }) => eventItems.has(type) || COINS.includes(type));
  if (startEvent(first)) return;
  showReward(reward[0]);
  if (!reward[0]) notify('RESUME_TURN');
}

/** Handles a turn's rewards on the new board, where only the first reward can start an event. */
export function commitNCRet(reward: readonly ItemAmount[]): void {
  closeTurn(reward);
  notify('REQ_SYNC_PROP', [T.COIN]);
  const [first] = reward;
  if (!first) return notify('EVENT_CROWNINFO_COMMIT_COMPELTE');
  if (startEvent(first)) return;
  if (first.type === T.SUPER_RED_BAG) later(EVENT_MS, () => notify('USE_SUPER_RED_BAG_ITEM'));
  else if (first.type === T.GROUP_RED_BAG) sendUseSingleItem(T.GROUP_RED_BAG);
  else if (first.type === T.FATE_LINK_TRIGGER) notify('USE_FATE_LINK_TRIGGER');
  else if (first.type === T.QUICK_PASSLEVEL_LOTTERY_ITEM) {
    later(EVENT_MS, () => {
      notify('PUSH_AFTER_SHOW_REWARD', [first]);
      notify('EVENT_COMMIT_REWARD_SHOWONE');
    });
  } else showReward(first);
}

function closeTurn(reward: readonly ItemAmount[]): void {
  notify('CLEAR_KNIFE_HIT_INFO');
  later(REWARD_MS, () => notify('TURNTABLE_GET_REWARD_RET', reward));
  PlayerProxy.getCurPlayerProxy().bag.resetVirtualCoins();
  notify('STOP_HIT_SCORE_ADD');
}

/** Starts the reward's event, if it has one, and returns whether it did. */
function startEvent(reward: ItemAmount | undefined): boolean {
  const start = eventItems.get(reward?.type ?? 0);
  if (!reward || !start) return false;
  // If the player has left the board, the next board finds the item in the bag.
  notify('REQ_SYNC_PROP', [reward.type]);
  later(EVENT_MS, () => notify(start));
  return true;
}

function showReward(reward: ItemAmount | undefined): void {
  notify('SHOW_OTHER_EVENT', reward);
  if (reward) notify('REQ_SYNC_PROP', [reward.type]);
}

function later(ms: number, run: () => void): void {
  clock.once(ms, PlayerProxy.getCurPlayerProxy(), run);
}
