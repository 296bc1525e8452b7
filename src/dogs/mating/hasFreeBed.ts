import { PUPPY_BEDS_FULL } from '#config/TextId';
import { tip } from '#config/tip';
import { PetManager } from '../model/PetManager';

/** Whether there is a bed for another puppy. If not, it says so. */
export function hasFreeBed(): boolean {
  const isFull = PetManager.getInstance().isPuppyCntLimit();
  if (isFull) tip(PUPPY_BEDS_FULL, 'puppy num limit');
  return !isFull;
}
