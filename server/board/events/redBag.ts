import { RED_BAG_HELP_REWARD } from '#board/events/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import type { PlayerState } from '#server/State';

declare module '#server/State' {
  interface PlayerState {
    /** The super red bag that was shared last, and who has helped with it. */
    red_bag: { id: number; helpers: string[] };
  }
}

const COMMON_REWARD = 2904;
const MOST_HELPERS = 5;

/** The super red bag: a reward for sharing it, and another for each friend who helps. */
export const redBag: Feature = {
  newPlayer: () => ({ red_bag: { id: 0, helpers: [] } }),

  itemUses: {
    [T.SUPER_RED_BAG]: ({ server, player }, { amount }) => {
      whole(amount, 1, 1);
      player.red_bag = { id: player.red_bag.id + 1, helpers: [] };
      return {
        succ: 0,
        common_reward_list: give(server, player, COMMON_REWARD),
        share_box_id: player.red_bag.id,
      };
    },
  },
};

/** Rewards both players when the helper follows the owner's link. Returns nothing if the help doesn't count. */
export function helpWithRedBag(
  { server, player: helper }: Actor,
  owner: PlayerState,
  shareBoxId: number,
): ItemAmount[] | undefined {
  const { id, helpers } = owner.red_bag;
  const isOpen = id > 0 && id === shareBoxId && helpers.length < MOST_HELPERS;
  if (!isOpen || helper === owner || helpers.includes(helper.user_id)) return undefined;
  helpers.push(helper.user_id);
  give(server, owner, RED_BAG_HELP_REWARD);
  return give(server, helper, RED_BAG_HELP_REWARD);
}
