import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { HOUR, toSeconds } from '#server/time/days';
import { type HelpRule, REFUSAL } from './links/help';

interface GroupRedBag {
  id: number;
  /** When it was made, in milliseconds. */
  start: number;
  /** Who has had a share, the owner included. */
  takers: string[];
}

declare module '#server/State' {
  interface PlayerState {
    /** The newest last. Expired ones are dropped when a new one is made. */
    group_red_bags: GroupRedBag[];
  }
}

/** Using the item makes a red bag to share. Where those are switched off, it opens at once. */
export const groupRedBag: Feature = {
  newPlayer: () => ({ group_red_bags: [] }),

  itemUses: {
    [T.GROUP_RED_BAG]: (session, { amount }) => {
      const { server, player } = session;
      whole(amount, 1, 1);
      if (!server.table('module_switch/switch_info_simple').GROUP_REDBAG_OPEN)
        return { reward_list: giveShare(session) };
      const bag = { id: (player.group_red_bags.at(-1)?.id ?? 0) + 1, start: server.time.now(), takers: [] };
      player.group_red_bags = [...player.group_red_bags.filter((old) => isValid(server, old)), bag];
      return { redbag_id: bag.id, timestamp: toSeconds(bag.start) };
    },
  },
};

/** Gives the follower a share. The owner gets theirs with the first follower, since not every host has group chats. */
export const openGroupRedBag: HelpRule = (follower, owner, { redbag_id }) => {
  const bag = owner.player.group_red_bags.find(({ id }) => id === Number(redbag_id));
  if (!bag || !isValid(owner.server, bag)) return REFUSAL.expired;
  const take = (taker: Actor) => {
    if (bag.takers.includes(taker.player.user_id)) return undefined;
    bag.takers.push(taker.player.user_id);
    return giveShare(taker);
  };
  if (bag.takers.length >= owner.server.table('share/args').GROUP_RED_BAG_SHARES) return REFUSAL.empty;
  const toFollower = take(follower);
  return toFollower ? { toFollower, toSharer: take(owner) } : REFUSAL.empty;
};

function isValid(server: GameServer, { start }: GroupRedBag): boolean {
  return server.time.now() - start <= constant(server, 'GROUP_REDBAG_VALID_TIME', 0) * HOUR;
}

function giveShare({ server, player }: Actor) {
  return give(server, player, constant(server, 'GROUP_REDBAG_REWARD', 0));
}
