import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { TableName } from '#config/Tables';
import type { FundRow, PassRow } from './tables';
import type { FundKey, FundRecord } from './wire';

/** The unit in which tables and pages give a dog's worth. */
export const WORTH_UNIT = 10_000;

/** Each fund's goods and rows, and the column with a row's requirement. */
export const FUNDS = {
  growth_fund: { goods: 271_011, table: 'growth_fund/growth_fund_star_1', needs: 'iStar' },
  super_growth_fund: { goods: 271_012, table: 'growth_fund/growth_fund_star_2', needs: 'iStar' },
  clothes_fund: { goods: 271_013, table: 'growth_fund/growth_fund_price_1', needs: 'iPrice' },
  arena_fund: { goods: 271_014, table: 'growth_fund/growth_fund_price_2', needs: 'iPrice' },
} as const satisfies Record<FundKey, { goods: number; table: TableName; needs: 'iStar' | 'iPrice' }>;

/** The goods that open the paid track of the crown pass. */
export const PASS_GOODS = 271_015;

const FUND_ITEMS = [
  ['iGem', T.FREE_DIAMOND_ITEM_TYPE],
  ['iGiftTicket', T.COMMON_PET_TICKET],
  ['iClothesTicket', T.PET_CLOTHES_TICKET],
  ['iSecretfood_1', T.NormalDogFood],
  ['iSecretfood_2', T.PreciousDogFood],
] as const;

export function fundReward(row: FundRow): ItemAmount[] {
  return FUND_ITEMS.flatMap(([column, type]) => {
    const amount = row[column] ?? 0;
    return amount > 0 ? [{ type, amount }] : [];
  });
}

/** A row's bubble gives way to its other reward if the player has it. */
export function passReward(row: PassRow, bubbles: readonly string[]): ItemAmount {
  if (row.cBubbleBox && !bubbles.includes(row.cBubbleBox)) return { type: Number(row.cBubbleBox), amount: 1 };
  if (row.iGiftTicket > 0) return { type: T.COMMON_PET_TICKET, amount: row.iGiftTicket };
  if (row.iPackDogfood > 0) return { type: T.DOG_FOOD, amount: row.iPackDogfood };
  return { type: T.COIN, amount: row.iCoin };
}

/** The row for a place. */
export function rewardRow<R extends { cRankingRange: readonly [number, number] }>(
  rows: readonly R[],
  place: number,
): R | undefined {
  return rows.find(({ cRankingRange: [first, last] }) => first <= place && place <= last);
}

/** The first step that hasn't been claimed. */
export function firstLeft({ reward_states }: FundRecord): number {
  return Math.max(
    0,
    reward_states.findIndex(({ state }) => state !== CLAIM_STATE.CLAIMED),
  );
}
