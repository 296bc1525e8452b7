import { getRunningScene } from '#core/scene/currentScene';
import type { KindBox } from '#dogs/breeding/hub/KindBox';
import type { PetBreedCenterView } from '#dogs/breeding/hub/PetBreedCenterView';
import type { PetBreedScene } from '#dogs/breeding/PetBreedScene';
import { PetBreedInfoView } from '#dogs/cards/puppy/PetBreedInfoView';
import { ANNOUNCED_KEY } from '#dogs/clothes/ClothesDraws';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** A player who starts on the board, and whom the yard greets with no visitors and no offer to share. */
export const YARD_PLAYER: Partial<PlayerState> = {
  star: 60,
  next_guest_time: Number.MAX_SAFE_INTEGER,
  first_share: { stage: 'done', type: '', evaluate: 0 },
};

/** Keeps the yard from announcing the clothes shop's new collection. */
export function skipClothesNews(): void {
  LocalStorageMgr.setItem(ANNOUNCED_KEY, Number.MAX_SAFE_INTEGER);
}

export const yardScene = (): PetBreedScene => getRunningScene() as PetBreedScene;
export const yardHub = (): PetBreedCenterView => yardScene().petBreedCenterView!;

/** A kind's place on the lawn. */
export const kindBox = (kind: string): KindBox => yardHub().adults.boxOf(kind)!;

export const isPuppyCardOpen = (): boolean => findView(PetBreedInfoView) !== null;
