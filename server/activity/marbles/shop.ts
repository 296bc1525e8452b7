/*
 * Keeps a marble shop in the player's state and works out what a refresh or a marble costs. Reads
 * go through shopOf, which first brings the day counter and the stock up to date, so shopRecord
 * and refreshType never answer with an expired stock. The stage from stageOf sets both the odds of
 * a better marble and the prices. The two pay functions only take payment: they neither count a
 * refresh nor put out new marbles.
 */
import { RefreshType } from '#activity/marbles/enums';
import { donutsOnSale, shopStage } from '#activity/marbles/rules';
import { type MarbleShop, SHORT } from '#activity/marbles/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { COINS_SHORT } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, HOUR, toSeconds } from '#server/time/days';
import { bagRecord, handbookOf } from './bag';

declare module '#server/State' {
  interface PlayerState {
    marble_shop: {
      /** The marbles on sale, by their slot from 1. */
      stock: Record<string, number>;
      /** When the next ones arrive. */
      until: number;
      day: number;
      /** The refreshes of that day, and those since the last free marble. */
      refreshes: number;
      /**
       * Unlike refreshes, this isn't reset when the day changes.
       */
      counted: number;
    };
  }
}

const SLOTS = 5;
const RENEWAL = 4 * HOUR;
const MOST_REFRESHES = 30;
/** The chance of a marble of the second level at each stage. */
const SECOND_LEVEL = [0, 0.1, 0.2, 0.3];

export const emptyShop = () => ({ stock: {}, until: 0, day: 0, refreshes: 0, counted: 0 });

const stageOf = ({ server, player }: Actor) =>
  shopStage(handbookOf(server), player.marble_bag, starsReached(player));

/** The shop after whatever has happened to it since the last visit. */
export function shopOf(actor: Actor) {
  const { server, player } = actor;
  const { marble_shop: shop } = player;
  const now = server.time.now();
  if (shop.day !== dayOf(now)) Object.assign(shop, { day: dayOf(now), refreshes: 0 });
  // The next arrival is counted from this visit and not from the missed time, so a long absence
  // brings one new stock. With until at 10:00 and a visit at 19:00, the next marbles come at
  // 23:00.
  if (now >= shop.until) restock(actor);
  return shop;
}

/** Puts a new marble into every slot. */
export function restock(actor: Actor): void {
  const { server, player } = actor;
  const { handbook_cnt, star_cnt } = bagRecord(actor);
  const donuts = donutsOnSale(handbookOf(server), handbook_cnt, star_cnt);
  // Stages count from 1, so stage 1 reads index 0 and has no chance, while stage 3 reads 0.2.
  const chance = SECOND_LEVEL[stageOf(actor) - 1]!;
  // A successful roll adds 1 to the number picked, which turns it into the marble one level up.
  const marble = () => server.random.pick(donuts) + Number(server.random.chance(chance));
  player.marble_shop.stock = Object.fromEntries(Array.from({ length: SLOTS }, (_, i) => [i + 1, marble()]));
  player.marble_shop.until = server.time.now() + RENEWAL;
}

export function shopRecord(actor: Actor): MarbleShop {
  const { stock, until, refreshes, counted } = shopOf(actor);
  return {
    shop_marbles: { ...stock },
    refreshed_cnt: refreshes,
    next_refresh_time: toSeconds(until),
    refresh_type: refreshType(actor),
    reward_refreshed_cnt: counted,
  };
}

export function refreshType(actor: Actor): RefreshType {
  const { refreshes } = shopOf(actor);
  if (refreshes === 0) return RefreshType.AD;
  // The daily limit comes before the coupons, so a coupon can't buy a refresh after the thirtieth.
  if (refreshes >= MOST_REFRESHES) return RefreshType.NONE;
  return amountOf(actor.server, actor.player, T.MARBLE_REFRESH) > 0 ? RefreshType.COUPON : RefreshType.GOLD;
}

export function payRefresh(actor: Actor): void {
  const type = refreshType(actor);
  const price = actor.server.table('marbles_handbook/refresh_info')[stageOf(actor) - 1]!.iAmount;
  // AD and NONE match neither line, so they cost nothing and throw nothing here.
  if (type === RefreshType.COUPON) pay(actor.server, actor.player, [{ type: T.MARBLE_REFRESH, amount: 1 }]);
  if (type === RefreshType.GOLD) payCoins(actor, price);
}

export function payMarble(actor: Actor): void {
  payCoins(actor, actor.server.table('marbles_handbook/args')[`MARBLES_BUY_COST_LV${stageOf(actor)}`]);
}

function payCoins({ server, player }: Actor, amount: number): void {
  if (amountOf(server, player, T.COIN) < amount)
    throw new Refused(textReason(COINS_SHORT), { ret_code: SHORT });
  pay(server, player, [{ type: T.COIN, amount }]);
}
