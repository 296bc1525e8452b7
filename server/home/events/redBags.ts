import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NO_MORE_SHARES_TO_TAKE } from '#config/TextId';
import { PET_EVENT_TYPE, RedBagAnswer } from '#home/events/enums';
import { coinsLeft, coinsSent, mayStealFrom, raisedStake, stealOdds, triesOf } from '#home/events/rules';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import { give } from '#server/player/inventory';
import { perkTier } from '#server/player/rankPerks';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { addEvent, endEvent, findEvent, type StoredEvent } from './state';

/** What a first try takes of a pack. With all raises, the thefts that a pack allows stay below its whole. */
const STAKE = 0.08;
/** The sender's return gift, as a share of what they sent. */
const THANKS = 0.2;

/** Leaves coins in another player's home. A bag of the sender's that still lies there gets another pack. */
export function sendRedBag(
  { server, player }: Actor,
  to: PlayerState,
  amount: number,
  kind = PET_EVENT_TYPE.PET_RED_BAG,
): void {
  const bag = findEvent(to, kind, player.user_id) ?? addEvent(server, to, kind, player);
  bag.reward_list.push({ type: T.COIN, amount });
  // The two best tiers of the star ranking have wrappings of their own.
  const tier = kind === PET_EVENT_TYPE.PET_RED_BAG ? perkTier({ server, player }, 'world_rank') : -1;
  if (tier === 0 || tier === 1) bag.redbag_skin = tier + 1;
}

/** Pays a red bag or a return gift out. The sender of a red bag gets a return gift. */
export function openRedBag(owner: Actor, bag: StoredEvent, status: number): StoredEvent {
  const { server, player } = owner;
  const isReturn = bag.event_type === PET_EVENT_TYPE.PET_RETURN_RED_BAG;
  const hasBonus = !isReturn && constant(server, 'CAN_WATCH_AD', 0);
  const answer = whole(status, RedBagAnswer.OPEN, hasBonus ? RedBagAnswer.ORIGIN : RedBagAnswer.OPEN);
  const amount =
    answer === RedBagAnswer.ORIGIN
      ? coinsSent(bag)
      : coinsLeft(bag) * (answer === RedBagAnswer.DOUBLE ? 2 : 1);
  const sender = server.state.player(bag.player_id);
  give(server, player, [{ type: T.COIN, amount }]);
  if (sender && !isReturn)
    sendRedBag(owner, sender, Math.ceil(coinsSent(bag) * THANKS), PET_EVENT_TYPE.PET_RETURN_RED_BAG);
  return endEvent(player, bag);
}

/** One try at the bag's newest pack. Each failure raises the stake and the odds of the next. */
export function stealFrom(
  { server, player }: Actor,
  bag: StoredEvent,
  byAd: boolean,
): { success: number; coin: number } {
  const { user_id, icon } = player;
  const limit = {
    tries: constant(server, 'STEAL_MAX_TRY_CNT', 1),
    thefts: constant(server, 'STEAL_RED_BAG_MAX_CNT', 1),
  };
  const tries = triesOf(bag, user_id);
  if (!mayStealFrom(bag, user_id, limit) || (tries > 0 && !byAd))
    throw new Refused(textReason(NO_MORE_SHARES_TO_TAKE));

  const pack = bag.reward_list.length - 1;
  const most = Math.min(
    coinsLeft(bag),
    constant(server, 'USER_SINGLE_REDBAG_COIN_DAY_MAX', Number.POSITIVE_INFINITY),
  );
  let coin = Math.min(most, Math.ceil(bag.reward_list[pack]!.amount * STAKE));
  for (let i = 0; i < tries; i++) coin = raisedStake(coin, constant(server, 'GRAB_ENVELOPE_ARISE', 0), most);

  const { steal_list = [], user_steal_stat, redbag_steal_stat } = bag.meta_info ?? {};
  const mine = { cnt: tries + 1, cur_steal_index: pack, last_steal_index: -1 };
  const packs = bag.reward_list.map((_, i) => ({ steal_cnt: redbag_steal_stat?.[i]?.steal_cnt ?? 0 }));
  const meta_info = {
    steal_list: [...steal_list],
    user_steal_stat: { ...user_steal_stat, [user_id]: mine },
    redbag_steal_stat: Object.fromEntries(packs.entries()),
  };
  const hasWon = server.random.chance(
    stealOdds({ reward_list: bag.reward_list, meta_info }, user_id, limit.thefts),
  );
  if (hasWon) {
    mine.last_steal_index = pack;
    packs[pack]!.steal_cnt++;
    meta_info.steal_list.push({ player_id: user_id, icon, coin });
    give(server, player, [{ type: T.COIN, amount: coin }]);
  }
  bag.meta_info = meta_info;
  return { success: Number(hasWon), coin };
}
