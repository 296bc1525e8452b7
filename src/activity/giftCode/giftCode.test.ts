/*
 * Checks redeeming through the real dialog, from the button in the account centre to the award,
 * and then the server's stand against guessing by sending requests directly.
 */
import { expect, test } from 'vitest';
import { UserCenterView } from '#account/userCenter/UserCenterView';
import { tap } from '#engine/input/testing';
import { findView, openView } from '#scene/view/openView';
import { intercept } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { ExchangeAppView } from './ExchangeAppView';

test('a code typed in groups pays once, and a wrong one shows an error until the next key', async () => {
  const game = await testGame();
  const awards = intercept('COMMON_GET_AWARD');
  openView(UserCenterView);
  game.advance(1000);
  tap(findView(UserCenterView)!.btnGiftCode);
  game.advance(1000);
  const view = findView(ExchangeAppView)!;
  // Types and redeems a code. The text and error are read before the tap, to show what typing
  // alone does. Emptying the awards makes each call count just its own.
  const redeem = (text: string) => {
    view.inputNum.text = text;
    view.inputNum.event('input');
    const typed = { text: view.inputNum.text, error: view.labError.visible };
    tap(view.btnOK);
    game.advance(1000);
    return { ...typed, errorAfter: view.labError.visible, awards: awards.splice(0).length };
  };
  expect(redeem('PAWS')).toEqual({ text: 'PAW S', error: false, errorAfter: true, awards: 0 });
  expect(redeem('paws4u')).toEqual({ text: 'paw s4u', error: false, errorAfter: false, awards: 1 });
  // The code was redeemed a step earlier, so it is refused this time, even in capitals and with
  // its space.
  expect(redeem('PAW S4U')).toEqual({ text: 'PAW S4U', error: false, errorAfter: true, awards: 0 });
});

test('codes can’t be guessed', async () => {
  const game = await testGame();
  const bob = game.as('bob');
  for (let i = 0; i < 10; i++) bob.request('cdkey/exchange_cdkey', { cdkey: `GUESS${i}` });
  // This code would pay on its own, as the first test shows. After ten wrong ones it no longer
  // does, so no used code is recorded.
  bob.request('cdkey/exchange_cdkey', { cdkey: 'PAWS4U' });
  expect(game.server!.state.player(bob.player.user_id)!.used_codes).toEqual([]);
});
