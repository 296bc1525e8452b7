/*
 * Decides what the simulated player does on whichever page is open, one deed per call. The page is
 * offered to a list of uses, each bound to one class, and the first that returns true ends the
 * call. When none does, the player looks for a way out. A use that returns false therefore gives
 * the page up, while one that waits keeps it open. The plan carries prices and errands from one
 * page to the next.
 */
import { EventView } from '#board/events/EventView';
import { NCMainInfoView } from '#board/newCrown/hud/NCMainInfoView';
import { OrderView } from '#board/orders/OrderView';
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
import { HouseProfitView } from '#home/houses/HouseProfitView';
import { NewHouseView } from '#home/houses/NewHouseView';
import { MansionInvitationView } from '#home/mansion/MansionInvitationView';
import { MansionTaskView } from '#home/mansion/MansionTaskView';
import { PetTravelView } from '#home/pets/areaTravel/PetTravelView';
import { PetFeedingView } from '#home/pets/feeding/PetFeedingView';
import { PetNameView } from '#home/pets/naming/PetNameView';
import { PetSystemEnterView } from '#home/pets/page/PetSystemEnterView';
import { PetHelpView } from '#home/pets/story/PetHelpView';
import { buyButton, petPage } from '#home/pets/travel/testing';
import { NovicePlotView } from '#hud/story/NovicePlotView';
import { NoStrengthView } from '#hud/strength/NoStrengthView';
import { findView } from '#scene/view/openView';
import { pathOf, touchTargets } from '../touchTargets';
import type { Hands } from './Hands';
import type { Plan } from './Plan';
import { held, shown } from './screen';

/** Does the next thing that the player wants from a page. Returns false once there is nothing. */
type Use<V> = (view: V, hands: Hands, plan: Plan) => boolean;

/**
 * Lets a use that needs one class stand in a list for all nodes. For a page of another class it
 * returns false without calling the use.
 */
const on =
  <V extends Node>(Page: new () => V, use: Use<V>): Use<Node> =>
  (page, hands, plan) =>
    page instanceof Page && use(page, hands, plan);

const USES = [
  on(NovicePlotView, (_, hands) => hands.wait()),
  on(NCMainInfoView, (view, hands) => {
    const [done, chest] = [
      view.boxSuccess.getChildByName('btnDone'),
      view.boxSuccess01.getChildByName('box1'),
    ];
    // Waiting returns true, so the page isn't left while none of its buttons can be tapped yet.
    return hands.tap(done, view.boxAwardMine.getChildByName('btnDone'), chest) || hands.wait();
  }),
  on(EventView, (view, hands) => hands.tapOnce(view.option.getChildByName('box1'))),
  on(OrderView, (view, hands) =>
    hands.tapOnce(...view.slots.map(({ needsHelp, button }) => !needsHelp && button)),
  ),
  on(PetBookView, (view, hands) =>
    hands.tapOnce(...touchTargets(view).map(({ node }) => node.childName === 'bubble' && node)),
  ),
  on(PetHelpView, (view, hands) => hands.tap(view.btnPetIgnore)),
  on(PetNameView, (view, hands) => hands.type(view.input, 'Rex') || hands.tap(view.btnOK)),
  on(PetFeedingView, (view, hands) => hands.tapOnce(view.boxReward1.getChildByName('btnAdd'), view.btnFeed)),
  on(PetSystemEnterView, sendOnTravel),
  on(PetTravelView, (view, hands) =>
    hands.tapOnce(view.btnActivityReceive, view.btnSeePhoto, view.btnSavePhoto, view.boxR1, view.btnGo),
  ),
  on(NewHouseView, buyHouse),
  on(HouseProfitView, (view, hands) => hands.tapOnce(!view.Go.gray && view.Go)),
  on(MansionInvitationView, (view, hands) => hands.tap(view.btnOk)),
  on(MansionTaskView, (view, hands) => hands.tap(view.btnUnlock)),
  on(NoStrengthView, (view, hands) => hands.tapOnce(view.watchAdsButton)),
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

/** Names of buttons, in the order in which they are tried on a page that the player wants nothing more from. */
const WAYS_OUT = [/sure|ok\d?$|get$|done$|single|showoff|thanks/i, /close|back|return|cancel|no$|off$/i];

/**
 * Leaving comes last because it would close a page that still has something to give.
 */
export function usePage(page: Node, hands: Hands, plan: Plan): boolean {
  return USES.some((use) => use(page, hands, plan)) || leave(page, hands);
}

/** Taps whatever looks most like a way out, and something else if that hasn't helped. */
function leave(page: Node, hands: Hands): boolean {
  // The lowest rank is tapped first, and each earlier tap adds 1. An untried "ok" has 0, an
  // untried "close" 0.5, the page itself 1.2 and other nodes 2.5. After one vain tap on "close" it
  // has 1.5, so the page itself comes next.
  const rank = (node: Node) => {
    // Only the second part of the path is matched, so the names of deeper nodes don't count.
    const index = WAYS_OUT.findIndex((name) => name.test(pathOf(node).split('.')[1]!));
    return hands.tapsOn(node) + (index >= 0 ? index / 2 : node === page ? 1.2 : 2.5);
  };
  const nodes = touchTargets(page).map(({ node }) => node);
  return hands.tap(...nodes.sort((a, b) => rank(a) - rank(b)));
}

/** Takes the free dog, and spends the diamonds and tickets that play has brought. */
function drawDogs(view: DogShopView, hands: Hands): boolean {
  // A button without a visible price label counts as too dear. So does one whose price isn't a
  // plain number, since comparing NaN gives false.
  const canPay = (button: Node) =>
    shown(Label, button).some(
      ({ childName, text }) => childName === 'labPrice' && Number(text) <= held(T.DIAMOND_ITEM_TYPE),
    );
  // Ten draws are offered before one, so a player who can pay for both takes the larger.
  return hands.tapOnce(view.btnBuy, ...[view.buyBtn10, view.buyBtn1].filter(canPay));
}

/**
 * Goes through the page's states over several calls: move on once the house is done, leave with
 * its price in mind, or pay.
 */
function buyHouse(view: NewHouseView, hands: Hands, plan: Plan): boolean {
  if (!view.boxBefore.visible) return hands.tap(view.btnGo);
  // "12,500" becomes 12500. The board reads this price to decide when to go home: below 50,000 the
  // player saves for three times as much, here 37,500, and above that for just one.
  plan.price = Number(view.coinNumLabel.text.replaceAll(',', ''));
  if (held(T.COIN) < plan.price) return hands.tap(view.btnReformBack) || hands.wait();
  // Cleared before paying, or the player would go on saving for a house that they already have.
  plan.price = 0;
  return hands.tap(view.btnReformDone) || hands.wait();
}

function sendOnTravel(_: Node, hands: Hands, plan: Plan): boolean {
  const page = petPage();
  // Rows whose cell doesn't exist yield a falsy entry in place of a button.
  const gear = page.activityList.array.map(
    (_, index) => page.activityList.getCell(index) && buyButton(index),
  );
  const { btnActivityReceive, btnSeePhoto, btnSavePhoto, btnGo, btnAreaTravel } = page;
  // The area travel errand is taken only when the first line finds nothing to tap. Asking for it
  // earlier would use it up without a tap.
  return (
    hands.tapOnce(btnActivityReceive, btnSeePhoto, btnSavePhoto, ...gear, btnGo) ||
    hands.tap(plan.take('areaTravel') && btnAreaTravel)
  );
}

/** Mates the two best dogs that have rested, and raises their puppy in one go if that is free. */
function mate(view: PetBreedMatingView, hands: Hands): boolean {
  if (view.result)
    return hands.tapOnce(view.btnUpgradeBySys) || hands.tap(view.btnReturn, view.returnBtn) || hands.wait();
  // The number of parents chosen picks the next tap: 0 opens the first place, 1 the second, and 2
  // starts the mating.
  if (!view.mateListBox.visible)
    return hands.tapOnce([view.pet01, view.pet02, view.matingBtn][view.parents.chosen.length]);
  // A grey button marks a dog that can't be chosen. The rest keep the order of the list, and with
  // none left the list is closed.
  const rested = shown(Button, view.mateInfoList).filter(
    ({ childName, gray }) => childName === 'btnInfo' && !gray,
  );
  return hands.tap(...rested, view.btnCloseListBox);
}

function raise(view: PetBreedInfoView, hands: Hands): boolean {
  // While the puppy is being presented, the player confirms or waits, and doesn't try to raise it.
  if (view.isPresenting) return hands.tap(view.btnOk) || hands.wait();
  // `Now()` counts milliseconds and the rule takes seconds, hence the division. The null check has
  // to come first.
  const isHungry = view.puppy !== null && canRaise(view.puppy, Now() / 1000);
  return hands.tap(isHungry && view.bar.isAffordable && view.btnOdds, view.btnBack);
}

function claimGoals(view: PetBreedAchieveView, hands: Hands): boolean {
  // The index is -1 when no goal can be claimed, which is why it is tested before a cell is
  // fetched.
  const index = view.heads.array.findIndex(({ state }) => state === GoalState.CLAIMABLE);
  return hands.tap(view.btnDo) || hands.tapOnce(index >= 0 && view.heads.getCell(index));
}
