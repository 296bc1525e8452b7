/*
 * Pairs the views of the story, houses, pets and mansion with handlers for usePage, which tries
 * them until one returns true. Short pages are handled in place, while buying a house and sending
 * a pet on travel have functions of their own. These two share the plan with the rest of the
 * player: buyHouse leaves the price it is saving for there, and sendOnTravel asks it whether an
 * area trip is due. The list is built while the module loads and names both functions before their
 * declarations, so they must stay hoisted function declarations.
 */
import { ExchangeCatView } from '#activity/cat/ExchangeCatView';
import { SevenDaysView } from '#activity/sevenDays/SevenDaysView';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Node } from '#engine';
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
import type { Hands } from '../Hands';
import type { Plan } from '../Plan';
import { held } from '../screen';

import { on } from './Use';

/** What the player does on the pages of the story, the home and its pets. */
export const homePages = [
  on(NovicePlotView, (_, hands) => hands.wait()),
  on(PetHelpView, (view, hands) => hands.tap(view.btnPetIgnore)),
  on(ExchangeCatView, (view, hands) =>
    hands.tap(
      view.getCatBtn,
      ...[view.boxReward1, view.boxReward2].map((task) => task.getChildByName('imgReceivable')),
    ),
  ),
  on(PetNameView, (view, hands) => hands.type(view.input, 'Rex') || hands.tap(view.btnOK)),
  on(PetFeedingView, (view, hands) => hands.tapOnce(view.boxReward1.getChildByName('btnAdd'), view.btnFeed)),
  on(PetSystemEnterView, sendOnTravel),
  on(PetTravelView, (view, hands) =>
    hands.tapOnce(view.btnActivityReceive, view.btnSeePhoto, view.btnSavePhoto, view.boxR1, view.btnGo),
  ),
  on(NewHouseView, buyHouse),
  on(HouseProfitView, (view, hands) => hands.tapOnce(!view.Go.gray && view.Go)),
  on(SevenDaysView, (view, hands) =>
    hands.tapOnce(...[1, 2, 3, 4, 5, 6, 7].map((day) => view.readyDay(day))),
  ),
  on(MansionInvitationView, (view, hands) => hands.tap(view.btnOk)),
  // They put the next room off once, and come back to it through its entry.
  on(MansionTaskView, (view, hands, plan) =>
    hands.tap(plan.take('putOff') ? view.btnClose : view.btnUnlock, view.btnAccept),
  ),
];

/**
 * Leaves the price in the plan for as long as the coins fall short, and clears it when they
 * suffice. With a label of 12,500 and 9,000 coins, plan.price stays 12500 and the player goes
 * back; with exactly 12,500 coins it becomes 0 and the purchase is tapped.
 */
function buyHouse(view: NewHouseView, hands: Hands, plan: Plan): boolean {
  if (!view.boxBefore.visible) return hands.tap(view.btnGo);
  // The commas have to go first, since Number('12,500') is NaN and no comparison with NaN is true.
  plan.price = Number(view.coinNumLabel.text.replaceAll(',', ''));
  if (held(T.COIN) < plan.price) return hands.tap(view.btnReformBack) || hands.wait();
  plan.price = 0;
  return hands.tap(view.btnReformDone) || hands.wait();
}

/**
 * Works on the page that petPage returns, not on the node it is given. The area trip comes last,
 * and the plan is asked for it only when no other button could be tapped.
 */
function sendOnTravel(_: Node, hands: Hands, plan: Plan): boolean {
  const page = petPage();
  // An entry without a cell stays falsy, and buyButton isn't called for its index.
  const gear = page.activityList.array.map(
    (_, index) => page.activityList.getCell(index) && buyButton(index),
  );
  const { btnActivityReceive, btnSeePhoto, btnSavePhoto, btnGo, btnAreaTravel } = page;
  return (
    hands.tapOnce(btnActivityReceive, btnSeePhoto, btnSavePhoto, ...gear, btnGo) ||
    hands.tap(plan.take('areaTravel') && btnAreaTravel)
  );
}
