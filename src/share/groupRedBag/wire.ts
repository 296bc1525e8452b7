import type { ItemAmount } from '#config/items';

declare module '#player/requests/items' {
  /** The extra reply fields of a group red bag: its id and start in seconds, or else its contents. */
  interface ItemUse {
    redbag_id?: number;
    timestamp?: number;
    reward_list?: readonly ItemAmount[];
  }
}
