/*
 * Finds a pet's page and its purchase buttons for tests and tours; the frame must be open, or the
 * lookup throws.
 */
import { findView } from '#scene/view/openView';
import { PetSystemEnterView } from '../page/PetSystemEnterView';
import type { PetSystemView } from '../page/PetSystemView';

/** A pet's page in the open frame. */
export const petPage = (petId = '1001'): PetSystemView =>
  findView(PetSystemEnterView)!.petSystemViewMap.get(petId)!;

/**
 * Looks at the default pet's page; for another pet, go through petPage(petId).
 */
export const buyButton = (index: number) => petPage().activityList.getCell(index)!.getChildByName('btnDo')!;
