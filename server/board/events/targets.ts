/*
 * Holds the two-step choice shared by the event items, and the score of deeds between players.
 * `offerTargets` stores the listed ids under the item's type, and `spendOn` later accepts only an
 * id from that list. `countDeed` is called by the handlers once the deed is done, and the next
 * listing shows the new score.
 */
import type { Candidate } from '#board/requests/eventWire';
import { PLAYER_NOT_LISTED } from '#config/TextId';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { acquaintancesOf, isFamily } from '../acquaintances';

/** What players do to each other, and keep a score of. */
export type Deed = 'gifts' | 'tricks';

/** Lists the players that an item can be used on, and remembers them for the choice. */
export function offerTargets({ server, player }: Actor, item: number, deed: Deed) {
  const { suggested, followed, family } = acquaintancesOf(server, player);
  // Replaces an earlier list for the same item, so only the latest one counts. Lists for other
  // items stay.
  player.turn_events.offers[item] = [...suggested, ...followed, ...family].map(({ user_id }) => user_id);
  const rows = (others: PlayerState[]) => others.map((other) => toCandidate({ server, player }, other, deed));
  return { suggested: rows(suggested), follow_list: rows(followed), family_member_list: rows(family) };
}

/** Spends the item on one of the players that were offered for it, and returns them. */
export function spendOn({ server, player }: Actor, item: number, playerId: unknown): PlayerState {
  const { offers } = player.turn_events;
  const id = text(playerId);
  // An id that wasn't offered and an offered id without a player end in the same refusal.
  const target = offers[item]?.includes(id) ? server.state.player(id) : undefined;
  if (!target) throw new Refused(textReason(PLAYER_NOT_LISTED));
  // Payment comes after the check, so a refusal costs nothing. Deleting the offer then makes one
  // use of the item good for one deed.
  pay(server, player, [{ type: item, amount: 1 }]);
  delete offers[item];
  server.catchUp(target);
  return target;
}

/**
 * The score is kept with the player who acts, under the target's id. A first deed finds no entry,
 * counts as 0 and is stored as 1.
 */
export function countDeed(player: PlayerState, target: PlayerState, deed: Deed): void {
  player.turn_events[deed][target.user_id] = timesDone(player, target, deed) + 1;
}

function timesDone(player: PlayerState, target: PlayerState, deed: Deed): number {
  return player.turn_events[deed][target.user_id] ?? 0;
}

/**
 * `cnt` and `to_cnt` run in opposite directions. If the player gave two gifts and got one back,
 * the row shows `cnt` 1 and `to_cnt` 2.
 */
function toCandidate({ server, player }: Actor, other: PlayerState, deed: Deed): Candidate {
  return {
    ...cardOf({ server, player: other }),
    cnt: timesDone(other, player, deed),
    to_cnt: timesDone(player, other, deed),
    is_family_member: isFamily(player, other) ? 1 : 0,
    is_link_player_id: deed === 'gifts' && player.fate_link?.partner === other.user_id ? 1 : 0,
    family_id: other.family_id,
    expire_date: other.expire_date,
  };
}
