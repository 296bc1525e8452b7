import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { PetItem } from '../pets/map/PetItem';
import { lookAt } from '../pets/testing';
import type { HomeScene } from '../scene/HomeScene';

/** The pets on the running home's map that have come with a bag. */
export function bagPets(): PetItem[] {
  const { children } = (getRunningScene() as HomeScene).homeMap!.petLayer;
  return children
    .filter((pet) => pet instanceof PetItem)
    .filter(({ petPosId }) => petPosId.includes('hongbao'));
}

export const tapBagPet = (): void => tap(lookAt(bagPets()[0]!));
