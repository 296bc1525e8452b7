import { playerId } from '#core/playerChange';
import type * as ui from '#ui/pages';
import { PetManager } from '../../model/PetManager';

/** The hub's layout, on which its parts draw. */
export type Hub = ui.game.petBreed.PetCenterUI;

/** The player's dogs, or null until they have loaded. Another player's kennel doesn't count. */
export function ownKennel(): PetManager | null {
  const kennel = PetManager.getInstance();
  return kennel.petBreedData && kennel.getOwnerId() === playerId() ? kennel : null;
}
