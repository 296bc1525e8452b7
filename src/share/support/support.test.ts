/*
 * Plays through customer service as a player would: from the FAQ to a question, its answer and the
 * badge, then the inbox, and finally reports between players. The tests tap, type and drag on real
 * views against a simulated game, and use `advance` or `skip` to let time pass before they look at
 * the result. `openCentre` and `openQuestions` do the navigation that several tests share.
 */
import { expect, test } from 'vitest';
import { UserCenterView } from '#account/userCenter/UserCenterView';
import { notify } from '#core/GameFacade';
import { drag, tap, type } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { DAY, MINUTE } from '#server/time/days';
import { socialHub } from '#social/hub/testing';
import { SocialMgr } from '#social/SocialMgr';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { CustomerServiceView } from './chat/CustomerServiceView';
import { ServiceView } from './faq/ServiceView';
import { KefuView } from './questions/KefuView';
import type { QuestionBox } from './questions/questionBox';

function openCentre(game: TestGame): UserCenterView {
  SocialMgr.getInstance().openWorldChat();
  game.advance(1000);
  tap(socialHub().view.btnUserCenter);
  game.advance(500);
  return findView(UserCenterView)!;
}

function openQuestions(game: TestGame): KefuView {
  // Asks for the badge's state before the page is opened, as the page hides the badge when it
  // begins.
  notify('KEFU_REDPOINT');
  game.advance(100);
  notify('SHOW_KEFU_VIEW');
  game.advance(500);
  return findView(KefuView)!;
}

/**
 * The newest question, since `KefuView` draws them in descending order of time.
 */
const firstBox = (view: KefuView) => view.panel_message.children[0] as QuestionBox;

test('the end of the FAQ leads to customer service, whose answer brings a badge', async () => {
  const game = await testGame();
  tap(openCentre(game).btnFaq);
  game.advance(1500);
  const faq = findView(ServiceView)!;
  expect(faq.btnCustomerservice.visible).toBe(false);
  drag(faq.listAfq, 0, -600);
  // Leaves time for the scrolling to settle and for the FAQ's check, which runs every 500 ms, to
  // notice the end.
  game.advance(3000);
  tap(faq.btnCustomerservice);
  game.advance(500);

  const view = findView(KefuView)!;
  type(view.input_question, 'Where is my dog?');
  tap(view.btn_chat);
  game.advance(500);
  // The placeholder shown until an answer exists. The test compares against it later, so it
  // doesn't depend on the wording of either text.
  const waiting = firstBox(view).getChildByName('answer_text').text;
  expect([firstBox(view).getChildByName('question_text').text, view.input_question.text]).toEqual([
    'Where is my dog?',
    '',
  ]);
  tap(view.btn_close);
  game.advance(500);
  tap(faq.btnAccept);
  game.advance(500);
  expect([findView(ServiceView), findView(UserCenterView)]).toEqual([null, null]);

  // Long enough for the simulated customer service to have answered.
  game.skip(3 * MINUTE);
  openCentre(game);
  expect(socialHub().view.imgKefuRed.visible).toBe(true);
  const answered = firstBox(openQuestions(game));
  expect(answered.getChildByName('answer_text').text).not.toBe(waiting);
  // The question is still marked as new, although opening the page has already cleared the badge
  // in the hub.
  expect([answered.getChildByName('iconNew').visible, socialHub().view.imgKefuRed.visible]).toEqual([
    true,
    false,
  ]);
});

test('an answer that arrives while the page is open is shown at once', async () => {
  const game = await testGame();
  const view = openQuestions(game);
  type(view.input_question, 'Where is my dog?');
  tap(view.btn_chat);
  game.advance(500);
  const answer = () => firstBox(view).getChildByName('answer_text').text;
  const waiting = answer();
  game.skip(3 * MINUTE);
  game.ask('msg/register_world_channel', {});
  game.advance(500);
  expect(answer()).not.toBe(waiting);
});

test('a question that is empty, too long or one too many shows a tip and keeps its text', async () => {
  const game = await testGame();
  const view = openQuestions(game);
  const tips = recordNotifications('SHOW_TIPS');
  // Returns true only if no tip appeared and the question field was emptied, which happens once
  // the server has accepted the question.
  const send = (title: string, ask: string) => {
    // Setting `tips.length` to 0 empties the recorded list in place, so tips of earlier attempts
    // don't count.
    [view.input_title.text, view.input_question.text, tips.length] = [title, ask, 0];
    tap(view.btn_chat);
    // Longer than the send button's throttle of 500 ms; otherwise the next tap would be ignored.
    game.advance(600);
    return tips.length === 0 && view.input_question.text === '';
  };
  // An empty title, an empty question, a title of 21 characters and a question of 201. None may
  // reach the server, so the player's list stays empty.
  const wrong = [send('', 'a'), send('a', ''), send('a'.repeat(21), 'a'), send('a', 'a'.repeat(201))];
  expect([wrong, game.player.questions]).toEqual([[false, false, false, false], []]);
  // A title of exactly 20 characters is allowed. Three questions are accepted and the fourth is
  // refused, so its text `d` stays in the field.
  expect([...'abcd'].map((ask) => send('a'.repeat(20), ask))).toEqual([true, true, true, false]);
  expect(view.input_question.text).toBe('d');
});

test('the inbox fetches the messages that it lacks, and keeps their order and time header', async () => {
  const game = await testGame();
  for (const ask of ['one', 'two']) game.ask('customer_service/ask_question', { title: 't', ask });
  game.advance(100);
  const held = PlayerProxy.getCurPlayerProxy().messages.messageData.customer_service!;
  // Drops the oldest message on the client only, so that the inbox has to fetch it again.
  held.list.shift();
  tap(openCentre(game).btnInbox);
  game.advance(500);
  const cells = [...findView(CustomerServiceView)!.cells.values()];
  expect(
    cells.map((cell) => [cell.getChildByName('lab_word').text, cell.getChildByName('time').visible, cell.y]),
  ).toEqual([
    ['one', true, 0],
    ['two', false, cells[0]!.height],
  ]);
});

test('a player can report another once a day, and never themselves', async () => {
  const game = await testGame();
  const report = (playerId: string, type: string) =>
    game.as('bob').request('profile/report_player', { playerId, type });
  report(game.userId, '1');
  report(game.userId, '2');
  // The second report on the same day and the one against oneself leave no trace, so only type 1
  // is found below.
  report('bob', '1');
  expect([game.player.reports, game.as('bob').player.reports]).toMatchObject([[{ type: '1' }], []]);
  game.skip(DAY);
  report(game.userId, '3');
  expect(game.player.reports).toMatchObject([{ type: '3' }]);
});
