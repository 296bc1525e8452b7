/*
 * Tests the three prize panels and the reward list by opening real pages in a test scene and
 * tapping their buttons. Time is driven by hand through `clock`, so each step must advance it far
 * enough for loading, opening or closing to finish. The scene, the host platform and the spies are
 * shared state, which is reset after each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock, type Label } from '#engine';
import { tap } from '#engine/input/testing';
import { GameLogger } from '#log/GameLogger';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import type { ShareMessage } from '#platform/share/share';
import { watchedAds } from '#platform/watchedAds';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView, openView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import '../../components';
import { ShowRewardsSet, ShowRewardsView } from '../list/ShowRewardsView';
import { GeneralReward2View } from './GeneralReward2View';
import { GeneralReward3View } from './GeneralReward3View';
import { GeneralRewardView } from './GeneralRewardView';

let scene: ReturnType<typeof testScene>;

beforeEach(() => {
  scene = testScene();
  // The new player's reward is 0 on purpose: the strength panel must then fall back to 20.
  useTables({ 'global/args': { STRENGTH_REWARD_NEW_PLAYER: 0, VIDEO_STRENGTH_WATCH_GOT: 10 } });
});
afterEach(() => {
  scene.destroy();
  setSdkPlatform(null);
  set_cur_sdk(SDK_TYPE.SDK_NULL);
  vi.restoreAllMocks();
});

/**
 * Opens a page and advances 400 ms, so that the buttons of the returned view can be tapped.
 */
function open<V extends BaseUIView>(Page: PageClass<V>): V {
  openView(Page);
  clock.advance(400);
  return findView(Page)!;
}

it.each([true, false])('an invitation is sent at most once a second, and its result is logged: %s', (ok) => {
  const shared: ShareMessage[] = [];
  // Answers at once through one of the two callbacks, so the log can be checked right after the
  // tap.
  const share = (message: ShareMessage, yes: () => void, no: () => void) => {
    shared.push(message);
    (ok ? yes : no)();
  };
  setSdkPlatform({ share } as never);
  const log = vi.spyOn(GameLogger, 'LogInfo').mockReturnValue();
  const { bntInvite } = open(GeneralRewardView);
  tap(bntInvite);
  tap(bntInvite);
  // The array must match in length too, so a second share from the second tap would fail here.
  expect(shared).toMatchObject([{ shareId: '30000074', imagePath: 'home_share/00006.jpg' }]);
  expect(shared[0]!.query).toMatch(/^share_type=help_skill_point&user_id=.*&share_timestamp=[\d.]+$/);
  expect(log.mock.calls).toEqual([[expect.stringContaining(ok ? 'successfully' : 'failed'), 'share']]);
});

it.each([
  ['Facebook', SDK_TYPE.SDK_FACEBOOK, true],
  ['every other host', SDK_TYPE.SDK_WXIN, false],
])('invites friends for strength with the button of %s', (_, kind, isFacebook) => {
  set_cur_sdk(kind);
  const { bntInviteFacebook, bntInviteWechat, labelGoldNum } = open(GeneralReward2View);
  expect([bntInviteFacebook.visible, bntInviteWechat.visible]).toEqual([isFacebook, !isFacebook]);
  // The 20 is the fallback for the configured 0. The label is read from the WeChat button even
  // when that is hidden, since both are filled.
  expect([labelGoldNum.text, bntInviteWechat.getChildByName<Label>('labelNum')!.text]).toEqual(['20', '+20']);
});

it('after an ad the player can watch another; the series is counted when it ends', () => {
  // Watching destroys the page without a closing animation, so it is gone at once. The flag stays
  // set, to tell the next page that a series is running.
  tap(open(GeneralReward3View).bntWatchAd);
  expect([findView(GeneralReward3View), watchedAds().continueVideo]).toEqual([null, true]);
  // Declining the second offer ends the series: the flag set above makes the count go from 0 to 1
  // and is then cleared.
  tap(open(GeneralReward3View).btnBack);
  expect(watchedAds()).toMatchObject({ continueVideo: false, conVideoCnt: 1, canPopSmallVip: true });
});

it('each list of rewards opens above the calling page, sized to its content', () => {
  const rewards = [9999, 10000, 123456, 'all'].map((amount) => ({ type: 1, amount, icon: 'a.png' }));
  ShowRewardsSet(null, 'First', rewards.slice(0, 3));
  clock.advance(100);
  const first = scene.views.at(-1) as ShowRewardsView;
  // The first list serves as the calling page of the second, which therefore lies one step higher.
  // The empty title leaves the page's own.
  ShowRewardsSet(first, '', rewards, '');
  clock.advance(100);
  const second = scene.views.at(-1) as ShowRewardsView;
  expect([first, second].map((view) => view instanceof ShowRewardsView)).toEqual([true, true]);
  expect(second.zOrder).toBe(first.zOrder + 1);
  // Three rewards: two margins of 20, two gaps and three cells of 130.
  expect([first.labTitle.text, first.list.width]).toEqual(['First', 40 + 2 * first.list.gapX + 390]);
  const amounts = rewards.map((_, i) => {
    const gift = second.list.getCell(i)!.getChildByName('gift')!;
    return gift.getChildByName<Label>('labelNum')!.text;
  });
  // Numbers are shortened from 10000 on, and a text is shown unchanged.
  expect(amounts).toEqual(['9999', '1.0w', '12.3w', 'all']);
  clock.advance(300);
  tap(second.done);
  clock.advance(300);
  expect(scene.views.at(-1)).toBe(first);
});
