/*
 * Maps every type in CHOICE_TICKETS to one shared handler, which derives the grade from the
 * ticket's own type.
 */
import { BREED_NOT_CHOOSABLE } from '#config/TextId';
import { CHOICE_TICKETS, ticketGrade } from '#dogs/choice/rules';
import { whole } from '#server/check';
import type { ItemHandler } from '#server/player/items';
import { Refused, textReason } from '#server/refusals';
import { grantDog } from '../kennel/dogs';

const useTicket: ItemHandler = (session, { type, amount }, param) => {
  // The optional access lets a null parameter reach `whole` as undefined, instead of failing on
  // the property read.
  const kind = whole((param as { pet_type?: unknown } | null)?.pet_type);
  const offered = session.server.table('pet_market/paid_args').PICK_TICKET_DOG_ORDER;
  // The reply has room for one dog, so tickets are used singly.
  if (amount !== 1 || !offered.includes(kind)) throw new Refused(textReason(BREED_NOT_CHOOSABLE));
  return { pet_info: grantDog(session, String(kind), ticketGrade(type), { isChosen: true }).dog };
};

/** Each ticket gives one dog of its grade, of the kind in `use_param.pet_type`. */
export const ticketUses = Object.fromEntries(CHOICE_TICKETS.map((type) => [type, useTicket]));
