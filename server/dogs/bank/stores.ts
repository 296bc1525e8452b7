import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import {
  type BankLevelRow,
  bankIncome,
  type IdleWindow,
  maxIdleTime,
  type StorageType,
  vipExtra,
} from '#dogs/bank/rules';
import type { Actor } from '#server/Feature';
import { toSeconds } from '#server/time/days';
import { kennelWorth } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    bank: {
      level: number;
      /** Since when each store has been filling, in seconds; 0 until the player's first adult opens the bank. */
      since: Record<StorageType, number>;
      /** How often the coin store was topped up on `day`. */
      top_ups: { day: number; count: number };
    };
  }
}

const ITEMS = { ALL_COIN: T.COIN, ALL_DOGFOOD: T.DOG_FOOD } as const;

export const nowOf = ({ server }: Actor): number => toSeconds(server.time.now());
export const isVip = (owner: Actor): boolean => owner.player.breed_vip_end_time > nowOf(owner);

/** The seconds after which a store is full. */
export function capacityOf(owner: Actor): number {
  return maxIdleTime(owner.server.table('breed_pet/args'), isVip(owner));
}

/** For how many seconds a store has earned. */
export function idleOf(owner: Actor, store: StorageType): number {
  const since = owner.player.bank.since[store];
  return since ? Math.min(nowOf(owner) - since, capacityOf(owner)) : 0;
}

export const isFull = (owner: Actor, store: StorageType): boolean =>
  idleOf(owner, store) >= capacityOf(owner);

/** A store's window for the client. It has an end unless the store is filling. */
export function windowOf(owner: Actor, store: StorageType): IdleWindow {
  const since = owner.player.bank.since[store];
  const isFilling = since > 0 && !isFull(owner, store);
  return { start_idle_timestamp: since, end_idle_timestamp: isFilling ? -1 : since + idleOf(owner, store) };
}

export function levelRow({ server, player }: Actor, level = player.bank.level): BankLevelRow | undefined {
  return server.table('breed_pet/pet_bank_level').find(({ iBankLevel }) => iBankLevel === level);
}

/** What a store pays now, with a VIP's extra. */
export function contentOf(owner: Actor, store: StorageType): ItemAmount {
  const amount = Math.floor(bankIncome(levelRow(owner), store, idleOf(owner, store)));
  return { type: ITEMS[store], amount: amount + (isVip(owner) ? vipExtra(amount) : 0) };
}

export const hasNextLevel = (owner: Actor): boolean => !!levelRow(owner, owner.player.bank.level + 1);

export function canLevelUp(owner: Actor): boolean {
  return hasNextLevel(owner) && kennelWorth(owner.player) >= levelRow(owner)!.iEvaluateRegion[1] * 10_000;
}

/** Takes a share of a store. Returns the seconds of income that it has lost, and what they are worth. */
export function takeFrom(
  owner: Actor,
  store: StorageType,
  share: number,
): { seconds: number; item: ItemAmount } {
  const idle = idleOf(owner, store);
  const amount = Math.floor(bankIncome(levelRow(owner), store, Math.floor(idle * share)));
  const seconds = amount > 0 ? Math.floor(idle * share) : 0;
  if (seconds > 0) owner.player.bank.since[store] = nowOf(owner) - idle + seconds;
  return { seconds, item: { type: ITEMS[store], amount } };
}
