import type { ItemAmount } from '#config/items';
import type { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { grantDog } from '#server/dogs/kennel/dogs';
import { DOG_ITEM_OFFSET } from '#server/dogs/unlock/index';
import { give } from '#server/player/inventory';
import type { AwardItem } from '#ui/reward/AwardItem';
import type { Actor } from '../Feature';

/** Gives items, some of which may be dogs. If a dog takes another one's place, that one's price follows it. */
export function givePrizes(actor: Actor, items: readonly ItemAmount[], dogGrade: Grade): AwardItem[] {
  const { server, player } = actor;
  return items.flatMap((item): AwardItem[] => {
    const kind = String(item.type - DOG_ITEM_OFFSET);
    if (!server.table('breed_pet/pet')[kind]) return give(server, player, [item]);
    const { dog, replace_reward } = grantDog(actor, kind, dogGrade);
    return [{ ...item, attr: dog }, ...replace_reward];
  });
}
