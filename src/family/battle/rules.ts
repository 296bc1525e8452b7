import { FamilyPkStatus as Status } from '../enums';

// The rules of family battles that client and server share.

/** Whether a family fights in this state of its battle. */
export function isUnderWay(status: Status): boolean {
  return status === Status.BATTLE_FIGHTING_JOINED || status === Status.PEAK_BATTLE_FIGHTING;
}

/**
 * The group of floors that a floor belongs to, from 0. A group is locked until the one below it is beaten. `position` is the
 * floor's place in the list of all `count` floors, whose last one is the ground floor.
 */
export function floorGroup(position: number, count: number, perGroup: number): number {
  return perGroup > 0 ? Math.floor((count - position - 1) / perGroup) : 0;
}

/** Whether each floor is locked, given whether each is beaten. */
export function lockedFloors(beaten: readonly boolean[], perGroup: number): boolean[] {
  const groups = beaten.map((_, i) => floorGroup(i, beaten.length, perGroup));
  return groups.map((group) => groups.some((below, i) => below === group - 1 && !beaten[i]));
}

/** A share as a percentage with at most two decimals. Products such as 0.57 × 100 are slightly too small. */
export function sharePercent(share: number): string {
  return `${Math.floor(share * 10_000 + 1e-6) / 100}%`;
}

export interface Duellist {
  hp: number;
  fight_point: number;
  tag: number;
}

/** How much a shared trait adds to an attack. */
const COUNTER = 1.6;

/** The chance that an attacker beats its target, from 0.05 to 0.95. Tired dogs fight worse. */
export function winChance(attacker: Duellist, target: Duellist, maxHp: number): number {
  const force = ({ hp, fight_point }: Duellist) => fight_point * (0.15 + (0.85 * hp) / maxHp);
  const own = force(attacker) * (attacker.tag === target.tag ? COUNTER : 1);
  const chance = own ** 2 / (own ** 2 + force(target) ** 2 || 1);
  return Math.min(0.95, Math.max(0.05, chance));
}
