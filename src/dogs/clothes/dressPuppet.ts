import type { DogPuppet } from '../breeding/hub/DogPuppet';
import type { PetBreedInfo } from '../model/wire';
import { DOG_IMAGE, DRESS_PARTS, Outfit } from './Outfit';
import { clothesRow } from './Wardrobe';

/** The hat and the glasses, which move with the head. */
const HEAD_PARTS = [2, 1];

const outfits = new WeakMap<DogPuppet, Outfit[]>();

/** Dresses a dog on a lawn in the clothes of its record. */
export function dressPuppet(puppet: DogPuppet, { clothes_id = 0 }: Pick<PetBreedInfo, 'clothes_id'>): void {
  if (clothes_id && !outfits.has(puppet)) outfits.set(puppet, attachOutfits(puppet));
  for (const outfit of outfits.get(puppet) ?? []) outfit.wear(clothesRow(clothes_id));
}

function attachOutfits({ figure, head, neckY }: DogPuppet): Outfit[] {
  const [x, y] = [-DOG_IMAGE.groundX, -DOG_IMAGE.groundY];
  const onBody = figure.addChild(new Outfit(DRESS_PARTS.filter((part) => !HEAD_PARTS.includes(part))));
  const onHead = head.addChild(new Outfit(HEAD_PARTS));
  head.zOrder = 1;
  Object.assign(onBody, { x, y });
  Object.assign(onHead, { x: x - head.x + head.pivotX, y: y - neckY + head.pivotY });
  return [onBody, onHead];
}
