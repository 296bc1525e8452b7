import { listen } from '#core/listen';
import { stage } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { FamilyProxy } from './FamilyProxy';
import { sendReqPlayerFamilyData } from './membership';
import { familyPushes } from './pushes';

/** Keeps the player's family up to date, whether or not a page shows it. */
export const familyModel: Feature = {
  pushes: familyPushes,
  registerHooks() {
    stage.on('SCENE_ENTERED', familyModel, () => {
      if (!FamilyProxy.getInstance().family) reload();
    });
    // Pushes are lost while the client is disconnected.
    listen(familyModel, { RECONNECT_TRY_TO_RESEND: reload });
  },
};

function reload(): void {
  if (PlayerProxy.getCurPlayerProxy()?.family_id) sendReqPlayerFamilyData();
}
