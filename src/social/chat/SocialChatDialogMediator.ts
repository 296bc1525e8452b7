/*
 * Translates notifications into calls on the dialog's parts and keeps no state. Where a
 * notification names a player, the part compares it with talk_to and ignores the others.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { SocialChatDialog } from './SocialChatDialog';

/** Passes changes of the social model to the parts of the dialog. */
export class SocialChatDialogMediator extends VexaMediator<SocialChatDialog> {
  static override readonly NAME = 'SocialChatDialogMediator';

  override readonly notifications: NotificationHandlers = {
    EVENT_UPDATE_CONCERN_LIST: () => this.view.header.changeConcernState(),
    EVENT_BAN_STATE_CHANGE: ([player_id, isBlocked]) => this.view.header.setBanState(player_id, isBlocked),
    REQ_GET_PET_HANDBOOK_PROGRESS_INFO_RET: (progress) => this.view.card.updatePetHandbookProgress(progress),

    EVENT_UPDATE_SESSION_DATA: ({ talk_to }) => this.view.conversation.pageArrived(talk_to),
    SOCIALDATA_SESSIONMESSAGE_FAIL: (talk_to) => this.view.conversation.pageFailed(talk_to),
    // This and the next one redraw from the stored messages, whichever player the change was
    // about.
    EVENT_NEW_MESSAGE: () => this.view.conversation.updateMessageList(),
    UPDATE_SOCIAL_DIALOG: () => this.view.conversation.updateMessageList(),
    // Either answer lets the composer send again; without one it would keep refusing. ChatCommand
    // shows the reason for a failure.
    SOCIALACTION_SEND_SUCC: () => this.view.composer.sent(),
    SOCIALACTION_SEND_FAIL: () => this.view.composer.failed(),

    UPDATE_FUDAI_INFO: () => this.view.goods.updateFuDai(),
    UPDATE_GIVE_FUDAI: ({ send_data, ret }) => this.view.goods.sendFuDai(send_data, ret),
    // Fragment cells show both a count and a picture, so either change renders them again.
    UPDATE_FRAG_CNT: () => this.view.goods.updateFragments(),
    UPDATE_PUZZLE_VIEW: () => this.view.goods.updateFragments(),
  };
}
