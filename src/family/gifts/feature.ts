/*
 * Connects the gifts to the rest of the game: a command, an answer to the server's push, and hooks
 * that open the pages. Other code reaches a page by its notification and needs no import of the
 * view. A push carries no gifts, so it only sets off a new load, and the open pages follow from
 * that.
 */
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { sceneViews } from '#scene/view/ViewCommand';
import { awardPages } from '#ui/reward/awardPages';
import { FamilyGiftCommand } from './FamilyGiftCommand';
import { queryLivenessData } from './requests';
import { UnionGiftOpenView } from './UnionGiftOpenView';
import { UnionGiftRewardView } from './UnionGiftRewardView';
import { UnionGiftShopView } from './UnionGiftShopView';
import { UnionShareGiftView } from './UnionShareGiftView';

/** Gifts that members share with their family. */
export const familyGifts: Feature = {
  commands: [FamilyGiftCommand],
  pushes: { 'family/new_gifts': (ok) => ok && queryLivenessData() },
  registerHooks() {
    awardPages.giftList = UnionGiftRewardView;
    // On the layer of the players' cards, so that the page opened last lies on top.
    sceneViews.SHOW_UNION_SHARE_GIFT = () => openView(UnionShareGiftView, { layer: UI_ZORDER_POPUP });
    sceneViews.SHOW_UNION_GIFT_SHOP = () => openView(UnionGiftShopView, { layer: UI_ZORDER_POPUP });
    // The gift comes with the notification and is handed to the page once that has opened.
    sceneViews.SHOW_UNION_GIFT_OPEN = (gift) =>
      openView(UnionGiftOpenView, { layer: UI_ZORDER_POPUP, opened: (view) => view.updateView(gift) });
  },
};
