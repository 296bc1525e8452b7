import { UnionGiftOpenView } from '#family/gifts/UnionGiftOpenView';
import { UnionShareGiftView } from '#family/gifts/UnionShareGiftView';
import { JoinFamilyView } from '#family/join/JoinFamilyView';
import { ReconfirmFamilyView } from '#family/join/ReconfirmFamilyView';
import { MainFamilyView } from '#family/main/MainFamilyView';

import { on } from './Use';

/** How the player finds a family, and what they do in it. */
export const familyPages = [
  on(JoinFamilyView, (view, hands) => hands.tapOnce(view.btnQuickJoin)),
  on(ReconfirmFamilyView, (view, hands) => hands.tapOnce(view.reconfirmBtn)),
  on(MainFamilyView, (view, hands) => {
    const claimable = view.boxRoad.children.filter((stop) => stop.getChildByName('imgReady')?.visible);
    return hands.tapOnce(view.btn_family_sign, view.btnUnionGift, view.tagHall, ...claimable);
  }),
  on(UnionShareGiftView, (view, hands) =>
    hands.tapOnce(view.btnAll, view.giftList.getCell(0)?.getChildByName('unionGift')),
  ),
  on(UnionGiftOpenView, (view, hands) =>
    hands.tapOnce(view.mainBox.getChildByName('rest').getChildByName('done')),
  ),
];
