import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { itemShortage } from '#player/bag/rules';
import type { GameServer } from '../GameServer';
import { Refused } from '../refusals';
import type { PlayerState } from '../State';
import { regenerate } from './strength';

type Currency = 'coin' | 'dogfood_cnt' | 'diamond_cnt' | 'strength' | 'star' | 'inspiration' | 'shield_cnt';

/** Items that are fields of the player's record. All others are in the bag. */
const CURRENCIES = new Map<number, Currency>([
  [T.COIN, 'coin'],
  [T.DOG_FOOD, 'dogfood_cnt'],
  [T.DIAMOND_ITEM_TYPE, 'diamond_cnt'],
  [T.FREE_DIAMOND_ITEM_TYPE, 'diamond_cnt'],
  [T.PAID_DIAMOND_ITEM_TYPE, 'diamond_cnt'],
  [T.STRENGTH, 'strength'],
  [T.STAR, 'star'],
  [T.INSPIRATION, 'inspiration'],
  [T.SUGAR, 'shield_cnt'],
]);

interface Turnover {
  gained: number;
  spent: number;
}

const turnovers = new WeakMap<PlayerState, Map<Currency | number, Turnover>>();

/** How much of an item a player has gained and spent since the server started. Its amount shows only the difference. */
export function turnover(player: PlayerState, type: number): Readonly<Turnover> {
  return turnovers.get(player)?.get(CURRENCIES.get(type) ?? type) ?? { gained: 0, spent: 0 };
}

function addTurnover(player: PlayerState, what: Currency | number, amount: number): void {
  const all = turnovers.get(player) ?? new Map<Currency | number, Turnover>();
  const { gained, spent } = all.get(what) ?? { gained: 0, spent: 0 };
  all.set(what, { gained: gained + Math.max(0, amount), spent: spent + Math.max(0, -amount) });
  turnovers.set(player, all);
}

/** How many of an item a player has now. */
export function amountOf(server: GameServer, player: PlayerState, type: number): number {
  const currency = CURRENCIES.get(type);
  if (currency === 'strength') regenerate(server, player);
  return currency ? player[currency] : (player.bag[type] ?? 0);
}

/** The items of a reward in the tables. */
export function rewardItems(server: GameServer, rewardId: number): ItemAmount[] {
  const contents = server.table('reward/content')[server.table('reward/reward')[rewardId]?.cReward ?? ''];
  const types = server.table('item/item_name');
  return (contents ?? []).map(({ cItem, cNum }) => ({ type: types[cItem]!, amount: cNum }));
}

/** Gives a player a reward of the tables, or a list of items. Returns the items, for the reply. */
export function give(
  server: GameServer,
  player: PlayerState,
  reward: number | readonly ItemAmount[],
): ItemAmount[] {
  const items = typeof reward === 'number' ? rewardItems(server, reward) : [...reward];
  for (const { type, amount } of items) {
    const total = amountOf(server, player, type) + amount;
    const currency = CURRENCIES.get(type);
    if (currency) player[currency] = total;
    else player.bag[type] = total;
    addTurnover(player, currency ?? type, amount);
  }
  return items;
}

/** Refuses the request unless the player can afford the costs. Takes nothing. */
export function requireItems(server: GameServer, player: PlayerState, costs: readonly ItemAmount[]): void {
  // Several item types can share one currency.
  const needed = new Map<Currency | number, number>();
  for (const { type, amount } of costs) {
    const what = CURRENCIES.get(type) ?? type;
    const sum = (needed.get(what) ?? 0) + amount;
    needed.set(what, sum);
    if (amountOf(server, player, type) >= sum) continue;
    throw new Refused(itemShortage(type), { item_list: costs });
  }
}

/** Takes the costs from a player, or refuses the request if they can't afford all of them. */
export function pay(server: GameServer, player: PlayerState, costs: readonly ItemAmount[]): void {
  requireItems(server, player, costs);
  give(
    server,
    player,
    costs.map(({ type, amount }) => ({ type, amount: -amount })),
  );
}
