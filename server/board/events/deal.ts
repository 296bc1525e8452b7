/*
 * Decides whether a finished wheel also pays an event item. `withEvent` counts
 * `turn_events.wheels_to_go` down, filters the event table through `canDeal`, and puts one
 * weighted pick before the wheel's own reward. `canDeal` only reads state, so giving the item is
 * left to the caller.
 */
import type { EventRow } from '#board/events/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { GameServer } from '#server/GameServer';
import { isOpen, starsReached } from '#server/gates/index';
import type { Flag } from '#server/gates/ladder';
import { amountOf } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { othersThan } from '#server/social/players/profiles';
import { hasNamedDog } from './guess';

/** Counts a finished wheel. When an event is due, it goes first in the wheel's reward, where the boards look for it. */
export function withEvent(
  server: GameServer,
  player: PlayerState,
  reward: readonly ItemAmount[],
): ItemAmount[] {
  const { turn_events: events } = player;
  if (--events.wheels_to_go > 0) return [...reward];
  const rows = Object.values(server.table('rotary/events')).filter((row) =>
    canDeal(server, player, row!),
  ) as EventRow[];
  // The counter isn't reset here, so it stays at 0 or below and the next wheel tries again, until
  // some row can be dealt.
  if (rows.length === 0) return [...reward];
  events.wheels_to_go = server.random.int(...server.table('rotary/event_args').WHEELS_BETWEEN);
  const { arrItem, iNum } = server.random.weighted(rows, ({ iWeight }) => iWeight);
  return [{ type: server.random.pick(arrItem), amount: iNum }, ...reward];
}

/** Whether the player may win an event's item now. */
export function canDeal(server: GameServer, player: PlayerState, row: EventRow): boolean {
  // Without `iMost` there is no limit. With an `iMost` of 1, holding one of any item in `arrItem`
  // closes the whole row.
  const { arrItem, iStar, cFlag, iMost = Number.POSITIVE_INFINITY, iNeedsPlayers } = row;
  // A guess needs someone with a named dog; for other items any other player will do.
  const isTarget = (other: PlayerState) => !arrItem.includes(T.GUESS_ITEM) || hasNamedDog(other);
  return (
    starsReached(player) >= iStar &&
    (!cFlag || isOpen({ server, player }, cFlag as Flag)) &&
    arrItem.every((type) => amountOf(server, player, type) < iMost) &&
    (!iNeedsPlayers || othersThan(server, player).some(isTarget))
  );
}
