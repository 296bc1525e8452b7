import { NEEDS_TWO } from '#config/TextId';
import type { DrawId } from '#dogs/clothes/wire';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { adultsOf, appraise } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    clothes: {
      wardrobe: number[];
      /** The period of the last draw, and the draws made in it. */
      round: number;
      draw_count: number;
      /** By kind. The odds carry over into the next period. */
      draw_ids: Record<number, DrawId>;
    };
  }
}

export function giveClothes(owner: Actor, id: number): void {
  const { iKind } = owner.server.table('backyard_pet_clothes/clothes')[id]!;
  owner.player.clothes.wardrobe.push(id);
  for (const dog of adultsOf(owner.player, String(iKind))) dress(owner, dog);
}

/** Turns two identical clothes into the next better ones, and returns their id. */
export function compose(owner: Actor, id: number): number {
  const { wardrobe } = owner.player.clothes;
  const better = owner.server.table('backyard_pet_clothes/clothes')[id]?.iLevelUp ?? 0;
  if (better <= 0 || wardrobe.indexOf(id) === wardrobe.lastIndexOf(id))
    throw new Refused(textReason(NEEDS_TWO));
  for (let i = 0; i < 2; i++) wardrobe.splice(wardrobe.indexOf(id), 1);
  giveClothes(owner, better);
  return better;
}

/** Puts the best clothes of its kind on an adult, and updates its worth. */
export function dress(owner: Actor, dog: PetBreedInfo): void {
  const rows = owner.server.table('backyard_pet_clothes/clothes');
  const fitting = owner.player.clothes.wardrobe.filter((id) => rows[id]?.iKind === Number(dog.type));
  if (fitting.length === 0) return;
  dog.clothes_id = fitting.reduce((best, id) => (rows[id]!.iPrice > rows[best]!.iPrice ? id : best));
  appraise(owner, dog);
}
