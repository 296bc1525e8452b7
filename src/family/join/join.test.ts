/*
 * Plays the joining of a family against a simulated server, by tapping buttons and moving the
 * game's clock by hand. Each test starts from a fresh game with 120 stars and 250,000 coins. The
 * helpers open the page and find a family's button; the tests then compare the views that are
 * open, the player's data and the recorded notifications. Requests and transitions need
 * `game.advance` before their results can be checked.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Button, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { findView } from '#scene/view/openView';
import { SocialChatDialog } from '#social/chat/SocialChatDialog';
import { chatEntry } from '#social/hub/HubCommand';
import { SocialMessageType } from '#social/model/enums';
import { badgedOn, entryOn } from '#testing/entryOn';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { update_family_readindex } from '../model/chat';
import { FamilyProxy } from '../model/FamilyProxy';
import { sendReqLeaveFamily } from '../model/membership';
import { joinQuietly } from '../testing';
import type { FamilyBriefInfo } from '../wire';
import type { FamilyRow } from './familyRows';
import { JoinFamilyView } from './JoinFamilyView';
import { ReconfirmFamilyView } from './ReconfirmFamilyView';
import { drawJoinButton } from './recruitButton';

let game: TestGame;
/**
 * Replaced before each test, so the counts below hold only what that test caused. Its entries
 * begin with the notification's name.
 */
let tips: ReturnType<typeof intercept>;

beforeEach(async () => {
  game = await testGame({ star: 120, coin: 250_000 }, { neighbours: true });
  game.advance(2000);
  tips = intercept('SHOW_TIPS', 'SHOW_FAMILY_MAIN_UI');
});

function openJoin(): JoinFamilyView {
  tap(entryOn(controlBar(), 'family')!);
  return game.opened(JoinFamilyView);
}

/**
 * The row is found by the family's index in the list's data, then by the cell at that index. A
 * name that the list lacks gives -1, so the data has to be there first.
 */
const buttonOf = (list: JoinFamilyView['joinList'], name: string) => {
  const index = (list.array as FamilyBriefInfo[]).findIndex((family) => family.name === name);
  return (list.getCell(index) as FamilyRow).getChildByName('btnDone');
};

function search(view: JoinFamilyView, name: string) {
  // A test may search twice, so the tab is selected only if its box isn't showing yet.
  if (!view.boxSearch.visible) view.tabs.selectTab(2);
  view.search_input.text = name;
  tap(view.btnSearch);
  game.advance(11_000);
  return buttonOf(view.searchList, name);
}

test('a player finds a family from the board’s bar, and joins it after a look at its card', () => {
  const view = openJoin();
  tap(buttonOf(view.joinList, 'Meadow'));
  game.advance(500);
  const card = findView(ReconfirmFamilyView)!;
  expect([card.labName.text, card.num.text]).toEqual(['Meadow', '100']);
  tap(card.reconfirmBtn);
  game.advance(1000);
  expect(FamilyProxy.getInstance().family?.name).toBe('Meadow');
  expect([findView(JoinFamilyView), findView(ReconfirmFamilyView)]).toEqual([null, null]);
});

test('an application greys the family’s button, and a family that wants more stars explains itself', () => {
  const view = openJoin();
  const strict = search(view, '云朵镇');
  tap(strict);
  game.advance(500);
  tap(findView(ReconfirmFamilyView)!.reconfirmBtn);
  game.advance(1000);
  // `strict` was fetched before the application, so this expects the button already in the list to
  // change, not a new one.
  expect([findView(ReconfirmFamilyView), strict.gray, strict.disabled]).toEqual([null, true, true]);
  tap(search(view, '糖果屋'));
  expect(findView(ReconfirmFamilyView)).toBe(null);
});

test('the leader of a full family can be asked, in a chat above the list', () => {
  const view = openJoin();
  tap(search(view, '糖果屋'));
  game.advance(1500);
  tap(findView(SocialChatDialog)!.btnClose);
  game.advance(1000);
  // Closing the chat must uncover the join page, which stayed open beneath it.
  expect([findView(SocialChatDialog), findView(JoinFamilyView)]).toEqual([null, view]);
});

test('a family whose founding was answered by silence opens as soon as the client has caught up', () => {
  const view = openJoin();
  view.tabs.selectTab(1);
  view.name_input.text = 'Biscuits';
  // Only the founding is disturbed: the server carries it out, but its answer is lost. Other
  // requests get `undefined` and run as usual.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'create_family' ? { kind: 'cutAfter' } : undefined);
  tap(view.btnBuild);
  game.advance(2000);
  // Requests are answered again from here, and the 20 seconds that follow give the client time to
  // notice the family it has.
  game.server!.misbehave = () => undefined;
  game.advance(20_000);
  // 250,000 coins less the price of 200,000 leave 50,000, so the founding was paid for once.
  // `opened: 1` checks that catching up doesn't open the family's page twice.
  expect({
    coin: game.player.coin,
    family: FamilyProxy.getInstance().family?.name,
    join: findView(JoinFamilyView),
    opened: tips.filter(([name]) => name === 'SHOW_FAMILY_MAIN_UI').length,
  }).toEqual({ coin: 50_000, family: 'Biscuits', join: null, opened: 1 });
});

test('a family is founded once, with a name that fits and enough coins', () => {
  const view = openJoin();
  view.tabs.selectTab(1);
  const build = (name: string) => {
    view.name_input.text = name;
    tap(view.btnBuild);
    game.advance(600);
  };
  build('');
  expect(view.tips.visible).toBe(true);
  build('seventeen letters');
  // Of the two refused names, the empty one and the one with 17 characters, a single notification
  // is recorded, and neither founds a family.
  expect([tips.length, game.player.family_id]).toEqual([1, '']);
  game.player.coin = 250_000;
  view.name_input.text = 'sixteen letters!';
  // Two taps with no time between them must count as one founding. The name has exactly 16
  // characters, the longest that this test expects to pass, and 250,000 - 200,000 leaves 50,000.
  tap(view.btnBuild);
  tap(view.btnBuild);
  game.advance(2000);
  expect({ coin: game.player.coin, name: FamilyProxy.getInstance().family?.name }).toEqual({
    coin: 50_000,
    name: 'sixteen letters!',
  });
});

test('a recruit’s card from the world chat closes at once, and only one shows at a time', () => {
  const { families } = game.server!.state.world;
  // Adds to the server's record of a family the fields that the notification's payload has
  // besides.
  const card = (id: number) => ({
    ...families[id]!,
    score: 0,
    member_list_brief: [{ player_id: 'neighbour1' }],
  });
  notify('SHOW_FAMILY_RECONFIRM', card(1004));
  // The second request comes while the first card is still opening. The card must go on showing
  // Harbour, and confirming it must lead into 1004, not 1005.
  notify('SHOW_FAMILY_RECONFIRM', card(1005));
  game.advance(500);
  const view = findView(ReconfirmFamilyView)!;
  expect(view.labName.text).toBe('Harbour');
  tap(view.reconfirmBtn);
  game.advance(1000);
  expect([findView(ReconfirmFamilyView), game.player.family_id]).toEqual([null, '1004']);
});

test('a recruiting family takes the player again once they have left another', () => {
  joinQuietly(game, '1004');
  game.advance(1000);
  const button = stage.addChild(new Button());
  // The player is in 1004 and the button belongs to 1005, so its state is 'elsewhere': grey, and
  // deaf to taps.
  drawJoinButton(button, { ...game.server!.state.world.families[1005]!, score: 0, member_list_brief: [] });
  expect([button.gray, button.mouseEnabled]).toEqual([true, false]);
  sendReqLeaveFamily();
  game.advance(1000);
  // The same button is checked again without another call of `drawJoinButton`, so it has to redraw
  // itself when the player's family changes.
  expect([button.gray, button.mouseEnabled]).toEqual([false, true]);
});

test('the entry’s badge invites to a first visit, and the chat button counts the family’s messages', async () => {
  const bar = () => badgedOn(controlBar(), 'family');
  expect(bar()).toBeDefined();
  openJoin();
  // Tapping the entry is enough to clear its badge; the player hasn't joined anything yet.
  expect(bar()).toBeUndefined();
  notify('HIDE_FAMILY_JOIN_UI');
  joinQuietly(game, '1004');
  // A neighbour welcomes them.
  game.advance(4000);
  // Marks the messages so far as read, so that the count taken next is settled before the new
  // message comes.
  update_family_readindex();
  game.advance(1000);
  // If the badge weren't a function, this would be 0 and the last check would compare `false` with
  // 1 and fail.
  const before = Number(chatEntry.badge instanceof Function && chatEntry.badge());
  // The message is sent as the second member in the server's list, since it has to come from
  // somebody other than the player.
  const member = game.as(game.server!.state.world.families[1004]!.members[1]!.user_id);
  const text = { text: 'Hi' };
  member.request('family/send_family_msg', { msg_type: SocialMessageType.TEXT, msg_meta: text });
  game.advance(1000);
  expect(chatEntry.badge instanceof Function && chatEntry.badge()).toBe(before + 1);
});
