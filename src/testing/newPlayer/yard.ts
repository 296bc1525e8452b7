/*
 * Picks one tap in the yard per call by walking a chain of jobs, where the first that succeeds
 * ends the chain. The order is thus the priority, and later jobs aren't even asked of the plan.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { PetBreedCenterView } from '#dogs/breeding/hub/PetBreedCenterView';
import { getChildEx } from '#scene/lookup';
import { badgedOn } from '../entryOn';
import type { Hands } from './Hands';
import type { Plan } from './Plan';
import { held } from './screen';

/** The dog food of a puppy's dearest meal. */
const MEAL = 30;

/** Does the next thing that wants doing in the yard. */
export function tendYard(hub: PetBreedCenterView, hands: Hands, plan: Plan): boolean {
  const { beds } = hub.puppies;
  const isShining = getChildEx(hub.shadow.node, 'light')!.visible;
  // A job is taken from the plan before its tap, so one with nothing to tap is still used up.
  // Meals depend on the food held instead. The visit is only looked up with isDue, since the
  // handler of PetVisitorEntryView takes it later; it is taken here only if the tap fails, and the
  // negation then makes the result false.
  return (
    (plan.take('coins') && hands.tap(...hub.adults.boxes.map(({ gold }) => gold))) ||
    (plan.take('bank') && hands.tap(hub.msg)) ||
    (held(T.DOG_FOOD) >= MEAL && hands.tap(...beds.map(({ iconPrompt }) => iconPrompt))) ||
    (plan.take('dogShop') && hands.tap(hub.boxDogShop02, hub.boxDogShop01)) ||
    (plan.take('mating') && hands.tap(...beds.map(({ btnAdd }) => btnAdd))) ||
    (plan.take('newBreed') && hands.tap(isShining && hub.shadow.touch)) ||
    (plan.take('goals') && hands.tap(badgedOn(hub, 'pet_achieve'))) ||
    (plan.take('handbook') && hands.tap(badgedOn(hub, 'pet_handbook'))) ||
    (plan.take('arena') && hands.tap(badgedOn(hub, 'dog_arena'))) ||
    (plan.isDue('visit') && (hands.tap(hub.boxPetVisitor) || !plan.take('visit')))
  );
}
