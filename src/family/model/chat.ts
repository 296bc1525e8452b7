import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { clock } from '#engine';
import { frequent_request_precheck } from '#net/FrequentMessageMgr';
import { readQuietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { reportChat } from '#social/requests/chat';
import { countsAsUnread } from '../rules';
import type { FamilyDraft, FamilyMessage } from '../wire';
import { askFamily } from './askFamily';
import { FamilyProxy } from './FamilyProxy';

// The family's chat. `FamilyMgr.onSendFamilyMessage` sends messages, since it keeps their interval.

/** A list of messages is loaded again after this time, to make up for lost pushes. */
const MESSAGES_VALID_MS = 60_000;
const NEWEST = -1;
const MOST_MESSAGES = 50;
const READ_INTERVAL = 500;

/** Loads the family's messages, or shows those that were loaded a moment ago. */
export function queryFamilyChatMessages(): void {
  const { familyMessages, last_get_data_time } = FamilyProxy.getInstance();
  const isOld = clock.wallTime() - last_get_data_time > MESSAGES_VALID_MS;
  if (!familyMessages?.msg_list.length || isOld) sendReqGetFamilyMessages();
  else notify('UPDATE_FAMILY_MSGS', { toButtom: true });
}

function sendReqGetFamilyMessages(): void {
  askFamily(
    'family/get_family_msg',
    { index: NEWEST, len: MOST_MESSAGES },
    (data) => {
      const store = FamilyProxy.getInstance();
      store.setFamilyMsgs(data);
      store.last_get_data_time = clock.wallTime();
      notify('UPDATE_FAMILY_MSGS', { toButtom: true });
      ask_for_unread_msg_info();
    },
    readQuietly,
  );
}

export function sendFamilyMessage(draft: FamilyDraft, accepted?: () => void): void {
  askFamily('family/send_family_msg', draft, ({ msg }) => {
    accepted?.();
    FamilyProxy.getInstance().updateFamilyMsgs([msg]);
    notify('UPDATE_FAMILY_MSGS', { toButtom: true });
    ask_for_unread_msg_info();
  });
  if (gameConfig.report_private_chats) reportChat(PlayerProxy.getCurPlayerProxy().family_id, draft);
}

/** Takes in messages that the server has pushed. */
export function responseFamilyMsg(messages: readonly FamilyMessage[]): void {
  const store = FamilyProxy.getInstance();
  const { userId } = PlayerProxy.getCurPlayerProxy();
  const received = messages.filter(
    (message) => message.talker_info.player_id !== userId && countsAsUnread(message),
  );
  store.updateFamilyMsgs(messages);
  store.setUnreadMessageCnt(store.unreadMessageCnt + received.length);
  notify('UPDATE_FAMILY_MSGS', {});
}

/** Reports that the player has read all messages. */
export function update_family_readindex(): void {
  const store = FamilyProxy.getInstance();
  if (!store.familyMessages) return;
  store.setUnreadMessageCnt(0);
  const { max_index: read_index } = store.familyMessages;
  const mayRepeat = frequent_request_precheck('UPDATE_FAMILY_READ_INDEX_TIME', READ_INTERVAL);
  // Two messages may come right after each other, and there may be no later report.
  if (!mayRepeat && read_index <= store.reported_index) return;
  store.reported_index = read_index;
  askFamily('family/update_family_read_index', { read_index }, undefined, readQuietly);
}

function ask_for_unread_msg_info(): void {
  const take = ({ count }: { count: number }) => FamilyProxy.getInstance().setUnreadMessageCnt(count);
  askFamily('family/unread_info', {}, take, readQuietly);
}
