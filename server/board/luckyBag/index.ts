/*
 * Serves the claw screen: it shows and opens the day's bags, lists other players, and gives claws
 * to them. All of it works on `player.lucky_bag`, which `catchUp` replaces when the day changes.
 * Showing and opening both go through `nextBag`, which works out the cost and reward from `day`
 * and `opened`, so the client is quoted the same price that it then pays. Gifts are limited per
 * recipient by counting ids in `given_to`, and the same count fills `left_num` in the lists.
 */
import { type Claws, GiveState, type Recipient } from '#board/orders/luckyBag/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { NO_BAG_LEFT, TOO_FEW_CLAWS } from '#config/TextId';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { othersThan } from '#server/social/players/profiles';
import { dayOf } from '#server/time/days';
import { postGift } from '../../social/chats/gifts';
import { acquaintancesOf } from '../acquaintances';

declare module '#server/State' {
  interface PlayerState {
    /** The day's opened bags, and the recipient of each claw given away. */
    lucky_bag: { day: number; opened: number; given_to: string[] };
  }
}

const CLAWS = [T.CAT_CLAW, T.DOG_CLAW, T.PIG_CLAW];
const GIFTS_PER_RECIPIENT = 3;

/** A few bags a day, each opened with two kinds of claw. Players can give claws to each other. */
export const luckyBag: Feature = {
  newPlayer: () => ({ lucky_bag: { day: 0, opened: 0, given_to: [] } }),

  gates: { claw: true },

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    // Replacing the whole record resets the opened bags and the gift counts together, so both
    // limits run over the same day.
    if (player.lucky_bag.day !== day) player.lucky_bag = { day, opened: 0, given_to: [] };
  },

  handlers: {
    'lucky_bag/get_info': (_, session) => {
      const { server, player } = session;
      const { leftNum, cost } = nextBag(session);
      const owned = CLAWS.map((type) => ({ type, amount: amountOf(server, player, type) }));
      return { item: byType(owned), leftNum, needItem: byType(cost) };
    },

    'lucky_bag/get_reward': (_, session) => {
      const { server, player } = session;
      // Cost and reward are read before `opened` goes up below. Read afterwards, they would belong
      // to the following bag.
      const { leftNum, cost, reward } = nextBag(session);
      // Needed because `nextBag` still returns a cost and a reward when no bag is left.
      if (leftNum <= 0) throw new Refused(textReason(NO_BAG_LEFT));
      if (cost.some(({ type, amount }) => amountOf(server, player, type) < amount))
        throw new Refused(textReason(TOO_FEW_CLAWS));
      pay(server, player, cost);
      player.lucky_bag.opened++;
      return { reward: give(server, player, reward) };
    },

    'lucky_bag/get_list': (_, { server, player }) => {
      const { suggested, followed, family } = acquaintancesOf(server, player);
      const rows = (others: PlayerState[]) => others.map((other) => toRecipient(player, other));
      return { contact_list: rows(suggested), list: rows(followed), family_member_list: rows(family) };
    },

    'lucky_bag/give': ({ player_id, item_id }, session) => {
      const { server, player } = session;
      // The range covers all three claws only as long as their ids are consecutive, from cat to
      // pig.
      const claw = { type: whole(item_id, T.CAT_CLAW, T.PIG_CLAW), amount: 1 };
      const recipient = othersThan(server, player).find(({ user_id }) => user_id === text(player_id));
      // An unknown recipient gets the same answer as one who has already had the day's gifts.
      if (!recipient || giftsLeft(player, recipient) <= 0)
        throw new Refused('', { state: GiveState.LIMIT_REACHED });
      if (amountOf(server, player, claw.type) < 1) throw new Refused('', { state: GiveState.NO_CLAW });
      postGift(session, recipient, claw);
      // One entry per gift, so repeated ids are intended: they are what `giftsLeft` counts.
      player.lucky_bag.given_to.push(recipient.user_id);
      return { state: GiveState.GIVEN };
    },
  },
};

/** The next bag of the day, or the last one once all are open. The kind of claw that it doesn't need rotates. */
function nextBag({ server, player }: Actor) {
  const { day, opened } = player.lucky_bag;
  const bags = Object.values(server.table('lucky_bag/fudai_reward'));
  // With 5 bags, `opened` = 5 finds no row and falls back to the fifth. The table must have at
  // least one row.
  const { iNeed, iReward } = bags[opened] ?? bags.at(-1)!;
  // For `day` 100 with none opened, 100 % 3 = 1 leaves out the dog claw. After one bag, 101 % 3 =
  // 2 leaves out the pig claw.
  const kinds = CLAWS.filter((_, i) => i !== (day + opened) % CLAWS.length);
  return {
    leftNum: bags.length - opened,
    cost: kinds.map((type) => ({ type, amount: iNeed })),
    reward: iReward,
  };
}

function byType(items: readonly ItemAmount[]): Claws {
  return Object.fromEntries(items.map(({ type, amount }) => [type, amount]));
}

/**
 * An id that occurs twice in `given_to` leaves 3 - 2 = 1 gift.
 */
function giftsLeft({ lucky_bag }: PlayerState, recipient: PlayerState): number {
  return GIFTS_PER_RECIPIENT - lucky_bag.given_to.filter((id) => id === recipient.user_id).length;
}

/**
 * Picks the fields one by one, so that nothing else of the other player's state reaches the
 * client.
 */
function toRecipient(player: PlayerState, other: PlayerState): Recipient {
  const { user_id: player_id, name, icon, gender, month_card_lv, star, province, city } = other;
  return {
    player_id,
    name,
    icon,
    gender,
    month_card_lv,
    star,
    province,
    city,
    left_num: giftsLeft(player, other),
  };
}
