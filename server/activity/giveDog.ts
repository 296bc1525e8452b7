import type { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { grantDog } from '#server/dogs/kennel/dogs';
import { DOG_ITEM_OFFSET } from '#server/dogs/unlock/index';
import type { AwardItem } from '#ui/reward/AwardItem';
import type { Actor } from '../Feature';

/** Gives an adult by its item type. If it takes another one's place, that dog's price follows it. */
export function giveDog(actor: Actor, type: number, grade: Grade): AwardItem[] {
  const { dog, replace_reward } = grantDog(actor, String(type - DOG_ITEM_OFFSET), grade);
  return [{ type, amount: 1, attr: dog }, ...replace_reward];
}
