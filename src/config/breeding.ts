import { getGeneralConfig } from './getGeneralConfig';

declare module './Tables' {
  interface Tables {
    /** The price of ending a dog's rest, by the whole minutes that are left of it. */
    'breed_pet/mate_cd_skip': readonly {
      cCDLeft: readonly [from: number, to: number];
      iDogfood: number;
      iGem: number;
    }[];
  }
}

/** The cost of skipping the seconds that are left of a rest; a longer one costs what the last row says. */
export function getSkipCDCostInfo(deltaTime: number): { dogfood: number; gem: number } | undefined {
  const rows = getGeneralConfig('breed_pet/mate_cd_skip') ?? [];
  const minutes = Math.floor(deltaTime / 60);
  const row = rows.find(({ cCDLeft: [from, to] }) => from <= minutes && minutes <= to) ?? rows.at(-1);
  return row && { dogfood: row.iDogfood, gem: row.iGem };
}
