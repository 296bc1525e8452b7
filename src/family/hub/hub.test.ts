import { beforeEach, expect, test } from 'vitest';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { chatEntry } from '#social/hub/HubCommand';
import { SocialChatView } from '#social/hub/SocialChatView';
import { SocialMessageType } from '#social/model/enums';
import { SocialMgr } from '#social/SocialMgr';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testGame } from '#testing/testGame';
import { JoinFamilyView } from '../join/JoinFamilyView';
import { FamilyProxy } from '../model/FamilyProxy';
import { joinQuietly } from '../testing';
import type { HubFamilyView } from './HubFamilyView';

let game: TestGame;
let ann: TestPlayer;

const CHARTER = {
  name: 'Kennel',
  announcement: '',
  join_condition: { star: 0, filter: 0 },
  contact_statement: '',
};
const write = (text: string) =>
  ann.request('family/send_family_msg', { msg_type: SocialMessageType.TEXT, msg_meta: { text } });

beforeEach(async () => {
  game = await testGame({ star: 60 });
  ann = game.as('ann', { star: 60, coin: 1_000_000 });
  ann.request('family/create_family', CHARTER);
});

function openTab(): HubFamilyView {
  SocialMgr.getInstance().openWorldChat();
  game.advance(1000);
  const hub = findView(SocialChatView)!;
  tap(hub.btn_union);
  game.advance(1000);
  return hub.box_union.children[0] as HubFamilyView;
}

test('the family’s new messages count on the chat button until they are read in the hub', () => {
  joinQuietly(game, ann.player.family_id);
  game.advance(1000);
  const before = (chatEntry.badge as () => number)();
  write('Hello');
  game.advance(500);
  expect((chatEntry.badge as () => number)() - before).toBe(1);

  const view = openTab();
  const shown = () => view.list.cells.size;
  const texts = FamilyProxy.getInstance().familyMessages!.msg_list.length;
  expect({
    unread: chatEntry.badge instanceof Function && chatEntry.badge(),
    talk: view.boxTalk.visible,
  }).toEqual({
    unread: 0,
    talk: true,
  });
  // The notice that the player has joined shows on the family's own page only.
  expect(shown()).toBe(texts - 1);
  view.union_textinput.text = 'Hi Ann';
  tap(view.union_chat_send_btn);
  game.advance(500);
  expect({ shown: shown() - texts, field: view.union_textinput.text }).toEqual({ shown: 0, field: '' });

  ann.request('family/post_member', { player_id: game.userId, post: 3 });
  game.advance(500);
  expect(view.boxNothing.visible).toBe(true);
});

test('a player without a family finds the way to one, or learns when families open', () => {
  Object.assign(game.player, { star: 10, highest_star: 0 });
  game.ask('user/sync_basic_info', {} as never);
  const view = openTab();
  const offer = () => [view.btnJoin.visible, view.labOpensAt.text];
  expect(offer()).toEqual([false, '42颗星解锁']);
  findView(SocialChatView)!.destroy();
  game.player.star = 60;
  game.ask('user/sync_basic_info', {} as never);
  tap(openTab().btnJoin);
  game.advance(1000);
  expect([findView(SocialChatView), findView(JoinFamilyView) !== null]).toEqual([null, true]);
});
