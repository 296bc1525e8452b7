import { ConstVal } from '#config/ConstVal';
import type { FamilyPkFightPet } from '../wire';

const low = (): number => ConstVal('PK_LOW_HP_RATIO', Number.POSITIVE_INFINITY);

/** A dog at the limit looks tired and doesn't keep a fight going, but it can still attack. */
export const isTired = ({ hp }: FamilyPkFightPet): boolean => hp <= low();
export const canStillAttack = ({ hp }: FamilyPkFightPet): boolean => hp >= low();

export function canFightContinue(
  own: readonly FamilyPkFightPet[],
  rivals: readonly FamilyPkFightPet[],
): boolean {
  return rivals.some(({ hp }) => hp > 0) && own.some((dog) => !isTired(dog));
}

/** The dog that attacks next: the first that shares the rival's trait, or else the last that can. */
export function nextAttacker(own: readonly FamilyPkFightPet[], rival: FamilyPkFightPet): number {
  const counter = own.findIndex((dog) => dog.tag === rival.tag && canStillAttack(dog));
  return counter >= 0 ? counter : Math.max(0, own.findLastIndex(canStillAttack));
}
