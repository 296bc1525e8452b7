/*
 * Carries an item from one player to another inside a private message. postGift takes the item
 * from the giver and stores it as an open reward; settle closes it once, handing the item to the
 * receiver as a claim or back to the giver as a withdrawal. The state lives in the stored message
 * itself, which both players share.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { GIFT_EXPIRED, GIFT_SETTLED, GIFT_SUMMARY, NO_SUCH_GIFT } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Handlers } from '#server/Feature';
import { actAs } from '#server/neighbours/actAs';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { DAY, toSeconds } from '#server/time/days';
import { RewardState, SocialMessageType } from '#social/model/enums';
import type { MessageKey } from '#social/model/wire';
import { reactLater } from '../chatter';
import { playerNamed } from '../players/profiles';
import { conversationOf, postChat, pushChanged } from './conversations';

/**
 * Limits claims only. The giver can still take an unclaimed gift back later.
 */
const CLAIM_WITHIN = DAY;

/** Gives an item in a private message, where it waits until it is claimed or taken back. */
export function postGift(giver: Actor, receiver: PlayerState, item: ItemAmount): void {
  const { server, player } = giver;
  const timeout = toSeconds(server.time.now() + CLAIM_WITHIN);
  pay(server, player, [item]);
  const { index } = postChat(giver, receiver, {
    msg_type: SocialMessageType.REWARD,
    content: textReason(GIFT_SUMMARY),
    msg_meta: { reward_list: [item], reward_state: RewardState.OPEN, timeout },
  });
  // Names the giver, because the neighbour who claims sees the giver as the partner.
  const key = { player_id: player.user_id, index };
  reactLater(giver, receiver, (neighbour) => actAs(server, neighbour, 'profile/get_msg_reward', key));
}

export const giftHandlers: Handlers = {
  'profile/give_msg_item': ({ item_type, player_id }, session) => {
    // The client chooses only which puzzle fragment to give; the amount is fixed at 1.
    const fragment = { type: whole(item_type, T.PUZZLE_FRAG_1, T.PUZZLE_FRAG_9), amount: 1 };
    postGift(session, playerNamed(session, player_id), fragment);
    return {};
  },

  'profile/get_msg_reward': (key, session) => settle(session, key, RewardState.CLAIMED),
  'profile/withdraw_msg_reward': (key, session) => settle(session, key, RewardState.WITHDRAWN),
};

function settle(actor: Actor, { player_id, index }: MessageKey, state: RewardState) {
  const { server, player } = actor;
  const partner = playerNamed(actor, player_id);
  const isClaim = state === RewardState.CLAIMED;
  const giver = isClaim ? partner : player;
  const chat = conversationOf(player, partner).find((chat) => chat.index === index);
  // The message must come from the giver, so a player can't claim their own gift or withdraw one
  // they received.
  if (chat?.msg_type !== SocialMessageType.REWARD || chat.player_id !== giver.user_id)
    throw new Refused(textReason(NO_SUCH_GIFT));
  const { reward_list, reward_state, timeout } = chat.msg_meta;
  // Stops a second payout, for instance a withdrawal after a claim. The refusal tells the client
  // the present state.
  if (reward_state !== RewardState.OPEN) throw new Refused(textReason(GIFT_SETTLED), { state: reward_state });
  // The timeout is in seconds, and a claim in that very second is already too late.
  if (isClaim && toSeconds(server.time.now()) >= timeout)
    throw new Refused(textReason(GIFT_EXPIRED), { state: reward_state });
  // `chat` is the stored record, so this assignment saves the new state. It has to precede the
  // push, which sends the same record.
  chat.msg_meta.reward_state = state;
  pushChanged(actor, partner, chat);
  return { state, reward: give(server, player, reward_list) };
}
