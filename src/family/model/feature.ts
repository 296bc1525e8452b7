import { listen } from '#core/listen';
import { stage } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { SocialMessageType } from '#social/model/enums';
import { FamilyMgr } from './FamilyMgr';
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
    listen(familyModel, {
      // Pushes are lost while the client is disconnected.
      RECONNECT_TRY_TO_RESEND: reload,
      ASK_CHATS_FOR_ITEM: ({ kind: render_type, item_id }) => {
        const draft = { msg_type: SocialMessageType.RENDER_MSG, msg_meta: { render_type, item_id } } as const;
        FamilyMgr.getInstance().onSendFamilyMessage(draft, true);
      },
    });
  },
};

function reload(): void {
  if (PlayerProxy.getCurPlayerProxy()?.family_id) sendReqPlayerFamilyData();
}
