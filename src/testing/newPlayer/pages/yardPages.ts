/*
 * Pairs the views for mating, raising, buying and visiting dogs with handlers for usePage, which
 * leaves a page when none of them returns true. Handlers keep almost no state: they read the stage
 * of a task from the view at each call and make the one tap that moves it on. The functions below
 * the list are named in it while the module loads, so they must stay hoisted declarations.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { Now } from '#core/serverTime';
import { PetBreedAchieveView } from '#dogs/achievements/PetBreedAchieveView';
import { GoalState } from '#dogs/achievements/rules';
import { DogOfflineView } from '#dogs/bank/DogOfflineView';
import { PetBreedInfoView } from '#dogs/cards/puppy/PetBreedInfoView';
import { ChooseNewPetView } from '#dogs/choice/ChooseNewPetView';
import { UsePetTicketView } from '#dogs/choice/UsePetTicketView';
import { PetBookView } from '#dogs/handbook/PetBookView';
import { PetBreedMatingView } from '#dogs/mating/PetBreedMatingView';
import { canRaise } from '#dogs/model/rules';
import { DogShopView } from '#dogs/shop/DogShopView';
import { PetVisitorCenterView } from '#dogs/visits/center/PetVisitorCenterView';
import { StealWheelView } from '#dogs/visits/center/StealWheelView';
import { PetVisitorView } from '#dogs/visits/controls/PetVisitorView';
import { PetVisitorEntryView } from '#dogs/visits/entry/PetVisitorEntryView';
import { Button, Label, type Node } from '#engine';
import { findView } from '#scene/view/openView';
import { shown } from '../../entryOn';
import { touchTargets } from '../../touchTargets';
import type { Hands } from '../Hands';
import { held } from '../screen';

import { on } from './Use';

/** What the player does on the pages of the yard. */
export const yardPages = [
  on(PetBookView, (view, hands) =>
    hands.tapOnce(...touchTargets(view).map(({ node }) => node.childName === 'bubble' && node)),
  ),
  on(PetBreedMatingView, mate),
  on(PetBreedInfoView, raise),
  on(DogShopView, drawDogs),
  on(DogOfflineView, (view, hands) => hands.tapOnce(view.btnUp, view.btn_1)),
  on(ChooseNewPetView, (view, hands) => hands.tapOnce(view.done)),
  on(UsePetTicketView, (view, hands) => hands.tapOnce(view.done)),
  on(PetBreedAchieveView, claimGoals),
  on(PetVisitorEntryView, (view, hands, plan) => plan.take('visit') && hands.tap(view.btnGo)),
  on(StealWheelView, (view, hands) => hands.tap(view.btnVisitorList) || hands.wait()),
  on(PetVisitorView, (view, hands) =>
    hands.tapOnce(view.btnLike, findView(PetVisitorCenterView)?.owned[0]?.gold, view.btnReturn),
  ),
];

/** Mates the two best dogs that have rested, and raises their puppy in one go if that is free. */
function mate(view: PetBreedMatingView, hands: Hands): boolean {
  // A result comes first, because the choice of parents is over by then.
  if (view.result)
    return hands.tapOnce(view.btnUpgradeBySys) || hands.tap(view.btnReturn, view.returnBtn) || hands.wait();
  // The number of chosen parents picks the button: 0 gives pet01, 1 gives pet02, and 2 gives
  // matingBtn.
  if (!view.mateListBox.visible)
    return hands.tapOnce([view.pet01, view.pet02, view.matingBtn][view.parents.chosen.length]);
  const rested = shown(Button, view.mateInfoList).filter(
    ({ childName, gray }) => childName === 'btnInfo' && !gray,
  );
  // The close button comes last, as the way out when no dog in the list is ready.
  return hands.tap(...rested, view.btnCloseListBox);
}

/**
 * Feeds the puppy while it can be raised and the meal is affordable, and otherwise goes back.
 */
function raise(view: PetBreedInfoView, hands: Hands): boolean {
  if (view.isPresenting) return hands.tap(view.btnOk) || hands.wait();
  // The null check must come first, so that canRaise is called only with a puppy.
  const isHungry = view.puppy !== null && canRaise(view.puppy, Now() / 1000);
  return hands.tap(isHungry && view.bar.isAffordable && view.btnOdds, view.btnBack);
}

/** Takes the free dog, and spends the diamonds and tickets that play has brought. */
function drawDogs(view: DogShopView, hands: Hands): boolean {
  // A button passes if one of its shown price labels is within the diamonds held: 280 passes with
  // 300 held, and 500 doesn't. A button without such a label is left out, as some() finds nothing.
  const canPay = (button: Node) =>
    shown(Label, button).some(
      ({ childName, text }) => childName === 'labPrice' && Number(text) <= held(T.DIAMOND_ITEM_TYPE),
    );
  // The button for ten is offered before the one for a single draw. btnBuy isn't checked against
  // the diamonds.
  return hands.tapOnce(view.btnBuy, ...[view.buyBtn10, view.buyBtn1].filter(canPay));
}

/**
 * Stays on the page only while some head has a claimable goal; without one it returns false at
 * once, and usePage leaves.
 */
function claimGoals(view: PetBreedAchieveView, hands: Hands): boolean {
  const hasDot = view.heads.array.some(({ state }) => state === GoalState.CLAIMABLE);
  return hasDot && (hands.tap(view.btnDo, view.btnChange) || hands.wait());
}
