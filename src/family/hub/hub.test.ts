/*
 * Plays the family's chat in the hub from the player's side, while Ann founds a family before each
 * test and writes through requests of her own. The tests follow the unread count on the hub's
 * entry, the answer to a request for a puzzle piece, and the way to a family. Joining is left to
 * each test, since the last one needs a player without a family.
 */
import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { closeView, findView } from '#scene/view/openView';
import { familyOf } from '#server/family/families';
import { postToFamily } from '#server/family/messages';
import { conversationOf } from '#server/social/chats/conversations';
import { chatDialog } from '#social/chat/testing';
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
  // The cast relies on the family's view being the first child of the tab's box.
  return hub.box_union.children[0] as HubFamilyView;
}

test('the family’s new messages count on the chat button until they are read in the hub', () => {
  joinQuietly(game, ann.player.family_id);
  game.advance(1000);
  // Only the increase is checked, so whatever the entry counted before doesn't matter.
  const before = (chatEntry.badge as () => number)();
  write('Hello');
  game.advance(500);
  expect((chatEntry.badge as () => number)() - before).toBe(1);

  // Entering the tab marks the messages as read, which takes the entry's count to 0.
  const view = openTab();
  const shown = () => view.list.cells.size;
  // A number taken now, not a live value; the check after sending still compares with it.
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
  // The cells were one short of `texts`. The player's own message adds one, so the difference
  // becomes 0, and the field is emptied.
  view.union_textinput.text = 'Hi Ann';
  tap(view.union_chat_send_btn);
  game.advance(500);
  expect({ shown: shown() - texts, field: view.union_textinput.text }).toEqual({ shown: 0, field: '' });

  // The view stays open and isn't entered again, so the empty box can only come from a
  // notification.
  ann.request('family/post_member', { player_id: game.userId, post: 3 });
  game.advance(500);
  expect(view.boxNothing.visible).toBe(true);
});

test('a request for a puzzle piece counts, and is answered from the hub; small talk and notices don’t count', () => {
  joinQuietly(game, ann.player.family_id);
  // Gives the player a piece to answer with. The bag is changed on the server, so the client has
  // to sync it.
  game.player.bag[T.PUZZLE_FRAG_1] = 1;
  notify('REQ_SYNC_PROP', [T.PUZZLE_FRAG_1]);
  // Opening the tab once reads the messages left from joining, so that the count starts from 0.
  openTab();
  closeView(SocialChatView);
  game.advance(1000);
  const unread = chatEntry.badge as () => number;
  const counts = [unread()];
  // Three things that mustn't count follow: a new announcement, Bob's joining, and a text marked
  // `is_remark`, which is posted directly on the server.
  ann.request('family/change_family', { announcement: 'Hi' });
  game.as('bob', { star: 60 }).request('family/join_family', { family_id: ann.player.family_id });
  game.server!.state.transact(() => {
    const server = game.server!;
    const text = 'Nice weather';
    const body = { msg_type: SocialMessageType.TEXT, msg_meta: { text, is_remark: true } } as const;
    postToFamily(server, familyOf({ server, player: ann.player })!, ann.player, body);
  });
  game.advance(500);
  counts.push(unread());
  ann.request('family/send_family_msg', {
    msg_type: SocialMessageType.RENDER_MSG,
    msg_meta: { render_type: 'puzzle_fragment', item_id: T.PUZZLE_FRAG_1 },
  });
  game.advance(500);
  counts.push(unread());
  // The counts after reading, after the three messages that don't count, and after Ann's request.
  expect(counts).toEqual([0, 0, 1]);

  const cells = [...openTab().list.cells.values()];
  // The last cell is Ann's request; a tap on its head leads to the dialog for answering her.
  tap(getChildEx(cells.at(-1)!, 'head')!);
  game.advance(1000);
  const chat = chatDialog();
  // Functions, so that each element is looked up only after the tap before it has taken effect.
  for (const next of [() => chat.private_chat, () => chat.btnMore, () => chat.puzzleText]) {
    tap(next());
    game.advance(600);
  }
  tap(chat.fragList.getCell(0)!);
  game.advance(600);
  // The piece picked from the list went out as one message to Ann.
  expect(conversationOf(game.player, ann.player)).toHaveLength(1);
});

test('a player without a family finds the way to one, or learns when families open', () => {
  Object.assign(game.player, { star: 10, highest_star: 0 });
  // The stars were changed on the server, and the client learns of them only by this sync.
  game.ask('user/sync_basic_info', {} as never);
  const view = openTab();
  const offer = () => [view.btnJoin.visible, view.labOpensAt.text];
  expect(offer()).toEqual([false, '42颗星解锁']);
  // The hub has to go, so that the next `openTab` enters the tab anew with 60 stars.
  findView(SocialChatView)!.destroy();
  game.player.star = 60;
  game.ask('user/sync_basic_info', {} as never);
  tap(openTab().btnJoin);
  game.advance(1000);
  // The button closes the hub and leads to the page for joining a family.
  expect([findView(SocialChatView), findView(JoinFamilyView) !== null]).toEqual([null, true]);
});
