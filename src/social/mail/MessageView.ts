/*
 * Runs the message box, whose two lists come from `EmailMgr` and from the player's system
 * messages. Choosing a tab redraws both lists and, for messages, also marks them read, loads them
 * and asks for their rewards. The mediator calls `redraw` when the data changes and reads
 * `showsMessages`, `messages` and `requestedRewards` to decide what to claim. Tapping a mail opens
 * it in a `MailView` on top.
 */
import { GameLanguage } from '#config/GameLanguage';
import { MAILBOX } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { PlayerProxy } from '#player/PlayerProxy';
import { openView } from '#scene/view/openView';
import { CustomTab } from '#ui/CustomTab';
import * as ui from '#ui/pages';
import { loadSystemMessages, SYS } from '../channels/ChannelCommand';
import { clearReadInfo } from '../channels/unread';
import { MsgType } from '../model/enums';
import { EmailMgr, isUnseen } from './EmailMgr';
import { MailView } from './MailView';
import { MessageViewMediator } from './MessageViewMediator';
import { sendReqBatchGetEmailReward, sendReqBatchSeeMail, sendReqGetMailList } from './requests';
import { drawMail, drawMessage, type MailRow } from './rows';
import type { Mail } from './wire';

export enum MessageViewType {
  /**
   * The values are tab positions: `EMAIL` is 0 for `leftTab` and `SYS_MSG` is 1 for `rightTab`.
   * Reordering either side breaks `showsMessages`.
   */
  EMAIL,
  SYS_MSG,
}

/** The message box: a tab of mail and a tab of system messages. */
export class MessageView extends ui.game.MessageUI {
  static readonly mediator = MessageViewMediator;

  readonly tabs = new CustomTab([this.leftTab, this.rightTab]);
  readonly mails = this.emailList.onRender(this, this.onEmailListRender);
  readonly messages = this.messageList.onRender(this, drawMessage);
  /** The messages whose rewards have been requested since their tab was last chosen. */
  readonly requestedRewards = new Set<number>();

  override init(): void {
    super.init();
    this.msg.text = GameLanguage.getTextById(MAILBOX);
    this.btnClose.onClick(this, this.closeView);
    this.img_black.onClick(this, this.closeView);
    this.btnOneClick.onClick(this, this.onBtnOneClick, { throttle: 1000 });
    this.tabs.selectHandler = () => this.showTab();
    // Asks for the list at each opening. Until the answer is in, `redraw` shows what `EmailMgr`
    // already holds.
    sendReqGetMailList();
  }

  get showsMessages(): boolean {
    return this.tabs.selectIndex === MessageViewType.SYS_MSG;
  }

  redraw(): void {
    const { showsMessages } = this;
    const { mail_list } = EmailMgr.getInstance();
    this.mails.array = mail_list;
    this.messages.array = PlayerProxy.getCurPlayerProxy().messages.messageData.sys?.list;
    this.emailList.visible = !showsMessages;
    this.messageList.visible = showsMessages;
    this.emptyMsgNow.visible = (showsMessages ? this.messages : this.mails).array.length === 0;
    // A single claimable mail doesn't bring up the button; it takes two.
    this.boxOneClick.visible = !showsMessages && batchIds().length > 1;
  }

  private showTab(): void {
    // Comes first because the claim at the end reads the rows that this fills in.
    this.redraw();
    if (!this.showsMessages) return;
    clearReadInfo();
    loadSystemMessages();
    // Has to be emptied before the notification below, or rewards requested on an earlier visit to
    // the tab would be skipped and not asked for again.
    this.requestedRewards.clear();
    notify('CHECK_MESSAGE_REWARD', { channel: SYS, msgType: MsgType.touched_by_other });
  }

  private onEmailListRender(row: MailRow, mail: Mail): void {
    drawMail(row, mail);
    const open = () => openView(MailView, { layer: UI_ZORDER_POPUP, opened: (view) => view.showMail(mail) });
    row.onClick(this, open, { strict: true });
  }

  private onBtnOneClick(): void {
    sendReqBatchGetEmailReward(batchIds(), this.btnOneClick);
    // Covers every unseen mail, so mails without a reward are marked as seen too.
    sendReqBatchSeeMail(EmailMgr.getInstance().idsOf(isUnseen));
  }
}

/** The mails that can be claimed together. */
function batchIds(): number[] {
  return EmailMgr.getInstance().idsOf(({ reward_id, reward_state }) => reward_id !== 0 && reward_state === 0);
}
