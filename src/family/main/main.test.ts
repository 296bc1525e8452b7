/*
 * Plays the family pages end to end on a simulated game. Each test puts the player in a family,
 * either as a member of Ann's or as founder of their own, then taps the views or sends requests as
 * other players. Time passes only when a test moves it, so most steps advance the game before they
 * look at the result. The expectations read the views, the client's proxy and the server's state,
 * to show that the three agree. `game` and `ann` are shared by the helpers and made anew before
 * every test.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { APPLICANT_ACCEPTED, EXPELLED_FROM_FAMILY, RECRUITMENT_SENT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock, type Label } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getChildEx } from '#scene/lookup';
import { closeView, findView } from '#scene/view/openView';
import { addPoints } from '#server/neighbours/rivals';
import { HOUR } from '#server/time/days';
import { SocialChatView } from '#social/hub/SocialChatView';
import { SocialMessageType } from '#social/model/enums';
import { badgedOn, entryOn } from '#testing/entryOn';
import { recordNotifications } from '#testing/notifications';
import type { TestPlayer } from '#testing/TestPlayer';
import { enterScene, openLogin, type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { FamilyPost } from '../enums';
import { JoinFamilyView } from '../join/JoinFamilyView';
import { ReconfirmFamilyView } from '../join/ReconfirmFamilyView';
import { FamilyMgr } from '../model/FamilyMgr';
import { FamilyProxy } from '../model/FamilyProxy';
import { sendReqPlayerFamilyData } from '../model/membership';
import { MainFamilyView } from './MainFamilyView';
import { FamilyApplicationsView } from './members/FamilyApplicationsView';
import { FamilyMembersView } from './members/FamilyMembersView';

/**
 * The helpers read both variables when they are called, not when they are defined, so a test may
 * put another game in place before it uses them.
 */
let game: TestGame;
let ann: TestPlayer;

/**
 * With filter 0 a join request makes the player a member at once. Tests that need a waiting
 * applicant switch the filter to 1 first.
 */
const OPEN = { star: 0, filter: 0 };
const CHARTER = { name: 'Kennel', announcement: 'Hi', join_condition: OPEN, contact_statement: '' };

beforeEach(async () => {
  game = await testGame({ star: 60, coin: 1_000_000 });
  ann = game.as('ann', { star: 60, coin: 1_000_000 });
});

/**
 * Call it once the player belongs to a family. `findView` gives null for a page that isn't open,
 * and the `!` hides that from the compiler, so a missing page shows up only where the test first
 * uses the view.
 */
function open(): MainFamilyView {
  FamilyMgr.getInstance().openFamilyPanel();
  game.advance(1500);
  return findView(MainFamilyView)!;
}

/**
 * Makes Ann the leader and the player a plain member. Her request has to come first, because the
 * second line reads the family id that it gives her.
 */
const joinAnn = () => {
  ann.request('family/create_family', CHARTER);
  game.ask('family/join_family', { family_id: ann.player.family_id });
};
/**
 * The counterpart of `joinAnn`: here the player is the leader, and the others have to join or
 * apply.
 */
const found = () => game.ask('family/create_family', CHARTER);
/** Agrees to the question that the page asks. */
function confirm(): void {
  // Looks through the layer named 'family' for the first visible child that holds a btnConfirm.
  // The check for visibility matters, since a hidden form may hold a button of the same name.
  const question = getRunningScene()!.getChildByName('family')!;
  const form = question.children.find((one) => one.visible && getChildEx(one, 'btnConfirm'))!;
  tap(getChildEx(form, 'btnConfirm')!);
  game.advance(600);
}
/**
 * Counts the cells that the chat list holds now, so the difference between two calls tells how
 * many rows were added.
 */
const shown = (view: MainFamilyView) => view.familyChatContent.list.cells.size;

test('members chat: what is written shows once, and a refusal keeps it in the field', () => {
  joinAnn();
  const view = open();
  view.family_textinput.text = 'Hello';
  tap(view.btn_family_chat);
  game.advance(1000);
  // The player's 'Hello' is already in this count. Ann's message then adds one row, while 'Again',
  // sent two seconds after 'Hello', is refused and adds none, so the difference is 1.
  const count = shown(view);
  ann.request('family/send_family_msg', { msg_type: 1, msg_meta: { text: 'Hi there' } });
  game.advance(1000);
  view.family_textinput.text = 'Again';
  tap(view.btn_family_chat);
  game.advance(1000);
  expect({ more: shown(view) - count, field: view.family_textinput.text }).toEqual({
    more: 1,
    field: 'Again',
  });
  // Leaves enough time since the last message for the next refusal to be about the text itself and
  // not about writing too soon.
  game.advance(6000);
  // The server takes no text that looks like one of its own.
  view.family_textinput.text = '{"text_id":1}';
  tap(view.btn_family_chat);
  game.advance(1000);
  expect(view.family_textinput.text).toBe('{"text_id":1}');

  // The dot is for messages that arrive while another tab is in front: Ann's lights it while the
  // hall is shown, and going back to the chat puts it out.
  const red = view.tagChat.getChildByName('red');
  tap(view.tagHall);
  game.skip(10_000);
  ann.request('family/send_family_msg', { msg_type: 1, msg_meta: { text: 'Are you there?' } });
  game.advance(500);
  expect(red.visible).toBe(true);
  tap(view.tagChat);
  expect(red.visible).toBe(false);
});

test('messages that come right after each other in the open chat stay read after a reconnect', () => {
  joinAnn();
  const bob = game.as('bob', { star: 60 });
  bob.request('family/join_family', { family_id: ann.player.family_id });
  const view = open();
  // The second message follows 200 ms after the first, with the chat in front both times. If only
  // the first were reported as read, the count after the reconnect would be 1.
  for (const member of [ann, bob]) {
    member.request('family/send_family_msg', { msg_type: 1, msg_meta: { text: 'Hi!' } });
    game.advance(200);
  }
  tap(view.btn_back);
  game.connection.disconnect();
  game.advance(10_000);
  expect(FamilyProxy.getInstance().unreadMessageCnt).toBe(0);
});

test('older messages come above those that the reader is looking at', () => {
  joinAnn();
  for (let i = 0; i < 12; i++) {
    game.skip(10_000);
    ann.request('family/send_family_msg', { msg_type: 1, msg_meta: { text: `${i}` } });
  }
  // Does without `open`, whose fixed 1500 ms could already bring in older messages. Stopping as
  // soon as there are rows lets `first` count the list before it grows.
  notify('SHOW_FAMILY_MAIN_UI');
  const view = game.opened(MainFamilyView);
  game.until(() => shown(view) > 0);
  const { familyChatPanel: panel } = view;
  const first = shown(view);
  panel.scrollValue = 0;
  // At scroll value 0 the distance to the bottom is the whole of scrollMax. Rows added above must
  // raise both values alike: if the maximum grew from 500 to 800, the scroll value would have to
  // become 300, which leaves 500 below.
  const below = panel.scrollMax;
  game.advance(1500);
  expect({ more: shown(view) > first, below: panel.scrollMax - panel.scrollValue }).toEqual({
    more: true,
    below,
  });
});

test('a leader accepts an applicant, appoints them, and expels them after a question', () => {
  found();
  game.ask('family/change_family', { join_condition: { star: 0, filter: 1 } });
  const view = open();
  ann.request('family/join_family', { family_id: game.player.family_id });
  game.advance(500);
  // Reads both dots anew on each call: they must be lit while Ann's application waits, and out
  // once she has been accepted.
  const dots = () => ({
    hall: view.tagHall.getChildByName('red').visible,
    members: view.hall!.boxMsg.getChildByName('btnMember').getChildByName('member_red').visible,
  });
  expect(dots()).toEqual({ hall: true, members: true });

  tap(view.tagHall);
  tap(view.hall!.boxMsg.getChildByName('btnMember'));
  game.advance(600);
  const members = findView(FamilyMembersView)!;
  tap(members.btnApplication);
  game.advance(600);
  const applications = findView(FamilyApplicationsView)!;
  const applicant = applications.family_application_list.getCell(0)!;
  tap(applicant.getChildByName('btnFire')!);
  game.advance(600);
  // An accepted applicant keeps their row, where the result takes the place of the button, so the
  // cell fetched before the tap can be read again.
  expect((applicant.getChildByName('integral') as Label).text).toBe(
    GameLanguage.getTextById(APPLICANT_ACCEPTED),
  );
  expect(dots()).toEqual({ hall: false, members: false });
  applications.closeView();
  game.advance(500);

  tap(members.btnRecruit);
  game.advance(1000);
  expect(game.server!.state.world.world_chat.at(-1)?.msg_type).toBe(SocialMessageType.FAMILY_RECRUIT);
  // Posting the recruit message has opened the chat over the members page, so it is closed before
  // the test goes on with the members.
  closeView(SocialChatView);
  game.advance(600);

  // Row 1 is Ann, since the leader comes first. Its button opens the option box, and the option is
  // then tapped `taps` times before the clock moves, so that all the taps come before any answer.
  const manage = (option: 'vice_leader' | 'out', taps = 1) => {
    tap(members.family_member_list.getCell(1)!.getChildByName('btnFire')!);
    for (let i = 0; i < taps; i++) tap(members.member_option_box.getChildByName(option));
    game.advance(600);
  };
  const posts = () => FamilyProxy.getInstance().family!.member_list.map(({ post }) => post);
  const tips = recordNotifications('SHOW_TIPS');
  // Two quick taps on the same option must come to one appointment with a single tip.
  manage('vice_leader', 2);
  expect({ posts: posts(), tips: tips.length }).toEqual({
    posts: [FamilyPost.LEADER, FamilyPost.VICE_LEADER],
    tips: 1,
  });
  // Choosing 'out' only raises the question. Both members are still there until `confirm` answers
  // it, after which Ann's family id on the server is empty too.
  manage('out');
  expect(posts()).toHaveLength(2);
  confirm();
  expect({ posts: posts(), ann: ann.player.family_id }).toEqual({ posts: [FamilyPost.LEADER], ann: '' });
});

test('a recruit message counts as posted once the world chat has taken it', () => {
  found();
  open();
  notify('SHOW_MEMEBER_VIEW');
  const { btnRecruit } = game.opened(FamilyMembersView);
  const tips = recordNotifications('SHOW_TIPS');
  // Taking the tips out with `splice` empties the record, so each call returns only the texts that
  // its own tap brought up.
  const recruit = () => {
    tap(btnRecruit);
    game.advance(6500);
    return tips.splice(0).map(([, body]) => (body as { text: string }).text);
  };
  const posted = GameLanguage.getTextById(RECRUITMENT_SENT);
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'send_world_msg' ? { kind: 'refuse' } : undefined);
  // Array elements are evaluated from left to right, so `recruit` has run before `findView` looks
  // for the chat. A refusal must leave the chat closed.
  expect([recruit(), findView(SocialChatView)]).toEqual([['refused'], null]);
  game.server!.misbehave = () => undefined;
  expect([recruit(), findView(SocialChatView) !== null]).toEqual([[posted], true]);
});

test('whoever applies while another is being accepted can be accepted too, and nobody twice', () => {
  const bob = game.as('bob', { star: 60 });
  found();
  game.ask('family/change_family', { join_condition: { star: 0, filter: 1 } });
  const apply = (player: TestPlayer) => {
    player.request('family/join_family', { family_id: game.player.family_id });
    game.advance(500);
  };
  apply(ann);
  notify('SHOW_FAMILY_APPLICANTS');
  game.advance(1000);
  const accepted: unknown[] = [];
  // Notes which players the server is asked to accept, and holds those answers back for 1500 ms.
  // Returning undefined leaves every other command as it is.
  game.server!.misbehave = ({ sub_cmd, args }) => {
    if (sub_cmd !== 'permit_join') return undefined;
    accepted.push(args.player_id);
    return { kind: 'delayReply', ms: 1500 };
  };
  const accept = (row: number) =>
    tap(findView(FamilyApplicationsView)!.family_application_list.getCell(row)!.getChildByName('btnFire')!);
  // Bob's application takes 500 ms, so Ann's answer is still a second away when his row is tapped.
  // His request must go out all the same, while the second tap on her row must send nothing.
  accept(0);
  apply(bob);
  accept(1);
  accept(0);
  game.advance(100);
  expect(accepted).toEqual([ann.player.user_id, bob.player.user_id]);
});

test('an expelled member is back on the scene, with every page of the family closed', () => {
  joinAnn();
  const scene = recordNotifications('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW');
  open();
  notify('SHOW_MEMEBER_VIEW');
  game.advance(600);
  ann.request('family/post_member', { player_id: game.userId, post: FamilyPost.REMOVE });
  game.advance(600);
  expect([findView(MainFamilyView), findView(FamilyMembersView)]).toEqual([null, null]);
  // Recording began before the page opened, so these are all the notices: the scene is hidden once
  // and shown once, although two pages were closed.
  expect(scene.map(([, body]) => body)).toEqual([{ visible: false }, { visible: true }]);
});

test('a member who was offline learns that they were expelled, and nothing of a post that they lost', () => {
  joinAnn();
  const player_id = game.userId;
  ann.request('family/post_member', { player_id, post: FamilyPost.VICE_LEADER });
  tap(open().tagHall);
  const tips = recordNotifications('SHOW_TIPS');
  // Makes the change while the player is cut off, then gives the client ten seconds to come back.
  // Recording starts after the appointment, so its tip can't be among the results.
  const changeOffline = (post: FamilyPost) => {
    game.connection.disconnect();
    ann.request('family/post_member', { player_id, post });
    game.advance(10_000);
    return tips.splice(0).map(([, body]) => (body as { text: string }).text);
  };
  expect(changeOffline(FamilyPost.MEMBER)).toEqual([]);
  expect(findView(MainFamilyView)).not.toBeNull();
  // Expulsion comes last because it closes the page that the check before it still needs.
  expect(changeOffline(FamilyPost.REMOVE)).toEqual([GameLanguage.getTextById(EXPELLED_FROM_FAMILY)]);
  expect(findView(MainFamilyView)).toBeNull();
});

test('who was accepted or expelled while the game was closed learns it at the next login', () => {
  const tips = recordNotifications('SHOW_TIPS');
  const player_id = game.userId;
  const comeBackAfter = (change: () => void) => {
    game.connection.disconnect('stop');
    change();
    // Drops whatever was recorded before the login, so that the texts are only those which the
    // player meets on coming back.
    tips.length = 0;
    openLogin(game);
    enterScene(game);
    game.advance(5000);
    const texts = tips.map(([, body]) => (body as { text: string }).text);
    return { texts, isHome: findView(MainFamilyView)?.isOpen ?? false };
  };
  // With filter 1 the player's request stays an application, which Ann then grants while the
  // player is away.
  ann.request('family/create_family', { ...CHARTER, join_condition: { star: 0, filter: 1 } });
  game.ask('family/join_family', { family_id: ann.player.family_id });
  expect(comeBackAfter(() => ann.request('family/permit_join', { player_id }))).toEqual({
    texts: [expect.stringContaining('Kennel')],
    isHome: true,
  });
  expect(comeBackAfter(() => ann.request('family/post_member', { player_id, post: 3 }))).toEqual({
    texts: [GameLanguage.getTextById(EXPELLED_FROM_FAMILY)],
    isHome: false,
  });
});

test('a newcomer joins neighbours, greets them, claims the day’s welfare, and leaves again', async () => {
  // Replaces only `game`. `ann` still belongs to the game from `beforeEach`, so she can't take
  // part in this test.
  game = await testGame({ star: 42 }, { neighbours: true });
  game.advance(2000);
  tap(entryOn(controlBar(), 'family')!);
  const join = game.opened(JoinFamilyView);
  tap(join.btnQuickJoin);
  game.advance(600);
  tap(findView(ReconfirmFamilyView)!.reconfirmBtn);
  game.advance(2000);
  const view = findView(MainFamilyView)!;
  expect(view.familyname.text).toBe(FamilyProxy.getInstance().family!.name);

  view.family_textinput.text = 'Hi!';
  tap(view.btn_family_chat);
  game.advance(300);
  tap(view.btn_family_sign);
  game.advance(2000);
  // The next greeting is an hour away. Two seconds after the tap the countdown stands near
  // 00:59:58, and the pattern leaves room for a few seconds more.
  expect({
    button: view.btn_family_sign.visible,
    wait: view.boxHello.getChildByName('rest_time').text,
  }).toEqual({
    button: false,
    wait: expect.stringMatching(/^00:59:5\d$/),
  });
  const own = FamilyProxy.getInstance().familyMessages!.msg_list.filter(
    ({ msg_type, talker_info }) =>
      msg_type === SocialMessageType.TEXT && talker_info.player_id === game.userId,
  );
  // Greeting the family posts a text in the player's name as well, so it follows the one that they
  // typed.
  expect(own.map(({ msg_meta }) => 'text' in msg_meta && msg_meta.text)).toEqual(['Hi!', '[a001-001]']);

  tap(view.tagHall);
  game.advance(600);
  const coins = game.player.coin;
  tap(view.hall!.boxRoad.getChildByName('boxX1'));
  game.advance(3000);
  expect(game.player.coin - coins).toBe(1000);
  tap(findView(CommonGetAwardView)!.btnShowoff);
  game.advance(4000);

  tap(view.hall!.boxMsg.getChildByName('btnMember'));
  game.advance(600);
  tap(findView(FamilyMembersView)!.btnLeave);
  game.advance(600);
  confirm();
  expect({ family: game.player.family_id, page: findView(MainFamilyView) }).toEqual({
    family: '',
    page: null,
  });
});

test('on hosts with group chats, a leader opens one that members are reminded of until they join', () => {
  joinAnn();
  const chats: string[] = [];
  // Takes the place of the host's own call: it notes the chat asked for and reports at once that
  // 'chat1' was joined. That is the key which Ann sets below, so the reminder goes out.
  sdkPlatform()!.joinGroupChat = (_, contextId, joined) => {
    chats.push(contextId);
    joined('chat1');
  };
  const { btnJoin } = open();
  const red = btnJoin.getChildByName('red');
  expect(btnJoin.visible).toBe(false);
  ann.request('family/change_family', { chat_key: 'chat1' });
  game.advance(600);
  expect({ button: btnJoin.visible, red: red.visible }).toEqual({ button: true, red: true });
  tap(btnJoin);
  game.advance(600);
  expect({ chats, red: red.visible }).toEqual({ chats: ['chat1'], red: false });
});

test('the hall leads to the next level, until there is none', () => {
  joinAnn();
  const { pbExp, labExp } = open().hall!;
  const shown = () => {
    sendReqPlayerFamilyData();
    game.advance(500);
    return { score: labExp.text, full: pbExp.value === 1 };
  };
  const scores = [shown()];
  ann.player.star = 1500;
  scores.push(shown());
  // The scores come to ten for each star of the two members: (60 + 60) × 10 = 1200, and (1500 +
  // 60) × 10 = 15600. On the last level there is no goal to show, and the bar is full.
  expect(scores).toEqual([
    { score: '1200/2999', full: false },
    { score: '15600', full: true },
  ]);
});

test('the hall counts down to the battle, and leads there once it runs', () => {
  joinAnn();
  const view = open();
  tap(view.tagHall);
  const button = view.hall!.boxDuijue.getChildByName('btnPk');
  // The countdown starts at just under four hours, so skipping four hours below takes the game
  // past the start of the battle.
  expect({ label: button.label, gray: button.gray }).toEqual({
    label: expect.stringMatching(/^03:5\d:/),
    gray: true,
  });
  game.skip(4 * HOUR);
  game.advance(2000);
  tap(button);
  expect(view.boxBattle.visible).toBe(true);
});

test("a battle marks the family's entry and tab until the player has looked at it", () => {
  joinAnn();
  game.advance(2000);
  const isMarked = () => badgedOn(controlBar(), 'family') !== undefined;
  // Five readings in order: the entry before the battle, the entry once it has begun, the tab on
  // opening the page, the tab after the tap, and the entry after closing.
  const marks = [isMarked()];
  game.skip(5 * HOUR);
  game.advance(60_000);
  marks.push(isMarked());
  const view = open();
  const red = view.tagBattle.getChildByName('red')!;
  marks.push(red.visible);
  tap(view.tagBattle);
  marks.push(red.visible);
  view.closeView();
  game.advance(2000);
  marks.push(isMarked());
  expect(marks).toEqual([false, true, true, false, false]);
});

test('a player who founds a family stands in its house as its leader, and the first applicant is announced', () => {
  tap(entryOn(controlBar(), 'family')!);
  const join = game.opened(JoinFamilyView);
  tap(join.btn_bulid);
  join.name_input.text = 'Biscuits';
  tap(join.btnBuild);
  game.advance(2000);
  const view = findView(MainFamilyView)!;
  const [btnSetting, btnMember] = [
    view.hall!.boxMsg.getChildByName('btnSetting'),
    view.hall!.boxMsg.getChildByName('btnMember'),
  ];
  expect({
    name: view.familyname.text,
    settings: btnSetting.visible,
    join: findView(JoinFamilyView),
  }).toEqual({
    name: 'Biscuits',
    settings: true,
    join: null,
  });
  expect(view.btnUnionJoin.visible).toBe(true);
  game.ask('family/change_family', { join_condition: { star: 0, filter: 1 } });
  ann.request('family/join_family', { family_id: game.player.family_id });
  game.advance(600);
  expect(btnMember.getChildByName('member_red').visible).toBe(true);
});

test("the welfare road starts over at midnight, even if the client's clock is ahead", () => {
  joinAnn();
  const server = game.server!;
  server.state.transact(() => addPoints(server, ann.player, 'family_welfare', 4000));
  const money = open().hall!.boxPk.getChildByName('money');
  expect(money.text).toContain('4000');
  game.skip(4 * HOUR - 10_000);
  // Sets the client's idea of server time two seconds ahead; the difference is in seconds, the
  // clocks in milliseconds. With a server 5000 ms ahead of the wall clock it would be 7. The
  // client then reaches midnight while the server is still in the old day, and must not be left
  // showing the old 4000.
  setLocalServerTimeDiff((server.time.now() + 2000 - clock.wallTime()) / 1000);
  game.advance(16_000);
  expect(money.text).not.toContain('4000');
});
