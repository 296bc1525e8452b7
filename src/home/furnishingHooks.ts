import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { entries } from '#hud/entries/entries';
import { openView } from '#scene/view/openView';
import { homeParts } from './homeParts';
import { addChangeHouseBox } from './houses/ChangeHouseBox';
import { FurnitureTicketMgr } from './looks/FurnitureTicketMgr';
import { MansionInvitationView } from './mansion/MansionInvitationView';
import { MansionTaskView } from './mansion/MansionTaskView';
import { HomeUserBtnUIView } from './overlay/HomeUserBtnUIView';

/** Connects the building overlay and the pages about houses to the scene and its bar. */
export function registerFurnishing(): void {
  homeParts.buildingOverlay = HomeUserBtnUIView.create;
  if (!homeParts.onMap.includes(addChangeHouseBox)) homeParts.onMap.push(addChangeHouseBox);
  homeParts.openMansionLetter = (autoPlay, ended) =>
    openView(MansionInvitationView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(autoPlay), ended });
  homeParts.openMansionAreas = (areas) => openView(MansionTaskView, { opened: (view) => view.show(areas) });

  entries.suite = {
    open: () => notify('SHOW_FURNITURE_SET', {}),
    badge: () => FurnitureTicketMgr.getInstance().furnitureSetListRedPointData.index >= 0,
    refreshOn: ['UPDATE_FURNITURE_TICKET_SET_REDPOINT'],
  };
}
