/*
 * Fills the open slots of the home scene and its bar when `registerFurnishing` is called. Slots on
 * `homeParts` receive functions that create or open views, `entries` receives two buttons with
 * their badges, and `entryChecks.home` receives a step that may show the diary. Nearly everything
 * is a closure, so managers and badges are consulted when a button is drawn or pressed and not at
 * registration.
 */
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { MarketMgr } from '#market/MarketMgr';
import { entries } from '#scene/entries';
import { entryChecks } from '#scene/entryChecks';
import { openView } from '#scene/view/openView';
import { PACK_BADGES } from './growthDiary/GrowthDiaryView';
import { isCashShown } from './growthDiary/packs';
import { homeParts } from './homeParts';
import { addChangeHouseBox } from './houses/ChangeHouseBox';
import { FurnitureTicketMgr } from './looks/FurnitureTicketMgr';
import { MansionInvitationView } from './mansion/MansionInvitationView';
import { MansionTaskView } from './mansion/MansionTaskView';
import { HomeUserBtnUIView } from './overlay/HomeUserBtnUIView';
import { FurnitureScoreManager } from './score/FurnitureScoreManager';

/** Connects the building overlay, the pages about houses and the growth diary to the scene and its bar. */
export function registerFurnishing(): void {
  homeParts.buildingOverlay = HomeUserBtnUIView.create;
  // This slot is a list and the others are single values, so a second call would add the box twice
  // while merely overwriting the rest.
  homeParts.onMap.push(addChangeHouseBox);
  homeParts.openMansionLetter = (autoPlay, ended) =>
    openView(MansionInvitationView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(autoPlay), ended });
  homeParts.openMansionAreas = (areas) => openView(MansionTaskView, { opened: (view) => view.show(areas) });

  entries.suite = {
    open: () => notify('SHOW_FURNITURE_SET', {}),
    // An index of 0 already lights the badge; only a negative one leaves it off.
    badge: () => FurnitureTicketMgr.getInstance().furnitureSetListRedPointData.index >= 0,
    refreshOn: ['UPDATE_FURNITURE_TICKET_SET_REDPOINT'],
  };

  const hasScoreReward = () => FurnitureScoreManager.getInstance().hasProgressReward();
  const hasPackNews = () => isCashShown() && isBadgeOn(...PACK_BADGES);
  entries.growth_diary = {
    // The value 1 opens the packs tab. A waiting score reward takes precedence: with both kinds of
    // news the argument is undefined and the monument opens.
    open: () => notify('QUERY_GROWTH_DIARY_DATA', hasPackNews() && !hasScoreReward() ? 1 : undefined),
    isShown: () => MarketMgr.getInstance().isShopOpened(),
    badge: () => hasScoreReward() || hasPackNews(),
    onShow: () => {
      for (const key of PACK_BADGES) notify('PULL_RED_POINT_DATA', key);
    },
    refreshOn: ['UPDATE_HOME_PROGRESS', 'ON_FURNITURE_SCORE_CHANGE', 'UPDATE_FURNITURE_SCORE_VIEW'],
  };
  // `entryChecks.home` must already exist here. Where cash is not shown, `end` is called at once;
  // otherwise the step passes control to the notification.
  entryChecks.home.POP_IN_HOME = (end) => (isCashShown() ? notify('POP_IN_HOME') : end());
}
