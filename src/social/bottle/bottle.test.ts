/*
 * Plays one exchange of bottles between two players, through the server, the message banner and
 * the writing view, and checks each refusal on the way.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { intercept } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { MessageTipsView } from '../messageTips/MessageTipsView';
import { BottleMsgView } from './BottleMsgView';

it('replies to a bottle from its banner, within the length and the cooldown', async () => {
  const game = await testGame();
  const bob = game.as('bob', { name: 'Bob of the Bay' });
  game.advance(500);
  const refused = { reason: expect.any(String) };
  const throwBottle = (msg: string) => bob.request('msg/send_bottle_msg', { playerId: '', msg });
  // 23 letters are one too many, "ahoy" is accepted, and "again" comes within the cooldown that
  // "ahoy" started.
  expect(['x'.repeat(23), 'ahoy', 'again'].map(throwBottle)).toMatchObject([refused, {}, refused]);
  tap(game.opened(MessageTipsView).msgListBox);
  const view = game.opened(BottleMsgView);
  expect(view.labelText.text).toBe('写给Bob of t...');

  const tips = intercept('SHOW_TIPS');
  const send = (text: string) => {
    findView(BottleMsgView)!.input.typed(text);
    tap(findView(BottleMsgView)!.btnSend);
    game.advance(600);
  };
  send('x'.repeat(23));
  // The refused line started no cooldown and left the view open, so this one can follow at once.
  send('x'.repeat(22));
  expect([findView(BottleMsgView), bob.player.messages.sys]).toMatchObject([
    null,
    [{ type: 'bottle_msg', msg: 'x'.repeat(22) }],
  ]);
  notify('TRIGGER_BOTTLE', { type: 'random', name: '', playerId: '' });
  expect(game.opened(BottleMsgView).btnSend.label).toMatch(/^5\ds$/);
  send('more');
  // One tip for each step: typing 23 letters, sending them, the accepted bottle, and "more", which
  // the gray button still passes on to the cooldown check.
  expect(tips.map(([, tip]) => (tip as { text: string }).text)).toEqual([
    '写不下啦',
    '写一句短短的话再发送吧',
    '漂流瓶已经扔出去啦',
    '瓶子还在漂，过一会儿再扔吧',
  ]);
});
