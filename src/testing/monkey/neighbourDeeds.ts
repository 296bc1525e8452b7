import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PetID } from '#player/records/enums';
import { neighboursOf } from '#server/neighbours/index';
import type { PlayerState } from '#server/State';
import type { TestPlayer } from '../TestPlayer';
import type { TestGame } from '../testConnection';

/** What others do to a player who is playing. The rules may refuse some of it. */
const DEEDS = {
  like: (other, player_id) => other.request('steal_food/query_like', { player_id }),
  rob: (other, player_id) => {
    other.request('steal_food/query_steal_food', { player_id });
    other.request('steal_food/abandon_steal_food', {});
  },
  trick: (other, player_id) => {
    offer(other.player, T.DAMAGE_ITEM, player_id);
    other.request('social/damage_other', { player_id });
  },
  redBag: (other, player_id) => {
    offer(other.player, T.GIFT_ITEM, player_id);
    other.request('social/share_gift', { player_id });
  },
  puzzlePiece: (other, player_id) => {
    other.player.bag[T.PUZZLE_FRAG_1] = 1;
    other.request('profile/give_msg_item', { player_id, item_type: T.PUZZLE_FRAG_1, on_ios: false });
  },
  pat: (other, player_id) => other.request('pet_event/touch_head', { player_id, pet_id: PetID.DEFAULT_DOG }),
} satisfies Record<string, (other: TestPlayer, player_id: string) => unknown>;

/** Gives a player an item, and the choice to use it on another. */
function offer(player: PlayerState, item: number, target: string): void {
  player.bag[item] = 1;
  player.turn_events.offers[item] = [target];
}

/** Lets a neighbour do something to the player. Returns what it was. */
export function meetNeighbour(game: TestGame): string {
  const { random } = game.server!;
  const other = game.as(random.pick(neighboursOf(game.server!)).user_id);
  const deed = random.pick(Object.keys(DEEDS) as (keyof typeof DEEDS)[]);
  DEEDS[deed](other, game.userId);
  other.leave();
  return deed;
}
