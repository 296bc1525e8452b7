import type { ItemAmount } from '#config/items';

/** Spreads the first item over the slots that the others leave free, so that one large reward fills the row. */
export function splitItems([first, ...others]: readonly ItemAmount[], slots: number): ItemAmount[] {
  const parts = Math.min(slots - others.length, first?.amount ?? 0);
  if (!first || parts <= 0) return others;
  const size = Math.ceil(first.amount / parts);
  const split = Array.from({ length: Math.ceil(first.amount / size) }, (_, i) => ({
    type: first.type,
    amount: Math.min(size, first.amount - i * size),
  }));
  return [...split, ...others];
}
