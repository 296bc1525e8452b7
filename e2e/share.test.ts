/*
 * Plays a share from both ends against one server: Ann's taps put a link on the clipboard, and Bob
 * opens that link in a page of his own. Both players are added to the state before Bob signs in,
 * and the outcome is read from that same state.
 */
import { expect, test } from 'vitest';
import { AD_POS } from '#platform/AD_POS';
import { tutorialDone } from '#server/hud/guides/progress';
import { dayOf } from '#server/time/days';
import { BOARD, browserJourneys, greeted, SIGN_IN, withAccount } from './game';

const openGame = browserJourneys();

test('a share copies a link, and a player who opens it in another browser helps the sharer', async () => {
  const anns = await openGame(withAccount('ann'));
  const { server, state } = anns;
  const ad_views = { day: dayOf(server.time.now()), counts: { [AD_POS.NO_STRENGTH_AD]: 99 } };
  state.transact(() => {
    state.addPlayer({
      ...greeted(),
      ...tutorialDone(server),
      user_id: 'ann',
      star: 300,
      strength: 0,
      ad_views,
    });
    state.addPlayer({ ...greeted(), ...tutorialDone(server), user_id: 'bob', star: 20, coin: 0 });
  });
  await anns.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const copied = () => anns.page.evaluate(() => navigator.clipboard.readText());
  // A throw without energy shows the countdown, and the next one the invitation.
  await anns.tapUntil([SIGN_IN, 'bntInviteWechat', 'blackBg', BOARD], copied);
  // Read before the page closes, because `copied` runs inside it.
  const link = await copied();
  // One window at a time: software rendering is slow.
  await anns.page.close();

  const bobs = await openGame(withAccount('bob'), link);
  // Bob starts with 0 coins, so his first coin ends the tapping.
  await bobs.tapUntil([SIGN_IN], () => state.player('bob')!.coin > 0);
  // A reload must not follow the link again.
  expect(bobs.page.url()).not.toContain('share_type');
  // Ann's page is closed, so the result shows in her state: strength up from 0 to 20, and a push
  // kept for her.
  expect(state.player('ann')).toMatchObject({
    strength: 20,
    kept_pushes: [{ name: 'social/share_feedback' }],
  });
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
