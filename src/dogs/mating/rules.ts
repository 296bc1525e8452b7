import type { Tables } from '#config/Tables';
import { FULL_PURITY, isSameKind, type WorthTables } from '../model/rules';
import type { PetBreedInfo } from '../model/wire';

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

/** Stands for a puppy of a kind that isn't known beforehand. */
export const RANDOM_KIND = '000';

type Grades = WorthTables['grades'];
export type Parents = readonly [PetBreedInfo, PetBreedInfo];

/** The dog food that mating these dogs costs. */
export function matingCost(grades: Grades, parents: readonly PetBreedInfo[]): number {
  return parents.reduce((sum, { evaluate }) => sum + (grades[evaluate]?.iBreedCost ?? 0), 0);
}

/** The kinds that the puppy may have. Only two pure dogs of one kind never bring a surprise. */
export function offspringKinds([first, second]: Parents): string[] {
  const isMixed = first.race_ratio !== FULL_PURITY || second.race_ratio !== FULL_PURITY;
  const isCross = !isSameKind(first.type, second.type);
  if (isMixed && isCross) return [first.type, second.type, RANDOM_KIND];
  return isMixed || isCross ? [first.type, RANDOM_KIND] : [first.type];
}

/** The range of the puppy's purity, which the parent of the lower grade limits. */
export function offspringPurity(grades: Grades, parents: Parents): [min: number, max: number] {
  const lowest = (bound: 'iMinOffspringPurity' | 'iMaxOffspringPurity') =>
    Math.min(...parents.map(({ evaluate }) => grades[evaluate]?.[bound] ?? 0));
  return [lowest('iMinOffspringPurity'), lowest('iMaxOffspringPurity')];
}

/** The dog food for raising a puppy in one click, after `done` raises. No discount applies. */
export function cultivationCost(raises: Tables['breed_pet/upgrade_cost'], done = 0): number {
  return Object.values(raises)
    .slice(done)
    .reduce((sum, row) => sum + row!.iCost, 0);
}

/** The seconds for which a loan made at `timestamp` can still be used; 0 if it has run out or was never made. */
export function loanLeft(args: WorthTables['args'], timestamp: number | undefined, now: number): number {
  return timestamp ? Math.max(0, timestamp + args.ONE_MATE_AUTH_VALID_TIME * 3600 - now) : 0;
}
