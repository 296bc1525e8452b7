import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { GameFacade, notify } from '#core/GameFacade';
import { sendUseSingleItem } from '#player/requests/items';
import { eventItems } from './eventItems';
import { turnEventPages } from './turnEvents';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a reward that leads to no choice. Without a reward, the scene syncs the player's items. */
    SHOW_OTHER_EVENT: ItemAmount | undefined;
    /** Opens the super red bag. Its feature binds a command to this. */
    USE_SUPER_RED_BAG_ITEM: void;
  }
}

/** Items that a feature's command presents. Without that feature they stay in the bag. */
const STARTS = new Map([
  ...eventItems,
  [T.SUPER_RED_BAG, 'USE_SUPER_RED_BAG_ITEM'],
  [T.FATE_LINK_TRIGGER, 'USE_FATE_LINK_TRIGGER'],
  [T.QUICK_PASSLEVEL_LOTTERY_ITEM, 'REQ_NEWCROWN_LOTTERY_INFO'],
] as const);

/** Coins that the player gets by sharing, watching an ad or paying. */
const OFFERED_COINS: readonly number[] = [T.SHARE_COIN, T.AD_COIN, T.THOUSAND_COIN];

/** Whether the board waits for the reward's presentation to end. */
export function isInteractive(type: number): boolean {
  return STARTS.has(type) || OFFERED_COINS.includes(type) || type === T.GROUP_RED_BAG;
}

/** Starts a reward's presentation. Sends `RESUME_TURN` if an interactive one can't start. */
export function presentReward(reward: ItemAmount): void {
  const start = STARTS.get(reward.type);
  if (start) notify(GameFacade.getInstance().hasCommand(start) ? start : 'RESUME_TURN');
  else if (reward.type !== T.GROUP_RED_BAG) notify('SHOW_OTHER_EVENT', reward);
  else if (turnEventPages.openGroupRedBag) sendUseSingleItem(T.GROUP_RED_BAG);
  else notify('RESUME_TURN');
}
