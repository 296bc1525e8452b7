import type { ItemAmount } from '#config/items';
import type { Actor } from '#server/Feature';
import { amountOf, pay } from '#server/player/inventory';
import { Refused } from '#server/refusals';

/** Like `pay`, but a refusal also carries `details`, and the code of the first item that is short. */
export function payWithTickets(
  { server, player }: Actor,
  costs: readonly ItemAmount[],
  codes: Readonly<Record<number, number>>,
  details: object,
): void {
  try {
    pay(server, player, costs);
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    const short = costs.find(({ type, amount }) => amountOf(server, player, type) < amount);
    throw new Refused(error.reason, { ...details, ret_code: codes[short?.type ?? 0] });
  }
}
