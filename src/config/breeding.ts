import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

/** A trait that dogs may have: a weakness, a plain one or a strength (`iCharDevi` 0, 1 and 2). */
export interface PetCharRow {
  cName: string;
  iCharDevi: 0 | 1 | 2;
}

/** What lies behind the names of traits of one level, by the three kinds. */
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
