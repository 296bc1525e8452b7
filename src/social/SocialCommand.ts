/*
 * Receives social notifications, many of them server results, and passes them to the parts of
 * `SocialMgr`. Handlers that both store and show do it in that order, so a page that opens finds
 * the data already there. Whether a page opens at all is often decided by a `show_ui` flag that
 * travels with the request and returns in the result. A few handlers keep nothing and only
 * translate one notification into another.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications as Body } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { toPrivateMessage } from './model/convert';
import { HubTab } from './model/enums';
import { MODE_CHAT_DIALOG, MODE_SIMPLE } from './profile';
import { sendReqGiveMsgItem } from './requests/rewards';
import { SocialMgr } from './SocialMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a player's defence teams in the arena. */
    QUERY_GET_DEFENSE_INFO: string;
    /** A page with a ticker of the world chat has opened: goes on announcing messages. */
    RESUME_WORLD_TICKER: void;
  }
}

/**
 * Each name needs a method called `_do_` plus the name in lower case: `SOCIALACTION_READ_MSG` is
 * handled by `_do_socialaction_read_msg`. `Handles` makes the compiler demand one for each entry.
 */
const names = [
  'show_basic_info',
  'PET_UPDATE_TOUCH_STATE',
  'RESUME_WORLD_TICKER',
  'SOCIALDATA_BASICINFO',
  'CHAT_WITH_PLAYER',
  'SOCIALDATA_CONCERNPLAYER_LIST',
  'SOCIALDATA_CLOSEFRIEND_LIST',
  'SOCIALACTION_CONCERNRESULT',
  'SOCIALACTION_UPDATE_CONCERN_LIST',
  'SOCIALACTION_BANPLAYERESULT',
  'SOCIALACTION_GO_TO_RANDOM_HOUSE',
  'SOCIALDATA_ADD_RANDOM_GOTO_HOUSE_PLAYER_LIST',
  'SOCIALDATA_SESSIONSNAPSHOT',
  'SOCIALDATA_SESSIONMESSAGE',
  'SOCIALACTION_SENDMSGRESULT',
  'SOCIALACTION_READ_MSG',
  'REQ_GIVE_MSG_ITEM',
  'SOCIALDATA_WORLD_CHAT_MESSAGES_RET',
] as const;

/** Stores responses and pushes in `SocialMgr`, before any view sees them. */
export class SocialCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  private readonly social = SocialMgr.getInstance();

  /** Opens the card of a player whose avatar was tapped. */
  _do_show_basic_info({ player_id, parentView }: PlayerHeadBox): void {
    // A tap on an empty seat or on the player's own avatar opens nothing.
    if (!player_id || player_id === playerId()) return;
    if (parentView === 'PeakArenaMainRank') return notify('QUERY_GET_DEFENSE_INFO', player_id);
    // Data that isn't cached is requested, and the response opens the card.
    const player = this.social.getPlayerData(player_id, true, parentView);
    // Dogs are looked up only if the player is cached; otherwise `getPlayerData` has already sent
    // the request, and a second one would follow. An empty list of dogs counts as missing and is
    // requested as well.
    const pets = player && this.social.getPlayerPets(player_id, true, parentView);
    if (pets) notify('SOCIALDATA_BASICINFO', [true, player, parentView, MODE_SIMPLE, pets]);
  }

  _do_pet_update_touch_state({ playerId, petId, state }: Body['PET_UPDATE_TOUCH_STATE']): void {
    this.social.touchStates.addOrUpdatePlayerPetTouchState([{ player_id: playerId, pet_id: petId, state }]);
  }

  _do_resume_world_ticker(): void {
    this.social.playback.reset_clear_handler();
    this.social.playback.play_world_message_list();
  }

  /**
   * Reached both from a server response and from `_do_show_basic_info` with cached data, so one
   * path opens the card in either case.
   */
  _do_socialdata_basicinfo([show_ui, player, from, mode, pets]: Body['SOCIALDATA_BASICINFO']): void {
    this.social.saveTempPlayerInfo(player, pets);
    if (show_ui) notify('SHOW_CHAT_DIALOG', { player, from, mode, pets });
  }

  _do_chat_with_player(player: Body['CHAT_WITH_PLAYER']): void {
    notify('SHOW_CHAT_DIALOG', { player, from: '', mode: MODE_CHAT_DIALOG });
  }

  _do_socialdata_concernplayer_list({ follow_users }: Body['SOCIALDATA_CONCERNPLAYER_LIST']): void {
    this.social.follows.setConcernList(follow_users);
  }

  /**
   * Nothing is stored here; the reply goes on to the views under another name.
   */
  _do_socialdata_closefriend_list(reply: Body['SOCIALDATA_CLOSEFRIEND_LIST']): void {
    notify('EVENT_UPDATE_CLOSEFRIEND_LIST', reply);
  }

  _do_socialaction_concernresult({ player_id, is_follow }: Body['SOCIALACTION_CONCERNRESULT']): void {
    if (is_follow) this.social.follows.addConcernPlayer(player_id);
    else this.social.follows.removeConcernPlayer(player_id);
  }

  _do_socialaction_update_concern_list(): void {
    this.social.follows.queryConcernList();
  }

  _do_socialaction_banplayeresult({ player_id, is_block }: Body['SOCIALACTION_BANPLAYERESULT']): void {
    // The result carries a number, while the cache holds a boolean: 1 becomes true and 0 false.
    this.social.setBanned(player_id, is_block > 0);
  }

  _do_socialaction_go_to_random_house(): void {
    this.social.randomHouses.visitNext();
  }

  _do_socialdata_add_random_goto_house_player_list(player_ids: readonly string[]): void {
    this.social.randomHouses.add(player_ids);
  }

  /**
   * `show_ui` is set if the player asked for the hub, as in `onOpenSocialChatBox`. The snapshots
   * are stored before it opens on the conversations.
   */
  _do_socialdata_sessionsnapshot([show_ui, { snapshots }]: Body['SOCIALDATA_SESSIONSNAPSHOT']): void {
    this.social.snapshots.setSessionSnapShot(snapshots);
    if (show_ui) notify('SHOW_SOCIAL_HUB', HubTab.TAB_SELECT_CHAT);
  }

  _do_socialdata_sessionmessage(page: Body['SOCIALDATA_SESSIONMESSAGE']): void {
    this.social.sessions.addSessionData(page);
  }

  _do_socialaction_sendmsgresult([sender, receiver, chat]: Body['SOCIALACTION_SENDMSGRESULT']): void {
    // Conversations are filed under the other person. For player A, a message from A to B and one
    // from B to A both belong to B.
    const partner = sender === playerId() ? receiver : sender;
    this.social.sessions.addSessionMessage(partner, toPrivateMessage(chat, partner));
  }

  _do_socialaction_read_msg([talk_to, index]: Body['SOCIALACTION_READ_MSG']): void {
    const { snapshots } = this.social;
    // The server is told only if the local read index was really updated. Mind the arguments: the
    // two methods take them in opposite order.
    if (snapshots.updateReadIndex(talk_to, index)) snapshots.sendUpdateReadIndex(index, talk_to);
  }

  /**
   * `hold` is split off because it isn't part of the gift and is passed on separately.
   */
  _do_req_give_msg_item({ hold, ...gift }: Body['REQ_GIVE_MSG_ITEM']): void {
    sendReqGiveMsgItem(gift, hold);
  }

  /**
   * The messages themselves aren't handled here, only the wish to open the hub on the world chat.
   */
  _do_socialdata_world_chat_messages_ret({ show_ui }: { show_ui: boolean }): void {
    if (show_ui) notify('SHOW_SOCIAL_HUB', HubTab.TAB_SELECT_WORLD_CHAT);
  }
}
