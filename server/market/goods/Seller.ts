import type { ItemAmount } from '#config/items';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';

/** What the client passed as an order's `extra`. Nothing in it has been checked. */
export type Extra = Readonly<Record<string, unknown>>;

export interface Buyer extends Actor {
  /** When the goods were ordered, if that was earlier. */
  readonly ordered?: number;
}

/** A player's purchase of goods, for money or for diamonds. */
export interface Purchase extends Buyer {
  readonly id: number;
  readonly extra: Extra;
}

/** A feature's own rules for some goods of `market/item_market`. Goods that only contain items need none. */
export interface Seller {
  sells(id: number, server: GameServer): boolean;
  /** Replaces the goods' `iLimit` on the server; 0 is none. */
  readonly limit?: number;
  /** Whether the goods can be bought for another player, whose id is then `extra.player_id`. */
  readonly canSend?: boolean;
  /** Throws `Refused` if the player may not buy now. It runs before anything is paid. */
  check?(purchase: Purchase): void;
  /**
   * Grants what the row's items don't cover, and returns any items to show with them. It runs once per purchase and
   * must not refuse: the money has been taken, perhaps long after `check`.
   */
  deliver?(purchase: Purchase): readonly ItemAmount[] | undefined;
}

declare module '#server/Feature' {
  interface Feature {
    readonly sellers?: readonly Seller[];
    /** The offers of other shops. The cash and diamond variants of an offer share a limit. */
    readonly offers?: (server: GameServer) => readonly (readonly number[])[];
    /** Runs after each payment of money. */
    readonly paid?: (payer: Actor, yuan: number) => void;
  }
}

export function sellerOf(server: GameServer, id: number): Seller | undefined {
  return server.features.flatMap(({ sellers = [] }) => sellers).find((seller) => seller.sells(id, server));
}
