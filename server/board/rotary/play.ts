import { BoxState } from '#board/requests/wire';
import type { KnifeHitRecord } from '#board/turn/KnifeHitInfo';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { STRENGTH_SHORT } from '#config/TextId';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { amountOf, give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { withEvent } from '../events/deal';
import { collectFruit } from '../orders/fruit';
import { type DealtBox, deal, formAfter } from './deal';
import { crownsOf, takenBy } from './hits';
import { isCleared, rewardOf } from './reward';

declare module '#server/Feature' {
  interface Feature {
    /** Runs when a player has spent strength on a wheel. */
    readonly strengthSpent?: (actor: Actor, amount: number) => void;
  }
}

/** The unfinished wheel, or else a new one. A playable wheel is never replaced, so that players can't reroll it. */
export function wheelInPlay(server: GameServer, player: PlayerState): DealtBox {
  const { box } = player;
  return box && !box.reward && isPlayable(server, box) ? box : deal(server, player);
}

/** False if the wheel's donut or layout has been removed from the tables. */
export function isPlayable(server: GameServer, box: DealtBox): boolean {
  return crownsOf(server, box).length > 0;
}

/** Ignores a stale save, which has fewer hits than the stored one. */
export function saveHits(
  turn: { knife_list: readonly KnifeHitRecord[] },
  hits: readonly KnifeHitRecord[],
): void {
  if (hits.length >= turn.knife_list.length) turn.knife_list = hits;
}

/** Takes the wheel's strength, once. */
export function charge(server: GameServer, player: PlayerState, box: DealtBox, strength: number): void {
  if (box.use_tili > 0) return;
  if (amountOf(server, player, T.STRENGTH) < strength) {
    throw new Refused(textReason(STRENGTH_SHORT), { state: BoxState.NO_STRENGTH });
  }
  give(server, player, [{ type: T.STRENGTH, amount: -strength }]);
  for (const { strengthSpent } of server.features) strengthSpent?.({ server, player }, strength);
  box.use_tili = strength;
}

/** Ends a wheel of the classic board or the level board, and gives its reward. */
export function finish(server: GameServer, player: PlayerState, box: DealtBox): void {
  box.reward = withEvent(server, player, rewardOf(server, player, box));
  give(server, player, box.reward);
  const places = crownsOf(server, box);
  const hit = takenBy(box.knife_list).map((place) => box.itemtype_list[places.indexOf(place)]!);
  collectFruit(server, player, hit, box.use_tili);
  player.form = formAfter(server, player.form, isCleared(server, box));
}
