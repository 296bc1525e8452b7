import { getRunningScene } from '#core/scene/currentScene';
import type { PetBreedCenterView } from '#dogs/breeding/hub/PetBreedCenterView';
import type { PetBreedScene } from '#dogs/breeding/PetBreedScene';
import type { PlayerState } from '#server/State';

/** A player who starts on the board, and whom the yard greets with no visitors and no offer to share. */
export const YARD_PLAYER: Partial<PlayerState> = {
  star: 60,
  next_guest_time: Number.MAX_SAFE_INTEGER,
  first_share: { stage: 'done', type: '', evaluate: 0 },
};

export const yardScene = (): PetBreedScene => getRunningScene() as PetBreedScene;
export const yardHub = (): PetBreedCenterView => yardScene().petBreedCenterView!;
