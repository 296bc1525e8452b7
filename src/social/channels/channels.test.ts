/*
 * Checks the message channels against a test server: loading pages, claiming rewards, counting
 * unread system messages, and showing new ones. The held messages live in the player's proxy,
 * while the unread count and the last index read are kept in the device's storage. That is why
 * several tests sign in again, change the player or break the connection, and then compare the
 * two.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { findView } from '#scene/view/openView';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { stepsOf } from '#server/home/building/progress';
import { postSystemMessage } from '#server/social/messages/post';
import { intercept } from '#testing/notifications';
import { testConnection } from '#testing/testConnection';
import { enterScene, openLogin, testGame } from '#testing/testGame';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { MessageView } from '../mail/MessageView';
import { MessageTipsView } from '../messageTips/MessageTipsView';
import { clearReadInfo, unreadCount } from './unread';

const { CAT_CLAW } = ITEM_PROP_TYPE;

/**
 * The fields in `more` come last, so they can replace the type or the sender as well as add a
 * reward.
 */
function message(index: number, more: Partial<ChannelMessage> = {}): ChannelMessage {
  const sender = { player_id: '7', name: 'Ben', icon: '', gender: 1, star: 9, month_card_lv: 0 };
  return { index, type: 'bottle_msg', msg: `message ${index}`, ...sender, ...more };
}

it('loads the newest messages at login, fetches older ones, and claims an attached reward once', async () => {
  const sys = Array.from({ length: 130 }, (_, i) => message(i + 1));
  // Array positions start at 0 and message indexes at 1, so position 119 holds message 120. It
  // lies within the newest 100, 130 down to 31, and is therefore held right after login.
  sys[119] = message(120, { type: 'touched_by_other', reward: [{ type: CAT_CLAW, amount: 2 }] });
  const game = await testGame({ messages: { sys } });
  const { messages, bag } = PlayerProxy.getCurPlayerProxy();
  const held = () => messages.messageData.sys!;
  expect([held().curIndex, held().len, held().list.length, held().list[0]?.index]).toEqual([
    130, 130, 100, 130,
  ]);

  // Continues where the first page ended: 20 messages from index 30 downwards are 30 to 11, which
  // makes 120 held and 11 the oldest.
  notify('REQ_GET_CHANNEL_INFO', { channel: 'sys', offset: 30, len: 20 });
  game.until(() => held().list.length === 120);
  expect(held().list.at(-1)?.index).toBe(11);

  const claim = () => notify('REQ_GET_CHANNEL_REWARD', { channel: 'sys', indexes: [120] });
  claim();
  claim();
  game.until(() => bag.getItemAmount(CAT_CLAW) > 0);
  // Leaves time for the second claim to be answered too, so that a reward paid twice would show as
  // 4 instead of 2.
  game.advance(2000);
  const claimed = held().list.find(({ index }) => index === 120);
  expect([bag.getItemAmount(CAT_CLAW), claimed?.state]).toEqual([2, 1]);
});

// Plain objects inherit both names, so a bare lookup by channel name would find something that
// isn't a list of messages.
it.each(['constructor', '__proto__'])('has no messages in a channel named %s', async (channel) => {
  const game = await testConnection();
  expect(game.ask('msg/get_channel_info', { channel, offset: -1, len: 10 })).toMatchObject({ msg_list: [] });
  expect(game.ask('msg/get_channel_reward', { channel, indexes: [1] })).not.toHaveProperty('reward_list');
});

it('counts only unread system messages, and shows a banner for a new one, which a tap marks as read', async () => {
  const game = await testGame({ messages: { service: [message(7)] } });
  const unread = () => LocalStorageMgr.getUserItem('unreadMsgNum');
  notify('REQ_GET_CHANNEL_INFO', { channel: 'sys', offset: -1, len: 100 });
  notify('REQ_GET_CHANNEL_INFO', { channel: 'service', offset: -1, len: 0 });
  // The pushed message is new, but in another channel. It must change neither the unread count nor
  // the last index, which belong to the system channel.
  const page = { channel: 'service', cur_index: 8, len: 2, msg_list: [message(8, { type: 'answer' })] };
  game.server!.push(game.userId, 'msg/channel_info', page, 'world');
  game.advance(500);
  expect([unread(), LocalStorageMgr.getUserItem('lastMsgIndex')]).toEqual(['0', '0']);

  postSystemMessage(game.as('bob'), game.player, { type: 'damage_money', msg: 'took 5 coins' });
  game.advance(1000);
  expect([unread(), findView(MessageTipsView)?.curMsg?.msg]).toEqual(['1', 'took 5 coins']);
  // Tapping the banner counts as reading, so the count falls from 1 to 0.
  tap(findView(MessageTipsView)!.msgListBox);
  expect(unread()).toBe('0');
});

// Both players share the device's storage. The first has read up to message 3; if that carried
// over, it would distort the count for the second, who has five messages and has read none.
it('shows the next player on the device their messages, whatever the last one has read', async () => {
  const sys = [message(1), message(2), message(3)];
  await testGame({ messages: { sys } });
  clearReadInfo();
  const next = await testGame({ messages: { sys: [...sys, message(4), message(5)] } });
  next.until(() => findView(MessageView)?.showsMessages ?? false);
});

it('loads and counts the system messages that were sent during a reconnect', async () => {
  const game = await testGame();
  game.advance(500);
  // The two messages are posted while no connection can deliver them, so they can reach the client
  // only by a page requested after the reconnect. Pages run from the newest to the oldest, hence
  // "two" before "one".
  game.connection.disconnect();
  for (const msg of ['one', 'two'])
    postSystemMessage(game.as('bob'), game.player, { type: 'bottle_msg', msg });
  game.advance(10_000);
  const { list } = PlayerProxy.getCurPlayerProxy().messages.messageData.sys!;
  expect([list.map(({ msg }) => msg), unreadCount()]).toEqual([['two', 'one'], 2]);
});

it('after login, opens the tab with unread messages, and counts them again if their page was lost', async () => {
  const game = await testGame({ messages: { sys: [message(1), message(2), message(3)] } });
  const signInAgain = () => {
    openLogin(game);
    const opened = intercept('SHOW_MESSAGE_VIEW');
    LocalStorageMgr.setUserItem('unreadMsgNum', '');
    // Stands for a player who has read message 1 of 3, which leaves 2 unread.
    LocalStorageMgr.setUserItem('lastMsgIndex', '1');
    enterScene(game);
    game.advance(1000);
    return { unread: unreadCount(), opened };
  };
  expect(signInAgain()).toEqual({ unread: 2, opened: [['SHOW_MESSAGE_VIEW', 'messages']] });
  let pages = 0;
  // Refuses only the first request for a page. Entering the scene finds the system channel still
  // missing and requests it again, so the count must come out the same.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_channel_info' && ++pages === 1 ? { kind: 'refuse' } : undefined;
  expect(signInAgain().unread).toBe(2);
});

it('shows a followed neighbour’s praise once a finished task’s animation is over', async () => {
  const game = await testGame({ coin: 1_000_000, follows: ['neighbour1'] }, { neighbours: true });
  // The last step is the one that finishes the task; the steps before it are built directly on the
  // server.
  const sub_task_id = stepsOf(game.server!, 10201).at(-1)!;
  buildUpTo({ server: game.server!, player: game.player }, sub_task_id);
  game.ask('home/do_task', { sub_task_id, op_args: [] });
  game.advance(3000);
  // The praise is held back while the animation runs: nothing shows after 3 seconds, and it is
  // there by 4.5.
  expect(findView(MessageTipsView)).toBeNull();
  game.advance(1500);
  expect(findView(MessageTipsView)?.curMsg).toMatchObject({
    type: 'home_task_chat',
    player_id: 'neighbour1',
  });
});
