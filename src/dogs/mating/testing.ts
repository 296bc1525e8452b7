import type { Node } from '#engine';
import type { PetBreedMatingView } from './PetBreedMatingView';

/** A button in a row of the open list of dogs. */
export function rowButton(
  view: PetBreedMatingView,
  index: number,
  name: 'btnInfo' | 'btnBuy' = 'btnInfo',
): Node {
  return view.mateInfoList.getCell<Node>(index)!.getChildByName(name)!;
}
