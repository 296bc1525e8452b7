/*
 * Lets a player follow another player's share link, or watch an ad in place of some shares. A
 * followed link is checked, the sharer is brought up to date, and the rule for its kind, taken
 * from ONCE_PER_SHARE or ONCE_A_DAY, says what each side gets. The reply describes the sharer to
 * the follower, while the sharer is sent a record that describes the follower. The daily limits
 * rest on share_day, which catchUp must have renewed before a link is judged.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { TextId } from '#config/TextId';
import { AD_POS } from '#platform/AD_POS';
import { SHARE_TYPE, type ShareType } from '#platform/share/enums';
import type { ShareQuery } from '#platform/share/query';
import { addHint } from '#server/activity/walkingPuzzle/index';
import { helpWithOrder } from '#server/board/orders/index';
import { text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { dayOf } from '#server/time/days';
import { FollowResult, type ShareFeedback } from '#share/links/wire';
import { type Help, REFUSAL } from './help';
import { ONCE_A_DAY, ONCE_PER_SHARE } from './kinds';

declare module '#server/State' {
  interface PlayerState {
    /** Today's links that the player has followed, and invitations that have paid them. */
    share_day: { day: number; follows: { kind: string; sharer: string }[]; invitations: number };
    /** The help with the player's super red bags that they haven't seen yet. */
    red_bag_feedback: ShareFeedback[];
  }
}

const { SHARE_HELP_ORDER, SHARE_HELP_WALK_DOG, SHARE_SUPER_REDBAG, SHARE_GROUP_SHARE } = SHARE_TYPE;
const KINDS: readonly string[] = Object.values(SHARE_TYPE);
const MOST_KEPT = 20;

const newDay = (day: number) => ({ day, follows: [], invitations: 0 });

/** Following share links, and the ads that replace a share. */
export const links: Feature = {
  newPlayer: () => ({ share_day: newDay(0), red_bag_feedback: [], invited: [], invited_by: '' }),

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    // Any change of day starts an empty record, which is how the daily limits end. A new player's
    // record has day 0 and is replaced in the same way.
    if (player.share_day.day !== day) player.share_day = newDay(day);
  },

  handlers: {
    'social/follow_share_link': ({ share_type, player_id, query }, session) => {
      const sharer = session.server.state.player(text(player_id));
      const isOwn = sharer === session.player;
      // Only a group share may be followed by its own sharer, who can take a share of their own
      // red bag with it.
      if (!sharer || !KINDS.includes(share_type) || (isOwn && share_type !== SHARE_GROUP_SHARE)) {
        throw new Refused(textReason(REFUSAL.badLink));
      }
      // The sharer may not have played today. Without this, an invitation would be counted against
      // the total of an earlier day.
      session.server.catchUp(sharer);
      return follow(session, sharer, share_type as ShareType, checked(query));
    },

    'social/online_reward': ({ share_type }, { player }) => ({
      share_type: text(share_type),
      share_data: share_type === SHARE_SUPER_REDBAG ? player.red_bag_feedback.splice(0) : [],
    }),

    'social/share_reward_via_ad': ({ query }, session) => {
      const { server, player } = session;
      const { share_type, order_id, order_index } = checked(query);
      // This branch returns before the ads are counted, so the ADS limit applies to help with
      // orders alone.
      if (share_type === SHARE_HELP_WALK_DOG) {
        if (!addHint(session)) throw new Refused(textReason(REFUSAL.notNeeded));
        return { param: { hint: 1 } };
      }
      if (share_type !== SHARE_HELP_ORDER) throw new Refused(textReason(REFUSAL.badLink));
      const { day, counts } = player.ad_views;
      const watched = counts[AD_POS.FRUIT_HELP_AD] ?? 0;
      if (watched >= server.table('share/args').ADS) throw new Refused(textReason(REFUSAL.noAds));
      // Each ad counts as another helper, so that a watched ad always pays.
      const helper = `ad:${day}:${watched}`;
      const reward_list = helpWithOrder(session, helper, Number(order_id), Number(order_index));
      if (!reward_list) throw new Refused(textReason(REFUSAL.notNeeded));
      // Counted only once the help has worked, so a refusal uses up no ad. The count is also part
      // of the helper's name: on day 20000 the first ad is 'ad:20000:0' and the next 'ad:20000:1'.
      counts[AD_POS.FRUIT_HELP_AD] = watched + 1;
      return { reward_list };
    },
  },
};

/**
 * Null and anything that isn't an object are refused. Values stay text, which is why ids are
 * converted with Number where they are used.
 */
function checked(query: unknown): ShareQuery {
  if (typeof query !== 'object' || !query) throw wrongFormat();
  return Object.fromEntries(Object.entries(query).map(([key, value]) => [key, text(value, 1000)]));
}

function follow(follower: Actor, sharer: PlayerState, kind: ShareType, query: ShareQuery): ShareFeedback {
  const { server, player } = follower;
  const { follows } = player.share_day;
  const earlier = follows.filter((one) => one.kind === kind);
  const { iFollowerCoin = 0, iFollowerLimit = 0 } = server.table('share/help')[kind] ?? {};
  // Counts earlier successes of this kind today, from any sharer. With a limit of 3, the fourth
  // link is unpaid. A kind without a row in the table has limit 0 and pays no coins.
  const isPaid = earlier.length < iFollowerLimit;
  const refuse = (why: TextId) => ({
    ...feedback(kind, sharer),
    succ: FollowResult.REFUSED,
    reason: textReason(why),
  });
  // Beyond the limit an order link fails altogether. Other kinds still reach their rule, just
  // without coins.
  if (kind === SHARE_HELP_ORDER && !isPaid)
    return { ...feedback(kind, sharer), succ: FollowResult.ORDER_LIMIT };
  if (!ONCE_PER_SHARE[kind] && earlier.some((one) => one.sharer === sharer.user_id))
    return refuse(REFUSAL.repeated);

  const rule = ONCE_PER_SHARE[kind] ?? ONCE_A_DAY[kind];
  let help: Help | TextId = {};
  if (rule) help = rule(follower, { server, player: sharer }, query);
  // A rule's refusal is a number and its success an object. Returning here leaves the link out of
  // `follows`, so it can be tried again today.
  if (typeof help !== 'object') return refuse(help);
  follows.push({ kind, sharer: sharer.user_id });
  // A function, because coins are given as it runs. The default below calls it only if the rule
  // left `toFollower` undefined.
  const coins = () => (isPaid ? give(server, player, [{ type: T.COIN, amount: iFollowerCoin }]) : []);
  const { toSharer, toFollower = coins() } = help;
  // An empty list still notifies the sharer, which suits help that has no items to show. Leaving
  // `toSharer` out sends nothing.
  if (toSharer) notifySharer({ server, player: sharer }, feedback(kind, player, toSharer, toSharer));
  return feedback(kind, sharer, toFollower, toSharer?.length ? toSharer : toFollower);
}

/** A success about the `other` player. Its text names the first of the `gift`. */
function feedback(
  share_type: ShareType,
  { name, icon, gender, user_id: player_id }: PlayerState,
  reward_list: readonly ItemAmount[] = [],
  [gift]: readonly ItemAmount[] = [],
): ShareFeedback {
  // An empty gift list leaves `gift` undefined, and the reply then has no text_param at all.
  const text_param = gift && {
    num: gift.amount,
    ...(share_type === SHARE_HELP_ORDER && { fruit: gift.type }),
  };
  return {
    share_type,
    succ: 0,
    name,
    icon,
    gender,
    player_id,
    reward_list,
    ...(text_param && { text_param }),
  };
}

/** A super red bag's feedback waits until the client requests it; the push only says that there is some. */
function notifySharer({ server, player }: Actor, record: ShareFeedback): void {
  if (record.share_type !== SHARE_SUPER_REDBAG)
    return pushOrKeep(server, player, 'social/share_feedback', record);
  // Stored before the push, so it is there when the client asks. Beyond 20 the oldest are dropped,
  // and 'social/online_reward' empties the list.
  player.red_bag_feedback = [...player.red_bag_feedback, record].slice(-MOST_KEPT);
  server.push(player.user_id, 'social/share_feedback', record);
}
