/*
 * Sells cards that extend a player's paid days, for the buyer or as a present to a friend. A card
 * for oneself takes effect on delivery; a present waits in the receiver's list until they open it.
 * Both ways end in `addCard`, which moves the end day and pays the immediate sum. The daily sum is
 * claimed by request, at most once a day while days are left.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { CARD_DAYS_FULL, NOTHING_TO_CLAIM } from '#config/TextId';
import {
  CARD_DAYS,
  CARD_GOODS,
  CARD_TYPES,
  type CardType,
  cardAmounts,
  PRESENT_TYPE,
  type Present,
} from '#market/weekCard/wire';
import { text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import type { Purchase, Seller } from '../goods/Seller';

declare module '#server/State' {
  interface PlayerState {
    /** The first day on which each card no longer pays, and the last day on which it did. */
    week_cards: Record<CardType, { end_day: number; claimed_day: number }>;
    /**
     * `sender` is the user id of the buyer.
     */
    presents: { present_id: number; sender: string; sub_type: CardType }[];
    /**
     * Counts up and isn't lowered when presents are opened, so an id isn't given out twice to the
     * same player.
     */
    last_present_id: number;
  }
}

/** A player can't get another card while they have more days than this, unopened presents included. */
const MOST_DAYS = 21;
const ITEMS = { cat: T.COIN, dog: T.DOG_FOOD } as const;

/** Cards that pay a sum at once and another on each of seven days. They can be given to a friend. */
export const weekCard: Feature = {
  newPlayer: () => ({
    week_cards: { cat: { end_day: 0, claimed_day: 0 }, dog: { end_day: 0, claimed_day: 0 } },
    presents: [],
    last_present_id: 0,
  }),

  sellers: CARD_TYPES.map(sellerOfCard),

  handlers: {
    'week_card/week_card_info': (_, holder) => ({
      cat: { week_card_remain_days: daysLeft(holder, 'cat') },
      dog: { week_card_remain_days: daysLeft(holder, 'dog') },
    }),

    'week_card/week_card_reward_info': ({ sub_type }, holder) => ({
      sub_type,
      week_card_remain_days: daysLeft(holder, cardType(sub_type)),
      reward_info: isDue(holder, sub_type) ? [{ index: today(holder) }] : [],
    }),

    'week_card/get_week_card_reward': ({ sub_type }, holder) => {
      // `cardType` must run first, because the value comes from the request and is used as a key
      // from here on.
      if (!isDue(holder, cardType(sub_type))) throw new Refused(textReason(NOTHING_TO_CLAIM));
      // The claim is recorded with today's number, which makes `isDue` false until the next day.
      holder.player.week_cards[sub_type].claimed_day = today(holder);
      payOut(holder, sub_type, 'daily');
      return {};
    },

    'present/present_list_info': (_, holder) => ({
      present_list: holder.player.presents.map(({ present_id, sender, sub_type }): Present => {
        // The sender's details are read at the time of the request, so the list shows their
        // current name. Blanks stand in for a sender who isn't found.
        const { name = '', icon = '', star = 0, gender = 0 } = holder.server.state.player(sender) ?? {};
        // The days are those the receiver has left now, not days held in the present.
        const ext_info = { type: PRESENT_TYPE, sub_type, week_card_remain_days: daysLeft(holder, sub_type) };
        return { present_id, sender_info: { name, icon, star, gender }, ext_info };
      }),
    }),

    'present/get_present': ({ present_id }, holder) => {
      const { player } = holder;
      const present = player.presents.find((one) => one.present_id === present_id);
      if (!present) throw new Refused(textReason(NOTHING_TO_CLAIM));
      // Taken off the list before the card is added, so the same present can't be opened twice.
      player.presents = player.presents.filter((one) => one.present_id !== present_id);
      return { ext_info: { type: PRESENT_TYPE }, reward_list: addCard(holder, present.sub_type) };
    },
  },
};

function sellerOfCard(sub_type: CardType): Seller {
  return {
    sells: (id) => id === CARD_GOODS[sub_type].cash || id === CARD_GOODS[sub_type].diamond,
    canSend: true,
    check(purchase) {
      const player = receiverOf(purchase);
      const waiting = player?.presents.filter((present) => present.sub_type === sub_type).length ?? 0;
      // Waiting presents count in full, as opening one isn't checked again. With cards of 7 days,
      // 14 days left and one present make 21, which is still allowed; 15 days and one present make
      // 22 and are refused.
      if (!player || daysLeft({ ...purchase, player }, sub_type) + waiting * CARD_DAYS > MOST_DAYS) {
        throw new Refused(textReason(CARD_DAYS_FULL));
      }
    },
    deliver(purchase) {
      // Relies on `check`, which refuses a purchase whose receiver doesn't exist.
      const receiver = receiverOf(purchase)!;
      if (purchase.extra.purpose !== 'send') return addCard(purchase, sub_type);
      receiver.presents.push({
        present_id: ++receiver.last_present_id,
        sender: purchase.player.user_id,
        sub_type,
      });
      // The buyer of a present gets no items; the immediate sum goes to the receiver on opening.
      return [];
    },
  };
}

function receiverOf({ server, player, extra }: Purchase): PlayerState | undefined {
  return extra.purpose === 'send' ? server.state.player(text(extra.player_id)) : player;
}

function cardType(value: CardType): CardType {
  // The declared type proves nothing about a value sent by a client, so it is tested at run time.
  if (!CARD_TYPES.includes(value)) throw wrongFormat();
  return value;
}

const today = ({ server }: Actor): number => dayOf(server.time.now());

const daysLeft = (holder: Actor, type: CardType): number =>
  Math.max(0, holder.player.week_cards[type].end_day - today(holder));

const isDue = (holder: Actor, type: CardType): boolean =>
  daysLeft(holder, type) > 0 && holder.player.week_cards[type].claimed_day < today(holder);

function addCard(holder: Actor, type: CardType): ItemAmount[] {
  // Adds to the days that are left: on day 100 with 3 left, a card of 7 days ends on 110. A card
  // that has run out starts again from today. `claimed_day` stays as it is, so renewing doesn't
  // allow a second claim on the same day.
  holder.player.week_cards[type].end_day = today(holder) + daysLeft(holder, type) + CARD_DAYS;
  return payOut(holder, type, 'immediate');
}

function payOut({ server, player }: Actor, type: CardType, which: 'immediate' | 'daily'): ItemAmount[] {
  return give(server, player, [
    { type: ITEMS[type], amount: cardAmounts(server.table('week_card/args'), type)[which] },
  ]);
}
