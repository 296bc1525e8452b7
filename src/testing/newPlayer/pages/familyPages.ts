/*
 * Pairs the family views with handlers that take a player from joining a family to its gifts and
 * fights. The main page works in stages: sign-in, gifts and road rewards come first, then the
 * battle tab, and storm picks a dog to fight only when neither stage found a tap. A handler that
 * returns false lets usePage leave the page.
 */
import { PetClothesImage } from '#dogs/widgets';
import { FamilyPetFightView } from '#family/battle/fight/FamilyPetFightView';
import { canFightContinue } from '#family/battle/fight/fitness';
import { UnionBattleTipsView } from '#family/battle/notice/UnionBattleTipsView';
import { FamilyBattleView } from '#family/battle/tab/FamilyBattleView';
import { UnionGiftOpenView } from '#family/gifts/UnionGiftOpenView';
import { UnionShareGiftView } from '#family/gifts/UnionShareGiftView';
import { JoinFamilyView } from '#family/join/JoinFamilyView';
import { ReconfirmFamilyView } from '#family/join/ReconfirmFamilyView';
import { MainFamilyView } from '#family/main/MainFamilyView';
import { shown } from '../../entryOn';
import type { Hands } from '../Hands';
import { on } from './Use';

/** Taps a dog that still stands on the rival's lowest floors. */
function storm(view: MainFamilyView, hands: Hands): boolean {
  // Undefined while the battle tab isn't shown, which the optional chain below turns into false.
  const tab = shown(FamilyBattleView, view)[0];
  if (!tab?.doBattleBox.visible) return false;
  // Gray images are left out. The filter also makes a new array, so the reverse below doesn't
  // reorder anything that belongs to the view.
  const dogs = shown(PetClothesImage, tab.battleMemberList).filter(({ gray }) => !gray);
  return hands.tapOnce(...dogs.reverse().map(({ parent }) => parent));
}

/** How the player finds a family, and what they do in it. */
export const familyPages = [
  on(JoinFamilyView, (view, hands) => hands.tapOnce(view.btnQuickJoin)),
  on(ReconfirmFamilyView, (view, hands) => hands.tapOnce(view.reconfirmBtn)),
  on(MainFamilyView, (view, hands) => {
    // Without a hall there are no rewards to look through, and the other buttons are still
    // offered.
    const rewards = view.hall?.boxRoad.children ?? [];
    const claimable = rewards.filter((stop) => stop.getChildByName('imgReady')?.visible);
    const greeted = hands.tapOnce(view.btn_family_sign, view.btnUnionGift, view.tagHall, ...claimable);
    return greeted || hands.tapOnce(view.tagBattle) || storm(view, hands);
  }),
  on(UnionBattleTipsView, (view, hands) => hands.tapOnce(view.btnDone)),
  on(FamilyPetFightView, ({ fightResultBox, pets, btnAttack, btnBack }, hands) => {
    // The same button row serves both cases: attack while the two teams can go on, otherwise go
    // back. Once the result box is visible the handler returns false, and usePage finds the way
    // out.
    const goesOn = canFightContinue(pets.self_pets, pets.other_pets);
    return !fightResultBox.visible && hands.tap(goesOn ? btnAttack : btnBack);
  }),
  on(UnionShareGiftView, (view, hands) =>
    hands.tapOnce(view.btnAll, view.giftList.getCell(0)?.getChildByName('unionGift')),
  ),
  on(UnionGiftOpenView, (view, hands) =>
    hands.tapOnce(view.mainBox.getChildByName('rest').getChildByName('done')),
  ),
];
