import { listen } from '#core/listen';
import { stage } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { SocialMessageType } from '#social/model/enums';
import { FamilyMgr } from './FamilyMgr';
import { FamilyProxy } from './FamilyProxy';
import { sendReqPlayerFamilyData, syncBattleTickets } from './membership';
import { familyPushes } from './pushes';

/** Keeps the player's family up to date, whether or not a page shows it. */
export const familyModel: Feature = {
  pushes: familyPushes,
  registerHooks() {
    stage.on('SCENE_ENTERED', familyModel, () => {
      const hasFamily = PlayerProxy.getCurPlayerProxy().family_id;
      if (hasFamily && !FamilyProxy.getInstance().family) sendReqPlayerFamilyData();
    });
    listen(familyModel, {
      RESYNC_PLAYER: catchUp,
      NEW_DAY: syncBattleTickets,
      ASK_CHATS_FOR_ITEM: ({ kind: render_type, item_id }) => {
        const draft = { msg_type: SocialMessageType.RENDER_MSG, msg_meta: { render_type, item_id } } as const;
        FamilyMgr.getInstance().onSendFamilyMessage(draft);
      },
    });
  },
};

/** The player may have missed messages, or even that a family has taken them in. */
function catchUp(): void {
  FamilyProxy.getInstance().last_get_data_time = 0;
  if (PlayerProxy.getCurPlayerProxy().views.viewShouldShow(VIEW_TYPE.FAMILY)) sendReqPlayerFamilyData();
}
