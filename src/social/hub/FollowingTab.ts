/*
 * Runs the hub's list of system messages. Entering the tab requests them and draws what is already
 * there; later changes arrive through `UPDATE_MSG_DATA` and draw the list again. Pulling the list
 * down beyond its top asks for the newest page.
 */
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import type { RowOf } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { getMediator } from '#scene/VexaMediator';
import { showHead } from '#ui/components/showHead';
import { loadSystemMessages, NEWEST_SYS_PAGE, SYS } from '../channels/ChannelCommand';
import { clearReadInfo } from '../channels/unread';
import { getReadableTime } from '../mail/describe';
import type { SocialChatView } from './SocialChatView';

/** How far the list must be pulled beyond its top to be refreshed. */
const PULL = 30;

const systemChannel = () => PlayerProxy.getCurPlayerProxy().messages.messageData[SYS];

/** The hub's list of what other players have done to the player. */
export class FollowingTab {
  private isPulled = false;

  constructor(private readonly view: SocialChatView) {
    const list = view.list_following;
    listen(view, { UPDATE_MSG_DATA: (channel) => channel === SYS && this.draw() });
    view.btnMailbox.onClick(view, () => notify('SHOW_MESSAGE_VIEW'));
    list.onRender(view, renderFollowingItem);
    list.on('scroll', view, () => {
      // The value is negative above the top: -31 counts as a pull, -30 does not. The flag is kept
      // while the list springs back, because by the time it rests the value no longer shows the
      // pull.
      this.isPulled ||= list.scrollValue < -PULL;
    });
    list.on('scrollRest', view, () => this.isPulled && this.onPullDown());
  }

  enter(): void {
    loadSystemMessages();
    this.draw();
  }

  private draw(): void {
    const { view } = this;
    // Updates for a hidden tab are dropped. Nothing is lost, since `enter` draws from the stored
    // messages, but the box must already be visible by then.
    if (!view.box_following.visible) return;
    const messages = systemChannel()?.list ?? [];
    // A copy, so the list has an array of its own and not the one in the player's records.
    view.list_following.array = [...messages];
    view.noNotices.visible = messages.length === 0;
  }

  /** Requests the newest messages. At home, where their badge is, they also count as read. */
  private onPullDown(): void {
    // Reset first, so that the next time the list comes to rest without a pull, no request is
    // sent.
    this.isPulled = false;
    notify('REQ_GET_CHANNEL_INFO', NEWEST_SYS_PAGE);
    if (getMediator('HomeControlMediator')) clearReadInfo();
  }
}

function renderFollowingItem(row: RowOf<SocialChatView['list_following']>, message: ChannelMessage): void {
  showHead(row.getChildByName('box_head'), message.player_id, message, 'messageView');
  row.getChildByName('gender').setGender(message.gender, message.month_card_lv);
  row.getChildByName('name').text = message.name;
  row.getChildByName('star_num').text = message.star;
  row.getChildByName('labelMsg').text = MessageTextTransUitl.messageToText(message.msg);
  // `Now()` is in milliseconds and the message's time in seconds: 1,000,000 and 940 give an age of
  // 60 seconds. A message without a time gets an empty label, which also clears what the row
  // showed before.
  row.getChildByName('labelTime').text = message.time ? getReadableTime(Now() / 1000 - message.time) : '';
}
