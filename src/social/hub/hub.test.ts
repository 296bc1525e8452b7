/*
 * Plays through the hub with a test game and its server, where other players post messages, taps
 * reach real nodes and time passes only by advancing it. Most tests open the hub with the chat
 * button through hubOf, which can first prepare messages or families that the hub should find. The
 * other two let a notification open it. Several results depend on how far a list has loaded or a
 * queue has played, so the length of a wait is part of what is tested.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { PetAdultInfoView } from '#dogs/cards/adult/PetAdultInfoView';
import type { Button, Image, Label, Node } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { GamePerformace } from '#platform/GamePerformace';
import { type HomePet, PetStatus } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { postWorldMessage } from '#server/social/world/channel';
import { giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { MessageView } from '../mail/MessageView';
import { AcceptType, SocialMessageType as Type } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { SocialChatView } from './SocialChatView';
import { setSelectConcernCallback } from './selectPlayer';
import { worldCells } from './testing';

/**
 * Builds new records on each call, because one test changes the status of its pet.
 */
const pets = () => ({
  1001: { petId: '1001', petName: 'Mochi', petStatus: PetStatus.INHOME, level: 4 } as HomePet,
});
/**
 * Gives undefined if the child is missing, so a wrong cell fails the comparison instead of
 * throwing.
 */
const textIn = (node: Node, name: string) => getChildEx<Label>(node, name)?.text;
const lines = () => worldCells().map((cell) => textIn(cell, 'lab_msg'));
/**
 * Includes both ends: 23 to 30 gives eight strings.
 */
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => `${from + i}`);

/**
 * Posts straight to the server's channel, not through a request from bob.
 */
function say(game: TestGame, ...texts: string[]): void {
  for (const text of texts) postWorldMessage(game.as('bob'), { msg_type: Type.TEXT, msg_meta: { text } });
}

function openHub(game: TestGame): SocialChatView {
  game.advance(600);
  tap(controlBar().btn_chat);
  game.advance(400);
  return findView(SocialChatView)!;
}

/**
 * The preparation runs before the button is tapped, so what it posts is already history or still
 * arriving when the hub opens.
 */
async function hubOf(state: Partial<PlayerState> = {}, before?: (game: TestGame) => void) {
  const game = await testGame(state);
  game.advance(500);
  before?.(game);
  return { game, view: openHub(game) };
}

it('sends what the player types as plain text, and clears only that from the input', async () => {
  const { game, view } = await hubOf();
  const input = view.world_chat_textinput;
  const bob = game.as('bob');
  expect(view.img_nothing.visible).toBe(true);
  // Markup, braces, an emoji and rare characters must come back exactly as typed.
  input.text = '<b>{data.x}</b> 🐶饕餮';
  tap(view.world_chat_send_btn);
  game.advance(6100);
  expect([lines(), input.text, view.img_nothing.visible]).toEqual([['<b>{data.x}</b> 🐶饕餮'], '', false]);

  // The late reply leaves a second in which the player types something newer. Clearing the input
  // on the reply must spare that text.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'send_world_msg' ? { kind: 'delayReply', ms: 1000 } : undefined;
  // Of these 90 characters 80 arrive. The count of two pushes shows that bob received both
  // messages.
  input.text = '汪'.repeat(90);
  tap(view.world_chat_send_btn);
  input.text = 'newer';
  game.advance(2000);
  expect([lines()[1], input.text, bob.pushes('msg/world_chat_msg').length]).toEqual([
    '汪'.repeat(80),
    'newer',
    2,
  ]);
});

it('loads twelve messages in steps, including one that arrives meanwhile', async () => {
  const { game } = await hubOf({}, (game) => {
    say(game, ...numbers(1, 30));
    // Allows a second for each of the 30 messages and one more, so that none is still waiting when
    // the hub opens.
    game.advance(31_000);
  });
  // The first step shows eight messages. The next brings the history to twelve, 19 to 30, and 31
  // joins at the end, which makes thirteen lines.
  expect(lines()).toEqual(numbers(23, 30));
  say(game, '31');
  game.advance(1500);
  expect(lines()).toEqual(numbers(19, 31));
});

it('lets the tickers play again if it closes while loading', async () => {
  const { game, view } = await hubOf({}, (game) => say(game, ...numbers(1, 30)));
  // No wait follows the 30 messages here, so the hub is caught while it is still loading.
  expect(SocialMgr.getInstance().playback.doWorldMsgLoading).toBe(true);
  view.destroy();
  game.advance(100);
  // The flag belongs to the shared SocialMgr and outlives the view, so closing has to reset it or
  // the tickers would stay silent.
  expect(SocialMgr.getInstance().playback.doWorldMsgLoading).toBe(false);
});

it('follows new messages at its end, and offers a jump to a player who has scrolled up', async () => {
  const { game, view } = await hubOf();
  const panel = view.world_chat_panel;
  say(game, ...numbers(1, 14));
  game.advance(15_000);
  // A difference of 0 means that the panel is at its very end.
  expect([lines().length, panel.scrollMax - panel.scrollValue, view.btnNew.visible]).toEqual([14, 0, false]);
  // Cells scrolled out of sight stay in the list but are hidden.
  expect(worldCells()[0]!.visible).toBe(false);

  // Away from the end, the six new messages are held back: the list keeps its 14 lines and its
  // position, and the button appears.
  panel.scrollValue = 0;
  say(game, ...numbers(15, 20));
  game.advance(7000);
  expect([lines().length, panel.scrollValue, view.btnNew.visible]).toEqual([14, 0, true]);
  tap(view.btnNew);
  game.advance(500);
  // The jump adds the six held messages to the 14 and drops the four oldest, which leaves the
  // sixteen from 5 to 20.
  expect([lines(), panel.scrollMax - panel.scrollValue, view.btnNew.visible]).toEqual([
    numbers(5, 20),
    0,
    false,
  ]);
});

it('stays where a finger drags it while messages arrive', async () => {
  const { game, view } = await hubOf();
  const panel = view.world_chat_panel;
  say(game, ...numbers(1, 14));
  game.advance(15_000);
  const [x, y] = [360, 500];
  touch('down', { x, y });
  // Pulls the list down by 100 in five moves without letting go, so the finger is still down when
  // the message arrives.
  for (let i = 1; i <= 5; i++) touch('move', { x, y: y + 20 * i });
  const dragged = panel.scrollMax - panel.scrollValue;
  say(game, '15');
  game.advance(1500);
  // The distance from the end may grow with the new message but must not shrink, which would mean
  // that the list had moved under the finger.
  expect([dragged > 50, panel.scrollMax - panel.scrollValue >= dragged]).toEqual([true, true]);
  // Lifts the finger so that no touch is left over for the next test.
  touch('up', { x, y: y + 100 });
});

it('says that the pet is away, instead of asking its owner to adopt one', async () => {
  const away = pets();
  away[1001].petStatus = PetStatus.OUTHOME;
  const { view } = await hubOf({ pets: away });
  // Has to be in place before the tap, or the tip would be missed.
  const tips = intercept('SHOW_TIPS');
  tap(view.btn_biaoqingbao);
  expect(tips).toMatchObject([['SHOW_TIPS', { text: '宠物出门旅行啦，等它回来再用表情吧' }]]);
});

it('sends a pet’s emotion without touching the input, and pats another player’s pet', async () => {
  const { game, view } = await hubOf({ pets: pets() });
  // The emotion is sent on its own, so this draft must still be there afterwards.
  view.world_chat_textinput.text = 'draft';
  tap(view.btn_biaoqingbao);
  game.advance(400);
  tap(view.list_emotion.getCell(1)!);
  game
    .as('bob', { pets: pets() })
    .request('msg/send_world_msg', { msg_type: Type.DAUT_PET, msg_meta: { pet_id: '1001' } });
  game.advance(2000);
  // Tells the kinds of cell apart by a child that belongs to just one of them.
  const cellWith = (name: string) => worldCells().find((cell) => getChildEx(cell, name));
  const invitation = cellWith('dautBtn');
  expect([
    cellWith('emotion_img') !== undefined,
    view.boxEmotions.visible,
    view.world_chat_textinput.text,
  ]).toEqual([true, false, 'draft']);

  const button = getChildEx<Button>(invitation!, 'dautBtn')!;
  // The button must be usable before the tap; otherwise its grey state afterwards would prove
  // nothing.
  expect([textIn(invitation!, 'loveNum'), button.gray]).toEqual(['5', false]);
  tap(button);
  game.advance(200);
  expect(button.gray).toBe(true);
});

it('shows a talker’s family after their name, with the picture of its level', async () => {
  await hubOf({}, (game) => {
    // Bob has no family, so his cell must show neither a picture nor a name.
    say(game, 'alone');
    const ann = game.as('ann', { star: 60, coin: 1_000_000 });
    const join_condition = { star: 0, filter: 0 };
    ann.request('family/create_family', {
      name: 'Kennel',
      announcement: '',
      join_condition,
      contact_statement: '',
    });
    // Ann speaks after founding the family, so that her message can carry it.
    postWorldMessage(
      { server: game.server!, player: ann.player },
      { msg_type: Type.TEXT, msg_meta: { text: 'Hi' } },
    );
  });
  const families = worldCells().map((cell) => {
    const [picture, name] = [getChildEx<Image>(cell, 'place')!, getChildEx<Label>(cell, 'lab_place')!];
    // The picture has to end where the name starts or earlier: one at 100 with a width of 30 needs
    // a name at 130 or beyond.
    return { skin: picture.skin, name: name.text, isBefore: picture.x + picture.width <= name.x };
  });
  expect(families).toEqual([
    { skin: '', name: '', isBefore: false },
    { skin: expect.stringContaining('unionLevel/level'), name: 'Kennel', isBefore: true },
  ]);
});

it('opens on the conversations when one is new, and a row opens its chat', async () => {
  // The message is sent before the hub opens, because it decides which tab the hub opens on.
  const { game, view } = await hubOf({}, (game) =>
    game.as('bob', { name: 'Bob' }).request('profile/send_chat_msg', {
      player_id: game.userId,
      msg_type: Type.TEXT,
      content: 'hi [a001-001]',
    }),
  );
  // Looks the cell up on each use, since the list may have been drawn again in between.
  const row = () => view.list_chat.getCell(0)!;
  // The badge counts one conversation, and the emotion code turns the whole message into the
  // sticker text.
  expect([view.box_chat.visible, view.labChatNew.text, textIn(row(), 'name'), textIn(row(), 'msg')]).toEqual([
    true,
    '1',
    'Bob',
    '[表情]',
  ]);
  const dialogs = intercept('SHOW_CHAT_DIALOG');
  tap(row());
  game.advance(200);
  expect(dialogs).toMatchObject([['SHOW_CHAT_DIALOG', { player: { id: 'bob' }, mode: 1 }]]);
  // Opening the dialog marks the first message as read, which also takes the badge away.
  expect([view.chatNew.visible, game.player.read_marks.bob]).toEqual([false, 1]);

  tap(view.btn_bg);
  // The options are ordered by AcceptType, so the enum value serves as the index.
  tap(view.btn_bg2.children[AcceptType.FOLLOWED]!);
  game.advance(200);
  expect(game.player.accept_type).toBe(AcceptType.FOLLOWED);
});

it('shows one tab at a time, and drops a pending selection when it closes', async () => {
  const { game, view } = await hubOf();
  const boxes = [view.box_world_chat, view.box_chat, view.box_following, view.box_union];
  const tabs = [view.btn_world_chat, view.btn_chat, view.btn_following, view.btn_union];
  // Ends on the world tab, which the hub starts on, so every tap is a real change and none is
  // ignored as a tap on the current tab.
  for (const i of [3, 2, 1, 0]) {
    tap(tabs[i]!);
    // Comparing whole lists proves that the chosen tab is on and also that the other three are
    // off.
    expect([boxes.filter(({ visible }) => visible), tabs.filter(({ selected }) => selected)]).toEqual([
      [boxes[i]],
      [tabs[i]],
    ]);
  }
  const ends: string[] = [];
  // Closing the hub ends the selection without a player, which must call the second callback and
  // not the first.
  setSelectConcernCallback(
    () => ends.push('selected'),
    () => ends.push('cancelled'),
  );
  tap(view.btnClose);
  game.advance(400);
  expect([view.destroyed, ends]).toEqual([true, ['cancelled']]);
});

it('leads to the profile editor and the account centre, and switches the sound', async () => {
  const { view } = await hubOf();
  const sent = intercept('QUERY_AVATAR_LIST', 'SHOW_USER_CENTER_VIEW');
  // The tap on btn_music sends neither notification; its effect shows in the settings below, where
  // the other switch must keep its value.
  for (const button of [view.btnbianji, view.btnUserCenter, view.btn_music]) tap(button);
  expect(sent.map(([name]) => name)).toEqual(['QUERY_AVATAR_LIST', 'SHOW_USER_CENTER_VIEW']);
  expect(GamePerformace.PERFORMACE_SETTING).toMatchObject({
    sound_music_switch: false,
    sound_effect_switch: true,
  });
  // The settings are shared and outlast the test, so they are put back.
  GamePerformace.setSoundSwitch(true, true);
});

it('opens on a request for an item, in the reader’s language', async () => {
  const game = await testGame();
  // Carries only the kind and the item's id. The sentence, with its number 3, is made where it is
  // read.
  notify('ASK_CHATS_FOR_ITEM', { kind: 'puzzle_fragment', item_id: T.PUZZLE_FRAG_3 });
  game.advance(2000);
  expect(lines()).toEqual(['拼图还差3号碎片，谁能送我一块？']);
});

it('opens on a dog that is shown off from its card, and posts a share and a pet', async () => {
  const game = await testGame({ star: 60, pets: pets() });
  // The name contains markup and a brace, which the message must show as plain characters.
  const [breedInfo] = giveDogs(game, { type: '1001', evaluate: 5, name: '<b>{data.x}' });
  game.advance(1000);
  notify('SHOW_ADULT_PET_INFO', { ownerId: game.userId, breedInfo: breedInfo! });
  tap(game.opened(PetAdultInfoView).btnShare);
  game.advance(6100);
  notify('SHARE_TO_WORLD', { title: 'Help!', url: ResManager.getShareDir('main_share/00007.png') });
  game.advance(6100);
  notify('PET_SHARE_TO_WORLD_CHAT', { petId: '1001' });
  game.advance(2000);
  // The cells stand in the order of posting, so the dog, the share and the pet can be picked by
  // position.
  const [dog, share, pet] = worldCells();
  expect([textIn(dog!, 'petText'), getChildEx(share!, 'img_pohoto'), textIn(pet!, 'petName')]).toMatchObject([
    expect.stringContaining('<b>{data.x}'),
    { skin: 'game/main_share/00007.png' },
    'Mochi',
  ]);
});

it('tells the owner of a pat, and leads to the mailbox, where its paw is claimed', async () => {
  const { game, view } = await hubOf({ pets: pets() });
  game.as('bob').request('pet_event/touch_head', { player_id: game.userId, pet_id: '1001' });
  tap(view.btn_following);
  game.advance(500);
  expect(textIn(view.list_following.getCell(0)!, 'labelMsg')).toBe('摸了摸你的宠物，留下一个爪印');
  tap(view.btnMailbox);
  // Opening this tab is enough: the paw is in the bag without a further tap.
  tap(game.opened(MessageView).rightTab);
  game.advance(500);
  expect(game.player.bag[T.DOG_CLAW]).toBe(1);
});
