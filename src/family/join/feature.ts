/*
 * Ties joining a family into the game: the tap and badge of its entry, one handler that both guide
 * checks share, and the hook through which recruiting messages get their button.
 */
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#scene/Feature';
import { recruitActions } from '#social/hub/world/renderRecruit';
import { FamilyMgr } from '../model/FamilyMgr';
import { FamilyPlayCommand, guideToFamily } from './FamilyPlayCommand';
import { drawJoinButton } from './recruitButton';

/** Leads to the player's family, or to one that they could join. */
export const familyJoin: Feature = {
  commands: [FamilyPlayCommand],
  entries: {
    family: {
      open: () => {
        // Withdraws the badge before the panel opens, so the visit itself clears it.
        notify('CANCEL_RED_POINT', RedPointType.HomeFamily);
        FamilyMgr.getInstance().openFamilyPanel();
      },
      badge: [RedPointType.HomeFamily],
    },
  },
  checks: { home: { GUIDE_JOIN_FAMILY: guideToFamily }, board: { GUIDE_JOIN_FAMILY: guideToFamily } },
  registerHooks() {
    recruitActions.drawJoinButton = drawJoinButton;
  },
};
