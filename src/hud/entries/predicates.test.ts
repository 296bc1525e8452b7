/*
 * Checks two client-side visibility rules at their limits, with the tables, player and platform
 * set by hand.
 */
import { expect, test } from 'vitest';
import { device } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { testConnection } from '#testing/testConnection';
import { useTables } from '#testing/testTables';
import { entryFacts, show_channel_activity, show_ren_la_ren } from './predicates';

// The rows cover a negative threshold that overrides membership, a member far below the threshold,
// and a non-member exactly at it and one star short.
test.each([
  [-1, 500, true, false],
  [100, 20, true, true],
  [100, 100, false, true],
  [100, 99, false, false],
])(
  'the team invitation from %i stars, at %i stars, as a member: %s',
  async (threshold, star, isMember, isShown) => {
    await testConnection();
    useTables({ 'global/args': { REN_LA_REN_STAR: threshold } });
    PlayerProxy.getCurPlayerProxy().bag.updateStar(star);
    entryFacts.isTeamMember = () => isMember;
    expect(show_ren_la_ren()).toBe(isShown);
  },
);

test("the QQ channel's activity needs an address, and host version 1.9.0 or later", () => {
  device.android = true;
  set_cur_sdk(SDK_TYPE.SDK_QQMINI);
  const args = { QQ_CHANNEL_ACTIVITY_URL: '' };
  useTables({ 'global/args': args });
  const isShownOn = (SDKVersion: string) => {
    setSdkPlatform({ getPlatformSystemInfo: () => ({ SDKVersion }) } as never);
    return show_channel_activity();
  };
  expect(isShownOn('1.10.0')).toBe(false);
  // The tables hold this same `args` object, so changing it here is enough.
  args.QQ_CHANNEL_ACTIVITY_URL = 'https://host/activity';
  // An empty version counts as '0'. '1.9' ranks below '1.9.0', and '1.10.0' above it, because the
  // parts are compared as numbers and not as text.
  expect(['', '1.8.9', '1.9', '1.9.0', '1.9.0.1', '1.10.0'].filter(isShownOn)).toEqual([
    '1.9.0',
    '1.9.0.1',
    '1.10.0',
  ]);
});
