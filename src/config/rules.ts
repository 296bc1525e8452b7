import type { ItemAmount } from './items';

/** The sum of the amounts of one item type. */
export function totalOf(items: readonly ItemAmount[], type: number): number {
  return items.reduce((sum, item) => sum + (item.type === type ? item.amount : 0), 0);
}

/** One entry per item type with the sum of its amounts, in the order in which the types first occur. */
export function mergeItems(items: readonly ItemAmount[]): ItemAmount[] {
  return [...new Set(items.map(({ type }) => type))].map((type) => ({ type, amount: totalOf(items, type) }));
}
