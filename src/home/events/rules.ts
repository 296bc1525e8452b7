import type { PetEvent } from './wire';

export type RedBag = Pick<PetEvent, 'reward_list' | 'meta_info'>;

/** What a red bag held before any theft. */
export const coinsSent = ({ reward_list }: RedBag): number =>
  reward_list.reduce((sum, { amount }) => sum + amount, 0);

export function coinsLeft(bag: RedBag): number {
  return (bag.meta_info?.steal_list ?? []).reduce((left, { coin }) => left - coin, coinsSent(bag));
}

export const triesOf = ({ meta_info }: RedBag, visitorId: string): number =>
  meta_info?.user_steal_stat?.[visitorId]?.cnt ?? 0;

/** The limits are the tries per visitor and the thefts per pack. A visitor who has succeeded may not try again. */
export function mayStealFrom(
  { reward_list, meta_info = {} }: RedBag,
  visitorId: string,
  limit: { tries: number; thefts: number },
): boolean {
  const last = reward_list.length - 1;
  const mine = meta_info.user_steal_stat?.[visitorId];
  const hasNoTries = mine && mine.cnt >= limit.tries && mine.cur_steal_index >= last;
  const isEmptied = (meta_info.redbag_steal_stat?.[last]?.steal_cnt ?? 0) >= limit.thefts;
  const hasStolen =
    mine?.last_steal_index === last || meta_info.steal_list?.some(({ player_id }) => player_id === visitorId);
  return !hasNoTries && !isEmptied && !hasStolen;
}

/** The odds grow as the bag runs out of thefts, and with each of the visitor's tries. */
export function stealOdds(bag: RedBag, visitorId: string, theftsPerPack: number): number {
  const packs = Object.values(bag.meta_info?.redbag_steal_stat ?? {});
  const left = packs.reduce(
    (sum, pack) => sum + Math.max(0, theftsPerPack - (pack?.steal_cnt ?? theftsPerPack)),
    0,
  );
  return Math.min(0.9, 0.2 + (7 - Math.min(7, left)) * 0.05 + 0.2 * triesOf(bag, visitorId));
}

/** The stake after a failed try. */
export const raisedStake = (coins: number, percent: number, most: number): number =>
  Math.floor(Math.min(most, coins * (percent / 100 + 1)));
