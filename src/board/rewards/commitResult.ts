import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { getFruitConfig } from '../orders/fruits';
import { turntableData } from '../turn/TurntableData';
import { eventItems } from './eventItems';
import type { TurnRewards } from './RewardQueue';

declare module '#core/Notifications' {
  interface Notifications {
    /** The turn is committed, so its hits can be cleared. */
    CLEAR_KNIFE_HIT_INFO: void;
    /** The turn's rewards. */
    TURNTABLE_GET_REWARD_RET: readonly ItemAmount[];
  }
}

const REWARD_MS = 10;

/** Handles a classic turn's rewards. Only one is presented: the first event among them, or else the first reward. */
export function commitBoxRet(reward: readonly ItemAmount[]): void {
  closeTurn(reward);
  notify('REQ_SYNC_BASIC_INFO');
  const COINS: readonly number[] = [T.AD_COIN, T.SHARE_COIN];
  const first = reward.find(({ type }) => eventItems.has(type) || COINS.includes(type));
  const shown = first && eventItems.has(first.type) ? first : reward[0];
  notify('EVENT_COMMIT_REWARD', { reward_list: shown ? [shown] : [] });
}

/** Handles a turn's rewards on the level board, which presents them one after another. */
export function commitNCRet({ reward_list, pass_reward_list = [] }: TurnRewards): void {
  closeTurn(reward_list, [...pass_reward_list.map(({ type }) => type), T.STRENGTH]);
  // Strength that comes first was won in an event. Later in the list it is the wheel's refund, which shows at its counter.
  const shown = reward_list.filter(({ type }, i) => i === 0 || type !== T.STRENGTH);
  notify('EVENT_COMMIT_REWARD', { reward_list: shown, pass_reward_list });
}

/** Drops a turn that the server didn't accept, and continues from the server's state. */
export function discardTurn(): void {
  dropHits();
  notify('REQ_SYNC_BASIC_INFO');
  notify('RESUME_TURN');
}

function closeTurn(reward: readonly ItemAmount[], alsoChanged: readonly number[] = []): void {
  dropHits();
  clock.once(REWARD_MS, PlayerProxy.getCurPlayerProxy(), () => notify('TURNTABLE_GET_REWARD_RET', reward));
  // If the player has left the board, the next board finds any event item in the bag.
  syncWon(reward, alsoChanged);
}

/** Fetches the amounts that the end of a turn has changed. Only then does the server count the wheel's fruit. */
export function syncWon(reward: readonly ItemAmount[], alsoChanged: readonly number[] = []): void {
  const fruit = turntableData().crowntype_list.flatMap((kind) => getFruitConfig()[kind]?.iItem ?? []);
  const types = new Set([...reward.map(({ type }) => type), ...alsoChanged, ...fruit]);
  if (types.size > 0) notify('REQ_SYNC_PROP', [...types]);
}

/** Clears the turn's hits and the unconfirmed coins that they showed. */
function dropHits(): void {
  notify('CLEAR_KNIFE_HIT_INFO');
  notify('STOP_HIT_SCORE_ADD');
  PlayerProxy.getCurPlayerProxy().bag.resetVirtualCoins();
}
