/*
 * Lets players collect, open, buy and rank family gifts. Each player's diamonds are noted before a
 * request, and the drop afterwards goes to `diamonds_spent`, which a later claim turns into gifts.
 * Bought and claimed gifts go through `shareGifts`, which gives them to the members and adds the
 * giver's points, while a neighbour's daily gift goes straight to one player.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { mergeItems } from '#config/rules';
import { FAMILY_GIFT_GONE, FAMILY_GIFT_LIMIT } from '#config/TextId';
import { FREE_GIFT, giftPrice, rewardKeyOf } from '#family/gifts/rules';
import { BuyGiftRet } from '#family/gifts/wire';
import { itemShortage } from '#player/bag/rules';
import { listOf, text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { hash, isNeighbour, ranked, seasonScore } from '#server/neighbours/rivals';
import { give, pay, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { SocialMessageType as Type } from '#social/model/enums';
import { requireMember } from '../authority';
import { familyOf, memberOf } from '../families';
import { postToFamily } from '../messages';
import { memberInfo, playersOf } from '../records';
import { addGift, giftRecords, shareGifts } from './records';

declare module '#server/State' {
  interface PlayerState {
    /** The gifts that the player has bought on `day`. */
    gift_purchases: { day: number; count: number };
    /** The diamonds spent since the last gift for spending. */
    diamonds_spent: number;
    /** The day on which a neighbour last gave the player a gift. */
    neighbour_gift_day: number;
  }
}

/** Every so many diamonds that a member spends bring their family a gift. */
const DIAMONDS_PER_GIFT = 100;
/** How many gifts a neighbour gives in a week. */
const PAR = 7;

/** What each player had when their request came. */
const diamondsBefore = new WeakMap<PlayerState, number>();

/** Gifts that members share with their family: for spending diamonds, or bought. Neighbours give one a day. */
export const familyGifts: Feature = {
  newPlayer: () => ({
    family_gifts: [],
    last_gift: 0,
    gift_purchases: { day: 0, count: 0 },
    diamonds_spent: 0,
    neighbour_gift_day: 0,
  }),

  catchUp: (actor) => {
    diamondsBefore.set(actor.player, actor.player.diamond_cnt);
    receiveFromNeighbour(actor);
  },

  // Only the net drop within one request counts: going from 300 to 180 adds 120, and a gain adds
  // nothing. Without a noted amount the difference can't be positive, so nothing is added.
  afterRequest: ({ player }) => {
    const spent = (diamondsBefore.get(player) ?? 0) - player.diamond_cnt;
    if (spent > 0) player.diamonds_spent += spent;
  },

  handlers: {
    'family/gift_data': (_, session) => ({ my_record: giftRecords(session), buy_cnt: boughtToday(session) }),

    'family/open_gifts': ({ tags, src }, session) => {
      const { server, player } = session;
      // Tags are looked up among the player's own gifts. Repeated tags count once, and unknown
      // ones are ignored as long as at least one matches.
      const wanted = new Set(listOf(tags, text));
      const opened = player.family_gifts.filter(({ tag }) => wanted.has(tag));
      if (opened.length === 0) throw new Refused(textReason(FAMILY_GIFT_GONE));
      player.family_gifts = player.family_gifts.filter(({ tag }) => !wanted.has(tag));
      const rewards = server.table('liveness/reward');
      const items = opened.flatMap((gift) =>
        rewardItems(server, rewards[rewardKeyOf(gift, player.user_id)]!.iAwardID),
      );
      const reward_list = give(server, player, mergeItems(items));
      // Only a gift that somebody else bought is shown off in the family. The player's own gifts
      // and the free ones are opened quietly.
      const isThanks = opened.some(
        ({ user_id, reason }) => user_id !== player.user_id && reason !== FREE_GIFT,
      );
      if (isThanks) showOff(session, reward_list[0]!);
      return { src, tags: opened.map(({ tag }) => tag), reward_list };
    },

    'family/buy_gifts': ({ count }, session) => {
      const { server, player } = session;
      requireMember(session);
      const bought = boughtToday(session);
      const total = bought + whole(count, 1);
      if (total > server.table('liveness/args').PAID_COM_GIFT_DAY_LIMIT)
        throw new Refused(textReason(FAMILY_GIFT_LIMIT), { ret_code: BuyGiftRet.OVER_LIMIT });
      const prices = server.table('market/gift_price_limit');
      let amount = 0;
      // The price depends on how many were bought earlier in the day. With 2 bought and 3 more
      // wanted, `i` runs over 2, 3 and 4.
      for (let i = bought; i < total; i++) amount += giftPrice(prices, i);
      if (player.diamond_cnt < amount)
        throw new Refused(itemShortage(T.DIAMOND_ITEM_TYPE), { ret_code: BuyGiftRet.DIAMONDS_SHORT });
      pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount }]);
      // Storing the day with the new total also replaces a count left from an earlier day.
      player.gift_purchases = { day: dayOf(server.time.now()), count: total };
      // The reason must differ from `FREE_GIFT`, or opening the gift wouldn't be shown off.
      shareGifts(session, count, 'bought');
      return { new_buy_cnt: total, once_buy_cnt: count };
    },

    'family/gift_rank': (_, session) => {
      const { server } = session;
      const { family } = requireMember(session);
      const season = seasonAt('family_gifts', seasonNow(server));
      // `playersOf` lists this family's members, which is why `memberOf` is expected to find each
      // of them below.
      const places = ranked(playersOf(server, family), (one) => seasonScore(server, one, season, PAR));
      return {
        rank_list: places.map(({ one, score: cnt }) => ({
          ...memberInfo(server, memberOf(family, one)!),
          cnt,
        })),
      };
    },

    // A player without a family keeps the gifts until they have one.
    'liveness/get_cost_reward': (_, session) => {
      const { player } = session;
      const gift_cnt = familyOf(session) ? Math.floor(player.diamonds_spent / DIAMONDS_PER_GIFT) : 0;
      // Only whole hundreds are taken off, so 250 becomes two gifts and 50 stay for later. Without
      // a family `gift_cnt` is 0, which leaves the sum untouched and makes `shareGifts` return at
      // once.
      player.diamonds_spent -= gift_cnt * DIAMONDS_PER_GIFT;
      shareGifts(session, gift_cnt, FREE_GIFT);
      return { gift_cnt, buy_cnt: boughtToday(session) };
    },
  },
};

/**
 * A count from another day reads as 0, so nothing has to reset the purchases at midnight.
 */
function boughtToday({ server, player }: Actor): number {
  const { day, count } = player.gift_purchases;
  return day === dayOf(server.time.now()) ? count : 0;
}

/** Once a day, one of the neighbours in the family has a gift for the player. */
function receiveFromNeighbour(actor: Actor): void {
  const { server, player } = actor;
  const day = dayOf(server.time.now());
  const family = familyOf(actor);
  if (!family || player.neighbour_gift_day === day || isNeighbour(server, player)) return;
  const neighbours = playersOf(server, family).filter((one) => isNeighbour(server, one));
  // The choice rests on the family and the day, not on the player. With three neighbours a hash of
  // 0.5 gives index 1. With none there is no giver, and the next line returns.
  const giver = neighbours[Math.floor(hash(family.id, day) * neighbours.length)];
  if (!giver) return;
  // The day is marked only once a giver is found, so a player who joins a family later in the day
  // still gets a gift. Days spent away aren't made up for.
  player.neighbour_gift_day = day;
  addGift(player, giver, FREE_GIFT);
}

function showOff(actor: Actor, reward_item: ItemAmount): void {
  // Gifts can be opened without a family, and then there is no chat to post to.
  const family = familyOf(actor);
  const body = { msg_type: Type.FAMILY_LIVENESS_REWARD_SHOWOFF as const, msg_meta: { reward_item } };
  if (family) postToFamily(actor.server, family, actor.player, body);
}
