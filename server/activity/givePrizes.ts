import type { ItemAmount } from '#config/items';
import type { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import { grantDog } from '#server/dogs/kennel/dogs';
import { give } from '#server/player/inventory';
import type { AwardItem } from '#ui/reward/AwardItem';
import type { Actor } from '../Feature';

/** The kind of the dog that an item is, if it is one. */
export function dogKind({ server }: Actor, { type }: ItemAmount): string | undefined {
  const kind = String(type - DOG_ITEM_OFFSET);
  return server.table('breed_pet/pet')[kind] && kind;
}

/** Gives items, some of which may be dogs. */
export function givePrizes(actor: Actor, items: readonly ItemAmount[], dogGrade: Grade): AwardItem[] {
  const { server, player } = actor;
  return items.flatMap((item): AwardItem[] => {
    const kind = dogKind(actor, item);
    if (!kind) return give(server, player, [item]);
    return [{ ...item, attr: grantDog(actor, kind, dogGrade, { isChosen: true }).dog }];
  });
}
