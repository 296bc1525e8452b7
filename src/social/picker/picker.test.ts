/*
 * Plays the picker in a test game with a second player who receives the gifts, and checks the
 * tips, the chat, the bag and the presents afterwards. One helper taps the button of the first row
 * and then advances the clock, so the wait passed to it decides whether the next tap falls into
 * the mediator's pause of 2000 ms.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { PreOrder } from '#market/notifications';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { intercept } from '#testing/notifications';
import { payOrder } from '#testing/payments';
import { testCustomer } from '#testing/testCustomer';
import type { TestGame } from '#testing/testGame';
import { chatCells, chatDialog } from '../chat/testing';
import { AttentionView } from './AttentionView';

/**
 * The default wait outlasts the pause by 100 ms, so the next call is accepted.
 */
function give(game: TestGame, wait = 2100): void {
  tap(findView(AttentionView)!.recipients.getCell(0)!.getChildByName('btnDoTask')!);
  game.advance(wait);
}

it('gives a claw from the lucky bag, and opens the chat only if it arrived', async () => {
  const game = await testCustomer({
    bag: { [T.CAT_CLAW]: 9, [T.DOG_CLAW]: 9, [T.PIG_CLAW]: 9 },
    follows: ['bob'],
  });
  const bob = game.as('bob');
  tap(controlBar().box_fu);
  game.advance(1000);
  tap(getChildEx(getRunningScene()!, 'btnGive01')!);
  const view = game.opened(AttentionView);
  tap(view.unionTab);
  expect([view.box_nothing.visible, view.palce.text]).toEqual([true, '小区里还没有其他成员']);
  tap(view.followTab);

  const tips = intercept('SHOW_TIPS');
  bob.player.accept_type = 2;
  // This gift is turned down with a tip. The next tap comes 1000 ms later, within the pause, and
  // is dropped silently as it is for a claw. So there is one tip, no chat, and still a count of 3.
  give(game, 1000);
  bob.player.accept_type = 0;
  give(game, 1100);
  expect([tips.length, chatDialog(), view.recipients.array]).toMatchObject([1, null, [{ left_num: 3 }]]);
  // 1000 + 1100 = 2100 ms after the first tap, so the pause is over and the count falls from 3 to
  // 2.
  give(game);
  expect([chatDialog().talk_to.id, chatCells().length, view.recipients.array]).toMatchObject([
    'bob',
    1,
    [{ left_num: 2 }],
  ]);
});

it('gives a fragment while the player has one', async () => {
  const game = await testCustomer({ bag: { [T.PUZZLE_FRAG_1]: 1 } });
  game.as('bob');
  notify('SHOW_ATTENTION_VIEW', { item: T.PUZZLE_FRAG_1, type: 'give', is_bag: true });
  game.opened(AttentionView);
  const tips = intercept('SHOW_TIPS');
  give(game);
  tap(chatDialog().btnClose);
  game.advance(500);
  // The only fragment is gone, so this tap brings the first tip. It starts the pause all the same,
  // and the tap 100 ms later brings the second.
  give(game, 100);
  give(game);
  expect(tips).toMatchObject([
    ['SHOW_TIPS', { key: 'Attention_give_common_item' }],
    ['SHOW_TIPS', { text: '操作太频繁' }],
  ]);
});

it('gives nothing more on a second tap while the reply to the first is late', async () => {
  const game = await testCustomer({ bag: { [T.PUZZLE_FRAG_1]: 3 } });
  game.as('bob');
  notify('SHOW_ATTENTION_VIEW', { item: T.PUZZLE_FRAG_1, type: 'give', is_bag: true });
  game.opened(AttentionView);
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 2500 });
  // 2050 ms is past the pause but before the reply at 2500 ms, so the pause isn't what stops the
  // second tap. The bag must go from 3 to 2, not to 1.
  give(game, 2050);
  give(game, 9000);
  expect(game.player.bag[T.PUZZLE_FRAG_1]).toBe(2);
});

it('buys a week card for the chosen player, and closes when it is paid', async () => {
  const game = await testCustomer();
  const bob = game.as('bob');
  notify('CHOOSE_WEEK_CARD_RECIPIENT', 'cat');
  game.opened(AttentionView);
  give(game, 0);
  payOrder(game);
  game.advance(500);
  expect(findView(AttentionView)).toBeNull();
  // Closing the picker isn't enough: the recipient must be able to collect the present.
  expect(bob.request('present/get_present', { present_id: 1 })).toHaveProperty('reward_list');
});

it('spends diamonds on one week card, however often the row is tapped', async () => {
  const game = await testCustomer({ diamond_cnt: 5000 });
  const bob = game.as('bob');
  // Collects the purchase questions, so that the test can confirm them itself later.
  const questions = intercept('PRE_CREATE_ORDER');
  notify('CHOOSE_WEEK_CARD_RECIPIENT', 'cat');
  game.opened(AttentionView);
  give(game, 0);
  give(game, 0);
  // The server's answers are slow, so each arrives after the purchase before it has ended.
  for (const [, order] of questions) {
    (order as PreOrder).success();
    game.advance(100);
  }
  // The loop has confirmed each question that came up, so a second question could have led to a
  // second present.
  expect(bob.player.presents).toHaveLength(1);
});

it('opens the card of a tapped friend above the list', async () => {
  const game = await testCustomer({ follows: ['bob'] });
  game.as('bob');
  // A week card puts the picker on its higher layer, which the profile card has to rise above.
  notify('CHOOSE_WEEK_CARD_RECIPIENT', 'cat');
  const view = game.opened(AttentionView);
  tap(view.followTab);
  game.advance(500);
  tap(view.recipients.getCell(0)!.getChildByName('box_head')!);
  game.advance(2000);
  expect(chatDialog().zOrder).toBeGreaterThan(view.zOrder);
});
