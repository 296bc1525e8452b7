import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

/** A dog trait: negative, neutral or positive (`iCharDevi` 0, 1 and 2). */
export interface PetCharRow {
  cName: string;
  iCharDevi: 0 | 1 | 2;
}

/** The label backgrounds of one trait level, for negative, neutral and positive traits. */
export interface PetCharLevelRow {
  cNegLabelBgSrc: string;
  cMidLabelBgSrc: string;
  cHighLabelBgSrc: string;
}

/** A grade of dogs, from 1 to 10. */
export interface PetGradeRow {
  cLevelSrc: string;
}

declare module './Tables' {
  interface Tables {
    'breed_pet/pet_char': Rows<PetCharRow>;
    'breed_pet/char_level': Rows<PetCharLevelRow>;
    'breed_pet/char_evaluate': Rows<PetGradeRow>;
    /** The price of skipping a dog's breeding cooldown, by whole minutes remaining. */
    'breed_pet/mate_cd_skip': readonly {
      cCDLeft: readonly [from: number, to: number];
      iDogfood: number;
      iGem: number;
    }[];
  }
}

/** Returns the cost of skipping `deltaTime` seconds of cooldown. Longer times than listed use the last row. */
export function getSkipCDCostInfo(deltaTime: number): { dogfood: number; gem: number } | undefined {
  const rows = getGeneralConfig('breed_pet/mate_cd_skip') ?? [];
  const minutes = Math.floor(deltaTime / 60);
  const row = rows.find(({ cCDLeft: [from, to] }) => from <= minutes && minutes <= to) ?? rows.at(-1);
  return row && { dogfood: row.iDogfood, gem: row.iGem };
}
