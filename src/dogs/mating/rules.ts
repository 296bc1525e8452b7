export enum SkipCDCostType {
  dogfood,
  gem,
}

export interface SkipCDCost {
  dogfood: number;
  gem: number;
}

interface SkipCDRow {
  /** Whole minutes remaining. */
  cCDLeft: readonly [from: number, to: number];
  iDogfood: number;
  iGem: number;
}

declare module '#config/Tables' {
  interface Tables {
    /** The price of skipping a dog's rest after mating. */
    'breed_pet/mate_cd_skip': readonly SkipCDRow[];
  }
}

/** The cost of skipping `seconds` of rest. Longer times than listed use the last row. */
export function getSkipCDCostInfo(rows: readonly SkipCDRow[], seconds: number): SkipCDCost | undefined {
  const minutes = Math.floor(seconds / 60);
  const row = rows.find(({ cCDLeft: [from, to] }) => from <= minutes && minutes <= to) ?? rows.at(-1);
  return row && { dogfood: row.iDogfood, gem: row.iGem };
}
