/*
 * Lists the player's private conversations from the snapshots that SocialMgr holds, and lets the
 * player set whose messages to accept. Entering the tab asks for new snapshots and draws the ones
 * already held; a later update notification draws the list again. Drawing does nothing while the
 * tab's box is hidden, so the box has to be made visible before enter is called. A tap on a row
 * opens the chat dialog and then reports how far the conversation has been read.
 */
import { GameLanguage } from '#config/GameLanguage';
import { STICKER } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock, type Label, type RowOf } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { showHead } from '#ui/components/showHead';
import { cutTextLength } from '#util/text/cutTextLength';
import { isInOwnFamily } from '../model/convert';
import type { AcceptType } from '../model/enums';
import type { Snapshot, SocialPlayer } from '../model/records';
import { hasNewMessage } from '../model/Snapshots';
import { MODE_CHAT_DIALOG } from '../profile';
import { sendSetAcceptType } from '../requests/relations';
import { SocialMgr } from '../SocialMgr';
import { containEmotion } from '../text/emotions';
import type { SocialChatView } from './SocialChatView';
import { endSelection } from './selectPlayer';

/** By `AcceptType`. */
const ACCEPT_TEXTS = [62100002, 62100003, 62100004] as const;
const FROM = 'chat_view';

/**
 * A type without an entry falls back to the first text: 1 gives 62100003, while 3 gives 62100002.
 */
const getAcceptText = (type: AcceptType) => GameLanguage.getTextById(ACCEPT_TEXTS[type] ?? ACCEPT_TEXTS[0]);

/** The hub's list of conversations, and the setting for whose messages the player accepts. */
export class SessionsTab {
  private readonly social = SocialMgr.getInstance();

  constructor(private readonly view: SocialChatView) {
    // Events draw through the clock instead of inside the notification. The arrow function in the
    // draw field keeps its this when handed over unbound.
    const redraw = () => clock.callLater(view, this.draw);
    listen(view, {
      EVENT_UPDATE_SESSION_SNAPSHOT: redraw,
      EVENT_BAN_STATE_CHANGE: redraw,
      // Only this path shows a message with the new setting; entering the tab refreshes the label
      // silently.
      ACCEPT_TYPE_KEY: () => this.setAcceptType(true),
    });
    view.list_chat.onRender(view, (row, snapshot: Snapshot) => this.renderChatItem(row, snapshot));
    view.btn_bg.onClick(view, () => {
      view.btn_bg2.visible = !view.btn_bg2.visible;
    });
    // The position of an option is the type it sends, so the children of btn_bg2 must stay in the
    // order of ACCEPT_TEXTS.
    for (const [type, option] of (view.btn_bg2.children as Label[]).entries()) {
      option.text = getAcceptText(type);
      // Neither the label nor the options change here. Both wait for ACCEPT_TYPE_KEY, so a request
      // without an answer leaves the old setting on show.
      option.onClick(view, () => sendSetAcceptType(type, view.btn_bg2));
    }
  }

  enter(): void {
    this.social.snapshots.queryMessageSnapshot();
    this.setAcceptType();
    this.draw();
  }

  private readonly draw = (): void => {
    const { view } = this;
    // Updates for a hidden tab can be dropped, because enter draws again when the tab is next
    // chosen.
    if (!view.box_chat.visible) return;
    const snapshots = this.social.snapshots.getSessionSnapShot() ?? [];
    view.list_chat.array = [...snapshots];
    view.noSessions.visible = snapshots.length === 0;
    // A player who accepts nothing must be able to change that without having a conversation.
    view.box_receive_setting.visible =
      snapshots.length > 0 || PlayerProxy.getCurPlayerProxy().accept_type > 0;
  };

  /**
   * Takes the type from PlayerProxy and not from the notification, so the proxy must be up to date
   * before ACCEPT_TYPE_KEY is sent.
   */
  private setAcceptType(show_tips = false): void {
    const text = getAcceptText(PlayerProxy.getCurPlayerProxy().accept_type);
    this.view.lab_accept.text = text;
    this.view.btn_bg2.visible = false;
    if (show_tips) notify('SHOW_MSG', { text });
  }

  /** A row whose player isn't cached stays blank until their profile has arrived. */
  private renderChatItem(row: RowOf<SocialChatView['list_chat']>, snapshot: Snapshot): void {
    const { talk_to, last_msg } = snapshot;
    const player = this.social.getPlayerData(talk_to);
    // The head comes before the check for a player because it can do with the id and the snapshot;
    // until then its icon is undefined.
    showHead(row.getChildByName('box_head'), talk_to, { ...snapshot, icon: player?.icon }, 'chat');
    if (!player) return;
    row.getChildByName('gender').setGender(player.gender, player.month_card_lv);
    row.getChildByName('name').text = player.name;
    row.getChildByName('star_num').text = player.star;
    // One emotion code replaces the whole message, so "hi [a001-001]" shows just the sticker text.
    // This comes before the cut to 15, which could otherwise split a code.
    const text = containEmotion(last_msg) ? GameLanguage.getTextById(STICKER) : last_msg;
    row.getChildByName('msg').text = cutTextLength(text, 15);
    row.getChildByName('forbid').visible = player.is_banned;
    row.getChildByName('iconUnion').visible = isInOwnFamily(player);
    row.getChildByName('new').visible = hasNewMessage(snapshot);
    row.getChildByName('btn_open').onClick(this.view, () => this.openChatDialog(player), { strict: true });
  }

  private openChatDialog(player: SocialPlayer): void {
    endSelection(player, FROM);
    notify('SOCIALDATA_BASICINFO', [true, player, FROM, MODE_CHAT_DIALOG]);
    // Looks the snapshot up again instead of using the one the row was drawn with, so that the
    // newest index held is the one marked as read.
    const snapshot = this.social.snapshots.of(player.id);
    if (snapshot) this.social.snapshots.sendUpdateReadIndex(snapshot.latest_index, player.id);
  }
}
