/*
 * Turns amounts by name into two kinds of rows that are linked by key. A display row joins icons
 * with shortened amounts and points to its contents through reward_ and the id. Both follow the
 * order in which the amounts are written.
 */
import type { RewardContent, RewardRow } from '#config/rewards';
import type { DogKind } from './art/dogs/breeds';
import type { dress } from './dress';
import { type ItemName, items } from './items';

type Amounts = { readonly [I in ItemName | keyof typeof dress | `adult_${DogKind}`]?: number };

const ADULT = 'adult_';

function iconOf(name: string): string {
  // The name adult_x leads to dogheads/x.png.
  if (name.startsWith(ADULT)) return `dogheads/${name.slice(ADULT.length)}.png`;
  return name in items ? items[name as ItemName].icon : `dress/${name}.png`;
}

/** Builds the reward tables from each reward's items, dogs and cosmetics. Features spread the result into their tables. */
export function rewards(list: Readonly<Record<number, Amounts>>) {
  const rows: Record<string, RewardRow> = {};
  const contents: Record<string, RewardContent[]> = {};
  for (const [id, amounts] of Object.entries(list)) {
    const brings = Object.entries(amounts) as [string, number][];
    rows[id] = {
      cShow: brings.map(([name, amount]) => `${iconOf(name)}:${short(amount)}`).join(),
      cReward: `reward_${id}`,
    };
    contents[`reward_${id}`] = brings.map(([cItem, cNum]) => ({ cItem, cNum }));
  }
  return { 'reward/reward': rows, 'reward/content': contents };
}

/**
 * Shortens only whole thousands above 10,000: 12000 becomes 12K, while 10000 and 12500 keep their
 * digits.
 */
function short(amount: number): string {
  return amount > 10_000 && amount % 1000 === 0 ? `${amount / 1000}K` : String(amount);
}
