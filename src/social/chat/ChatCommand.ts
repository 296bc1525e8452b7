/*
 * Opens the private chat on request, and receives answers to things that were started from it.
 * Results are written to the stored session messages rather than to the dialog, so they survive
 * when the dialog is closed. UPDATE_SOCIAL_DIALOG then makes an open dialog draw the stored
 * messages again.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { reOrderSocialRelateView } from '#dogs/cards/layers';
import { openView } from '#scene/view/openView';
import { layerAbovePages } from '#scene/view/pageLayers';
import { SocialMessageType } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { sendReqReportPlayer } from './report';
import { SocialChatDialog } from './SocialChatDialog';

const names = [
  'SHOW_CHAT_DIALOG',
  'REPORT_PLAYER',
  'SOCIALACTION_SEND_FAIL',
  'SOCIALACTION_GETREWARDRESULT',
  'PET_BORROW_ANSWERED',
] as const;

/** Opens the private chat, and applies the results of its requests, which may arrive after it has closed. */
export class ChatCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  private readonly sessions = SocialMgr.getInstance().sessions;

  _do_show_chat_dialog({ player, mode, pets }: Body['SHOW_CHAT_DIALOG']): void {
    const layer = layerAbovePages(UI_ZORDER_POPUP);
    openView(SocialChatDialog, {
      layer,
      opened: (view) => {
        // The dialog has no player until this call, so it comes before anything else that touches
        // the opened view.
        view.updateDialogInfos(player, mode, pets);
        reOrderSocialRelateView(layer);
      },
    });
  }

  _do_report_player(report: Body['REPORT_PLAYER']): void {
    sendReqReportPlayer(report);
  }

  _do_socialaction_send_fail(reason: string): void {
    notify('SHOW_TIPS', { text: reason, key: 'private chat refused' });
  }

  /** A failure without a state leaves the gift as it was. */
  _do_socialaction_getrewardresult([index, , talk_to, state]: Body['SOCIALACTION_GETREWARDRESULT']): void {
    const message = this.sessions
      .getSessionData(talk_to, false)
      ?.message_list.find((one) => one.index === index);
    // A message that isn't stored gives undefined here, so this check ends the handler for it as
    // well as for a message that isn't a gift.
    if (message?.msg_type !== SocialMessageType.REWARD) return;
    const { msg_meta } = message;
    msg_meta.reward_state = state ?? msg_meta.reward_state;
    notify('UPDATE_SOCIAL_DIALOG');
    // A type listed in the claw table has its own info request; the other types are synced as
    // props, one request per entry.
    for (const { type } of msg_meta.reward_list) {
      if (getGeneralConfig('lucky_bag/fudai')?.[type]) notify('REQ_GET_FUDAI_INFO', false);
      else notify('REQ_SYNC_PROP', [type]);
    }
  }

  _do_pet_borrow_answered({ player_id, msg_index, msg }: Body['PET_BORROW_ANSWERED']): void {
    // The store has to change first, because the redraw reads the message from there.
    this.sessions.updateSessionMsg(player_id, msg_index, msg);
    notify('UPDATE_SOCIAL_DIALOG');
  }
}
