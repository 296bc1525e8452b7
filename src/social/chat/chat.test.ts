/*
 * Runs the chat dialog against a test server with simulated time and checks both what the views
 * show and what the server stores. Helpers open a conversation, speak as another player and read
 * the drawn cells; `refuse` and direct changes to `misbehave` or `push` make replies fail, arrive
 * late or not be announced. Time moves only through the game object, so the waits between taps are
 * part of each test: they decide whether a reply has landed or an interval has passed. The tests
 * cover paging, sending, blocking, gifts, dog loans and the wording of times.
 */
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { DogAccessoryShopView } from '#dogs/accessories/draw/DogAccessoryShopView';
import { DogAccessoryUpgradeView } from '#dogs/accessories/upgrade/DogAccessoryUpgradeView';
import { PetAdultInfoView } from '#dogs/cards/adult/PetAdultInfoView';
import { PetTypeListView } from '#dogs/cards/kindList/PetTypeListView';
import { sendReqPetForMate } from '#dogs/lending/requests';
import { PetLevelView } from '#dogs/levels/PetLevelView';
import { Button, type Label, type Node, type RichText } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { PetID } from '#player/records/enums';
import { getChildEx } from '#scene/lookup';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { adoptPet } from '#server/home/pets/pets';
import type { PlayerState } from '#server/State';
import { conversationOf } from '#server/social/chats/conversations';
import { DAY } from '#server/time/days';
import { shown } from '#testing/entryOn';
import { giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { SocialChatView } from '../hub/SocialChatView';
import { worldCells } from '../hub/testing';
import { AcceptType, SocialMessageType as Type } from '../model/enums';
import { getPlayerInfo, MODE_CHAT_DIALOG, MODE_SIMPLE } from '../profile';
import { getFormatCountDown } from './cells/reward';
import { SocialChatDialog } from './SocialChatDialog';
import { chatCells, chatDialog } from './testing';
import { timeLabels } from './timeLabels';

/**
 * Gives undefined where the cell has no such child, so a cell that is not a text shows up as
 * undefined in `lines`.
 */
const textIn = (node: Node, name: string) => getChildEx<Label>(node, name)?.text;
const lines = () => chatCells().map((cell) => textIn(cell, 'labContent'));
const lastButton = (name: string) => getChildEx<Button>(chatCells().at(-1)!, name)!;
const tipsOf = (recorded: unknown[][]) => recorded.map(([, body]) => (body as { text: string }).text);

/**
 * Sends as another player to the player under test, one request for each text, so the order of the
 * arguments is the order of the messages.
 */
function say(game: TestGame, from: string, ...texts: string[]): void {
  for (const content of texts)
    game.as(from).request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.TEXT, content });
}

/**
 * The second that passes lets the profile arrive and the dialog open before it is looked up.
 */
function open(game: TestGame, player_id = 'bob', mode = MODE_CHAT_DIALOG) {
  game.as(player_id);
  getPlayerInfo(player_id, true, '', mode);
  game.advance(1000);
  return chatDialog();
}

async function chatWithBob(state?: Partial<PlayerState>) {
  const game = await testGame(state);
  return { game, bob: game.as('bob'), view: open(game) };
}

/**
 * Replaces whatever fault was set before. Without a command nothing matches, so `refuse(game)`
 * restores normal replies.
 */
function refuse(game: TestGame, refused?: string): void {
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === refused ? { kind: 'refuse' } : undefined);
}

it('leads from an avatar to the card, and from there to a chat in both directions', async () => {
  const game = await testGame();
  const bob = game.as('bob');
  // The card lists the dearer dog first although it was given last, and the two prices add up to
  // 40,000, shown as 4W.
  giveDogs(bob, { type: '1001', evaluate: 6, price: 10_000 }, { type: '1003', evaluate: 6, price: 30_000 });
  bob.request('msg/send_world_msg', { msg_type: Type.TEXT, msg_meta: { text: 'hello' } });
  game.advance(600);
  tap(controlBar().btn_chat);
  game.until(() => !!findView(SocialChatView) && worldCells().length > 0);
  game.advance(600);
  tap(getChildEx(worldCells()[0]!, 'head')!);
  game.advance(1000);

  const view = chatDialog();
  expect(view.petList.array).toMatchObject([{ type: '1003' }, { type: '1001' }]);
  expect([view.labName.text, textIn(view.boxCollection, 'count'), view.text01Num.text]).toEqual([
    'bob',
    '2/10',
    '4W',
  ]);
  tap(view.private_chat);
  game.advance(600);
  expect(view.nothing.visible).toBe(true);
  // The input is 93 characters long, three for the tag and 90 after it; the sent message keeps 81
  // of them, the tag and 78 more. The tag must come through as plain characters.
  view.input_content.text = `<b>${'汪'.repeat(90)}`;
  tap(view.btn_chat);
  game.advance(300);
  say(game, 'bob', 'woof');
  // Eve's message must not appear in the dialog with Bob, and her read mark must stay at 0 while
  // Bob's covers both messages of his conversation.
  say(game, 'eve', 'elsewhere');
  game.advance(300);
  expect([lines(), view.input_content.text]).toEqual([[`<b>${'汪'.repeat(78)}`, 'woof'], '']);
  expect(game.player.read_marks).toEqual({ bob: 2, eve: 0 });
});

it('opens no card in the next scene for a profile that arrives late', async () => {
  const game = await testGame();
  game.as('bob');
  // The reply takes a second, so the scene changes before it lands. The two seconds afterwards
  // make sure it has arrived, so a missing dialog means that it was dropped and not that it is
  // still on its way.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'profile_basic_info' ? { kind: 'delayReply', ms: 1000 } : undefined;
  getPlayerInfo('bob', true);
  enterHome(game);
  game.advance(2000);
  expect(findView(SocialChatDialog)).toBeNull();
});

it('keeps the typed text through a refusal, the interval and an emotion', async () => {
  const game = await testGame();
  adoptPet(game.player, PetID.DEFAULT_DOG, 'Mochi');
  notify('REQ_GET_PET');
  const view = open(game);
  const tips = intercept('SHOW_TIPS');
  view.input_content.text = 'draft';
  // The first attempt is refused by the server. The refusal is lifted before the second tap, so
  // the second tip can only come from the interval between messages, which still has a second to
  // run after 1.1 seconds.
  refuse(game, 'send_chat_msg');
  tap(view.btn_chat);
  game.advance(1100);
  refuse(game);
  tap(view.btn_chat);
  expect(tipsOf(tips)).toEqual([expect.any(String), '说得太快啦，1秒后再发吧']);

  tap(view.btn_biaoqingbao);
  game.advance(1000);
  // The emotion is sent on its own: it closes the list and leaves the draft in the input.
  tap(view.list_emotion.getCell(0)!);
  game.advance(300);
  expect(chatCells().map((cell) => !!getChildEx(cell, 'emotion_img'))).toEqual([true]);
  expect([view.input_content.text, view.box_emotion.visible]).toEqual(['draft', false]);
});

it('pages older messages in without moving, also after a failure, and starts afresh for another player', async () => {
  const game = await testGame();
  const sent = Array.from({ length: 25 }, (_, i) => `${i + 1}`);
  const bob = game.as('bob');
  const { push } = game.server!;
  // With pushes silenced, the client does not hear of the 25 messages and has to fetch them page
  // by page.
  game.server!.push = () => {};
  say(game, bob.player.user_id, ...sent);
  game.server!.push = push;
  const view = open(game);
  const panel = view.panel_message;
  const scrollToTop = () => {
    panel.slideTo(0, 100);
    game.advance(500);
  };
  // A page holds ten messages, so the dialog opens on 16 to 25, scrolled to the end.
  expect([lines(), panel.scrollValue]).toEqual([sent.slice(15), panel.scrollMax]);
  // The first trip to the top fails and must add nothing; the second has to ask for the same page
  // again.
  refuse(game, 'get_chat_msg');
  scrollToTop();
  refuse(game);
  scrollToTop();
  // Ten older messages now stand above number 16, which has moved to index 10. The scroll position
  // equals its y, so the reader still sees the same message at the top.
  expect([lines(), panel.scrollValue]).toEqual([sent.slice(5), chatCells()[10]!.parent!.y]);
  scrollToTop();
  // The last page has only five messages, and the note about nothing older stands on the first
  // cell.
  expect([lines(), textIn(chatCells()[0]!.parent!, 'no_msg')]).toEqual([sent, '没有更早的消息了']);

  say(game, 'eve', 'hi');
  // The same dialog now serves Eve, so none of Bob's messages may be left over.
  open(game, 'eve');
  expect([view.labName.text, lines()]).toEqual(['eve', ['hi']]);
});

it('requests a first page again after a failure, and shows a share’s title as text', async () => {
  const game = await testGame();
  const { push } = game.server!;
  game.server!.push = () => {};
  // The title mixes an image tag with an emotion code. Only the code may turn into an image, and
  // the picture of the share must not be loaded from the given address.
  const msg_meta = { title: '<img src="//evil/a.png">[a001-001]', url: '//evil/a.png' };
  game.as('bob').request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.SHARE, msg_meta });
  game.server!.push = push;
  refuse(game, 'get_chat_msg');
  open(game);
  refuse(game);
  // Leaves time for the dialog to repeat the failed request by itself; nothing is tapped here.
  game.advance(3000);
  const [cell] = chatCells();
  // `toMatchObject` compares array lengths too, so the emotion is the title's only child.
  expect([getChildEx<RichText>(cell!, 'html_div')!.children, getChildEx(cell!, 'img_pohoto')]).toMatchObject([
    [{ skin: 'game/emotion/a001_001.png' }],
    { skin: 'game/home_share/00005.png' },
  ]);
});

it('loads the history of a short conversation after a failure, although a new message is there', async () => {
  const game = await testGame();
  const { push } = game.server!;
  // The old message is stored unannounced and the new one is pushed, so the client knows of one
  // message before it has loaded any history. That one message must not pass for a loaded first
  // page.
  game.server!.push = () => {};
  say(game, 'bob', 'old');
  game.server!.push = push;
  say(game, 'bob', 'new');
  game.advance(100);
  refuse(game, 'get_chat_msg');
  open(game);
  refuse(game);
  expect(lines()).toEqual(['new']);
  game.advance(3000);
  expect(lines()).toEqual(['old', 'new']);
});

it('follows, blocks after a confirmation, and reports each player once in ten seconds', async () => {
  const { game, bob, view } = await chatWithBob();
  // Opens the menu anew for each choice. The three seconds afterwards also count towards the
  // ten-second limit on reports.
  const choose = (button: Button) => {
    tap(view.btn_point);
    game.advance(300);
    tap(button);
    game.advance(3000);
  };
  const confirm = (key: string) => {
    const question = getRunningScene()!.getChildByName<MessageBoxUI>(key)!;
    // A message box holds several forms, so the visible one that has a confirm button is picked.
    const form = question.children.find((form) => form.visible && getChildEx(form, 'btnConfirm'))!;
    tap(getChildEx(form, 'btnConfirm')!);
    game.advance(600);
  };
  const report = () => {
    choose(view.btn_accept3);
    confirm('report question');
  };
  tap(view.btn_guanzhu);
  game.advance(300);
  expect([game.player.follows, view.btn_guanzhu.visible]).toEqual([['bob'], false]);
  choose(view.btn_accept1);
  expect([game.player.follows, view.btn_guanzhu.visible]).toEqual([[], true]);

  // Blocking takes effect only after the question is confirmed, while the same button lifts the
  // block at once.
  choose(view.btn_accept2);
  expect(game.player.blocked).toEqual([]);
  confirm('block player');
  expect([game.player.blocked, view.pingbi.visible]).toEqual([['bob'], true]);
  choose(view.btn_accept2);
  expect([game.player.blocked, view.pingbi.visible]).toEqual([[], false]);

  choose(view.btn_accept3);
  expect(bob.player.reports).toEqual([]);
  confirm('report question');
  const [first] = bob.player.reports;
  // Calling `destroy` also proves that the node is there, since a null would throw. The second
  // report leaves one as well, although it is not counted.
  getRunningScene()!.getChildByName('report player')!.destroy();
  // This report is confirmed 3.9 seconds after the first: 600 ms after that tap, then 300 and 3000
  // in `choose`. It falls within the ten seconds, so Bob still has one report, while Eve, as
  // another player, gets hers.
  report();
  getRunningScene()!.getChildByName('report player')!.destroy();
  open(game, 'eve', MODE_SIMPLE);
  report();
  expect([bob.player.reports, game.as('eve').player.reports.length]).toEqual([[first], 1]);
});

it('gives a fragment, takes it back, and claims a claw once', async () => {
  const { game, bob, view } = await chatWithBob({ star: 60, bag: { [T.PUZZLE_FRAG_1]: 1 } });
  const tips = intercept('SHOW_TIPS');
  const status = () => textIn(chatCells().at(-1)!, 'no_time');
  const press = (node: Node) => {
    tap(node);
    game.advance(600);
  };
  press(view.btnMore);
  press(view.puzzleText);
  // The only fragment goes with the first press, so the second gives a tip and adds no message.
  press(view.fragList.getCell(0)!);
  press(view.fragList.getCell(0)!);
  expect([chatCells().length, tipsOf(tips)]).toEqual([1, ['你还没有这块碎片']]);
  // Taking the gift back returns the fragment, so the count is 1 again.
  press(lastButton('dautBtn'));
  expect([status(), textIn(view.fragList.getCell(0)!, 'zhua_num')]).toEqual(['已撤回', 'x1']);

  press(view.btn_goods);
  bob.player.bag[T.CAT_CLAW] = 1;
  bob.request('lucky_bag/give', { player_id: game.userId, item_id: T.CAT_CLAW });
  game.advance(300);
  press(lastButton('dautBtn'));
  // The gift is already claimed. A refused second claim must change neither its status nor the
  // number of claws.
  refuse(game, 'get_msg_reward');
  press(lastButton('dautBtn'));
  expect([status(), textIn(view.list_goods.getCell(0)!, 'zhua_num')]).toEqual(['已领取', 'x1']);
  press(view.list_goods.getCell(0)!);
  // Three messages by now: the fragment, Bob's claw, and the claw passed on to him, which leaves
  // none.
  expect([chatCells().length, textIn(view.list_goods.getCell(0)!, 'zhua_num')]).toEqual([3, 'x0']);
});

it('shows a dog to the other player', async () => {
  const { game, bob, view } = await chatWithBob({ star: 60 });
  giveDogs(game, { type: '1003', evaluate: 5 });
  game.advance(500);
  tap(view.btnMore);
  tap(view.dogText);
  tap(getChildEx(game.opened(PetTypeListView).myPetList.getCell(0)!, 'btnSend')!);
  game.advance(600);
  // Checks both ends: the caption in the sender's own chat and the dog in the push that Bob
  // receives.
  expect([textIn(chatCells()[0]!, 'petText'), bob.pushes('profile/new_chat_msg')]).toMatchObject([
    '快看我的狗狗！',
    [{ msg_meta: { pet_info: { type: '1003' } } }],
  ]);
});

it('opens what a dog’s card leads to above the card, although that lies above the chat', async () => {
  const { game, view } = await chatWithBob({ star: 200, diamond_cnt: 1000 });
  giveDogs(game, { type: '1003', evaluate: 8 });
  game.advance(500);
  tap(view.btnMore);
  tap(view.dogText);
  tap(getChildEx(game.opened(PetTypeListView).myPetList.getCell(0)!, 'btnSend')!);
  game.advance(600);
  tap(lastButton('gotoBreedBtn'));
  game.advance(1000);
  const card = findView(PetAdultInfoView)!;
  // Opens a view from a control of the card, checks that it lies above the card and closes it
  // again, so that the next control can be tapped.
  const openFrom = (control: Node, find: () => BaseUIView | null) => {
    tap(control);
    game.advance(500);
    // Some controls ask first. The question is confirmed if there is one.
    const question = getRunningScene()!.views.find((one) => one instanceof MessageBoxUI);
    if (question) tap(shown(Button, question).find(({ childName }) => childName === 'btnConfirm')!);
    game.until(() => find()?.isOpen === true);
    expect(find()!.zOrder).toBeGreaterThan(card.zOrder);
    find()!.closeView();
    game.advance(1000);
  };
  openFrom(card.btnPetLevel, () => findView(PetLevelView));
  openFrom(card.listAcc.getCell(0)!, () => findView(DogAccessoryShopView));

  // The week's free tickets.
  game.opened(CommonGetAwardView).closeView();
  game.advance(1000);
  // What the machine brings comes after an animation, so it follows no tap.
  tap(card.listAcc.getCell(0)!);
  const machine = game.opened(DogAccessoryShopView);
  // Fixes the draw to the first prize, so that the outcome is the same in each run.
  vi.spyOn(game.server!.random, 'weighted').mockImplementation((prizes) => prizes[0]);
  tap(machine.buyBtn1);
  expect(game.opened(DogAccessoryUpgradeView).zOrder).toBeGreaterThan(machine.zOrder);
});

it('lets only the owner answer a request for a dog, once, and pays them for agreeing', async () => {
  const { game, bob } = await chatWithBob({ star: 60 });
  // The first dog may be lent, the second may not.
  const [dog, kept] = giveDogs(
    game,
    { type: '1001', evaluate: 5, accept_mate: 1 },
    { type: '1003', evaluate: 5, accept_mate: 0 },
  );
  // Without an argument this asks for the first dog.
  const ask = ({ type, index } = dog!) =>
    bob.request('breed_pet/req_mate', { player_id: game.userId, type, index });
  const refused = { reason: expect.any(String) };
  const answer = (button: string) => {
    game.advance(300);
    chatDialog().panel_message.slideTo(Number.POSITIVE_INFINITY);
    tap(lastButton(button));
    game.advance(600);
  };
  // The second dog is refused because its owner does not lend it, and the repeated request for the
  // first because one is still waiting for an answer.
  expect([ask(kept), ask(), ask()]).toMatchObject([refused, {}, refused]);
  // Bob tries to agree to his own request, which only the owner may answer.
  expect(
    bob.request('breed_pet/auth_mate', { player_id: game.userId, msg_index: 1, agree: 1 }),
  ).toMatchObject(refused);
  answer('reqRefuseBtn');
  // The request has been turned down, so a later agreement to the same message is refused and
  // lends nothing.
  expect(game.ask('breed_pet/auth_mate', { player_id: 'bob', msg_index: 1, agree: 1 })).toMatchObject(
    refused,
  );
  expect([bob.player.dog_loans, getChildEx<Button>(chatCells()[0]!, 'reqAgreeBtn')!.gray]).toEqual([
    [],
    true,
  ]);

  // After a refusal Bob may ask again. Once the loan is granted, a further request for the same
  // dog is refused.
  ask();
  const awards = intercept('COMMON_GET_AWARD');
  answer('reqAgreeBtn');
  expect([bob.player.dog_loans, awards, ask()]).toMatchObject([
    [{ ownerId: game.userId, type: '1001' }],
    [['COMMON_GET_AWARD', { data: [{ type: T.DOG_FOOD }] }]],
    refused,
  ]);
});

it('sends a message and a gift once while the reply is on its way', async () => {
  const { game, bob, view } = await chatWithBob({ star: 60, bag: { [T.PUZZLE_FRAG_1]: 3 } });
  const typed = (text: string) => {
    view.input_content.text = text;
    view.input_content.event('enter');
    game.advance(2100);
  };
  // The reply takes 2500 ms and `typed` waits 2100, so the second attempt comes 400 ms before the
  // first is answered and must send nothing.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'send_chat_msg' ? { kind: 'delayReply', ms: 2500 } : undefined;
  typed('hello');
  typed('hello');
  expect(bob.pushes('profile/new_chat_msg')).toHaveLength(1);
  // The input is emptied when the reply arrives, not when the message is sent.
  game.until(() => view.input_content.text === '');
  game.server!.misbehave = () => undefined;
  typed('again');
  expect(bob.pushes('profile/new_chat_msg')).toHaveLength(2);

  for (const button of [view.btnMore, view.puzzleText]) {
    tap(button);
    game.advance(600);
  }
  // The taps are 600 ms apart and the reply takes 1500, so the second tap falls into the wait. One
  // gift out of three fragments leaves 2.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  for (const button of [view.fragList.getCell(0)!, view.fragList.getCell(0)!]) {
    tap(button);
    game.advance(600);
  }
  expect(game.player.bag[T.PUZZLE_FRAG_1]).toBe(2);
});

it('pays for lending dogs five times a day', async () => {
  const { game, bob } = await chatWithBob({ star: 60, dogfood_cnt: 0 });
  const dogs = giveDogs(
    game,
    ...Array.from({ length: 6 }, (_, i) => ({ type: String(1001 + i), evaluate: 5 })),
  );
  for (const { type, index } of dogs) {
    bob.request('breed_pet/req_mate', { player_id: game.userId, type, index });
    // Each request adds a message, so the index to answer is read from the end of the conversation
    // instead of being counted here.
    const { index: msg_index } = conversationOf(game.player, bob.player).at(-1)!;
    game.ask('breed_pet/auth_mate', { player_id: 'bob', msg_index, agree: 1 });
  }
  // All six loans go through but only five are paid: 100 food is 20 for each of the five.
  expect({ loans: bob.player.dog_loans.length, food: game.player.dogfood_cnt }).toEqual({
    loans: 6,
    food: 100,
  });
});

it('a neighbour lends a dog until the loan runs out, also to a player who accepts no messages', async () => {
  const game = await testGame({ star: 60, accept_type: AcceptType.NOBODY }, { neighbours: true });
  const owner = game.server!.state.player('neighbour40')!;
  // Needs a dog that is open to lending and has a rating other than 0.
  const breedInfo = owner.dogs.find(({ accept_mate, evaluate }) => accept_mate && evaluate)!;
  sendReqPetForMate({ ownerId: owner.user_id, breedInfo });
  game.advance(3000);
  getPlayerInfo(owner.user_id, true, '', MODE_CHAT_DIALOG);
  game.advance(1000);
  const sent = intercept('SHOW_PET_MATING_VIEW', 'SHOW_TIPS');
  // The same button is tapped twice: during the loan it opens the mating view, and two days later
  // it only gives the tip that the loan has run out.
  tap(lastButton('gotoBreedBtn'));
  game.skip(2 * DAY);
  game.ask('lucky_bag/get_info', {});
  game.advance(300);
  tap(lastButton('gotoBreedBtn'));
  expect(sent).toMatchObject([
    ['SHOW_PET_MATING_VIEW', { ownerId: owner.user_id }],
    ['SHOW_TIPS', { key: 'overtime auth' }],
  ]);
});

it('words ages and expiries', async () => {
  await testGame();
  // Ages in seconds, oldest first. They are rounded up, so 3601 reads as 2 hours and 3599 as 60
  // minutes; the last two get no label.
  const ages = [8 * 86_400, 86_399, 3601, 3599, 110, 100, 5];
  expect(timeLabels(ages.map((age) => Now() / 1000 - age))).toEqual([
    '一周以前',
    '24小时前',
    '2小时前',
    '60分钟前',
    '2分钟前',
    '',
    '',
  ]);
  // Expiries round down, unlike the ages above: 3599 seconds leave 59 minutes here. At exactly 0
  // the gift has expired.
  expect([3600, 3599, 59, 0].map(getFormatCountDown)).toEqual([
    '1小时后过期',
    '59分钟后过期',
    '不到1分钟后过期',
    '已过期',
  ]);
});
