import type { Node } from '#engine';
import { PetCharBox } from '../components/PetCharBox';

/** The trait tiles among a node's children, from the first trait to the fourth. */
export function traitTiles(holder: Node): PetCharBox[] {
  return holder.children.filter((child) => child instanceof PetCharBox);
}
