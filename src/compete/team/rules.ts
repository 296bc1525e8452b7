import type { Rows, Tables } from '#config/Tables';
import type { TeamDog } from './wire';

/** Bonuses in percent, by version and then by a count or a grade. */
type BonusRows = Rows<Rows<{ iBuffRatio: number }>>;

declare module '#config/Tables' {
  interface Tables {
    /** By how many dogs of a team have the same kind. */
    'buff/kind_buff': BonusRows;
    /** By how many dogs of a team have the same label trait. */
    'buff/char_buff': BonusRows;
    /** By grade. */
    'buff/eval_buff': BonusRows;
  }
}

export interface BonusTables {
  kinds?: Tables['buff/kind_buff'];
  traits?: Tables['buff/char_buff'];
  grades?: Tables['buff/eval_buff'];
}

/** What a dog's team and its grade add to its worth, in percent. */
export interface TeamBonus {
  kind_buff: number;
  char_buff: number;
  grade_buff: number;
}

type Comparable = Pick<TeamDog, 'type' | 'tag' | 'evaluate'>;

/** The bonuses of each dog of a team, in the team's order. */
export function teamBonuses(
  team: readonly Comparable[],
  { kinds, traits, grades }: BonusTables,
  version: number,
): TeamBonus[] {
  return team.map((dog) => {
    const sameKind = team.filter(({ type }) => type === dog.type).length;
    const sameTrait = team.filter(({ tag }) => tag === dog.tag).length;
    return {
      kind_buff: kinds?.[version]?.[sameKind]?.iBuffRatio ?? 0,
      char_buff: traits?.[version]?.[sameTrait]?.iBuffRatio ?? 0,
      grade_buff: grades?.[version]?.[dog.evaluate]?.iBuffRatio ?? 0,
    };
  });
}

/** A dog's worth with its bonuses, rounded up. This is its strength in a battle. */
export function boostedWorth(price: number, { kind_buff, char_buff, grade_buff }: TeamBonus): number {
  return Math.ceil((price * (100 + kind_buff + char_buff + grade_buff)) / 100);
}

/** The strength of each dog of a team, in the team's order. */
export function teamStrengths(team: readonly TeamDog[], tables: BonusTables, version: number): number[] {
  const bonuses = teamBonuses(team, tables, version);
  return team.map(({ price }, i) => boostedWorth(price, bonuses[i]!));
}

/** The strength of a whole team. */
export function teamValue(team: readonly TeamDog[], tables: BonusTables, version: number): number {
  return teamStrengths(team, tables, version).reduce((sum, strength) => sum + strength, 0);
}
