/*
 * Plays the activities one small step per call, as a list of uses bound to page classes. Several
 * activities run under the same control view, so its use asks for each activity's own view in turn
 * and passes on when that isn't open. No progress is stored here: each call reads from the view
 * how far things have come. Returning false means that nothing is left to do on the page.
 */
import { KingDogAdoptView } from '#activity/adoption/KingDogAdoptView';
import { PresentView } from '#activity/bonus/PresentView';
import { CatAdventureStopView } from '#activity/catAdventure/CatAdventureStopView';
import { CatAdventureView } from '#activity/catAdventure/CatAdventureView';
import { DogAdventureView } from '#activity/dogAdventure/DogAdventureView';
import { DonutDrawingView } from '#activity/donuts/DonutDrawingView';
import { DounutMakingView } from '#activity/donuts/DounutMakingView';
import { drawRing } from '#activity/donuts/testing';
import { DogFamilyPhotoView } from '#activity/familyPhoto/DogFamilyPhotoView';
import { FateLinkTaskView } from '#activity/fateLink/FateLinkTaskView';
import { ActivityControlView } from '#activity/framework/bar/ActivityControlView';
import { ActivityEntryView } from '#activity/framework/list/ActivityEntryView';
import { MarblesHandbookView } from '#activity/marbles/MarblesHandbookView';
import { placeOf, wayOn } from '#activity/walkingPuzzle/testing';
import { WalkingDogAwardView } from '#activity/walkingPuzzle/WalkingDogAwardView';
import { WalkingDogView } from '#activity/walkingPuzzle/WalkingDogView';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { Button } from '#engine';
import { findView } from '#scene/view/openView';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { shown } from '../../entryOn';
import type { Hands } from '../Hands';
import { held } from '../screen';

import { on } from './Use';

/** How high the player lets the cat fly before it comes home. */
const BRAVE_LEVEL = 8;

/** What the player does in the activities: enters each once, and spends what belongs to it. */
export const activityPages = [
  on(PresentView, collectBonuses),
  on(FateLinkTaskView, (view, hands) => hands.tapOnce(view.btnOn, view.btnGet)),
  on(ActivityEntryView, ({ ExistActivityList: list }, hands) =>
    hands.tapOnce(...list.array.slice(0, -1).map((_, i) => list.getCell(i))),
  ),
  on(
    ActivityControlView,
    (_, hands) => fly(hands) || pose(hands) || adopt(hands) || collect(hands) || search(hands),
  ),
  on(MessageBoxUI, (view, hands) => {
    // The box is confirmed only while the cat's adventure is open. Elsewhere this use returns
    // false and leaves the question alone.
    const answers = shown(Button, view).filter(({ childName }) => childName === 'btnConfirm');
    return findView(CatAdventureView) !== null && hands.tap(...answers);
  }),
  on(WalkingDogView, stroll),
  on(WalkingDogAwardView, (view, hands) => hands.tap(view.btnNextQuestion)),
  on(DounutMakingView, (view, hands) => !view.btnMake.gray && hands.tap(view.btnMake)),
  on(DonutDrawingView, drawDonut),
  on(CatAdventureStopView, (view, hands) => hands.tap(view.btnReviveFree, view.btnHome)),
];

/** Takes the dog for one walk, dot by dot. */
function stroll(view: WalkingDogView, hands: Hands): boolean {
  const { walk } = view;
  // A walk already counted today, or a level above 1, means that the one walk is over.
  if (walk.day_cnt > 0 || walk.userLevel > 1) return hands.tap(view.btnQuitWalkingDog);
  // The way is worked out anew on each call and only its first dot is used. Without a way the
  // player waits, which keeps the page open.
  const [next] = wayOn(walk) ?? [];
  if (next === undefined) return hands.wait();
  hands.tapAt(placeOf(view, next));
  return true;
}

/** Draws one donut, looks at it and goes back. */
function drawDonut(view: DonutDrawingView, hands: Hands): boolean {
  // The drawing box is hidden once the donut is made, so this is the second half of the visit.
  if (!view.boxDraw.visible) return hands.tap(view.btnBack);
  // Draws only on an empty canvas. A second call before the tap succeeds would otherwise lay
  // another ring over the first.
  if (view.spCanvas._points.length === 0) drawRing(view, 190, 12);
  return hands.tap(view.btnDoMake);
}

/** Claims what is ready, on each tab with a badge. */
function collectBonuses(view: PresentView, hands: Hands): boolean {
  // A button has to be neither disabled nor grey, as either state rules out a claim.
  const buttons = shown(Button, view).filter(
    ({ childName, disabled, gray }) => ['btnClaim', 'btnGet'].includes(childName) && !disabled && !gray,
  );
  // The tab comes after the claims, so the player doesn't switch while something on the present
  // tab can still be taken.
  return (
    hands.tap(
      view.btnBigReward,
      ...view.gifts.children.filter(({ mouseEnabled }) => mouseEnabled === true),
      ...buttons,
    ) || hands.tapOnce(view.redSign.visible && view.tab_hongbao)
  );
}

/**
 * Returns false when the adventure isn't open, which lets the next activity in the chain have its
 * turn.
 */
function fly(hands: Hands): boolean {
  const view = findView(CatAdventureView);
  if (!view) return false;
  // Before the start, a claim comes first. The start itself needs a number above 0 on the label.
  if (view.boxBefore.visible)
    return hands.tap(
      view.energy.canClaim && view.targetimg,
      Number(view.textNun.text) > 0 && view.btnStartAdventure,
    );
  // Ten units of height make a level, so the limit is 80: at 79 the player taps the balloon again,
  // at 80 they run. `parseInt` ignores whatever follows the digits.
  const isBrave = Number.parseInt(view.labHeight.text, 10) < 10 * BRAVE_LEVEL;
  const balloon = view.mainBallonBox.children[1]!.getChildByName('box');
  // The wait returns true when neither can be tapped, so a flight under way isn't abandoned.
  return hands.tap(isBrave ? balloon : view.btnRun) || hands.wait();
}

const pose = (hands: Hands): boolean => hands.tap(findView(DogFamilyPhotoView)?.btnAdd);

/**
 * The ticket is checked first, so without one the button isn't tapped even if the view is open.
 */
const adopt = (hands: Hands): boolean =>
  held(T.KING_DOG_TICKET) > 0 && hands.tap(findView(KingDogAdoptView)?.btnAdopt);

/** Takes the free refresh, and buys two marbles. */
function collect(hands: Hands): boolean {
  const view = findView(MarblesHandbookView);
  if (!view) return false;
  // The slots are addressed by number here, starting with 1. The free refresh is listed before
  // them, so that it comes ahead of buying.
  const buttons = [1, 2].map((slot) => view.shop.slot(slot).getChildByName('btnBuy'));
  return hands.tapOnce(view.boxAd.visible && view.btnRefreshShop, ...buttons);
}

/** Follows the trail once, fights the boss, and opens the boxes that are ready. */
function search(hands: Hands): boolean {
  const view = findView(DogAdventureView);
  // The boss comes before the trail and the boxes last, in the order of the arguments.
  return view !== null && hands.tapOnce(view.btnPK, view.buyBtn1, ...view.boxTreasures.children);
}
