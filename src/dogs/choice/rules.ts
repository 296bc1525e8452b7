import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PetQualificationScoreType } from '../model/enums';

/** The tickets for a dog of the player's choice, from grade S up. */
export const CHOICE_TICKETS: readonly T[] = [
  T.CHOOSE_PET_TICKET_S,
  T.CHOOSE_PET_TICKET_SS,
  T.CHOOSE_PET_TICKET_SSS,
  T.CHOOSE_PET_TICKET_SSSS,
];

export function ticketGrade(type: number): number {
  return PetQualificationScoreType.S + CHOICE_TICKETS.indexOf(type);
}
