import { getRunningScene } from '#core/scene/currentScene';
import type { HomeScene } from '../scene/HomeScene';
import { PetItem } from './map/PetItem';

const homeMap = () => (getRunningScene() as HomeScene).homeMap!;

/** The pet of a kind on the running home's map. */
export function mapPet(petType = '1001'): PetItem | undefined {
  const pets = homeMap().petLayer.children.filter((pet) => pet instanceof PetItem);
  return pets.find((pet) => pet.petType === petType);
}

/** Brings a pet into the middle of the screen, where it can be tapped. */
export function lookAt(pet: PetItem): PetItem {
  const { camera } = homeMap();
  camera.stop();
  camera.mapViewMoveToFast(camera.centredOn(pet.centerPos));
  return pet;
}
