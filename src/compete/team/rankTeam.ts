import { getGeneralConfig } from '#config/getGeneralConfig';
import { type CharColor, CharColorRender } from '#ui/CharColorRender';
import { type BonusTables, boostedWorth, type TeamBonus, teamBonuses } from './rules';
import type { TeamDog } from './wire';

/** A dog of a team with its bonuses, and the colours of the trait and the kind that it shares. */
export interface RankedDog extends TeamDog, TeamBonus {
  color: CharColor;
  type_color: CharColor;
  /** Its worth with the bonuses of its team, but not of its grade. */
  boosted: number;
}

export function bonusTables(): BonusTables {
  return {
    kinds: getGeneralConfig('buff/kind_buff'),
    traits: getGeneralConfig('buff/char_buff'),
    grades: getGeneralConfig('buff/eval_buff'),
  };
}

/**
 * Computes a team's bonuses and colours, and colours the traits of its `enemies` to match. The strongest dogs come
 * first.
 */
export function rankTeam(
  team: readonly TeamDog[],
  version: number,
  enemies: { tag: number; color?: CharColor }[] = [],
): RankedDog[] {
  const bonuses = teamBonuses(team, bonusTables(), version);
  const dogs = team.map((dog, i) => ({
    ...dog,
    ...bonuses[i]!,
    color: 'gray' as CharColor,
    type_color: 'gray' as CharColor,
    boosted: boostedWorth(dog.price, { ...bonuses[i]!, grade_buff: 0 }),
  }));
  CharColorRender.getInstance().genColor(dogs, enemies);
  return dogs.sort((a, b) => b.boosted - a.boosted);
}

/** A team's strength, and what percentage of the dogs' worth that is. */
export function teamTotals(dogs: readonly RankedDog[]): { value: number; ratio: string } {
  const base = dogs.reduce((sum, { price }) => sum + price, 0);
  const value = dogs.reduce((sum, dog) => sum + boostedWorth(dog.price, dog), 0);
  const gain = base > 0 ? ((value - base) * 100) / base : 0;
  return { value, ratio: `${Number.isInteger(gain) ? 100 + gain : (100 + gain).toFixed(1)}%` };
}

/** "12K" for 12345. */
export function inThousands(worth: number): string {
  return `${Math.floor(worth / 1000)}K`;
}
