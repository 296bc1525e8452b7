import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';

/** Stars that fly to their counter, which shows them when they land. */
export interface StarGain {
  doAni: boolean;
  star: number;
  needAdd?: boolean;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** True to animate the number to its new value. */
    UPDATE_COIN: boolean | undefined;
    UPDATE_DOGFOOD: boolean | undefined;
    UPDATE_DIAMOND: boolean | undefined;
    UPDATE_STRENGTH: void;
    /** The star count has changed. Features pass the stars that should fly to the counter. */
    UPDATE_STAR: StarGain | undefined;
    UPDATE_INSPIRATION: void;
    UPDATE_SUGAR: void;
    UPDATE_TRUMPET: void;
    UPDATE_FRUIT_ITEM: void;
    UPDATE_SKILL_POINT: void;
    UPDATE_FURNITURE_TICKET: void;
    UPDATE_FAMILY_PK_TICKET: void;
    UPDATE_ARENA_PK_TICKET: void;
    UPDATE_DOG_ADVENTURE_TICKET: void;
    UPDATE_ACCESSORY_TICKET: void;
    /** Any other item has changed. `EVENT_UPDATE_PLAYER_PROP` builds the name. */
    [item: `UPDATE_PLAYER_PROP_${number}`]: ItemAmount;
  }
}

/** The notification of a change in the amount of one item. */
export function EVENT_UPDATE_PLAYER_PROP<N extends number>(type: N): `UPDATE_PLAYER_PROP_${N}` {
  return `UPDATE_PLAYER_PROP_${type}`;
}

const counters = [
  [T.INSPIRATION, 'UPDATE_INSPIRATION'],
  [T.SUGAR, 'UPDATE_SUGAR'],
  [T.TRUMPET_ITEM, 'UPDATE_TRUMPET'],
  [T.SKILL_POINT, 'UPDATE_SKILL_POINT'],
  [T.FURNITURE_TICKET, 'UPDATE_FURNITURE_TICKET'],
  [T.FAMILY_PK_TICKET, 'UPDATE_FAMILY_PK_TICKET'],
  [T.ARENA_PK_TICKET, 'UPDATE_ARENA_PK_TICKET'],
  [T.DOG_ADVENTURE_BUFF_TICKET, 'UPDATE_DOG_ADVENTURE_TICKET'],
  [T.ACCESSORY_TICKET, 'UPDATE_ACCESSORY_TICKET'],
] as const;

/** The counters and tickets that have a dedicated notification. */
export const counterNotifications: ReadonlyMap<number, (typeof counters)[number][1]> = new Map(counters);
