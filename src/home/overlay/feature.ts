/*
 * Connects the building overlay to the home scene: a `suite` entry that opens the furniture set
 * box, and a hook that hands over the function which creates the overlay view.
 */
import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { homeParts } from '../homeParts';
import { FurnitureTicketMgr } from '../looks/FurnitureTicketMgr';
import { HomeUserBtnUIView } from './HomeUserBtnUIView';

/** The building overlay, with the furniture sets. */
export const overlay: Feature = {
  entries: {
    suite: {
      open: () => notify('SHOW_FURNITURE_SET', {}),
      // The badge counts index 0 as a hit, so a plain truth test would lose the first cell.
      badge: () => FurnitureTicketMgr.getInstance().furnitureSetListRedPointData.index >= 0,
      refreshOn: ['UPDATE_FURNITURE_TICKET_SET_REDPOINT'],
    },
  },
  registerHooks() {
    homeParts.buildingOverlay = HomeUserBtnUIView.create;
  },
};
