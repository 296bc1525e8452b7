/*
 * Claims 700 offline coins in both ways against a test game, and checks that a tap on the other
 * button changes nothing.
 */
import { expect, test } from 'vitest';
import { tap } from '#engine/input/testing';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqGetOfflineProfit } from '#player/requests/claims';
import { findView } from '#scene/view/openView';
import { testGame } from '#testing/testGame';
import { OfflineRewardView } from './OfflineRewardView';

test.each([
  ['btnNoThanks', 'btnVideo', 700, undefined],
  ['btnVideo', 'btnNoThanks', 1400, 1],
] as const)(
  '%s claims once although %s follows, and lets the entry checks continue',
  async (first, second, coins, adReports) => {
    const game = await testGame({ star: 60, coin: 0, offline_coin: 700 });
    let ends = 0;
    sendReqGetOfflineProfit(() => ends++);
    game.advance(1000);
    const view = findView(OfflineRewardView)!;
    tap(view[first]);
    tap(view[second]);
    // After 600 the count-up of 500 has reached its end, but the request due at 700 hasn't gone
    // out, so the player still has 0 coins.
    game.advance(600);
    expect([view.coinValue, view.boxDog.visible, game.player.coin, ends]).toEqual([coins, false, 0, 0]);
    // This brings the time since the tap to 2100, past the closing at 1750.
    game.advance(1500);
    expect([view.destroyed, PlayerProxy.getCurPlayerProxy().bag.coin, ends]).toEqual([true, coins, 1]);
    expect(game.player.ad_views.counts[AD_POS.OFFLINE_REWARD_AD]).toBe(adReports);
  },
);
