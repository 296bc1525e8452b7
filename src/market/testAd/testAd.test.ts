/*
 * Checks that the test ad tells its requester how it ended: success once the countdown has run
 * out, fail when the player skips it.
 */
import { expect, it } from 'vitest';
import { tap } from '#engine/input/testing';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import { testGame } from '#testing/testGame';
import { TestAdView } from './TestAdView';
import { useTestAd } from './testAd';

it.each([
  ['rewards a test ad that is watched to its end', false, 'success'],
  ['fails a test ad that is skipped', true, 'fail'],
])('%s', async (_, skips, outcome) => {
  const game = await testGame();
  const outcomes: string[] = [];
  useTestAd(sdkPlatform()!);
  sdkPlatform()!.reqWatchAd(
    AD_POS.GET_COIN_AD,
    () => outcomes.push('success'),
    () => outcomes.push('fail'),
  );
  // The countdown takes three ticks of a second, so after 2000 ms the sheet is still open with 1
  // left, and a skip counts as unwatched.
  game.advance(2000);
  if (skips) tap(findView(TestAdView)!.btnSkip);
  game.advance(3000);
  expect(outcomes).toEqual([outcome]);
});
