import { beforeEach, expect, test } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { GeneralReward3View } from '#ui/reward/panels/GeneralReward3View';
import { controlBar } from '../control/testing';
import { NoStrengthView } from './NoStrengthView';

const { NO_STRENGTH_AD, NORMAL_STRENGTH_AD } = AD_POS;
const strength = () => PlayerProxy.getCurPlayerProxy().bag.strength;

let game: TestGame;
let ads: { pos: AD_POS; finish?: () => void; skip?: () => void }[];
let shown: ReturnType<typeof intercept>;

beforeEach(async () => {
  game = await testGame({ star: 60, strength: 0 });
  game.advance(3000);
  // Entries are kept in order, each with the notification's name first and its data second.
  shown = intercept('COMMON_GET_AWARD', 'SHOW_TIPS');
  ads = [];
  // Records the request instead of playing anything, so `ads.length` is the number of ads started.
  sdkPlatform()!.watchAD = (pos, finish, skip) => ads.push({ pos, finish, skip });
});

/**
 * The `!` only quiets the type checker: with the day's ads used up no page opens, and the second
 * test expects null here.
 */
function throwWithoutStrength(): NoStrengthView {
  tap(getRunningScene()!, { x: 360, y: 900 });
  game.advance(600);
  return findView(NoStrengthView)!;
}

test('a throw without strength offers an ad, which can be retried and pays once', () => {
  const view = throwWithoutStrength();
  expect([view.strengthText.text.match(/\d+/)?.[0], view.maskImage.visible]).toEqual(['10', true]);
  tap(view.watchAdsButton);
  game.advance(200);
  ads[0]!.skip!();
  // Two quick taps after the skipped ad must start one ad between them, which makes two in total.
  tap(view.watchAdsButton);
  tap(view.watchAdsButton);
  game.advance(200);
  ads[1]!.finish!();
  game.advance(2000);
  expect(ads.map(({ pos }) => pos)).toEqual([NO_STRENGTH_AD, NO_STRENGTH_AD]);
  expect([view.destroyed, strength(), shown.map(([name]) => name)]).toEqual([true, 10, ['COMMON_GET_AWARD']]);
});

test('no ad plays once the day’s are used up: the page closes with the reason, and is not offered again', () => {
  const view = throwWithoutStrength();
  // Changes the count in the game's player data, not in the client's records, so the page has to
  // find out about the limit after the tap.
  game.player.ad_views.counts[NO_STRENGTH_AD] = 5;
  tap(view.watchAdsButton);
  game.advance(600);
  expect(ads).toEqual([]);
  expect([view.destroyed, strength(), shown.map(([name]) => name)]).toEqual([true, 0, ['SHOW_TIPS']]);
  throwWithoutStrength();
  game.advance(600);
  expect(throwWithoutStrength()).toBeNull();
  game.skip(DAY);
  game.advance(10_000);
  expect(PlayerProxy.getCurPlayerProxy().records.viewAdData[NO_STRENGTH_AD]).toEqual({ cnt: 0 });
});

test('a watched ad pays even if its report is lost', () => {
  const view = throwWithoutStrength();
  tap(view.watchAdsButton);
  game.advance(200);
  // True until one reply has been dropped. Checking for false at the end proves that the loss
  // really happened; later reports get their normal answer.
  let isLost = true;
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd !== 'view_ad' || !isLost) return undefined;
    isLost = false;
    return { kind: 'loseReply' };
  };
  ads[0]!.finish!();
  game.advance(60_000);
  expect({ isLost, hasPaid: strength() >= 10 }).toEqual({ isLost: false, hasPaid: true });
  // The strength above is only checked as a minimum, so this count is what shows that the ad was
  // not counted twice.
  expect(game.player.ad_views.counts[NO_STRENGTH_AD]).toBe(1);
});

test("the bar's button gives strength for an ad up to the daily limit", () => {
  const { btnWatch } = controlBar();
  const hasBadge = () => getChildEx(btnWatch, 'imgRed')!.visible;
  // Leaves one ad for the day: the fifth pays, and the next tap gets the tip.
  game.player.ad_views.counts[NORMAL_STRENGTH_AD] = 4;
  expect(hasBadge()).toBe(true);
  tap(btnWatch);
  game.advance(600);
  tap(findView(GeneralReward3View)!.bntWatchAd);
  game.advance(200);
  ads[0]!.finish!();
  game.advance(1000);
  expect(strength()).toBe(10);

  // Low strength alone would light the badge, so its absence below can only come from the limit.
  PlayerProxy.getCurPlayerProxy().bag.updateStrength(0);
  tap(btnWatch);
  expect([hasBadge(), shown.at(-1)]).toMatchObject([
    false,
    ['SHOW_TIPS', { key: 'watch strength ad limit' }],
  ]);
  game.skip(DAY);
  expect(game.ask('ad/get_ad_cnt', { pos: NORMAL_STRENGTH_AD })).toMatchObject({ cnt: 0 });
});
